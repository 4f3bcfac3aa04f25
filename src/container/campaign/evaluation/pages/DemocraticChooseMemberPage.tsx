/*
 * Loads the members of one evaluation, leaves out the user's own entry, and lists the others with
 * the grade found in `otherResult`. A tap on a row opens the grading page for that member and
 * hands over the known grade along with the evaluation's id and status. No grade is sent from
 * here.
 */
import { RowList } from '~/component/lists/RowList';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import type { PageProps } from '~/navigation/navigation.types';
import { getMembers } from '../api';
import { GradedMember } from '../components/GradedMember';
import { mutualGrading } from '../states';

/** The other members of an evaluation, with the grade that the user gave each. */
export default function DemocraticChooseMemberPage({
  navigation,
  params: { id = '', status },
}: PageProps<'DemocraticChooseMemberPage'>) {
  // Grades change on the page that a row opens, so the list has to renew on return or it would
  // still show the old ones.
  const { record: members, view } = useRecord(() => getMembers(id), { shows: 'evaluation', renewsOnReturn: true });
  return (
    <RequestStatusView {...view}>
      <RowList
        data={members?.filter(({ me }) => !me)}
        renderItem={({ item: { userId, userName, otherResult } }) => (
          <GradedMember
            name={userName}
            result={otherResult}
            editable
            onPress={() =>
              navigation.navigate('DemocratiEvaluatePage', {
                pageType: 'other',
                id,
                myselfResult: otherResult,
                userId,
                userName,
                status,
                title: mutualGrading,
              })
            }
          />
        )}
      />
    </RequestStatusView>
  );
}
