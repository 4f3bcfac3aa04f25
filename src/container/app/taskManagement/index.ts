/*
 * Registers the screens of task management under their route names and declares which params each
 * route takes. The first half exists at run time: every screen is wrapped in a function around
 * require, so its module loads when that function is called, not when the area is defined. The
 * second half is types only and merges the routes into the app-wide Routes interface, which other
 * code indexes by name. The two halves meet only in the route names, so a screen that is added or
 * renamed has to be changed in both.
 */
import { page } from '~/component/lazyPage';
import type { AccordionNode } from '~/component/lists/AccordionSelectList';
import { needsProfile } from '~/component/needsProfile';
import type { PickedPerson } from '~/component/pickers/api';
import type { GroupPickerParams } from '~/component/pickers/GroupPicker';
import type { PersonPickerParams } from '~/component/pickers/PersonPicker';
import type { PersonSelectParams } from '~/component/pickers/PersonSelect';
import type { OrganisationPickerParams } from '~/container/shared';
import type { TaskAttachmentParams } from '~/container/shared';
import { defineArea } from '~/navigation/defineArea';
import { titleOfParams } from '~/navigation/titles';
import type { TaskFormField, TaskPerson, TaskTemplate } from './api';

// The pages whose header is null show no title of their own here; the others mostly take theirs
// from the title param, with the text given here beside it.
defineArea('taskManagement', {
  pages: {
    TaskManagementList: page(() => require('./pages/TaskManagementList'), titleOfParams('任务管理')),
    TaskManagementDetail: page(() => require('./pages/TaskManagementDetail'), titleOfParams('任务管理')),
    OldTaskManagementDetail: page(() => require('./pages/OldTaskManagementDetail'), titleOfParams('任务管理')),
    V20TaskManagementDetail: page(() => require('./pages/V20TaskManagementDetail'), titleOfParams('任务管理')),
    TaskTemplateList: page(() => require('./pages/TaskTemplateList'), titleOfParams('提交表单')),
    TaskTemplateDetail: page(() => require('./pages/TaskTemplateDetail'), { header: null, gesturesEnabled: false }),
    TaskEvaluation: page(() => require('./pages/TaskEvaluation'), titleOfParams('评价')),
    V20TaskEvaluation: page(() => require('./pages/V20TaskEvaluation'), titleOfParams('评价')),
    // who takes part, and what they fill in
    TaskManagementPersonList: needsProfile(page(() => require('./pages/TaskManagementPersonList'), '选择人员')),
    TaskSelectTemplate: page(() => require('./pages/TaskSelectTemplate'), { header: null }, true),
    TaskManagementSelectPerson: page(() => require('./pages/TaskManagementSelectPerson'), { header: null }, true),
    TaskManagementSelectParty: page(() => require('./pages/TaskManagementSelectParty'), { header: null }),
  },
  // Groups and organisations are chosen on the same pages as for activities.
  modals: {
    TaskManagementUploadFile: page(() => require('./pages/TaskManagementUploadFile')),
    V20TMPersonSelect: page(() => require('./pages/V20TMPersonSelect')),
    V20TMAddGroup: page(() => require('~/container/shared/pages/NewAddGroup')),
    V20TMAddParty: page(() => require('~/container/shared/pages/NewAddParty')),
    V20TMAddPartyGroup: page(() => require('~/container/shared/pages/NewAddPartyGroup')),
    V20TMAddPerson: page(() => require('./pages/V20TMAddPerson')),
  },
});

/**
 * Shared by the three detail routes. The ids tell the cases apart: id alone opens a task, parentId
 * alone starts a new sub-task, and both together open an existing sub-task.
 */
interface TaskParams {
  /** None for a new task. */
  id?: string;
  /** Of a task that belongs to another. */
  parentId?: string;
  /**
   * Not fixed for the life of the page: the form replaces it with the trimmed task name after a
   * successful save.
   */
  title?: string;
}
/**
 * What the list of filled-in tables and the page of a single table have in common.
 */
interface FormParams {
  taskId?: string;
  tableName?: string;
  tableTemplate?: TaskFormField[];
}

/**
 * Merges into the interface by declaration, which leaves nothing behind at run time. A route
 * missing here can't be looked up as Routes['…'].
 */
declare module '~/navigation/routes' {
  interface Routes {
    TaskManagementList: { title?: string };
    TaskManagementDetail: TaskParams;
    OldTaskManagementDetail: TaskParams;
    V20TaskManagementDetail: TaskParams;
    /**
     * The task detail fills editable from the user's right to edit, and seeAll for the creator and
     * the liable person.
     */
    TaskTemplateList: FormParams & { title?: string; editable?: boolean; seeAll?: boolean };
    TaskTemplateDetail: FormParams & {
      /** Of a row that exists. */
      id?: string;
      tableTemplateValues?: string[];
      selfData?: boolean;
      templateEditable?: boolean;
    };
    /**
     * Takes the same params as its V20 counterpart, so the task detail can swap the route name
     * alone.
     */
    TaskEvaluation: { taskId?: string; title?: string };
    V20TaskEvaluation: { taskId?: string; title?: string };
    TaskManagementPersonList: {
      selectMode?: string;
      selectedUser?: TaskPerson[];
      isOrg?: boolean;
      /**
       * The choice comes back through this function rather than as a navigation result. A caller
       * may ignore isOrg, as the task form does.
       */
      selectUser?: (chosen: TaskPerson[], isOrg: boolean) => void;
    };
    TaskSelectTemplate: {
      selectMode?: string;
      /**
       * Holds templates, not users, despite the name. It is a list even for a single choice: the
       * form passes one entry or none.
       */
      selectedUser?: TaskTemplate[];
      selectUser?: (chosen: TaskTemplate[]) => void;
    };
    /**
     * Also opened from the task detail, which adds seeAll to the attachment params.
     */
    TaskManagementUploadFile: TaskAttachmentParams & { title?: string; seeAll?: boolean };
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
    /**
     * The task form passes the chosen lists in and gets them back through onSelected, together
     * with the picker that it then closes.
     */
    V20TMPersonSelect: PersonSelectParams & { title?: string };
    V20TMAddGroup: GroupPickerParams;
    V20TMAddParty: OrganisationPickerParams;
    V20TMAddPartyGroup: GroupPickerParams;
    V20TMAddPerson: PersonPickerParams;
  }
}
