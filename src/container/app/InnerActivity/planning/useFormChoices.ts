/*
 * Two hooks fetch from the server what a form offers. One asks by itself in an effect and builds
 * its state in two steps, first the provider and then whether meetings can be recorded. The other
 * passes loaded categories to its caller and hands back a function to load them again.
 */
import { useEffect, useState } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { useRecord } from '~/component/status/useRecord';
import { failureText } from '~/core/request/failure';
import { ServerVersion } from '~/core/serverVersion';
import { usePageNavigation } from '~/navigation/PageContext';
import { activityCategories, canRecord, videoProvider, type ActivityCategory } from './api';
import type { VideoService } from './planned';

/** What the server can do about meetings; nothing is known until it has answered. */
export function useVideoService(): VideoService {
  const navigation = usePageNavigation();
  const v20 = ServerVersion.compatible_2_0_0();
  const [service, setService] = useState({ provider: '', canRecord: false });
  useEffect(() => {
    const ask = async () => {
      try {
        const provider = await videoProvider();
        setService({ provider, canRecord: false });
        // Recording is asked about only for 'agora' on a server compatible with 2.0.0; otherwise
        // canRecord stays false.
        if (provider !== 'agora' || !v20) return;
      } catch (error) {
        if (navigation.isOpen()) Toast.fail(failureText(error));
        return;
      }
      // A failure here counts as "cannot record" and shows no toast, and the provider set above
      // remains.
      const records = await canRecord().catch(() => false);
      setService((known) => ({ ...known, canRecord: records }));
    };
    void ask();
  }, [v20, navigation]);
  return { ...service, v20 };
}

/** All categories of the server, and the way to ask for them again. */
export function useCategories(onLoad: (categories: ActivityCategory[]) => void) {
  const read = async () => {
    const loaded = await activityCategories();
    onLoad(loaded);
    return loaded;
  };
  // Until something has loaded the list is empty, never undefined.
  const { record: categories = [], load } = useRecord(read, { onFailure: () => Toast.fail('获取数据失败') });
  return { categories, load: () => load() };
}
