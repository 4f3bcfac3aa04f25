import type { PageProps } from '~/navigation/navigation.types';
import { NoticeList } from '../components/NoticeList';

/** The comments and likes that were new when the page was opened. */
export default function V20_RSDiscussList({ params }: PageProps<'V20_RSDiscussList'>) {
  return <NoticeList news={params.discussOrPraiseData ?? []} standard={require('~/images/mine/orgHead.png')} />;
}
