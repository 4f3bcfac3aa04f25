/*
 * Shows the details of the user's application, folded to one row at first, and below them its
 * stages. The data, the failure flag and the reload all come from useApplication, called in the
 * parent; the fold is the one state kept here. A failure replaces the stage section with a reload
 * view, while the details stay above it.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { ArrowIcon } from '~/component/rows/ArrowIcon';
import { SectionTitle } from '~/component/rows/SectionTitle';
import { NoContentView } from '~/component/status/NoContentView';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { timeText } from '~/core/timeUtils';
import { themeText, themeVars } from '~/theme/theme';
import type { PartyJoinApplicant } from '../api';
import type { ApplicationHandle } from '../useApplication';
import { Stage } from './Stage';

/**
 * Pairs a label with the way to read its value. The first entry is the one that stays visible when
 * folded, so the order matters, and the labels serve as React keys and must differ. A reader may
 * return undefined or an empty text; the row then shows '--'.
 */
const details: [string, (applicant: PartyJoinApplicant) => string | undefined][] = [
  ['申请支部', ({ orgName }) => orgName],
  ['姓名', ({ name }) => name],
  ['性别', ({ gender }) => gender],
  ['民族', ({ ethnicity }) => ethnicity],
  ['学历', ({ degreeChar }) => degreeChar],
  ['手机', ({ telephone }) => telephone],
  ['身份证号', ({ identity }) => identity],
  ['现居住地', ({ address }) => address],
  ['工作单位', ({ workPlace }) => workPlace],
  ['籍贯', ({ nativePlace }) => nativePlace],
  ['户籍所在地', ({ registerPlace }) => registerPlace],
  ['申请时间', ({ dateOfApply }) => timeText(dateOfApply, 'YYYY-MM-DD')],
];
/** The way has five stages; what a server adds hangs on. */
const stageCount = 5;
/**
 * Multiplied by the system's font scale, so the labels keep their room with large type: at a scale
 * of 1.2 the column is 90 wide.
 */
const labelWidth = 75;

/** How far the user's own application is. */
export function ProgressPage({ application, failed, load }: ApplicationHandle) {
  const [unfolded, setUnfolded] = useState(false);
  const { fontScale } = useWindowDimensions();
  // Tells three cases apart. Before the first answer application is undefined and the page shows
  // placeholders; an answer without an applicant means there is no application; after a failure
  // the page goes on, so that the reload below can be reached.
  if (application && !application.applicant && !failed) return <NoContentView title="暂无申请记录" />;
  // The defaults let the rest render before anything has arrived. The round goes into the key of
  // each stage, so a new load mounts the stages afresh and drops the tasks they had fetched.
  const { applicant, stages = [], round } = application ?? {};
  return (
    <ScrollView>
      <SectionTitle title="申请信息" />
      <View style={styles.block}>
        {details.slice(0, unfolded ? undefined : 1).map(([label, read]) => (
          <View key={label} style={styles.row}>
            <Text style={[themeText.secondary, { width: labelWidth * fontScale }]}>{label}</Text>
            <Text style={styles.value}>{(applicant && read(applicant)) || '--'}</Text>
          </View>
        ))}
        <Touch quiet style={styles.more} onPress={() => setUnfolded(!unfolded)}>
          <Text style={themeText.secondary}>{unfolded ? '收起更多' : '展开更多'}</Text>
          <ArrowIcon direction={unfolded ? 'up' : 'down'} />
        </Touch>
      </View>
      <View style={styles.gap} />
      <RequestStatusView status={failed ? 'fail' : 'success'} onReload={load}>
        <SectionTitle hiddenSpace title="申请进度" />
        <View style={styles.block}>
          {applicant &&
            stages.map((stage, place) => (
              <Stage
                key={`${round} ${place}`} // folded again after each load
                applicationId={applicant.id}
                stage={stage}
                isLast={place === stageCount - 1}
              />
            ))}
        </View>
      </RequestStatusView>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  block: { paddingHorizontal: themeVars.space_xl, backgroundColor: themeVars.color_fill },
  row: { flexDirection: 'row', paddingVertical: themeVars.space_sm },
  value: { ...themeText.body, flex: 1 },
  more: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: themeVars.space_xs,
  },
  gap: { height: themeVars.space_md },
});
