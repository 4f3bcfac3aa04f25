/*
 * Edits a copy of the wish filter (scope, type and status) and gives it to the opener only on
 * confirmation; cancelling just goes back. The scope of followed centres can be chosen only while
 * the user follows some, which is read from the server first and later corrected by the page that
 * sets the follows. When the last follow goes, the scope falls back to all centres.
 */
import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { ActionBar } from '~/component/buttons/ActionBar';
import { TextButton } from '~/component/buttons/TextButton';
import { Touch } from '~/component/buttons/Touch';
import { IconFont } from '~/component/pictures/IconFont';
import { SectionTitle } from '~/component/rows/SectionTitle';
import { useRecord } from '~/component/status/useRecord';
import { myFollows } from '~/container/community/centres/api';
import type { PageProps } from '~/navigation/navigation.types';
import { useHandBack } from '~/navigation/useHandBack';
import { linkColor } from '~/theme/linkColor';
import { themeText, themeVars } from '~/theme/theme';
import type { WishFilterChoice } from '../api';
import { typeText } from '../kinds';

/**
 * Pairs of code and label. A code for which there is no type text reads "全部", which is how the
 * empty one gets its label.
 */
const types = ['', 'HELP', 'PEOPLE', 'EDU', 'GIVE'].map((code) => [code, typeText(code) || '全部'] as const);
/**
 * The codes go into the choice unchanged, while the labels are only shown.
 */
const statuses = [
  ['', '全部'],
  ['Pass', '待认领'],
  ['Claim', '已认领'],
  ['Completed', '已完成'],
] as const;

interface OptionProps {
  title: string;
  isChosen: boolean;
  isGrey?: boolean;
  onPress?: () => void;
  children?: ReactNode;
}
/**
 * The children stand beside the touchable part, not in it. So the settings button still works
 * while the option is grey and disabled, which is the very moment it is needed to follow a first
 * centre.
 */
const Option = ({ title, isChosen, isGrey, onPress, children }: OptionProps) => {
  // Either a colour or something falsy, so it serves both as the test for grey and as the colour
  // itself.
  const grey = isGrey && themeVars.color_text_light_grey;
  return (
    <View style={styles.option}>
      <Touch
        accessibilityRole="radio"
        aria-checked={isChosen}
        disabled={isGrey}
        style={styles.choice}
        onPress={onPress}
      >
        <IconFont name={isChosen ? 'chosen' : 'notChosen'} color={grey || linkColor} />
        <Text style={[styles.name, !!grey && { color: grey }]}>{title}</Text>
      </Touch>
      {children}
    </View>
  );
};

/**
 * The codes of one row must differ from each other, as they are the keys of its chips too.
 */
interface ChipsProps {
  chips: readonly (readonly [code: string, text: string])[];
  chosen: string;
  onChoose: (code: string) => void;
}
/**
 * Keeps no state: the chosen code comes from outside and a press only reports a code. A chosen
 * code that isn't among the chips marks none of them and stays in the choice until a chip is
 * pressed.
 */
const Chips = ({ chips, chosen, onChoose }: ChipsProps) => (
  <View style={styles.chips}>
    {chips.map(([code, text]) => (
      <Touch
        key={code}
        accessibilityRole="radio"
        aria-checked={code === chosen}
        style={[styles.chip, code === chosen && styles.chosenChip]}
        onPress={() => onChoose(code)}
      >
        <Text style={[themeText.body, code === chosen && styles.chosenText]}>{text}</Text>
      </Touch>
    ))}
  </View>
);

/** Whether the user follows any centre; unknown counts as none. */
function useFollowing(): [boolean, (follows: boolean) => void] {
  // The record is missing while it is being read and also when reading has failed; both give false
  // below.
  const { record: found } = useRecord(myFollows);
  const [told, tell] = useState<boolean>(); // by the list of follows, since then
  // What was told wins even when it is false. With one follow read at the start and false told
  // later, the answer is false; an "or" would fall back to the old record and say true.
  return [told ?? !!found?.length, tell];
}

/** Which wishes the list shows. */
export default function HelpParirsChooseTipPage({ navigation, params }: PageProps<'HelpParirsChooseTipPage'>) {
  // The defaults stand in only when no filter was handed over. The three parts aren't filled in
  // singly, so an opener has to pass a complete choice.
  const { chooseData = { type: '', status: 'Pass', scope: 'All' }, finishBlock } = params;
  // The parameter is only the starting value. Changes stay on this page, so cancelling leaves the
  // opener's filter as it was.
  const [choice, setChoice] = useState<WishFilterChoice>(chooseData);
  const change = (changes: Partial<WishFilterChoice>) => setChoice((before) => ({ ...before, ...changes }));
  const [follows, setFollows] = useFollowing();
  const handBack = useHandBack();
  // Any scope other than "All" marks the second option, so exactly one of the two is marked.
  const isAll = choice.scope === 'All';
  const setUp = () =>
    navigation.navigate('HPFollowSetListPage', {
      // May be called more than once while the page of follows is open, for instance with false
      // first and true after a centre has been followed.
      finishBlock: (hasFollows) => {
        setFollows(hasFollows);
        // Without this the choice would keep the scope "Focus" behind a grey option and hand it
        // back on confirmation. Gaining a follow doesn't switch the scope by itself.
        if (!hasFollows) change({ scope: 'All' });
      },
    });
  return (
    <View style={styles.page}>
      <ScrollView>
        <SectionTitle title="查看范围" hiddenSpace />
        <Option title="所有" isChosen={isAll} onPress={() => change({ scope: 'All' })} />
        <Option
          title="我关注的党群服务中心"
          isChosen={!isAll}
          isGrey={!follows}
          onPress={() => change({ scope: 'Focus' })}
        >
          <TextButton title="设置" color={linkColor} onPress={setUp} />
        </Option>
        <SectionTitle title="查看分类" />
        <Chips chips={types} chosen={choice.type} onChoose={(type) => change({ type })} />
        <SectionTitle title="状态分类" />
        <Chips chips={statuses} chosen={choice.status} onChoose={(status) => change({ status })} />
      </ScrollView>
      <ActionBar
        actions={[
          { title: '取消', hollow: true, onPress: () => navigation.goBack() },
          { title: '确定', onPress: () => handBack(() => finishBlock?.(choice)) },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  option: { flexDirection: 'row', alignItems: 'center', backgroundColor: themeVars.color_fill },
  choice: {
    flexShrink: 1,
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_md,
    paddingHorizontal: themeVars.space_xl,
  },
  name: { ...themeText.title, flexShrink: 1 },
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: themeVars.space_lg,
    padding: themeVars.space_xl,
    paddingTop: themeVars.space_xs,
    backgroundColor: themeVars.color_fill,
  },
  chip: {
    paddingHorizontal: themeVars.space_lg,
    paddingVertical: themeVars.space_md,
    borderWidth: 1,
    borderRadius: themeVars.radius_sm,
    borderColor: themeVars.color_off,
  },
  chosenChip: { borderColor: linkColor },
  chosenText: { color: linkColor },
});
