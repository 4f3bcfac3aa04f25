import { useState } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { Touch } from '../../../../component/buttons/Touch';
import { PlainTextInput } from '../../../../component/fields/PlainTextInput';
import { SimpleFlatList } from '../../../../component/lists/SimpleFlatList';
import { IconFont } from '../../../../component/pictures/IconFont';
import { ListItem } from '../../../../component/rows/ListItem';
import { EmptyListView } from '../../../../component/status/EmptyListView';
import { LoadFailedView } from '../../../../component/status/LoadFailedView';
import type { PageProps } from '../../../../navigation/navigation.types';
import { themeVars } from '../../../../theme/theme';
import { useHandBack } from '../../../../navigation/useHandBack';
import { useTopics } from '../useTopics';

const placeholder = '最多可输入20个字符';

/** Looks for a topic of the share circle. */
export default function TopicList({ navigation, params: { onSelected } }: PageProps<'TopicList'>) {
  const [text, setText] = useState('');
  const { topics, failed, search } = useTopics(text);
  const handBack = useHandBack();
  return (
    <View style={styles.page}>
      <View style={styles.band}>
        <View style={styles.field}>
          <PlainTextInput
            autoFocus
            maxLength={20}
            placeholder={placeholder}
            placeholderTextColor={themeVars.color_text_light_grey}
            returnKeyType="done"
            value={text}
            onChangeText={setText}
            style={styles.input}
          />
          {!!text && (
            <Touch accessibilityLabel="清除" onPress={() => setText('')}>
              <IconFont name="searchClose" size={18} color={themeVars.color_text_light_grey} />
            </Touch>
          )}
        </View>
        <Touch style={styles.cancel} onPress={() => navigation.goBack()}>
          <Text style={styles.cancelText}>取消</Text>
        </Touch>
      </View>
      <SimpleFlatList
        data={topics}
        keyExtractor={({ name }, place) => `${place} ${name}`}
        renderItem={({ item: { name, categoryName } }) => (
          <ListItem
            title={`#${name}#`}
            rightTitle={categoryName}
            onPress={() =>
              handBack(() => {
                Keyboard.dismiss();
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
  input: { flex: 1, minWidth: 0, minHeight: 36, padding: 0, fontSize: themeVars.font_size_base },
  cancel: { height: 44, justifyContent: 'center', paddingHorizontal: themeVars.space_lg },
  cancelText: { fontSize: themeVars.font_size_base, color: themeVars.color_text_base },
});
