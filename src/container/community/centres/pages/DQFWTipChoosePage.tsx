/*
 * Lets the user pick one centre from a searchable list and, with `isShowArea`, type the name of a
 * venue. The choice starts from the params and is kept in local state; 确认 hands it to
 * `finishBlock`, while 取消 goes back without calling that. The search text is kept apart from the
 * choice: it narrows the list, and a centre stays chosen even when a search hides its row.
 */
import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { RefreshList, type RefreshListHandle } from '~/component/lists/RefreshList';
import { SearchField } from '~/component/pickers/SearchField';
import { Heading } from '~/container/community/components/Heading';
import { look } from '~/container/community/look';
import type { PageProps } from '~/navigation/navigation.types';
import { useHandBack } from '~/navigation/useHandBack';
import { themeText, themeVars } from '~/theme/theme';
import { centres, type ServiceCentre } from '../api';

/**
 * Stands for no choice. It is handed back like a real centre, so whoever receives it needs no
 * check for null and finds an empty id.
 */
const nobody: ServiceCentre = { id: '', name: '' };

/** Narrows a list to one service centre, and where there are venues, to some of them. */
export default function DQFWTipChoosePage({ navigation, params }: PageProps<'DQFWTipChoosePage'>) {
  const { isShowArea = false, id = '', name = '', finishBlock } = params;
  const list = useRef<RefreshListHandle<ServiceCentre>>(null);
  // The params count at the first render only; from then on the choice changes by presses alone.
  // Without params it equals `nobody`.
  const [item, choose] = useState<ServiceCentre>({ id, name });
  // Kept as typed, so that blanks can be entered between words, and trimmed only on confirming: "
  // 会议室 " is handed back as "会议室".
  const [area, setArea] = useState(params.area ?? '');
  const [searched, search] = useState('');
  const handBack = useHandBack();
  return (
    <View style={styles.page}>
      {isShowArea && (
        <>
          <View style={styles.heading}>
            <Heading title="按场地查询" />
          </View>
          <LabeledTextInput
            placeholder="请输入场地名称"
            value={area}
            onChangeText={setArea}
            containerStyle={styles.field}
          />
        </>
      )}
      <View style={styles.heading}>
        <Heading title="按党群服务中心查询" />
      </View>
      <SearchField
        placeholder="请输入党群服务中心名称"
        onChangeText={(text) => {
          // What was fetched for the former name doesn't fit the new one, hence the refresh along
          // with each change of the text.
          search(text);
          list.current?.refresh();
        }}
      />
      <RefreshList
        {...centres({ name: searched })}
        ref={list}
        renderItem={({ item: centre }) => {
          // Compared by id, because the centre from the params and the one in the list are
          // different objects. The test of `item.id` keeps a row from counting as chosen while
          // nothing is.
          const isChosen = !!item.id && centre.id === item.id;
          // A press on the chosen centre takes the choice back: with centre-1 chosen, pressing it
          // sets `nobody`, and confirming then hands back an empty id. A press on another centre
          // replaces the choice, so there is never more than one.
          return (
            <Touch
              accessibilityRole="radio"
              aria-checked={isChosen}
              style={[styles.centre, isChosen && styles.chosen]}
              onPress={() => choose(isChosen ? nobody : centre)}
            >
              <Text style={styles.name}>{centre.name}</Text>
              {isChosen && <Text style={styles.tick}>√</Text>}
            </Touch>
          );
        }}
      />
      <View style={styles.bar}>
        <Touch
          style={[styles.button, styles.confirm]}
          onPress={() => handBack(() => finishBlock?.({ item, area: area.trim() }))}
        >
          <Text style={styles.confirmText}>确认</Text>
        </Touch>
        <Touch style={styles.button} onPress={() => navigation.goBack()}>
          <Text style={themeText.title}>取消</Text>
        </Touch>
      </View>
    </View>
  );
}

/**
 * An unchosen centre has a border too, in the colour of its background. `chosen` changes just that
 * colour, so a row keeps its size when it is picked.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  heading: { paddingTop: themeVars.space_xl, paddingHorizontal: themeVars.space_xl },
  field: { minHeight: 44 },
  centre: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: themeVars.space_xl,
    marginBottom: themeVars.space_md,
    paddingHorizontal: themeVars.space_lg,
    paddingVertical: themeVars.space_md,
    borderWidth: 1,
    borderColor: themeVars.color_fill_base,
    borderRadius: themeVars.radius_sm,
    backgroundColor: themeVars.color_fill_base,
  },
  chosen: { borderColor: look.choice },
  name: { ...themeText.body, flex: 1 },
  tick: { ...themeText.title, color: look.choice },
  bar: { flexDirection: 'row', borderTopWidth: 1, borderTopColor: themeVars.color_line },
  button: { flex: 1, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  confirm: { backgroundColor: look.choice },
  confirmText: { ...themeText.title, color: themeVars.color_fill },
});
