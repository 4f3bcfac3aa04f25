import { useCallback, useEffect, useState } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { failureText } from '~/core/request/failure';
import { ServerVersion } from '~/core/serverVersion';
import { activityCategories, canRecord, videoProvider, type ActivityCategory } from './api';
import type { VideoService } from './planned';

/** What the server can do about meetings; nothing is known until it has answered. */
export function useVideoService(): VideoService {
  const v20 = ServerVersion.compatible_2_0_0();
  const [service, setService] = useState({ provider: '', canRecord: false });
  useEffect(() => {
    const ask = async () => {
      try {
        const provider = await videoProvider();
        setService({ provider, canRecord: false });
        if (provider !== 'agora' || !v20) return;
      } catch (error) {
        return Toast.fail(failureText(error));
      }
      const records = await canRecord().catch(() => false);
      setService((known) => ({ ...known, canRecord: records }));
    };
    void ask();
  }, [v20]);
  return { ...service, v20 };
}

/** All categories of the server, and the way to ask for them again. */
export function useCategories(onLoad: (categories: ActivityCategory[]) => void) {
  const [categories, setCategories] = useState<ActivityCategory[]>([]);
  const load = useCallback(async () => {
    try {
      const loaded = await activityCategories();
      setCategories(loaded);
      onLoad(loaded);
    } catch {
      Toast.fail('获取数据失败');
    }
  }, [onLoad]);
  useEffect(() => void load(), [load]);
  return { categories, load };
}
