import { useCallback, useEffect, useState } from 'react';
import { rowsOf } from '~/core/request/getList';
import { getGroupUsers, type ImUser } from '~/messaging/api';

/** Who is in a group; nobody without one. A failure says nothing and leaves the list as it is: the user can pull again. */
export function useGroupUsers(id?: string) {
  const [users, setUsers] = useState<ImUser[]>();
  const [refreshing, setRefreshing] = useState(true);
  const load = useCallback(async () => {
    setRefreshing(true);
    const reply = id ? await getGroupUsers(id).catch(() => undefined) : undefined;
    setUsers((known) => (reply?.data ? rowsOf(reply.data) : (known ?? [])));
    setRefreshing(false);
  }, [id]);
  useEffect(() => void load(), [load]);
  return { users, refreshing, load };
}
