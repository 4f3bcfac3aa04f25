import { usePageNavigation } from '~/navigation/PageContext';
import type { DiscussModel } from '~/service/comments/discussModel';
import { SPLITER } from '../rows/SPLITER';
import { DiscussItem } from './DiscussItem';
import { withdrawComment } from './withdrawComment';

/** What the page of a floor is opened with. */
export interface FloorParams {
  item: DiscussModel;
  /** Withdraws the floor, if the user agrees; `done` runs when it has gone. */
  onDelete?: (done?: (gone: true) => void) => void;
  /** Told how many replies the floor has. */
  discussCountChanged?: (count: number) => void;
  /** Begins with writing a reply. */
  reply?: true;
}

interface FloorProps {
  item: DiscussModel;
  /** The content item. */
  contentId: string;
  /** The page that shows a floor with its replies. */
  floorPage: 'CommentDetails' | 'DiscussDetail';
  /** It was withdrawn. */
  onGone: () => void;
  /** It may have been withdrawn already. */
  onRefusal: () => void;
  onReplies: (count: number) => void;
}

/** A comment on a content item, which opens the thread of its replies. */
export function Floor({ item, contentId, floorPage, onGone, onRefusal, onReplies }: FloorProps) {
  const navigation = usePageNavigation();
  const onDelete: FloorParams['onDelete'] = (done) =>
    withdrawComment(
      contentId,
      item.id,
      () => {
        onGone();
        done?.(true);
      },
      onRefusal,
    );
  const open = (reply?: true) =>
    navigation.navigate(floorPage, { item, onDelete, discussCountChanged: onReplies, reply } satisfies FloorParams);
  return (
    <>
      <DiscussItem {...item} onPress={() => open()} onReply={() => open(true)} onDelete={() => onDelete()} />
      {SPLITER()}
    </>
  );
}
