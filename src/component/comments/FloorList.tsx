/*
 * Loads the comments on one content item, turns each record into a model and draws it as a Floor.
 * The total that comes with the data goes to the shared count on its way to the list. A withdrawn
 * floor or a new reply count is edited into the loaded rows through the list handle, while a
 * refusal loads the list anew.
 */
import { useCallback, type RefObject } from 'react';
import type { ListRenderItemInfo } from 'react-native';
import { noData } from '~/component/status/noData';
import { comments } from '~/service/comments/api';
import { discussDataToMadel, type DiscussModel } from '~/service/comments/discussModel';
import { readDiscussNum, setDiscussNum } from '~/service/comments/discussNum';
import { RefreshList, type RefreshListHandle, type RefreshListProps } from '../lists/RefreshList';
import { Floor } from './Floor';

interface FloorListProps extends Pick<RefreshListProps<DiscussModel>, 'nodataTitle'> {
  /** Filled here; its owner shows the comments anew with it. */
  list: RefObject<RefreshListHandle<DiscussModel> | null>;
  /** The content item. */
  id: string;
  type: string;
  /** The page that shows a floor with its replies. */
  floorPage: 'CommentDetails' | 'DiscussDetail';
  toModel?: typeof discussDataToMadel;
}

/** The comments on a content item. Keeps its count. */
export function FloorList({ list, id, type, floorPage, toModel = discussDataToMadel, nodataTitle }: FloorListProps) {
  const renderItem = useCallback(
    ({ item }: ListRenderItemInfo<DiscussModel>) => {
      // Reads the rows when it is called, not when the floor was drawn, so earlier edits are kept.
      // Without a mounted list, `edit` does not run at all.
      const change = (edit: (rows: DiscussModel[]) => DiscussModel[]) =>
        list.current?.setDataSource(edit(list.current.getDataSource()));
      return (
        <Floor
          item={item}
          contentId={id}
          floorPage={floorPage}
          onGone={() => {
            change((rows) => rows.filter((row) => row.id !== item.id));
            // Taking out the row leaves the shared count as it was, so the count is read again.
            void readDiscussNum(id, type);
          }}
          onRefusal={() => list.current?.refresh(true)}
          onReplies={(discussCount) =>
            change((rows) => rows.map((row) => (row.id === item.id ? { ...row, discussCount } : row)))
          }
        />
      );
    },
    [list, id, type, floorPage],
  );

  return (
    <RefreshList
      nodataTitle={nodataTitle}
      nodataImageSource={noData.comments}
      ref={list}
      {...comments({ contentId: id, type })}
      getStandardData={(data) => {
        // Only notes the total; the data must go on unchanged to the list.
        setDiscussNum(data.total, id);
        return data;
      }}
      dataToModel={(record) => toModel(record, type)}
      renderItem={renderItem}
    />
  );
}
