import { RichPage } from '~/component/web/RichText';
import type { PageProps } from '~/navigation/navigation.types';

/** A branch in its own words. */
export default function PartyInfo({ params: { html } }: PageProps<'PartyInfo'>) {
  return <RichPage html={html} />;
}
