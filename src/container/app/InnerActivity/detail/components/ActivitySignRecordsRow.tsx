/*
 * Shows the signed-in count against the total, so that 3 of 10 reads "3/10人" and missing counts
 * read "0/0人", and opens the member list; the server's version changes the row's title but not the
 * page's.
 */
import { SelectCell } from '~/component/rows/SelectCell';
import { useActivity, useSignCounts } from '~/container/app/InnerActivity/useActivity';
import { ServerVersion } from '~/core/serverVersion';
import { usePageNavigation } from '~/navigation/PageContext';

/** How many have signed in, and the way to who they are. */
export function ActivitySignRecordsRow() {
  const navigation = usePageNavigation();
  const { id = '' } = useActivity();
  const { signIn = 0, sum = 0 } = useSignCounts();
  return (
    <SelectCell
      title={ServerVersion.compatible_2_0_0() ? '参会人员' : '签到记录'}
      value={`${signIn}/${sum}人`}
      onPress={() => navigation.navigate('ActivityMemberListPage', { id, title: '签到记录' })}
    />
  );
}
