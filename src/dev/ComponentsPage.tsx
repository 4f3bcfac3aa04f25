// Every shared component in each of its states: /dev/components lists the sections, /dev/components?section=Rows
// opens one. To add yours, write src/dev/components/<Section>.tsx with a default export that draws one <Example> for
// each state (also with long, short and missing texts), and give it a line in sections.ts.
import { ScrollView, StyleSheet } from 'react-native';
import { DrawSepLine } from '../component/rows/DrawSepLine';
import { ListCell } from '../component/rows/ListCell';
import type { PageProps } from '../navigation/navigation.types';
import { sections } from './sections';

export default function ComponentsPage({ navigation, params }: PageProps<'dev/components'>) {
  const section = sections.find(({ name }) => name === params.section);
  if (section) {
    const Section = section.load().default;
    return section.fills ? (
      <Section />
    ) : (
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <Section />
      </ScrollView>
    );
  }
  return (
    <ScrollView>
      {DrawSepLine()}
      {sections.map(({ name, shows }) => (
        <ListCell
          key={name}
          title={name}
          subTitle={shows}
          showRightArrow
          onPress={() => navigation.push('dev/components', { section: name })}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ page: { paddingBottom: 48 } });
