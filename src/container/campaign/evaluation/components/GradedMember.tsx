/*
 * One row of a member list, with the name on the left and the grade on the right. The code of the
 * grade is turned into text and colour by the helpers in ../states. A code without a local value,
 * or none at all, gives the tag of notGraded instead, and then the icon for editing is left out
 * too.
 */
import { StyleSheet, Text, View } from 'react-native';
import { IconFont } from '~/component/pictures/IconFont';
import { ListItem } from '~/component/rows/ListItem';
import { StatusTag } from '~/component/status/StatusTag';
import { themeText, themeVars } from '~/theme/theme';
import { getEvaluateColor, getEvaluateLocalValue, getEvaluateResult, notGraded } from '../states';

interface GradedMemberProps {
  name?: string;
  /** Code of the grade. */
  result?: string;
  /** The grade can be changed. */
  editable?: boolean;
  /**
   * Does not depend on editable: that only adds the icon, while a row can be pressed with or
   * without it.
   */
  onPress?: () => void;
}

/** A member with the grade that he has. */
export const GradedMember = ({ name, result, editable, onPress }: GradedMemberProps) => (
  <ListItem
    title={name}
    titleStyle={styles.name}
    rightComponent={
      getEvaluateLocalValue(result) ? (
        <View style={styles.grade}>
          <Text style={[styles.text, { color: getEvaluateColor(result) }]}>{getEvaluateResult(result)}</Text>
          {editable && <IconFont name="xiugai" size={16} color={themeVars.color_text_grey} />}
        </View>
      ) : (
        <StatusTag state={notGraded} />
      )
    }
    style={styles.row}
    onPress={onPress}
  />
);

const styles = StyleSheet.create({
  row: { minHeight: 56 },
  name: { fontWeight: 'bold' },
  grade: { flexDirection: 'row', alignItems: 'center', gap: themeVars.space_md },
  text: { ...themeText.title, fontWeight: 'bold' },
});
