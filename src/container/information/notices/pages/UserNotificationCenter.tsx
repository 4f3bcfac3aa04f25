/*
 * Lists the user's notices and marks them read, one by one on a tap or all from the header. Both
 * ways replace rows in the loaded list through its ref, so the dots go without a reload. The
 * header button lives outside this component's render and reaches the current handler through
 * `latest`.
 */
import { useCallback, useEffect, useRef } from 'react';
import { StyleSheet, Text, View, type ListRenderItemInfo } from 'react-native';
import { TextButton } from '~/component/buttons/TextButton';
import { useSingleRun } from '~/component/buttons/useSingleRun';
import { isHeldBack } from '~/component/isHeldBack';
import { Toast } from '~/component/LGWidget/Toast';
import { RefreshList, type RefreshListHandle } from '~/component/lists/RefreshList';
import { SPLITER } from '~/component/rows/SPLITER';
import { TouchRow } from '~/component/rows/TouchRow';
import { UnreadDot } from '~/component/rows/UnreadDot';
import { timeText } from '~/core/timeUtils';
import { PushManager } from '~/messaging/PushManager';
import type { PageProps } from '~/navigation/navigation.types';
import { PageRegistry } from '~/service/menus/PageRegistry';
import { lines } from '~/theme/lines';
import { themeText, themeVars } from '~/theme/theme';
import { noticeList, type NoticeRecord } from '../api';
import { pageOfNotice } from '../noticePage';

/**
 * Returns a copy, so that the list gets a new object and the old notice stays as it was.
 */
const read = (notice: NoticeRecord): NoticeRecord => ({ ...notice, status: 'YES_READ' });

/** All notices of the user, on servers before 1.9.0. */
export default function UserNotificationCenter({ navigation }: PageProps<'UserNotificationCenter'>) {
  const list = useRef<RefreshListHandle<NoticeRecord>>(null);

  const readAll = useSingleRun(async () => {
    if (isHeldBack()) return;
    try {
      await PushManager.readAll();
    } catch {
      return; // what is unread stays so
    }
    // Reached only after the server call has succeeded; it changes the notices loaded so far.
    list.current?.setDataSource(list.current.getDataSource().map(read));
  });
  // The header button is set once for a `navigation` object. Calling through this ref, which is
  // renewed after every render, it runs the latest `readAll` and not the one from the first
  // render.
  const latest = useRef(readAll);
  useEffect(() => {
    latest.current = readAll;
  });
  useEffect(() => {
    navigation.setOptions({ headerRight: <TextButton title="全部已读" onPress={() => void latest.current()} /> });
  }, [navigation]);

  // The empty dependency list holds because the callback uses nothing from a render but the ref;
  // rows keep one stable renderer.
  const renderItem = useCallback(({ item, index }: ListRenderItemInfo<NoticeRecord>) => {
    const open = () => {
      list.current?.refreshItem(index, read(item));
      PushManager.openMessage(item);
      // The notice is already marked and reported as opened, even if it has no page. A topic such
      // as 'SYSTEM' then gives undefined and a hint in place of a jump.
      const found = pageOfNotice(item);
      if (found) PageRegistry.jumpForDetail(found.page, found.params, false);
      else Toast.success('请在管理端或PC端处理！');
    };
    return (
      <TouchRow style={styles.row} onPress={open}>
        <View style={styles.line}>
          {item.status === 'NO_READ' && <UnreadDot style={styles.dot} />}
          <Text style={styles.title} numberOfLines={lines(1)}>
            {item.topicName}
          </Text>
          <Text style={styles.time}>{timeText(item.createdAt, 'YYYY/MM/DD HH:mm:ss')}</Text>
        </View>
        <Text style={styles.content}>{item.content}</Text>
        {SPLITER()}
      </TouchRow>
    );
  }, []);

  return <RefreshList {...noticeList(undefined)} ref={list} renderItem={renderItem} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'column', gap: themeVars.space_sm, paddingVertical: themeVars.space_lg },
  line: { flexDirection: 'row', alignItems: 'center' },
  dot: { marginRight: themeVars.space_sm },
  title: { ...themeText.title, flex: 1, fontWeight: 'bold' },
  time: { ...themeText.fact, marginLeft: themeVars.space_md },
  content: { ...themeText.secondary, lineHeight: 21 },
});
