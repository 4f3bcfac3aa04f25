/*
 * Renders the HTML from the page's parameters, without a request of its own.
 */
import { RichPage } from '~/component/web/RichText';
import type { PageProps } from '~/navigation/navigation.types';

/** One guide. */
export default function GuideToPartyDetail({ params: { html } }: PageProps<'GuideToPartyDetail'>) {
  return <RichPage html={html} />;
}
