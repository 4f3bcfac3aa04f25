/*
 * Draws one node of the organisation tree as a list cell, indented by its depth, with an arrow and
 * a mark. It holds no state: taps go out through `onToggle` and `onExpand`, and the row shows
 * whatever the next `node` says.
 */
import { StyleSheet, View } from 'react-native';
import { Touch } from '../buttons/Touch';
import { SELECTSTATUS, type AccordionNode } from '../lists/accordionTree';
import { ArrowIcon } from '../rows/ArrowIcon';
import { ListCell } from '../rows/ListCell';
import { themeVars } from '../../theme/theme';
import { CheckPicture } from './CheckPicture';

interface OrganisationRowProps {
  node: AccordionNode;
  onToggle: () => void;
  onExpand: () => void;
}

const { SELECTED, NOT_SELECTED, PARTIALLY_SELECTED } = SELECTSTATUS;

/** A node of the tree: a tap on its mark chooses it, a tap elsewhere shows or hides what is below it. */
export function OrganisationRow({ node, onToggle, onExpand }: OrganisationRowProps) {
  // A node that has no state yet counts as not selected.
  const { name, index, showChild, selected = NOT_SELECTED } = node;
  // Null, missing and empty children all make a leaf, which gets no arrow and no press handler.
  const hasChildren = !!node.children?.length;
  // The indent comes from the path's length: a top node at [2] gets 24 * 0 = 0, one at [2, 0, 1]
  // gets 24 * 2 = 48. A leaf keeps the empty arrow box, so marks of one level line up.
  return (
    <ListCell
      title={name}
      titleNumberOfLines={themeVars.numberOfLines}
      titleStyle={styles.title}
      onPress={hasChildren ? onExpand : undefined}
      style={styles.row}
      leftComponent={
        <>
          <View style={[styles.arrow, { marginLeft: 24 * (index.length - 1) }]}>
            {hasChildren && <ArrowIcon direction={showChild ? 'down' : 'right'} />}
          </View>
          <Touch
            accessibilityRole="checkbox"
            accessibilityLabel={name}
            aria-checked={selected === PARTIALLY_SELECTED ? 'mixed' : selected === SELECTED}
            onPress={onToggle}
            style={styles.mark}
          >
            <CheckPicture state={selected} />
          </Touch>
        </>
      }
    />
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 48, paddingVertical: 0, paddingLeft: themeVars.space_lg },
  title: { paddingVertical: themeVars.space_md },
  arrow: { width: 18, height: 18 },
  // as high as the row, so that a finger finds it
  mark: { minHeight: 48, paddingHorizontal: themeVars.space_md, justifyContent: 'center' },
});
