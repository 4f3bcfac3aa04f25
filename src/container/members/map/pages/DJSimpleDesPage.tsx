/*
 * Shows a place's counts, assessment ranking, points and topic figures on one scrolling page. The
 * first three are separate requests, so each section appears when its own data is there, and one
 * failure leaves the others standing; `FailedParts` is given all three. The topic part is driven
 * by two indexes: `tab` marks the touched tab, and `loaded` follows after a pause and decides what
 * TopicView fetches.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { SectionTitle } from '~/component/rows/SectionTitle';
import { FailedParts } from '~/component/status/FailedParts';
import { useRecord } from '~/component/status/useRecord';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { getAssessment, getInfo, getPoints, isArea } from '../api';
import { DJColumnarView } from '../components/DJCharts';
import { PointsRanking } from '../components/PointsRanking';
import { TopicView } from '../components/TopicView';
import { topics } from '../topics';

/**
 * Cuts the assessment ranking to the five its title promises. The points are handed on uncut.
 */
const shown = 5;
/** Whoever goes along the tabs passes some. */
const pause = 500;

/** An area or an organisation in figures. */
export default function DJSimpleDesPage({ params: place }: PageProps<'DJSimpleDesPage'>) {
  const infos = useRecord(() => getInfo(place));
  const assessments = useRecord(() => getAssessment(place));
  const ranks = useRecord(() => getPoints(place));
  const [info, assessment, points] = [infos.record, assessments.record, ranks.record];
  const [tab, setTab] = useState(0);
  // Used as the key of TopicView as well as to pick the topic. A new value mounts a fresh view,
  // which starts its own request and cannot show the figures of the topic before.
  const [loaded, setLoaded] = useState(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Leaving the page within the pause drops the waiting timer, which would otherwise set state on
  // a page that is gone.
  useEffect(() => () => clearTimeout(timer.current), []);
  const choose = (at: number) => {
    // The highlight moves at once, so the touch is answered even though loading waits.
    setTab(at);
    // Each touch cancels the one before. Touches on tabs 1, 2 and 3 at 0, 200 and 400 ms load just
    // tab 3, at 900 ms. Returning to the loaded tab within the pause sets the same index again and
    // loads nothing.
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setLoaded(at), pause);
  };
  return (
    <ScrollView>
      <FailedParts parts={[infos, assessments, ranks]} />
      {info && (
        <>
          <SectionTitle hiddenSpace title="组织概况" />
          <View style={styles.counts}>
            {(
              [
                ['党委数量', info.committeeCount],
                ['支部数量', info.branchCount],
                ['党员数量', info.memberCount],
              ] as const
            ).map(([label, count]) => (
              <View key={label} style={styles.column}>
                <Text style={themeText.secondary}>{label}</Text>
                <Text style={styles.count}>{count ?? 0}</Text>
              </View>
            ))}
          </View>
        </>
      )}
      {!!assessment?.length && (
        <View style={styles.part}>
          <DJColumnarView
            title={`${isArea(place) ? '党委' : '组织'}考核排名（top5）`}
            valueArr={assessment.slice(0, shown)}
          />
        </View>
      )}
      {!!points?.length && <PointsRanking rows={points} />}
      <SectionTitle title="专题学习（top5）" />
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.tabs}>
        {topics.map(({ tab: name }, at) => (
          <Touch key={name} role="tab" aria-selected={at === tab} style={styles.tab} onPress={() => choose(at)}>
            <Text style={[themeText.body, at === tab && styles.selected]}>{name}</Text>
          </Touch>
        ))}
      </ScrollView>
      <TopicView key={loaded} topic={topics[loaded]!} place={place} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  counts: { flexDirection: 'row', paddingVertical: themeVars.space_xl, backgroundColor: themeVars.color_fill },
  column: { flex: 1, alignItems: 'center', gap: themeVars.space_md },
  count: { fontSize: themeVars.font_size_figure, fontWeight: 'bold', color: themeVars.color_brand },
  part: { marginTop: 10 },
  tabs: { backgroundColor: themeVars.color_fill },
  tab: { minHeight: 44, justifyContent: 'center', paddingHorizontal: themeVars.space_xl },
  selected: { fontWeight: 'bold', color: themeVars.color_brand },
});
