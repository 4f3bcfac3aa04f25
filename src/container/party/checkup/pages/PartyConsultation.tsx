/*
 * Shows two tabs and gives each its own list; the page itself reads no params, no store and no
 * state.
 */
import { Tab } from '~/component/bars/Tab';
import { Tabs } from '~/component/bars/Tabs';
import { CheckupPublicityList } from '../components/CheckupPublicityList';
import { MyCheckupList } from '../components/MyCheckupList';

export default function PartyConsultationTabs() {
  return (
    <Tabs>
      <Tab tabLabel="我的体检">
        <MyCheckupList />
      </Tab>
      <Tab tabLabel="体检公示">
        <CheckupPublicityList />
      </Tab>
    </Tabs>
  );
}
