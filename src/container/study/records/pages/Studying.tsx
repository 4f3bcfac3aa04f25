import { Tabs } from '~/component/bars/Tabs';
import { reportTime } from '../api';
import { MyStudyList } from '../components/MyStudyList';

/** What the user studies, by how far it is. */
export default function Studying() {
  return (
    <Tabs>
      <MyStudyList tabLabel="待我学" isEnd="0" renewsOnReturn={reportTime} />
      <MyStudyList tabLabel="我在学" isEnd="2" renewsOnReturn={reportTime} />
      <MyStudyList tabLabel="我已学" isEnd="1" renewsOnReturn={reportTime} />
    </Tabs>
  );
}
