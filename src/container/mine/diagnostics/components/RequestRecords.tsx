/*
 * Lets one look through recorded network exchanges: a filter bar, the list of rows, and a panel
 * above both for the row that was tapped. The full entries come from the parent and are never
 * changed here; switch and search each pick from them what is shown. How an entry is summed up,
 * searched and written out is left to the diagnostics module.
 */
import { useCallback, useState } from 'react';
import { ScrollView, StyleSheet, Switch, Text, TextInput, View, type ListRenderItemInfo } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { RowList } from '~/component/lists/RowList';
import { copyText } from '~/component/text/copyText';
import type { NetworkRecordEntry } from '~/core/request/record';
import { themeVars } from '~/theme/theme';
import { details, search, succeeded, summary, toJson } from '../diagnostics';

const green = { color: themeVars.color_status_green };
const red = { color: themeVars.color_brand };

/**
 * The labels from details serve as keys, so they must differ within one entry. The button copies
 * the entry as JSON, not the lines on show.
 */
const RequestPanel = ({ entry }: { entry: NetworkRecordEntry }) => (
  <ScrollView style={styles.panel} nestedScrollEnabled>
    {details(entry).map(([label, value]) => (
      <Text key={label} style={styles.text} selectable>
        {label}
        {value}
      </Text>
    ))}
    <Touch style={styles.copy} onPress={() => copyText(toJson(entry), '复制成功')}>
      <Text style={styles.buttonText}>复制JSON</Text>
    </Touch>
  </ScrollView>
);

/**
 * The method is green in every row; address and status turn red when the exchange failed. String
 * is needed around success because React draws nothing for a bare boolean.
 */
function RequestRow({ entry, onPress }: { entry: NetworkRecordEntry; onPress: () => void }) {
  const { address, method, status, success, errorMsg } = summary(entry);
  const color = success ? green : red;
  return (
    <Touch style={styles.row} onPress={onPress}>
      <Text style={[styles.text, !success && red]}>{address}</Text>
      <Text style={styles.text}>
        <Text style={green}>{method}</Text> <Text style={color}>{status}</Text>{' '}
        <Text style={color}>success:{String(success)}</Text>
        {!!errorMsg && <Text style={red}> errorMsg:{errorMsg}</Text>}
      </Text>
    </Touch>
  );
}

/** What the app asked of servers, the newest first; a tap shows one exchange in full. */
export function RequestRecords({ entries }: { entries: NetworkRecordEntry[] }) {
  // The rows on view, kept apart from entries so that each filter can start again from the full
  // set.
  const [shown, setShown] = useState(entries);
  // Undefined until the first tap, and no panel is drawn till then; a tap on another row replaces
  // the entry.
  const [selected, setSelected] = useState<NetworkRecordEntry>();
  const [onlyFailed, setOnlyFailed] = useState(false);
  const [text, setText] = useState('');

  // Needs no dependencies, as React keeps setSelected the same for the life of the component.
  const renderItem = useCallback(
    ({ item }: ListRenderItemInfo<NetworkRecordEntry>) => <RequestRow entry={item} onPress={() => setSelected(item)} />,
    [],
  );
  // Typing only changes the text, in lower case: "GetList" is kept as "getlist". The list waits
  // for the search button. Rows are keyed by their place in the list.
  return (
    <View style={styles.page}>
      {selected && <RequestPanel entry={selected} />}
      <View style={styles.filters}>
        <Text style={styles.text}>只看失败:</Text>
        <Switch
          value={onlyFailed}
          accessibilityLabel="只看失败"
          trackColor={{ true: themeVars.color_brand, false: themeVars.color_off }}
          onValueChange={(on) => {
            setOnlyFailed(on);
            // Filters entries and not the rows on view, so switching off brings back all of them.
            setShown(on ? entries.filter((entry) => !succeeded(entry)) : entries);
          }}
        />
        <TextInput
          style={styles.input}
          placeholder="搜url不区分大小写"
          placeholderTextColor={themeVars.color_text_light_grey}
          accessibilityLabel="搜url不区分大小写"
          underlineColorAndroid="transparent"
          autoCapitalize="none"
          autoCorrect={false}
          value={text}
          onChangeText={(typed) => setText(typed.toLowerCase())}
        />
        <Touch style={styles.search} onPress={() => setShown(search(entries, text))}>
          <Text style={styles.buttonText}>搜索</Text>
        </Touch>
      </View>
      <RowList data={shown} renderItem={renderItem} keyExtractor={(_entry, place) => String(place)} />
    </View>
  );
}

/**
 * The const assertion keeps 'center' as a literal type; as a plain string it would not fit the
 * style types where this is spread.
 */
const button = {
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: themeVars.radius_sm,
  paddingHorizontal: themeVars.space_lg,
} as const;

/**
 * The panel keeps its height of 250, neither growing nor shrinking, and scrolls inside; the rest
 * of the page is left to filters and list. The input takes the width that label, switch and button
 * leave over, and its minWidth of 0 lets it become narrow.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  panel: {
    height: 250,
    flexGrow: 0,
    flexShrink: 0,
    paddingHorizontal: themeVars.space_lg,
    backgroundColor: themeVars.color_fill_base,
  },
  text: { fontSize: themeVars.font_size_caption_sm, lineHeight: 18, color: themeVars.color_text_black },
  copy: { ...button, height: 36, marginVertical: themeVars.space_lg, backgroundColor: themeVars.color_status_green },
  buttonText: { fontSize: themeVars.font_size_base, color: themeVars.color_fill },
  filters: { flexDirection: 'row', alignItems: 'center', gap: themeVars.space_md, padding: themeVars.space_lg },
  input: {
    flex: 1,
    minWidth: 0,
    height: 32,
    paddingHorizontal: themeVars.space_md,
    paddingVertical: 0,
    borderRadius: themeVars.radius_sm,
    backgroundColor: themeVars.color_fill_base,
    fontSize: themeVars.font_size_caption_sm,
    color: themeVars.color_text_base,
  },
  search: { ...button, height: 32, backgroundColor: themeVars.color_text_grey },
  row: {
    paddingHorizontal: themeVars.space_lg,
    paddingVertical: themeVars.space_md,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
  },
});
