/*
 * Draws one row of the user's study records and lets the user open it or give it up. The record's
 * dataSource picks the body: '1' goes to MyStudyBookItem, anything else to FilmItem, which
 * navigates by the same field. A swipe uncovers one action; pressing it closes the swipe, asks in
 * an action sheet and, on the first choice, sends giveUp. The row holds no list itself, so its
 * parent has to drop the record in `remove` and to decide in `onRefusal` what a refusal means for
 * its rows.
 */
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { useSingleRun } from '~/component/buttons/useSingleRun';
import { CachedImage } from '~/component/CachedImages';
import { Action } from '~/component/popups/Action';
import { SwipeActionRow } from '~/component/rows/SwipeActionRow';
import { sent } from '~/component/sent';
import { MustStudyBadge } from '~/container/study/components/MustStudyBadge';
import { getBaseConfig } from '~/core/environment';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText, themeVars } from '~/theme/theme';
import { giveUp, type StudyRecord } from '../api';
import { studiedTime } from '../studiedTime';
import { MyStudyBookItem } from './MyStudyBookItem';
import { RecordText } from './RecordText';

/** A course or a series that the user has taken up. */
function FilmItem({ item }: { item: StudyRecord }) {
  const navigation = usePageNavigation();
  const { businessId: id, dataSource, title, cover, learningTime } = item;
  // A dataSource other than '0' and '2', or none at all, falls through: there is no page to choose
  // for it, so the press does nothing.
  const open = () => {
    if (dataSource === '0') navigation.navigate('CourseDetail', { title, id });
    else if (dataSource === '2') navigation.navigate('LearnVideos', { id, title });
  };
  return (
    <Touch style={styles.row} onPress={open}>
      <View style={styles.left}>
        <CachedImage
          source={cover ? { uri: getBaseConfig() + cover } : undefined}
          fallbackSource={require('~/images/home/bannerPlaceholder.png')}
          showPlaceholder={false}
          resizeMode={cover ? 'contain' : 'cover'}
          style={styles.cover}
        />
      </View>
      <RecordText record={item} time={studiedTime(learningTime)} />
    </Touch>
  );
}

interface MyStudyItemProps {
  item: StudyRecord;
  /** Told once the record has been given up. */
  remove: (item: StudyRecord) => void;
  /** It may have been given up already. */
  onRefusal: () => void;
}

/** Something that the user studies. A swipe offers to give it up, unless it is compulsory. */
export function MyStudyItem({ item, remove, onRefusal }: MyStudyItemProps) {
  // The look depends on '1', but `ask` goes on only for '0'. A record with an empty value
  // therefore looks like one that can be left, yet no sheet opens for it.
  const isCompulsory = item.isObligatory === '1';
  // 120 at the normal font size and 180 at a fontScale of 1.5, so that larger texts get more room.
  const height = 120 * useWindowDimensions().fontScale;
  // `remove` waits for a truthy result, so a record whose giving up failed keeps its row.
  const leave = useSingleRun(async () => {
    if (await sent('', () => giveUp(item), '退订学习成功！', { onRefusal })) remove(item);
  });
  const ask = () => {
    // Done before the check, so that the row slides back for a compulsory record too.
    SwipeActionRow.CloseSwipeAction();
    if (item.isObligatory !== '0') return;
    Action.showActionSheetWithOptions(
      { title: '确认退订课程？', options: ['退订', '取消'], destructiveButtonIndex: 0, cancelButtonIndex: 1 },
      (choice) => {
        // The choice is a place in `options`: 0 is 退订 and 1 is 取消. Whoever reorders them must
        // change the two button indices and this test as well.
        if (choice === 0) void leave();
      },
    );
  };
  const action = (
    <Touch style={[styles.action, isCompulsory && styles.refused]} onPress={ask}>
      <Text style={styles.word}>{isCompulsory ? '不可' : '退订'}</Text>
      <Text style={styles.word}>{isCompulsory ? '退订' : '课程'}</Text>
    </Touch>
  );
  return (
    <SwipeActionRow height={height} actions={[action]}>
      {item.dataSource === '1' ? <MyStudyBookItem item={item} /> : <FilmItem item={item} />}
      {isCompulsory && <MustStudyBadge size={51} />}
    </SwipeActionRow>
  );
}

const styles = StyleSheet.create({
  row: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
    paddingRight: themeVars.space_xl,
  },
  left: { width: 100, alignItems: 'center' },
  cover: { width: 72, height: 41 },
  action: {
    width: 80,
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: themeVars.color_brand,
  },
  refused: { backgroundColor: themeVars.color_text_light_grey },
  word: { ...themeText.title, color: themeVars.color_fill },
});
