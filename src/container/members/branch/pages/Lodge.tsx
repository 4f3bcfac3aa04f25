import { useLayoutEffect, useState } from 'react';
import { ServerVersion } from '~/core/serverVersion';
import type { PageProps } from '~/navigation/navigation.types';
import { OldLodge } from '../components/OldLodge';

/** The user's own branch: newer servers have a page of their own for it. */
export default function Lodge({ navigation, params }: PageProps<'Lodge'>) {
  const [isNew] = useState(ServerVersion.compatible_2_1_0);
  useLayoutEffect(() => {
    if (isNew) navigation.replace('V21Lodge', { ...params });
    // once, whatever the parameters become
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [isNew, navigation]);
  return isNew ? null : <OldLodge isSearch={!!params.searchState} />;
}
