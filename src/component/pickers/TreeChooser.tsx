/*
 * Loads a whole tree once through `useRecord` and shows it as a list whose rows are given back to
 * the caller by a single tap. `RequestStatusView` follows the state of that request, and an empty
 * tree gets its own view. Opening and closing a node goes through the list's handle with the
 * node's path, while a tap on the row leaves the page and hands the node on.
 */
import { useCallback, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeVars } from '~/theme/theme';
import { NavBar } from '../bars/NavBar';
import { Touch } from '../buttons/Touch';
import { AccordionSelectList, type AccordionNode, type AccordionSelectListHandle } from '../lists/AccordionSelectList';
import { ArrowIcon } from '../rows/ArrowIcon';
import { ListCell } from '../rows/ListCell';
import { EmptyListView } from '../status/EmptyListView';
import { RequestStatusView } from '../status/RequestStatusView';
import { useRecord } from '../status/useRecord';

interface TreeChooserProps {
  title: string;
  /** The whole tree. */
  load: () => Promise<AccordionNode[]>;
  /** Called once the page has closed. */
  onChoose?: (node: AccordionNode) => void;
}

/** A tree from which a tap takes one entry and closes the page; its arrows open what lies below. */
export function TreeChooser({ title, load, onChoose }: TreeChooserProps) {
  const navigation = usePageNavigation();
  const list = useRef<AccordionSelectListHandle>(null);
  const { record: tree = [], status, load: ask } = useRecord(load, { onFailure() {} });

  // Renewed after each render, so that a row drawn earlier still calls the newest `onChoose` while
  // `renderItem` stays the same function.
  const latest = useRef(onChoose);
  useEffect(() => {
    latest.current = onChoose;
  });
  const renderItem = useCallback(
    ({ item: node }: { item: AccordionNode }) => (
      <ListCell
        title={node.name}
        titleNumberOfLines={themeVars.numberOfLines}
        style={styles.row}
        leftComponent={
          <View style={[styles.arrow, { marginLeft: 24 * (node.index.length - 1) }]}>
            {!!node.children?.length && (
              <Touch
                accessibilityLabel={`${node.showChild ? '收起' : '展开'}${node.name}`}
                onPress={() => list.current?.changeShowChild(node.index)}
              >
                <ArrowIcon direction={node.showChild ? 'down' : 'right'} />
              </Touch>
            )}
          </View>
        }
        onPress={() => {
          // Leaving comes first: if `onChoose` opens a page itself, going back afterwards would
          // close that one.
          navigation.goBack();
          latest.current?.(node);
        }}
      />
    ),
    [navigation],
  );
  // `renderData` answers with nothing because `load` has brought all levels already.
  return (
    <>
      <NavBar title={title} />
      <RequestStatusView status={status} onReload={() => void ask()}>
        {tree.length ? (
          <AccordionSelectList ref={list} top={tree} renderData={async () => []} renderItem={renderItem} />
        ) : (
          <EmptyListView />
        )}
      </RequestStatusView>
    </>
  );
}

/**
 * The arrow's place keeps its width without an arrow, so names of one level line up; a path of
 * three steps is indented by 48.
 */
const styles = StyleSheet.create({ row: { minHeight: 48 }, arrow: { width: 26 } });
