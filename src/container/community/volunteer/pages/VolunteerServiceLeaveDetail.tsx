/*
 * Shows one request for leave and, while it is undecided, the buttons to grant or refuse it.
 * Either button opens ApprovePage for an opinion, and the decision is sent from there. It
 * announces a change under the key that this record is shown with, which links the two.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { ActionBar } from '~/component/buttons/ActionBar';
import { Head } from '~/component/pictures/Head';
import { sent } from '~/component/sent';
import { Renewed } from '~/component/status/Renewed';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { Part, Words } from '~/container/community/gatherings/components/parts';
import type { PageNavigation, PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { decideLeave, getLeaveRequest } from '../api';
import { LeaveState } from '../components/LeaveState';

/** One who asks to stay away; who leads the service decides. */
export default function VolunteerServiceLeaveDetail({
  navigation,
  params: { id = '' },
}: PageProps<'VolunteerServiceLeaveDetail'>) {
  // The record is undefined until the first reply; renewal and renew serve the wrapper around the
  // buttons.
  const { record: request, view, renewal, renew } = useRecord(() => getLeaveRequest(id), { shows: 'volunteer' });

  // Returns the handler instead of running it, so decide('pass') can be given to a button
  // directly. The result chooses the wording and is sent with the opinion.
  const decide = (result: 'pass' | 'reject') => () =>
    navigation.navigate('ApprovePage', {
      title: '请假审批',
      contentTitle: result === 'pass' ? '通过审批' : '驳回理由',
      placeHolder: result === 'pass' ? '请输入审批意见' : '请输入驳回理由',
      buttonTitle: '确定',
      async onPress(page: PageNavigation, opinion: string) {
        // The id of the loaded request comes first; the one from the route stands in if there is
        // none.
        const send = () => decideLeave(request?.id ?? id, result, opinion);
        // Only a successful sending closes ApprovePage; after a failure it stays open for another
        // try.
        if (await sent('正在提交...', send, '提交成功')) page.pop();
      },
    });

  // The empty object lets the fields be taken apart before the record has come.
  const { userName, avatar, reason, approveOpinion, isApprove } = request ?? {};
  return (
    <RequestStatusView {...view}>
      <ScrollView>
        <View style={styles.head}>
          <Head avatar={avatar} />
          <Text style={styles.name}>{userName}</Text>
          <LeaveState {...request} />
        </View>
        <Part title="请假理由">
          <Words text={reason} />
        </Part>
        {!!approveOpinion && (
          <Part title="审批意见">
            <Words text={approveOpinion} />
          </Part>
        )}
      </ScrollView>
      {!isApprove && (
        <Renewed renewal={renewal} onRetry={renew}>
          <ActionBar
            actions={[
              { title: '驳回', hollow: true, onPress: decide('reject') },
              { title: '通过', onPress: decide('pass') },
            ]}
          />
        </Renewed>
      )}
    </RequestStatusView>
  );
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  name: { ...themeText.title, flex: 1, fontWeight: 'bold' },
});
