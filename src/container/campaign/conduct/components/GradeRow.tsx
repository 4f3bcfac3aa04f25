/*
 * Draws one line of the grade lists: a picture, a name and the average with a star. Where
 * `hasNoGrade` holds, a text takes the place of the star and figure. `GradeFigure` can also stand
 * alone, as it does beside the average on the detail page.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '~/component/CachedImages';
import { ListCell } from '~/component/rows/ListCell';
import { getBaseConfig } from '~/core/environment';
import { themeText, themeVars } from '~/theme/theme';
import { look } from '../look';
import { gradeText, hasNoGrade } from '../shares';

interface GradeRowProps {
  title?: string;
  subTitle?: string;
  /**
   * Here 0 counts like a missing grade: both show 暂无评价.
   */
  grade?: number;
  /** Path on the server. */
  picture?: string;
  /**
   * Decides just which bundled picture is the fallback; companies share the one for departments.
   */
  isPerson?: boolean;
  onPress?: () => void;
}

/**
 * Metro resolves `require` when it bundles, so these paths have to be literal strings.
 */
const heads = {
  person: require('~/images/mine/myHead.png'),
  department: require('~/images/mine/orgHead.png'),
};

/**
 * Does not check for a missing grade itself: `gradeText` turns undefined into "0".
 */
export const GradeFigure = ({ grade }: { grade?: number }) => (
  <View style={styles.figure}>
    <Image source={require('~/images/common/star.png')} style={styles.star} />
    <Text style={styles.grade}>{gradeText(grade)}</Text>
  </View>
);

/** A company, a department or a person with the average grade. */
export const GradeRow = ({ title, subTitle, grade, picture, isPerson, onPress }: GradeRowProps) => (
  <ListCell
    title={title}
    subTitle={subTitle}
    subTitleStyle={themeText.fact}
    leftComponent={
      <CachedImage
        source={{ uri: picture && getBaseConfig() + picture }}
        fallbackSource={isPerson ? heads.person : heads.department}
        style={styles.picture}
      />
    }
    rightComponent={hasNoGrade(grade) ? <Text style={styles.none}>暂无评价</Text> : <GradeFigure grade={grade} />}
    style={styles.row}
    onPress={onPress}
  />
);

/**
 * The radius of 22 is half of the 44 of each side, which makes the picture a circle.
 */
const styles = StyleSheet.create({
  row: { minHeight: 64, paddingVertical: themeVars.space_md },
  picture: { width: 44, height: 44, marginRight: themeVars.space_lg, borderRadius: 22, overflow: 'hidden' },
  figure: { flexDirection: 'row', alignItems: 'center', gap: themeVars.space_xs },
  star: { width: 18, height: 18 },
  grade: { ...themeText.title, fontWeight: 'bold', color: look.grade },
  none: { ...themeText.body, fontWeight: 'bold', color: themeVars.color_text_grey },
});
