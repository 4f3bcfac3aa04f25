/*
 * Shows one channel's articles in a refreshable list, under a bar of labels when the channel has
 * some. The chosen label's id lives here: it goes down to the bar to mark the chip and into the
 * list's query, and a choice also asks the list to refresh. Whether an article is read comes from
 * the shared read list, not from its record.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RefreshList, type RefreshListHandle } from '~/component/lists/RefreshList';
import { articles, type CmsChannel } from '../api';
import { toNewsItem, type NewsItemModel } from '../newsItem';
import { markRead, useIsRead } from '../readList';
import { LabelBar } from './LabelBar';
import { NewsCell } from './NewsCell';

/**
 * A component of its own can call the hook for its article, so marking one article redraws that
 * row without the page.
 */
function ArticleRow({ item }: { item: NewsItemModel }) {
  const read = useIsRead(item.id);
  return <NewsCell item={{ ...item, read }} onRead={() => void markRead(item.id)} />;
}
const drawRow = ({ item }: { item: NewsItemModel }) => <ArticleRow item={item} />;

interface ChannelPageProps {
  tabLabel: string;
  channel: CmsChannel;
  /** Code of the channel that this one belongs to, unless it is the standard one. */
  parent?: string;
}

/** The articles of one channel. */
export function ChannelPage({ channel: { path, labels }, parent }: ChannelPageProps) {
  const [labelId, setLabelId] = useState('');
  const list = useRef<RefreshListHandle<NewsItemModel>>(null);

  const select = (id: string) => {
    setLabelId(id);
    list.current?.refresh(false, true);
  };

  return (
    <View style={styles.page}>
      {!!labels?.length && <LabelBar labels={labels} selected={labelId} onSelect={select} />}
      <RefreshList
        {...articles({ parent, channelCode: path, labelId })}
        ref={list}
        dataToModel={toNewsItem}
        renderItem={drawRow}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
