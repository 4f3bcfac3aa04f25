/*
 * Lets the user search for a branch by name and pick one of the hits. The component keeps no
 * state: text, hits and chosen id live in the `branch` object from useBranchSearch, to which
 * typing and taps are passed back.
 */
import { StyleSheet, Text } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { CheckPicture } from '~/component/pickers/CheckPicture';
import { themeText, themeVars } from '~/theme/theme';
import type { useBranchSearch } from '../useBranchSearch';

const label = '转入支部：';

/** The branch to move to: one of the customer's own, found by its name, or the name of any other. */
export function TargetBranch({ branch }: { branch: ReturnType<typeof useBranchSearch> }) {
  // Hits are told apart by orgId, both for the key and for aria-checked, so two branches of the
  // same name don't get mixed up. Without hits only the text field is left.
  return (
    <>
      <LabeledTextInput
        label={label}
        placeholder="搜索系统内党支部"
        clearable
        value={branch.text}
        onChangeText={branch.search}
      />
      {branch.hits.map((hit) => (
        <Touch
          key={hit.orgId}
          accessibilityRole="radio"
          aria-checked={hit.orgId === branch.chosenId}
          style={styles.hit}
          onPress={() => branch.choose(hit)}
        >
          <CheckPicture state="NOT_SELECTED" />
          <Text style={styles.name} numberOfLines={2}>
            {hit.orgName}
          </Text>
        </Touch>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  hit: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_md,
    minHeight: 44,
    paddingLeft: 100,
    paddingRight: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  name: { ...themeText.body, flex: 1 },
});
