/*
 * Loads explanations by name and shows them as titled sections, either the whole set or the one
 * that `type` selects. The personality text is packed with semicolons and goes through
 * `personalityItems` first; the others are printed as they come.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import type { PageProps } from '~/navigation/navigation.types';
import { titleOf } from '~/store/state';
import { useStoreState } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import { explanations } from '../api';

/**
 * Serves as title, as key into the loaded texts and as the switch to the item layout, so it must
 * match the name the server uses.
 */
const personality = '性格分析';

/** "name;line;line;name;line;line": three pieces make an item. */
export function personalityItems(text: unknown): string[][] {
  // Anything but a string gives no items. Line breaks go before the cut, so they don't end up
  // inside a piece.
  const pieces = typeof text === 'string' ? text.replace(/[\r\n]/g, '').split(';') : [];
  // Places 0, 3, 6 start an item. "a;b;c;" cuts into four pieces, the last empty: place 0 gives
  // [a, b, c], and the empty piece at place 3 is skipped instead of opening a blank item.
  return pieces.flatMap((piece, at) => (at % 3 === 0 && piece ? [pieces.slice(at, at + 3)] : []));
}

const Section = ({ title, name, text }: { title: string; name: string; text?: string }) => (
  <View style={styles.section}>
    <Text style={styles.title} accessibilityRole="header">
      {title}
    </Text>
    {name === personality ? (
      personalityItems(text).map(([item, ...lines], place) => (
        <View key={place} style={styles.item}>
          <Text style={styles.name}>{item}</Text>
          {lines.map((line, at) => (
            <Text key={at} style={themeText.reading}>
              {line}
            </Text>
          ))}
        </View>
      ))
    ) : (
      <Text style={themeText.reading}>{text}</Text>
    )}
  </View>
);

/** Says in words what the charts of the analyses mean. */
export default function Explain({ params: { type } }: PageProps<'Explain'>) {
  const party = useStoreState(titleOf('PartySpiritAnalyse'));
  const { record: texts, view } = useRecord(() => explanations(type === 'all' ? 'appointment' : 'image'), {
    onFailure() {},
  });
  if (!texts) return <RequestStatusView {...view} />;
  const single: Record<string, [title: string, name: string]> = {
    party: [party, '党建分析'],
    fg: ['风格分析', '风格分析'],
    xg: [personality, personality],
  };
  // With "all", sections follow the order of the answer and use their names as titles. A type that
  // `single` doesn't know yields undefined.
  const shown = type === 'all' ? Object.keys(texts).map((name) => [name, name] as const) : [single[type ?? '']];
  return (
    <ScrollView style={styles.page}>
      {shown.map((section) => {
        // Skips that undefined entry, which leaves the page empty rather than failing on the
        // destructuring below.
        if (!section) return null;
        const [title, name] = section;
        return <Section key={name} title={title} name={name} text={texts[name]} />;
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  section: {
    marginBottom: 10,
    padding: themeVars.space_xl,
    gap: themeVars.space_lg,
    backgroundColor: themeVars.color_fill,
  },
  title: { ...themeText.title, fontWeight: 'bold' },
  item: { gap: themeVars.space_xs },
  name: { ...themeText.reading, fontWeight: 'bold' },
});
