import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { themeVars } from '~/theme/theme';
import { Touch } from '../buttons/Touch';
import { SELECTSTATUS, type AccordionNode } from '../lists/accordionTree';
import { ArrowIcon } from '../rows/ArrowIcon';
import { ListCell } from '../rows/ListCell';
import { CheckPicture } from './CheckPicture';

interface TreeRowProps {
  node: AccordionNode;
  /** Whether something lies below the node; without a word, as far as it is loaded. */
  opens?: boolean;
  /** Without it the node can't be chosen. */
  onToggle?: () => void;
  onExpand: () => void;
  /** Between the mark and the name. */
  icon?: ReactNode;
}

const { SELECTED, NOT_SELECTED, PARTIALLY_SELECTED } = SELECTSTATUS;

/**
 * A node of the tree: a tap on its mark chooses it, a tap elsewhere shows or hides what is below it, or chooses it, too,
 * where there is nothing.
 */
export function TreeRow({ node, opens = !!node.children?.length, onToggle, onExpand, icon }: TreeRowProps) {
  const { name, index, showChild, selected = NOT_SELECTED } = node;
  return (
    <ListCell
      title={name}
      titleNumberOfLines={themeVars.numberOfLines}
      titleStyle={styles.title}
      onPress={opens ? onExpand : onToggle}
      style={styles.row}
      leftComponent={
        <>
          <View style={[styles.arrow, { marginLeft: 24 * (index.length - 1) }]}>
            {!!opens && <ArrowIcon direction={showChild ? 'down' : 'right'} />}
          </View>
          {onToggle ? (
            <Touch
              accessibilityRole="checkbox"
              accessibilityLabel={name}
              aria-checked={selected === PARTIALLY_SELECTED ? 'mixed' : selected === SELECTED}
              onPress={onToggle}
              style={styles.mark}
            >
              <CheckPicture state={selected} />
            </Touch>
          ) : (
            <View style={styles.space} />
          )}
          {icon}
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
  mark: { width: 44, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  // as wide as a mark, so that names of a level stand under each other
  space: { width: 44 },
});
