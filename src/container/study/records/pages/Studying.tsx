import { useRef } from 'react';
import { Tabs } from '~/component/bars/Tabs';
import type { RefreshListHandle } from '~/component/lists/RefreshList';
import { MyStudyList } from '../components/MyStudyList';
import { useLaterReturn } from '../useLaterReturn';

type List = Pick<RefreshListHandle, 'refresh'>;

/** What the user studies, by how far it is. */
export default function Studying() {
  const [waiting, running, finished] = [useRef<List>(null), useRef<List>(null), useRef<List>(null)];
  useLaterReturn(() => [waiting, running, finished].forEach((list) => list.current?.refresh(true)));
  return (
    <Tabs>
      <MyStudyList tabLabel="待我学" ref={waiting} isEnd="0" />
      <MyStudyList tabLabel="我在学" ref={running} isEnd="2" />
      <MyStudyList tabLabel="我已学" ref={finished} isEnd="1" />
    </Tabs>
  );
}
