import type { AccordionNode } from '../../../component/lists/AccordionSelectList';
import type { PickedPerson } from '../../../component/pickers/api';
import type { GroupPickerParams } from '../../../component/pickers/GroupPicker';
import type { PersonPickerParams } from '../../../component/pickers/PersonPicker';
import type { PersonSelectParams } from '../../../component/pickers/PersonSelect';
import { defineArea } from '../../../navigation/defineArea';
import { page } from '../../../component/lazyPage';
import type { OrganisationPickerParams } from '../../shared';

// The pickers of a task's people. Groups and organisations are chosen on the same pages as for activities.
defineArea('taskManagement', {
  pages: {
    TaskManagementSelectPerson: page(() => require('./pages/TaskManagementSelectPerson'), { header: null }, true),
    TaskManagementSelectParty: page(() => require('./pages/TaskManagementSelectParty'), { header: null }),
  },
  modals: {
    V20TMPersonSelect: page(() => require('./pages/V20TMPersonSelect')),
    V20TMAddGroup: page(() => require('../../shared/pages/NewAddGroup')),
    V20TMAddParty: page(() => require('../../shared/pages/NewAddParty')),
    V20TMAddPartyGroup: page(() => require('../../shared/pages/NewAddPartyGroup')),
    V20TMAddPerson: page(() => require('./pages/V20TMAddPerson')),
  },
});

declare module '../../../navigation/routes' {
  interface Routes {
    TaskManagementSelectPerson: {
      title?: string;
      selectedUser?: PickedPerson[];
      selectUser?: (chosen: PickedPerson[]) => void;
      orgId?: string;
      /** "callMeeting": a typed name finds members of all organisations. */
      type?: string;
      selectMode?: string;
    };
    TaskManagementSelectParty: { selectParty?: (organisation: AccordionNode) => void };
    V20TMPersonSelect: PersonSelectParams & { title?: string };
    V20TMAddGroup: GroupPickerParams;
    V20TMAddParty: OrganisationPickerParams;
    V20TMAddPartyGroup: GroupPickerParams;
    V20TMAddPerson: PersonPickerParams;
  }
}
