import { useCallback, type RefObject } from 'react';
import type { ListRenderItemInfo } from 'react-native';
import { usePageNavigation } from '../../navigation/PageContext';
import { comments } from '../../service/comments/api';
import { DiscussItem } from './DiscussItem';
import { discussDataToMadel, type DiscussModel } from '../../service/comments/discussModel';
import { readDiscussNum, setDiscussNum } from '../../service/comments/discussNum';
import { RefreshList, type RefreshListHandle, type RefreshListProps } from '../lists/RefreshList';
import { SPLITER } from '../rows/SPLITER';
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

interface FloorListProps extends Pick<RefreshListProps<DiscussModel>, 'nodataTitle' | 'nodataImageSource'> {
  /** Filled here; its owner shows the comments anew with it. */
  list: RefObject<RefreshListHandle<DiscussModel> | null>;
  /** The content item. */
  id: string;
  type: string;
  /** The page that shows a floor with its replies. */
  floorPage: 'CommentDetails' | 'DiscussDetail';
  toModel?: typeof discussDataToMadel;
}

/** The comments on a content item, each of which opens the thread of its replies. Keeps the shared count. */
export function FloorList({ list, id, type, floorPage, toModel = discussDataToMadel, ...empty }: FloorListProps) {
  const navigation = usePageNavigation();

  const renderItem = useCallback(
    ({ item }: ListRenderItemInfo<DiscussModel>) => {
      const change = (edit: (rows: DiscussModel[]) => DiscussModel[]) =>
        list.current?.setDataSource(edit(list.current.getDataSource()));
      const onDelete: FloorParams['onDelete'] = (done) =>
        withdrawComment(id, item.id, () => {
          change((rows) => rows.filter((row) => row.id !== item.id));
          done?.(true);
          void readDiscussNum(id, type);
        });
      const discussCountChanged = (discussCount: number) =>
        change((rows) => rows.map((row) => (row.id === item.id ? { ...row, discussCount } : row)));
      const open = (reply?: true) =>
        navigation.navigate(floorPage, { item, onDelete, discussCountChanged, reply } satisfies FloorParams);
      return (
        <>
          <DiscussItem {...item} onPress={() => open()} onReply={() => open(true)} onDelete={() => onDelete()} />
          {SPLITER()}
        </>
      );
    },
    [list, id, navigation, type, floorPage],
  );

  return (
    <RefreshList
      {...empty}
      ref={list}
      {...comments({ contentId: id, type })}
      getStandardData={(data) => {
        setDiscussNum(data.total);
        return data;
      }}
      dataToModel={(record) => toModel(record, type)}
      renderItem={renderItem}
    />
  );
}
