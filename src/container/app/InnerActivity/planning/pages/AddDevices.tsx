/*
 * Offers a tree of organisations and devices that is loaded level by level. `load` fetches what
 * lies below a node and `toNode` gives each record its place in the tree. On finishing, the server
 * is asked about the choice first; the caller gets the devices and the tree only if there are no
 * notices or the user goes on despite them.
 */
import { SELECTSTATUS, type NodePath } from '~/component/lists/AccordionSelectList';
import { TreePicker } from '~/component/pickers/TreePicker';
import { IconFont } from '~/component/pictures/IconFont';
import { ask } from '~/component/popups/ask';
import { prepared } from '~/component/prepared';
import type { PageProps } from '~/navigation/navigation.types';
import { deviceNotices, devicesBelow, type DeviceNode, type DeviceRecord } from '../api';

/**
 * The index is the path from the root: a record at [0, 2] gives its children [0, 2, 0], [0, 2, 1]
 * and so on. Only the top level starts unfolded. An empty `children` is left out altogether.
 */
const toNode = ({ children, ...record }: DeviceRecord, index: NodePath): DeviceNode => ({
  ...record,
  index,
  isDevice: record.type !== '0',
  selected: SELECTSTATUS.NOT_SELECTED,
  ...(children?.length && {
    showChild: index.length === 1,
    children: children.map((child, place) => toNode(child, [...index, place])),
  }),
});

/**
 * Turns the two buttons into a promise, so that `finish` can wait for the answer.
 */
const askToGoOn = (notices: string[]) =>
  new Promise<boolean>((resolve) => {
    ask('提示', notices.join(','), [
      { text: '取消', style: 'cancel', onPress: () => resolve(false) },
      { text: '继续', onPress: () => resolve(true) },
    ]);
  });

/** Meeting devices, by organisation. The server tells what speaks against a choice. */
export default function AddDevices({ params }: PageProps<'AddDevices'>) {
  const { devicesDataSource, selectDevices } = params;
  const load = async ({ id }: Partial<DeviceNode>, path: NodePath) => {
    // Only the top level can come from the tree of an earlier visit, which already contains the
    // levels opened then.
    if (!id && devicesDataSource?.length) return devicesDataSource;
    return (await devicesBelow(id)).map((record, place) => toNode(record, [...path, place]));
  };
  const finish = async (chosen: DeviceNode[], tree: readonly DeviceNode[]) => {
    const notices = await prepared('保存中...', () => deviceNotices(chosen));
    // An empty list passes without a question, as its length is 0; no list at all stops here.
    if (!notices || (notices.length && !(await askToGoOn(notices)))) return false;
    selectDevices?.(chosen, tree);
    return true;
  };
  return (
    <TreePicker
      title="选择设备"
      leftTitle=""
      load={load}
      canOpen={({ hasNext }) => hasNext}
      renderIcon={({ isDevice }) => isDevice && <IconFont name="device" size={20} />}
      onFinish={finish}
    />
  );
}
