import { useState } from 'react';
import { useRecord } from '~/component/status/useRecord';
import { rowsOf } from '~/core/request/getList';
import { getGroupUsers, type ImUser } from '~/messaging/api';

/** Who is in a group; nobody without one. A pull that fails says nothing and leaves the list as it is. */
export function useGroupUsers(id?: string) {
  const [refreshing, setRefreshing] = useState(false);
  const { record, view, load } = useRecord(
    async (): Promise<ImUser[]> => (id ? rowsOf((await getGroupUsers(id)).data) : []),
    { onFailure() {} },
  );
  const refresh = async () => {
    setRefreshing(true);
    await load(true);
    setRefreshing(false);
  };
  return { users: record, view, refreshing, refresh };
}
