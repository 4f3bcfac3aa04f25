/*
 * Loads the organisations, turns them into the nodes that `TreeChooser` shows and passes the
 * tapped one to `selectParty`.
 */
import type { AccordionNode, NodePath } from '~/component/lists/AccordionSelectList';
import { TreeChooser } from '~/component/pickers/TreeChooser';
import type { PageProps } from '~/navigation/navigation.types';
import { deviceOrganisations, type DeviceOrganisation } from '../api';

/**
 * `index` is the path from the root: the second child of the first root has [0, 1]. Only roots
 * with children start open.
 */
const toNode = ({ id, name, children }: DeviceOrganisation, index: NodePath): AccordionNode => ({
  id,
  name,
  index,
  showChild: index.length === 1 && !!children?.length,
  children: children?.map((child, place) => toNode(child, [...index, place])),
});
const load = async () => (await deviceOrganisations()).map((root, place) => toNode(root, [place]));

/** The organisations that have meeting devices. */
export default function CallMeetOrgDeviceTreePage({ params }: PageProps<'CallMeetOrgDeviceTreePage'>) {
  return <TreeChooser title="选择组织" load={load} onChoose={params.selectParty} />;
}
