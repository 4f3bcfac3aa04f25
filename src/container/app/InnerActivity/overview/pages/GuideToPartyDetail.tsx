import { RichText } from '../../../../../component/text/RichText';
import type { PageProps } from '../../../../../navigation/navigation.types';

/** One guide. */
export default function GuideToPartyDetail({ params: { html = '' } }: PageProps<'GuideToPartyDetail'>) {
  return <RichText html={html} />;
}
