/*
 * Feeds NewsBanner from the records that the store keeps under newComments: their number becomes
 * the count, and the last one lends its picture. A tap opens the NewDiscuss page.
 */
import { usePageNavigation } from '~/navigation/PageContext';
import { useStoreState } from '~/store/store';
import { newComments, type ShareNoticeRecord } from '../shareNews';
import { NewsBanner } from './NewsBanner';

/** New comments that this phone counted itself, as it does for older servers. */
export function NewDiscussBanner() {
  const navigation = usePageNavigation();
  const content = useStoreState(({ unreadMessage }) => unreadMessage[newComments]?.content);
  if (!content) return null;
  return (
    <NewsBanner
      count={content.length}
      from={content.at(-1) as ShareNoticeRecord | undefined}
      fallbackSource={require('~/images/head_88x88.png')}
      onPress={() => navigation.navigate('NewDiscuss')}
    />
  );
}
