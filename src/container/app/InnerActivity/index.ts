/*
 * Registers the pages, a modal, the store slices and the tasks of the activities area, and types
 * the params of its routes. The registration is a side effect of importing this module, so an
 * import that takes nothing from it is enough. Pages are given as functions that call `require`,
 * so their code isn't loaded until such a function runs, while slices and tasks are imported
 * straight away. The second half is for the type checker alone; a page's name has to be spelt the
 * same in both halves.
 */
import type { AttachmentParams } from '~/component/attachments/AttachmentPage';
import { page } from '~/component/lazyPage';
import type { AccordionNode, SELECTMODE } from '~/component/lists/AccordionSelectList';
import { needsProfile } from '~/component/needsProfile';
import type { PickedPerson } from '~/component/pickers/api';
import { defineArea } from '~/navigation/defineArea';
import type { PageOptions } from '~/navigation/navigation.types';
import type { NoParams } from '~/navigation/routes';
import { titleOr } from '~/navigation/titles';
import type { ApproveParams } from './leave/pages/ApprovePage';
import type { DeviceNode, IssueRecord, LabelRecord } from './planning/api';
import { activitySlices } from './store';
import type { SummaryPicture } from './summary/api';
import { activityTasks } from './tasks';

/**
 * The navigator draws no bar for these pages; `V20ActivityDetail`, for one, brings its own with
 * `ActivityDetailHeader`.
 */
const ownBar = { header: null } as const;
/**
 * With the gesture off, a swipe can't leave a half-filled form.
 */
const form = (title: string): PageOptions => ({ title, gesturesEnabled: false });

/** Calling activities, asking for leave, summing up. */
defineArea('activities', {
  pages: {
    ActivityPage: page(() => require('./overview/pages/ActivityPage'), titleOr('')),
    MyActivity: page(() => require('./overview/pages/MyActivity'), titleOr('我的活动')),
    ActivityStatistics: page(() => require('./overview/pages/ActivityStatistics'), titleOr('活动统计')),
    GuideToParty: page(() => require('./overview/pages/GuideToParty'), titleOr('党务指南')),
    GuideToPartyDetail: page(() => require('./overview/pages/GuideToPartyDetail'), titleOr('指南详情')),
    ActivityTransitionPage: page(() => require('./detail/pages/ActivityTransitionPage'), titleOr('活动详情')),
    V20ActivityDetail: needsProfile(page(() => require('./detail/pages/V20ActivityDetail'), ownBar, true)),
    ActivityDetailPage: page(() => require('./detail/pages/ActivityDetailPage'), ownBar, true),
    MeetingDetail: page(() => require('./detail/pages/MeetingDetail'), ownBar, true),
    ActivityQR: page(() => require('./detail/pages/ActivityQR'), '活动二维码'),
    ActivityQResult: page(() => require('./detail/pages/ActivityQResult'), '扫码结果'),
    ActivityMemberListPage: page(() => require('./detail/pages/ActivityMemberListPage'), titleOr('参与人员名单')),
    FaceCollect: page(() => require('./face/pages/FaceCollect'), '人脸采集'),
    FaceScannerView: page(() => require('./face/pages/FaceScannerView'), '人脸签到'),
    FaceShot: page(() => require('./face/pages/FaceShot'), '人脸签到'),
    FaceShotIOS: page(() => require('./face/pages/FaceShotIOS'), '人脸签到'),
    PublishActivityPage: page(() => require('./planning/pages/PublishActivityPage'), form('新建活动')),
    AmendActivity: page(() => require('./planning/pages/AmendActivity'), form('修改活动')),
    SelectIssues: page(() => require('./planning/pages/SelectIssues'), titleOr('选择议题')),
    SelectLabel: page(() => require('./planning/pages/SelectLabel'), ownBar),
    PersonList: page(() => require('./planning/pages/PersonList'), '选择人员'),
    AddPerson: page(() => require('./planning/pages/AddPerson'), ownBar, true),
    AddParty: page(() => require('./planning/pages/AddParty'), ownBar),
    AddDevices: page(() => require('./planning/pages/AddDevices'), ownBar),
    ActivityLeave: page(() => require('./leave/pages/ActivityLeave'), '我要请假'),
    LeaveList: page(() => require('./leave/pages/LeaveList'), titleOr('请假人员')),
    Leave: page(() => require('./leave/pages/Leave'), titleOr('请假详情')),
    LeaveDetail: page(() => require('./leave/pages/LeaveDetail'), titleOr('请假详情')),
    ApprovePage: page(() => require('./leave/pages/ApprovePage'), titleOr('审批')),
    ApproveDetailPage: page(() => require('./leave/pages/ApproveDetailPage'), titleOr('审批详情')),
    ActivitySummaryPage: page(() => require('./summary/pages/ActivitySummaryPage'), ownBar),
    ActivitySummaryFilePage: page(() => require('./summary/pages/ActivitySummaryFilePage'), ownBar),
    ActivitySummaryList: page(() => require('./summary/pages/ActivitySummaryList'), titleOr('活动总结')),
    ActivitySummaryByCategory: page(() => require('./summary/pages/ActivitySummaryByCategory'), titleOr('活动总结')),
    ActivityPhotosPage: page(() => require('./summary/pages/ActivityPhotosPage'), '活动相册'),
  },
  modals: {
    SelectActivityCoverPicture: page(() => require('./planning/pages/SelectActivityCoverPicture')),
  },
  slices: activitySlices,
  tasks: activityTasks,
});

