/*
 * Shows the recorded requests and failure messages in two tabs, above a line with the
 * configuration and the push registration id. Both lists are snapshots taken at the first render,
 * in the reverse of their recorded order. The debug entry is hidden while the page is open, and a
 * ref decides on leaving whether it is shown again.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View, type ListRenderItemInfo } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { Tab } from '~/component/bars/Tab';
import { Tabs } from '~/component/bars/Tabs';
import { failInfoRecord } from '~/component/LGWidget/Toast';
import { RowList } from '~/component/lists/RowList';
import { ListCell } from '~/component/rows/ListCell';
import { EmptyListView } from '~/component/status/EmptyListView';
import { copyText } from '~/component/text/copyText';
import { getBaseConfig, getConfig } from '~/core/environment';
import { maskText, networkRecord } from '~/core/request/record';
import { formatTime } from '~/core/timeUtils';
import { pushService } from '~/platform/pushService';
import { themeVars } from '~/theme/theme';
import { hideDebugEntry, showDebugEntry } from '../components/DebugEntry';
import { RequestRecords } from '../components/RequestRecords';

type Failure = (typeof failInfoRecord)[number];

/**
 * The masked text is both shown and copied, so the clipboard never gets more than the row
 * displays.
 */
const drawFailure = ({ item: { content, time } }: ListRenderItemInfo<Failure>) => {
  const text = maskText(content);
  return (
    <ListCell
      title={text}
      titleStyle={styles.failure}
      titleNumberOfLines={themeVars.numberOfLines}
      subTitle={formatTime(time)('MM-DD HH:mm:ss')}
      onPress={() => copyText(text, '已复制成功')}
    />
  );
};

/** What the app asked of servers and told the user of failures since it was started, as it stood when this page opened. */
export default function AppDebugInfo() {
  // Copying each entry keeps the list still when a field of a live entry is assigned later. The
  // map also makes a new array, without which reverse would turn the shared record itself around.
  const [requests] = useState(() => networkRecord.map((entry) => ({ ...entry })).reverse());
  const [failures] = useState(() => failInfoRecord.toReversed());
  const [registrationId, setRegistrationId] = useState('');
  // A ref and not state, because leave is created once and must still read the latest value.
  const hiddenDebug = useRef(false);

  useEffect(() => {
    hideDebugEntry();
    // If the id can't be had, the rejection is swallowed and the line simply shows no id.
    pushService.getRegistrationId().then(setRegistrationId, () => {});
  }, []);

  const leave = useCallback(() => {
    if (!hiddenDebug.current) showDebugEntry();
    return true;
  }, []);

  return (
    <View style={styles.page}>
      <NavBar
        title="调试"
        shouldBack={leave}
        rightTitle="关闭调试"
        rightOnPress={() => {
          // Once this is set, leave no longer calls showDebugEntry, so the entry hidden on opening
          // stays hidden.
          hiddenDebug.current = true;
        }}
      />
      <Text style={styles.phone} selectable>
        {`${getConfig().cid}:${getBaseConfig()} 极光id：${registrationId}`}
      </Text>
      <Tabs>
        <Tab tabLabel="接口">
          <RequestRecords entries={requests} />
        </Tab>
        <Tab tabLabel="fail message">
          <RowList
            data={failures}
            renderItem={drawFailure}
            keyExtractor={(_failure, place) => String(place)}
            ListEmptyComponent={<EmptyListView />}
          />
        </Tab>
      </Tabs>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  phone: { padding: themeVars.space_md, fontSize: themeVars.font_size_caption_sm, color: themeVars.color_text_base },
  failure: { fontSize: themeVars.font_size_base, fontWeight: 'normal' },
});
