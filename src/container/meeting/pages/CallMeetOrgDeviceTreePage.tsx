import type { AccordionNode, NodePath } from '~/component/lists/AccordionSelectList';
import { TreeChooser } from '~/component/pickers/TreeChooser';
import { devicesBelow, type DeviceRecord } from '~/container/app/InnerActivity/planning/api';
import type { PageProps } from '~/navigation/navigation.types';

const toNode = ({ id, name, children }: DeviceRecord, index: NodePath): AccordionNode => ({
  id,
  name,
  index,
  showChild: index.length === 1 && !!children?.length,
  children: children?.map((child, place) => toNode(child, [...index, place])),
});
const load = async () => (await devicesBelow()).map((root, place) => toNode(root, [place]));

/** The organisations that have meeting devices. */
export default function CallMeetOrgDeviceTreePage({ params }: PageProps<'CallMeetOrgDeviceTreePage'>) {
  return <TreeChooser title="选择组织" load={load} onChoose={params.selectParty} />;
}
