import { useRef, useState } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { failureText } from '~/core/request/failure';
import { usePageNavigation } from '~/navigation/PageContext';
import { getAreas, type MapArea } from './api';
import { lastOutlines, levelOf, type DrawnLevel } from './areas';

/** An area that the user has gone into. */
interface Step {
  parentId: string;
  name: string;
}

export const mapTitle = '党建地图';

/** The areas of the party map, level by level. What is shown, its name and the way back change together. */
export function useAreaMap(onShown: (title: string) => void) {
  const navigation = usePageNavigation();
  const [shown, setShown] = useState<{ level: DrawnLevel; lavelParmsArr: Step[] }>();
  /** The current one: all that is shown, or the point that was tapped. */
  const [areaId, setAreaId] = useState('');
  /** Why there is nothing to show. */
  const [failure, setFailure] = useState('');
  const around = useRef<MapArea[]>([]);
  const latest = useRef(0);

  const fail = (text: string) => {
    Toast.info(text);
    setFailure(text);
  };
  const getGisData = async ({ parentId, name }: Step, before: Step[]) => {
    const turn = ++latest.current;
    setFailure('');
    if (!shown) Toast.loading('地图正在布局，请耐心等待');
    const isLate = () => turn !== latest.current || !navigation.isOpen();
    try {
      let step = { parentId, name };
      let areas = await getAreas(parentId);
      if (!parentId && areas[0]) {
        // the whole is never drawn, but what lies in it
        step = { parentId: areas[0].id, name: areas[0].name };
        if (!isLate()) areas = await getAreas(step.parentId);
      }
      if (isLate()) return;
      Toast.leave();
      if (!areas.length) return fail('暂无数据');
      if (areas[0]!.level === lastOutlines) around.current = areas;
      const level = levelOf(areas, around.current);
      setShown({ level, lavelParmsArr: [...before, step] });
      setAreaId(level.areaId);
      onShown(step.name || mapTitle);
    } catch (error) {
      if (isLate()) return;
      fail(failureText(error).replaceAll('Error:', ''));
    }
  };

  /** The levels that the user went through, the shown one last. */
  const lavelParmsArr = shown?.lavelParmsArr ?? [];
  const top = () => void getGisData({ parentId: '', name: mapTitle }, []);
  return {
    level: shown?.level,
    areaId,
    failure: shown ? '' : failure,
    canGoBack: lavelParmsArr.length > 1,
    top,
    back: () => void getGisData(lavelParmsArr.at(-2)!, lavelParmsArr.slice(0, -2)),
    tap({ id, name = '' }: { id?: string; name?: string }) {
      if (!shown) return;
      if (shown.level.isMax) setAreaId(id ?? shown.level.areaId);
      else if (id) void getGisData({ parentId: id, name }, lavelParmsArr);
      else top();
    },
  };
}
