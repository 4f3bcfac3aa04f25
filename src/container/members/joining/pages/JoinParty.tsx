/*
 * Puts the application form and the progress into two tabs. The application is loaded here, above
 * the tabs, so that a tab change can trigger a reload.
 */
import { Tab } from '~/component/bars/Tab';
import { Tabs } from '~/component/bars/Tabs';
import { ApplyPage } from '../components/ApplyPage';
import { ProgressPage } from '../components/ProgressPage';
import { useApplication } from '../useApplication';

/** Applying to join the party, and how far that is. */
export default function JoinParty() {
  const handle = useApplication();
  return (
    <Tabs
      eager
      onChangeTab={({ i }) => {
        // Index 1 is 我的申请. Reloading on each visit lets an application just sent in the other tab
        // show up.
        if (i === 1) void handle.load();
      }}
    >
      <Tab tabLabel="申请入党">
        <ApplyPage />
      </Tab>
      <Tab tabLabel="我的申请">
        <ProgressPage {...handle} />
      </Tab>
    </Tabs>
  );
}
