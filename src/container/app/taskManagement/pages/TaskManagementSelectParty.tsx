/*
 * Loads the organisations, turns them into tree nodes and passes the chosen one to the caller's
 * `selectParty`.
 */
import { getOrganisations } from '~/component/pickers/api';
import { toNodes } from '~/component/pickers/organisationNodes';
import { TreeChooser } from '~/component/pickers/TreeChooser';
import type { PageProps } from '~/navigation/navigation.types';

/**
 * Stands outside the component, so each render hands on the same function.
 */
const load = async () => toNodes(await getOrganisations());

/** One organisation. */
export default function TaskManagementSelectParty({ params }: PageProps<'TaskManagementSelectParty'>) {
  return <TreeChooser title="选择组织" load={load} onChoose={params.selectParty} />;
}
