import { Image } from 'react-native';
import { Toast } from '~/component/LGWidget/Toast';
import type { AccordionNode, NodePath } from '~/component/lists/accordionTree';
import { TreePicker } from '~/component/pickers/TreePicker';

interface Device extends AccordionNode {
  isDevice: boolean;
}

const pass = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));
const names = ['党员活动中心', '会议室', '终端'];
let asked = 0;

/** A level at a time, each after a second; every third one fails at first. */
async function load(above: Partial<Device>, path: NodePath): Promise<Device[]> {
  await pass(1000);
  asked += 1;
  if (asked % 3 === 0) throw new Error('加载失败，请重试');
  return Array.from({ length: 4 }, (_, place) => ({
    id: [...path, place].join('-'),
    name: `${above.name ?? ''}第${place + 1}${names[path.length]}`,
    index: [...path, place],
    isDevice: path.length === 2,
  }));
}

/** The check before handing back: it refuses more than two. */
async function finish(chosen: Device[]): Promise<boolean> {
  Toast.loading('保存中...');
  await pass(1000);
  if (chosen.length > 2) Toast.fail('最多选择两项');
  else Toast.success(chosen.map(({ name }) => name).join('、') || '没有选择');
  return chosen.length <= 2;
}

const icon = require('~/images/common/star.png');

/** Levels that load slowly or fail, entries that can't be chosen, a check at the end. */
export default function TreePickers() {
  return (
    <TreePicker<Device>
      title="选择设备"
      leftTitle=""
      load={load}
      selected={[{ id: '1' }]}
      canOpen={({ isDevice }) => !isDevice}
      canChoose={({ id }) => id !== '0'}
      renderIcon={({ isDevice }) =>
        isDevice && <Image source={icon} style={{ width: 16, height: 16, marginRight: 8 }} />
      }
      onFinish={finish}
    />
  );
}
