/*
 * Fills LeavePage with the /api/leave pair of calls and adds the activity's name, place and time
 * between applicant and reason. The record that LeavePage loads flows back here through
 * renderActivity, which draws the rows and, once the request is no longer pending, the stamp over
 * them.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ListItem } from '~/component/rows/ListItem';
import { timeText } from '~/core/timeUtils';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText } from '~/theme/theme';
import { decideLeave, leaveDetails, type Decision, type LeaveRecord } from '../api';
import { LeavePage } from '../components/LeavePage';
import { StatusStamp } from '../components/StatusStamp';

/** The row's name, in large letters too. */
const besideValue = 120;

const time = (at?: number) => timeText(at, 'YYYY/MM/DD HH:mm');

/**
 * A component of its own because it uses a hook; renderActivity is called as a plain function, so
 * it only wraps this in an element.
 */
function ActivityRows({ name, address, startTime, endTime, status }: Partial<LeaveRecord>) {
  // Follows the window, so a turned screen gives the values a new width: 390 across leaves 270 for
  // the value and 120 for the rest.
  const { width } = useWindowDimensions();
  return (
    <View>
      {[
        ['名称', name],
        ['地点', address],
        ['时间', `${time(startTime)}-${time(endTime)}`],
      ].map(([title, value]) => (
        <ListItem
          key={title}
          title={title}
          rightTitle={value}
          rightTitleNumberOfLines={3}
          rightTitleStyle={[themeText.body, styles.value, { maxWidth: width - besideValue }]}
        />
      ))}
      {status !== 'PENDING' && <StatusStamp agreed={status === 'AGREE'} style={styles.stamp} />}
    </View>
  );
}
const renderActivity = (leave: Partial<LeaveRecord>) => <ActivityRows {...leave} />;

/** A request for leave, with the activity that it concerns. */
export default function Leave({ params: { id } }: PageProps<'Leave'>) {
  // The decision needs only the id from the route, so the loaded record is ignored.
  return (
    <LeavePage
      id={id}
      load={leaveDetails}
      decide={(_leave, decision: Decision) => decideLeave(id, decision)}
      renderActivity={renderActivity}
      showsOpinion
    />
  );
}

/**
 * The negative top lifts the stamp out of the rows and over what is drawn above them.
 */
const styles = StyleSheet.create({
  value: { textAlign: 'right' },
  stamp: { position: 'absolute', top: -64, right: 24 },
});
