/*
 * Draws one letter of a list as a row that can be tapped: title, the beginning of the content, and
 * beneath them who created it, the day, its categories and a state label. It loads nothing and
 * keeps no state, since the letter and what a tap does both come from the list that renders it.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { ListItem } from '~/component/rows/ListItem';
import { Label } from '~/component/text/Label';
import { timeText } from '~/core/timeUtils';
import { themeText, themeVars } from '~/theme/theme';
import type { LetterRow } from '../api';
import { letterState } from '../states';

/**
 * `typeList` may be missing and then no categories are drawn. A status that `letterState` doesn't
 * know, or none, is still labelled, as 草稿.
 */
export const LetterItem = ({ letter, onPress }: { letter: LetterRow; onPress: () => void }) => {
  const { title, content, createdName, createdAt, status, typeList } = letter;
  return (
    <ListItem
      title={title}
      titleStyle={styles.title}
      titleNumberOfLines={1}
      subTitle={content}
      subTitleStyle={themeText.secondary}
      subTitleNumberOfLines={2}
      leftComponent={<Image source={require('~/images/icons/dw_sjxx_icon.png')} style={styles.picture} />}
      bottomComponent={
        <View style={styles.facts}>
          <Text style={[themeText.fact, styles.by]}>
            {createdName} {timeText(createdAt, 'YYYY-MM-DD')}
            {typeList?.map((name) => (
              <Text key={name} style={styles.type}>
                {'  '}#{name}
              </Text>
            ))}
          </Text>
          <Label state={letterState(status)} />
        </View>
      }
      onPress={onPress}
    />
  );
};

const styles = StyleSheet.create({
  title: { fontWeight: 'bold' },
  picture: { width: 32, height: 32, marginRight: themeVars.space_lg },
  facts: { flexDirection: 'row', alignItems: 'center', gap: themeVars.space_md, marginTop: themeVars.space_sm },
  by: { flex: 1 },
  type: { fontWeight: 'bold', color: themeVars.color_tag_waiting },
});
