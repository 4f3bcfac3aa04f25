/*
 * Searches topics while the user types and hands the tapped one to the opener. Each change of the
 * trimmed text makes `useTopics` ask again, and the rows of the last answer stay until a newer one
 * comes. With no rows the list shows a failure with a retry, an empty notice, or nothing at all
 * while the first answer is awaited.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { IconButton } from '~/component/buttons/IconButton';
import { TextButton } from '~/component/buttons/TextButton';
import { PlainTextInput } from '~/component/fields/PlainTextInput';
import { SimpleFlatList } from '~/component/lists/SimpleFlatList';
import { ListItem } from '~/component/rows/ListItem';
import { EmptyListView } from '~/component/status/EmptyListView';
import { LoadFailedView } from '~/component/status/LoadFailedView';
import type { PageProps } from '~/navigation/navigation.types';
import { useHandBack } from '~/navigation/useHandBack';
import { themeText, themeVars } from '~/theme/theme';
import { useTopics } from '../useTopics';

/**
 * The number named here has to agree with the field's `maxLength`.
 */
const placeholder = '最多可输入20个字符';

/** Looks for a topic of the share circle. */
export default function TopicList({ navigation, params: { onSelected } }: PageProps<'TopicList'>) {
  // Kept as typed, so that spaces can be entered; only the search gets it trimmed. Going from
  // "book" to "book " therefore starts no new search.
  const [text, setText] = useState('');
  // `topics` is undefined before the first answer and an empty list when nothing was found, and
  // the empty view relies on that difference. The search also runs on opening, with no text.
  // `search` serves as the retry and asks for the current text.
  const { topics, failed, search } = useTopics(text.trim());
  const handBack = useHandBack();
  return (
    <View style={styles.page}>
      <View style={styles.band}>
        <View style={styles.field}>
          <PlainTextInput
            autoFocus
            maxLength={20}
            placeholder={placeholder}
            returnKeyType="done"
            value={text}
            onChangeText={setText}
            style={styles.input}
          />
          {!!text && (
            <IconButton
              icon="searchClose"
              label="清除"
              size={18}
              color={themeVars.color_text_light_grey}
              style={styles.clear}
              onPress={() => setText('')}
            />
          )}
        </View>
        <TextButton
          title="取消"
          color={themeVars.color_text_base}
          style={styles.cancel}
          onPress={() => navigation.goBack()}
        />
      </View>
      <SimpleFlatList
        data={topics}
        keyExtractor={({ name }, place) => `${place} ${name}`}
        renderItem={({ item: { name, categoryName } }) => (
          <ListItem
            title={`#${name}#`}
            rightTitle={categoryName}
            rightTitleStyle={themeText.secondary}
            onPress={() =>
              handBack(() => {
                // The field takes the focus on opening, so the keyboard may still be up when a row
                // is tapped.
                Keyboard.dismiss();
                // The bare name goes back: the row "#读书#" hands over "读书", and the opener adds any
                // "#" itself.
                onSelected?.(name);
              })
            }
          />
        )}
        ListFooterComponent={null}
        ListEmptyComponent={failed ? <LoadFailedView onErrorLoad={search} /> : topics ? <EmptyListView /> : null}
      />
    </View>
  );
}

/**
 * The field's radius of 18 is half the input's least height of 36, which rounds its ends.
 * `minWidth: 0` lets the input shrink in a browser, so that a long text doesn't push the clear
 * button out.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  band: { flexDirection: 'row', alignItems: 'center', backgroundColor: themeVars.color_fill_base },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    margin: themeVars.space_md,
    paddingHorizontal: themeVars.space_xl,
    borderRadius: 18,
    backgroundColor: themeVars.color_fill,
  },
  input: { ...themeText.body, flex: 1, minWidth: 0, minHeight: 36, padding: 0 },
  clear: { width: 24, height: 36 },
  cancel: { paddingHorizontal: themeVars.space_lg },
});
