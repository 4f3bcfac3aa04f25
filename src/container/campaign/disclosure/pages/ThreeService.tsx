/*
 * Shows the parts of the disclosure as tabs, each with its channels, for one area that the state
 * holds. The first reading finds both the parts and the user's area; choosing another area sets it
 * at once and reads the parts again. The title of the page follows the area, and the channel rows
 * carry the area on to the next page.
 */
import { useEffect, useState } from 'react';
import { Tab } from '~/component/bars/Tab';
import { Tabs } from '~/component/bars/Tabs';
import { TextButton } from '~/component/buttons/TextButton';
import { EmptyListView } from '~/component/status/EmptyListView';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { shownName } from '~/container/study/channels/api';
import type { PageNavigation, PageProps } from '~/navigation/navigation.types';
import { getDisclosure, getVillageAuth, type GisNode, type VillageAuth } from '../api';
import { ThreeChannelList } from '../components/ThreeChannelList';

/** What an area, mostly a village, makes public. */
export default function ThreeService({ navigation }: PageProps<'ThreeService'>) {
  const [auth, setAuth] = useState<VillageAuth>();
  const [area, setArea] = useState<GisNode>();
  const findArea = async () => {
    const found = await getVillageAuth();
    setAuth(found);
    const { belongOrgId, belongVillageName, belongOrgName, authGis } = found;
    // Whoever belongs to an organisation starts without an area. For the others it is the first
    // child of the first group that has any, so groups without children are passed over.
    const first = belongOrgId ? undefined : authGis?.find(({ children }) => children?.length)?.children?.[0];
    setArea(first);
    navigation.setOptions({ title: (belongOrgId ? belongVillageName || belongOrgName : first?.gisName) ?? '' });
  };
  const read = async () => {
    // Nothing can be opened before it is known whose it is, or that this can't be had.
    const unnamed = () => !navigation.state.params.title && navigation.setOptions({ title: '三务公开' });
    // Once `auth` is known it isn't asked for again, which also keeps a chosen area from being
    // reset by the next reading. A failure to find the area is caught and costs only the title,
    // while a failure of the parts fails the whole reading.
    const [parts] = await Promise.all([getDisclosure(), auth || findArea().catch(unnamed)]);
    return parts;
  };
  const { record: parts, view, load } = useRecord(read, { onFailure() {} });

  const { hasAuth, authGis, belongVillageName, belongOrgName } = auth ?? {};
  // The button appears only once the rights are known and allow a choice. It is set again when
  // they change, because its handler passes them on to the selection page.
  useEffect(() => {
    if (!hasAuth) return;
    const getData = (chosen: GisNode) => {
      setArea(chosen);
      navigation.setOptions({ title: chosen.gisName });
      void load();
    };
    const choose = () =>
      navigation.navigate('SelectVillage', { getData, data: authGis, belongVillageName, belongOrgName });
    navigation.setOptions({ headerRight: <TextButton title="选村" onPress={choose} /> });
  }, [navigation, load, hasAuth, authGis, belongVillageName, belongOrgName]);

  return (
    // What another area has stays when it can't be read again, but not while that one loads.
    <RequestStatusView {...view} status={parts?.length && view.status !== 'loading' ? 'success' : view.status}>
      {parts?.length ? (
        <Tabs>
          {parts.map(({ channel, contents }) => (
            <Tab key={channel.id} tabLabel={shownName(channel)}>
              <ThreeChannelList channels={contents} current={area} />
            </Tab>
          ))}
        </Tabs>
      ) : (
        <EmptyListView title="暂无数据" />
      )}
    </RequestStatusView>
  );
}

// Holds until `read` has found the name of the area or fallen back to the general title.
ThreeService.navigationOptions = ({ navigation }: { navigation: PageNavigation }) => ({
  title: navigation.state.params.title || '加载中',
});