/**
 * Shared by the three detail pages and `ActivityTransitionPage`, so the same params fit whichever
 * page an activity opens on. The transition page reads `id` alone and asks the server for the
 * type.
 */
interface OpenedActivity {
  id: string;
  title?: string;
  /** Code of the list that it was opened from. */
  type?: string;
}

/** For pages above an activity's own: they show and change the one that they are opened with. */
interface OfActivity {
  id: string;
  title?: string;
}

/**
 * Merges into the `Routes` interface of that module. It adds nothing at run time, so a new route
 * also needs its entry in `defineArea` above.
 */
declare module '~/navigation/routes' {
  interface Routes {
    ActivityPage: {
      /** Code of the category; none lists the activities of all. */
      type?: string;
      title?: string;
    };
    MyActivity: NoParams;
    ActivityStatistics: { orgId?: string; title?: string };
    GuideToParty: NoParams;
    GuideToPartyDetail: { title?: string; html?: string };
    ActivityTransitionPage: OpenedActivity;
    V20ActivityDetail: OpenedActivity;
    ActivityDetailPage: OpenedActivity;
    MeetingDetail: OpenedActivity;
    ActivityQR: { id?: string; subject?: string };
    ActivityQResult: {
      /** What was scanned. */
      qrData?: string;
      /** "Activity": the scanner was opened by the page of an activity. */
      from?: string;
    };
    ActivityMemberListPage: OfActivity;
    /**
     * Needs no id: the requests that read and register a face name no user.
     */
    FaceCollect: NoParams;
    /**
     * The three face pages pass their props on to one `FaceSignIn`, whose own props are typed by
     * `FaceShot`, so their params have to stay compatible.
     */
    FaceScannerView: { id?: string };
    FaceShot: { id?: string };
    FaceShotIOS: { id?: string };
    /**
     * Takes no id, as the activity doesn't exist yet; `AmendActivity` requires one.
     */
    PublishActivityPage: { type?: string; title?: string };
    AmendActivity: { id: string; type?: string; title?: string; disabled?: boolean; amend?: boolean };
    /**
     * Like the other pickers here, it hands its result back through a function in the params. A
     * function can't be kept as JSON, so such params have to be passed in memory.
     */
    SelectIssues: {
      title?: string;
      selectedIssues?: IssueRecord;
      /** Id of the category whose issues are offered. */
      category?: string;
      /** Gets an empty record when the choice was taken back. */
      onSelected?: (issue: IssueRecord) => void;
    };
    SelectLabel: { title?: string; selectedLabels?: LabelRecord[]; onSelected?: (labels: LabelRecord[]) => void };
    /**
     * Registered under `modals`, yet its params are declared here among those of the pages.
     */
    SelectActivityCoverPicture: { onSelected?: (path: string) => void };
    PersonList: {
      selectMode?: 'party' | 'user' | 'all';
      selectedUser?: PickedPerson[];
      selectedParty?: AccordionNode[];
      isOrg?: boolean;
      maxCount?: number;
      activityId?: string;
      /**
       * Required here, while `AddPerson` leaves its callback optional. The entries may be persons
       * or tree nodes, so `isOrg` is handed over with them.
       */
      selectUser: (chosen: (PickedPerson | AccordionNode)[], isOrg: boolean) => void;
    };
    AddPerson: {
      selectedUser?: PickedPerson[];
      activityId?: string;
      maxCount?: number;
      selectUser?: (chosen: PickedPerson[]) => void;
    };
    /**
     * `selectParty` may get one node or an array of them, so a receiver has to handle both.
     */
    AddParty: {
      selectedParty?: AccordionNode[];
      selectMode?: SELECTMODE;
      selectParty?: (chosen: AccordionNode | AccordionNode[]) => void;
    };
    /**
     * `selectDevices` gives back the tree besides the choice, so that a caller can pass it in as
     * `devicesDataSource` the next time. The tree is a `readonly` array: a changed state needs a
     * new array, not a change in place.
     */
    AddDevices: {
      /** The whole tree as an earlier choice left it. */
      devicesDataSource?: readonly DeviceNode[];
      selectedDevices?: { id: string; name: string }[];
      selectDevices?: (chosen: DeviceNode[], tree: readonly DeviceNode[]) => void;
    };
    ActivityLeave: OfActivity;
    LeaveList: OfActivity;
    Leave: { id: string; title?: string };
    LeaveDetail: { id: string; title?: string };
    /**
     * The params are typed in the page's own module; a type import is erased, so it doesn't load
     * the page.
     */
    ApprovePage: ApproveParams;
    ApproveDetailPage: { title?: string; contentTitle?: string; content?: string };
    ActivitySummaryPage: OfActivity;
    ActivitySummaryFilePage: AttachmentParams;
    ActivitySummaryList: OfActivity;
    /**
     * `activityID` is spelt with a capital D here, unlike `activityId` in the pickers above.
     */
    ActivitySummaryByCategory: {
      title?: string;
      activityID?: string;
      tagId?: string;
      text?: string;
      files?: SummaryPicture[];
      editable?: boolean;
      maxFiles?: number;
    };
    ActivityPhotosPage: OfActivity;
  }
}
