import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { useHandBack } from '~/navigation/useHandBack';
import { themeText, themeVars } from '~/theme/theme';
import { useHeaderButton } from '../bars/useHeaderButton';
import { SimpleFlatList } from '../lists/SimpleFlatList';
import { ListCell } from '../rows/ListCell';
import { PickRow, type RowText } from './PickRow';
import { useChoice } from './useChoice';

interface ChooserProps<Entry> {
  /** Rows that open where entries are found; each gets what is chosen now, and a way to put another choice in its place. */
  sources: { title: string; open: (chosen: Entry[], replace: (entries: Entry[]) => void) => void }[];
  caption: (count: number) => string;
  selected?: Entry[] | null;
  textOf: (entry: Entry) => RowText;
  onFinish: (chosen: Entry[]) => void;
}

/** Holds a choice that is put together in several places. What a tap leaves out stays in sight, so that it can come back. */
export function Chooser<Entry extends { id: string }>(props: ChooserProps<Entry>) {
  const [{ shown, round }, setShown] = useState({ shown: props.selected ?? [], round: 0 });
  const replace = (entries: Entry[]) => setShown({ shown: entries, round: round + 1 });
  return <ShownChoice key={round} {...props} selected={shown} replace={replace} />;
}

function ShownChoice<Entry extends { id: string }>({
  sources,
  caption,
  selected,
  textOf,
  onFinish,
  replace,
}: ChooserProps<Entry> & { replace: (entries: Entry[]) => void }) {
  const handBack = useHandBack();
  const { chosen, toggle } = useChoice(selected);
  useHeaderButton('完成', () => handBack(() => onFinish([...chosen])));
  return (
    <SimpleFlatList
      ListHeaderComponent={
        <>
          {sources.map(({ title, open }) => (
            <ListCell key={title} title={title} showRightArrow onPress={() => open([...chosen], replace)} />
          ))}
          <Text style={styles.caption}>{caption(chosen.length)}</Text>
        </>
      }
      ListFooterComponent={null}
      data={selected ?? []}
      extraData={chosen}
      keyExtractor={({ id }) => id}
      renderItem={({ item: entry }) => (
        <PickRow {...textOf(entry)} entry={entry} picked={chosen.some(({ id }) => id === entry.id)} onToggle={toggle} />
      )}
    />
  );
}

const styles = StyleSheet.create({
  caption: { ...themeText.secondary, padding: themeVars.space_xl, paddingBottom: themeVars.space_md },
});
