import { memo } from 'react';
import { FlatList, StyleSheet, Text, View, type ListRenderItemInfo } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import type { ImListData, ImRecord } from '~/messaging/ImManager';
import { themeVars } from '~/theme/theme';
import { useReadingPlace } from '../useReadingPlace';
import { MessageRow } from './MessageRow';
import { OlderMessages } from './OlderMessages';

interface MessageListProps extends ImListData {
  /** Older messages are on their way. */
  refreshing: boolean;
  /** The user wants to see older messages. */
  onPull: () => void;
}

const renderItem = ({ item }: ListRenderItemInfo<ImRecord>) => <MessageRow record={item} />;
const keyExtractor = ({ msgId }: ImRecord) => msgId;
const held = { minIndexForVisible: 0 };

/**
 * The messages of a chat. The list stands on its head: it begins with the newest message, so that it opens there without
 * measuring, stays there when the keyboard takes half of the screen, and older messages come in where nobody looks.
 */
export const MessageList = memo(function MessageList({ records, last, refreshing, onPull }: MessageListProps) {
  const { list, newestFirst, away, unseen, onScroll, toEnd } = useReadingPlace(records);
  const any = newestFirst.length > 0;
  return (
    <View style={styles.frame}>
      <FlatList
        ref={list}
        inverted
        data={newestFirst}
        renderItem={renderItem}
        keyExtractor={keyExtractor}
        windowSize={7}
        keyboardShouldPersistTaps="handled"
        maintainVisibleContentPosition={away ? held : undefined}
        scrollEventThrottle={50}
        onScroll={onScroll}
        onEndReached={any ? onPull : undefined}
        onEndReachedThreshold={0.1}
        ListFooterComponent={<OlderMessages last={last} refreshing={refreshing} any={any} onPress={onPull} />}
        contentContainerStyle={styles.content}
      />
      {unseen && (
        <Touch style={styles.unseen} onPress={toEnd}>
          <Text style={styles.unseenText}>有新消息</Text>
        </Touch>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  frame: { flex: 1 },
  // few messages stand at the top
  content: { flexGrow: 1, justifyContent: 'flex-end', paddingVertical: themeVars.space_md },
  unseen: {
    position: 'absolute',
    bottom: themeVars.space_lg,
    alignSelf: 'center',
    minHeight: 36,
    paddingHorizontal: themeVars.space_xl,
    justifyContent: 'center',
    borderRadius: 18,
    backgroundColor: themeVars.color_brand,
  },
  unseenText: { fontSize: themeVars.font_size_base, color: themeVars.color_fill },
});
