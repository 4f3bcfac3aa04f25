/*
 * Loads one reported problem by its id and shows its name, type and description, followed by the
 * answers. Loading state and failures go from useRecord to RequestStatusView through the spread
 * view, including the error that getProblem throws when the server has no such record.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { DrawSepLine } from '~/component/rows/DrawSepLine';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { millToString } from '~/core/timeUtils';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { getProblem } from '../api';
import { problemTypeOf } from '../problemTypes';

/** A reported problem and the answers to it. */
export default function FeedBackDetailPage({ params: { fbId } }: PageProps<'FeedBackDetailPage'>) {
  const { record: problem, view } = useRecord(() => getProblem(fbId));
  // Before the record arrives, and for a problem without a list of solutions, this is an empty
  // array, so the second part is headed as awaiting an answer instead of failing on a missing
  // list.
  const answers = problem?.solutionList ?? [];
  // The children are built here on each render, before RequestStatusView can decide what to show,
  // so every read of the problem must bear its absence. Until then problemTypeOf gets undefined
  // and falls back to the last type, 'OTHER'. Answers carry no id of their own, so their place
  // serves as key, and a blank user name reads "--".
  return (
    <RequestStatusView {...view}>
      <ScrollView style={styles.page}>
        <View style={styles.part}>
          <Text style={styles.name}>{problem?.problemName}</Text>
          <Text style={styles.tag}>{problemTypeOf(problem?.problemType).tag}</Text>
          <Text style={styles.heading}>问题描述</Text>
          <Text style={styles.text}>{problem?.problemContent}</Text>
        </View>
        {DrawSepLine()}
        <View style={styles.part}>
          <Text style={styles.name}>{answers.length ? '解决方案' : '待反馈'}</Text>
          {answers.map(({ content, userName, createdAt }, place) => (
            <View key={place} style={styles.answer}>
              <Text style={styles.text}>{content}</Text>
              <View style={styles.foot}>
                <Text style={[styles.small, styles.author]}>反馈者：{userName || '--'}</Text>
                <Text style={styles.small}>{millToString(createdAt)}</Text>
              </View>
            </View>
          ))}
        </View>
      </ScrollView>
    </RequestStatusView>
  );
}

/**
 * The author takes the free width of the foot row, which pushes the time to the right edge and
 * keeps a long name from running into it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill_base },
  part: { padding: themeVars.space_xl, backgroundColor: themeVars.color_fill },
  name: { ...themeText.title, lineHeight: 25, fontWeight: 'bold' },
  tag: {
    alignSelf: 'flex-start',
    marginTop: themeVars.space_md,
    paddingHorizontal: themeVars.space_sm,
    paddingVertical: 2,
    borderWidth: 1,
    borderRadius: themeVars.radius_xs,
    borderColor: themeVars.color_brand,
    fontSize: themeVars.font_size_caption_sm,
    color: themeVars.color_brand,
  },
  heading: { ...themeText.secondary, marginTop: themeVars.space_xl },
  text: { ...themeText.body, marginTop: themeVars.space_md, lineHeight: 22 },
  answer: {
    marginTop: themeVars.space_lg,
    paddingTop: themeVars.space_xs,
    borderTopWidth: 1,
    borderTopColor: themeVars.color_border,
  },
  foot: { flexDirection: 'row', marginTop: themeVars.space_md },
  small: themeText.fact,
  author: { flex: 1, marginRight: themeVars.space_md },
});
