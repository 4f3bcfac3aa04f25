/*
 * Registers the party area in a single `defineArea` call: its tab, its pages, the reducers of its
 * parts and its sagas. It exports nothing and takes effect by being imported. The pages are
 * required inside functions, so the module of a page is loaded only when its function is called,
 * whereas slices and tasks are imported at the top. The declaration at the end adds the params of
 * the pages to `Routes`, under the same names as in the call.
 */
import { lazyPage, page } from '~/component/lazyPage';
import { needsProfile } from '~/component/needsProfile';
import { defineArea } from '~/navigation/defineArea';
import type { NoParams } from '~/navigation/routes';
import { titleOr } from '~/navigation/titles';
import type { CmsChannel } from '../information/news/api';
import type { AppointmentRow, AttendanceDetail, ExchangeEntry } from './checkup/api';
import { checkupSlices } from './checkup/store';
import { PartyConsultation } from './checkup/tasks';
import type { AttendanceRow, OrgAppointmentRow, OutMemberRow, PublicityRow } from './managers/api';
import { managerSlices } from './managers/store';
import { partyAppointment } from './managers/tasks';
import type { PublicAppointment } from './stages/api';
import { stageSlices } from './stages/store';
import { heartHealth } from './stages/tasks/heartHealth';
import { partyConsultationss } from './stages/tasks/heartWake';
import { partyCourse } from './stages/tasks/partyCourse';
import { partyHistory } from './stages/tasks/partyHistory';
import { wakeEdu } from './stages/tasks/wakeEdu';
import { menuSlices } from './tab/store';
import { editPartySpirit } from './tab/tasks';

// The slices are spread into one object, so their keys must differ between the parts: of two equal
// keys the later one would silently win, `managerSlices` over `checkupSlices` for example. The
// tasks are handed over as functions and not started here. A page whose heading comes from
// `titleOr` also has an optional `title` in `Routes`; the others have a fixed heading.
defineArea('party', {
  tabs: { GroupTab: lazyPage(() => require('./tab/pages/PartySpirit')) },
  pages: {
    // the stages of the check-up
    Party: needsProfile(page(() => require('./stages/pages/Party'), '党性体检')),
    PartyHistory: page(() => require('./stages/pages/PartyHistory'), '回顾党史'),
    HeartWake: page(() => require('./stages/pages/HeartWake'), '初心唤醒'),
    WakeEdu: page(() => require('./stages/pages/WakeEdu'), '警醒教育'),
    HeartHealth: page(() => require('./stages/pages/HeartHealth'), '初心康复'),
    PublicityReport: page(() => require('./stages/pages/PublicityReport'), '体检公示'),
    PartyPromote: page(() => require('./stages/pages/PartyPromote'), '党性提升'),
    Heart: page(() => require('./stages/pages/Heart'), titleOr('不忘初心')),
    HeartMore: page(() => require('./stages/pages/HeartMore'), titleOr('')),
    Explain: page(() => require('./stages/pages/Explain'), '图片解说'),
    // one's own check-up
    PartyConsultation: page(() => require('./checkup/pages/PartyConsultation'), titleOr('党员会诊')),
    PartyAppointment: page(() => require('./checkup/pages/PartyAppointment'), '我的体检'),
    SelfExam: page(() => require('./checkup/pages/SelfExam'), '评测'),
    CheckOthersList: page(() => require('./checkup/pages/CheckOthersList'), '互相查'),
    CheckOtherExam: page(() => require('./checkup/pages/CheckOtherExam'), '互相查'),
    LeaveOrder: page(() => require('./checkup/pages/LeaveOrder'), '请假'),
    ConsultationReport: page(() => require('./checkup/pages/ConsultationReport'), '体检报告'),
    // those of the organisation
    PhysicalAppointment: page(() => require('./managers/pages/PhysicalAppointment'), titleOr('组织会诊')),
    OrderDetail: page(() => require('./managers/pages/OrderDetail'), titleOr('')),
    ApplyOrder: page(() => require('./managers/pages/ApplyOrder'), '申请预约体检'),
    PhysicalAppointmentAddPerson: page(() => require('./managers/pages/PhysicalAppointmentAddPerson'), {
      title: '选择人员',
      header: null,
    }),
    CancelAppointment: page(() => require('./managers/pages/CancelAppointment'), titleOr('取消预约')),
    EvaluateList: page(() => require('./managers/pages/EvaluateList'), titleOr('')),
    EvaluatePerson: page(() => require('./managers/pages/EvaluatePerson'), titleOr('')),
    PublicityConfirm: page(() => require('./managers/pages/PublicityConfirm'), titleOr('')),
    PartmentReport: page(() => require('./managers/pages/PartmentReport'), '体检报告'),
  },
  slices: { ...menuSlices, ...stageSlices, ...checkupSlices, ...managerSlices },
  tasks: [
    editPartySpirit,
    heartHealth,
    partyHistory,
    partyConsultationss,
    wakeEdu,
    partyCourse,
    PartyConsultation,
    partyAppointment,
  ],
});

/**
 * These entries merge into the interface of the navigation module and leave nothing at run time. A
 * new page needs its line here as well as in the call above. Where a page has params, each field
 * is optional, so the page must cope with being opened without them, as `SelfExam` does with `data
 * ?? {}`.
 */
declare module '~/navigation/routes' {
  interface Routes {
    Party: NoParams;
    PartyHistory: NoParams;
    HeartWake: NoParams;
    WakeEdu: NoParams;
    HeartHealth: NoParams;
    PublicityReport: { title?: string; data?: PublicAppointment };
    PartyPromote: NoParams;
    Heart: { title?: string; channel?: string; id?: string };
    HeartMore: { title?: string; params?: CmsChannel };
    Explain: { type?: string };
    PartyConsultation: { title?: string };
    PartyAppointment: { title?: string; data?: AppointmentRow };
    /**
     * `data` gives the id under which the paper is read and handed in, and `detail` is what
     * `useAnswering` counts down by.
     */
    SelfExam: { data?: AppointmentRow; detail?: Partial<AttendanceDetail> };
    CheckOthersList: { data?: AppointmentRow; detail?: Partial<AttendanceDetail>; others?: ExchangeEntry[] };
    /**
     * `data` is one entry of the list that `usePeers` loads, whereas `SelfExam` takes the user's
     * own row under the same name.
     */
    CheckOtherExam: { data?: ExchangeEntry; detail?: Partial<AttendanceDetail> };
    /** The `id` of the `AttendanceDetail`. */
    LeaveOrder: { id?: string };
    ConsultationReport: { id?: string };
    PhysicalAppointment: { title?: string };
    OrderDetail: { title?: string; data?: OrgAppointmentRow };
    ApplyOrder: NoParams;
    /**
     * `selectUser` is a function, by which the chosen members can go back to whoever opened the
     * page. Such params can't be written out as JSON, so they hold only while the app is running.
     */
    PhysicalAppointmentAddPerson: { selectedUser?: OutMemberRow[]; selectUser?: (chosen: OutMemberRow[]) => void };
    CancelAppointment: { id?: string; title?: string };
    EvaluateList: { title?: string; data?: OrgAppointmentRow };
    /**
     * `data` is the attendance of one person, while `EvaluateList` gets the whole check-up. Both
     * have an `id`, but the requests for an evaluation go by the one of the attendance.
     */
    EvaluatePerson: { title?: string; data?: AttendanceRow; finish?: boolean };
    PublicityConfirm: { title?: string; data?: PublicityRow; hasDeal?: boolean };
    PartmentReport: { id?: string };
  }
}
