import { lazyPage, page } from '~/component/lazyPage';
import { defineArea } from '~/navigation/defineArea';
import type { NoParams } from '~/navigation/routes';
import { titleOr } from '~/navigation/titles';
import type { CentreFilterResult, ServiceCentre } from './centres/api';
import type { Period, VenueSignRecord, VenueTimeSlot } from './venues/api';
import type { LastSlot } from './venues/application';
import type { MicroWish, WishFilterChoice } from './wishes/api';

const ownBar = { header: null } as const;

/** What a branch does for its neighbours. */
defineArea('community', {
  tabs: { ServiceTab: lazyPage(() => require('./tab/ActivityHome')) },
  pages: {
    // small wishes
    HelpParirsMainPage: page(() => require('./wishes/pages/HelpParirsMainPage'), ownBar),
    HelpParirsListPage: page(() => require('./wishes/pages/HelpParirsListPage'), titleOr('我领取的')),
    HelpParirsAddPage: page(() => require('./wishes/pages/HelpParirsAddPage'), titleOr('新增微心愿')),
    HelpParirsDetailPage: page(() => require('./wishes/pages/HelpParirsDetailPage'), ownBar),
    HelpParirsCompletePage: page(() => require('./wishes/pages/HelpParirsCompletePage'), '完成情况'),
    HelpParirsChooseTipPage: page(() => require('./wishes/pages/HelpParirsChooseTipPage'), '筛选'),
    HPFollowSetListPage: page(() => require('./wishes/pages/HPFollowSetListPage'), '党群服务中心'),
    HPServiceListPage: page(() => require('./wishes/pages/HPServiceListPage'), '党群服务中心'),
    // volunteer services
    VolunteerServiceList: page(() => require('./volunteer/pages/VolunteerServiceList'), ownBar),
    VolunteerServiceDetail: page(() => require('./volunteer/pages/VolunteerServiceDetail'), ownBar),
    VolunteerServiceSignList: page(() => require('./volunteer/pages/VolunteerServiceSignList'), titleOr('签到记录')),
    VolunteerServiceCommentList: page(
      () => require('./volunteer/pages/VolunteerServiceCommentList'),
      titleOr('评论列表'),
    ),
    VolunteerServiceQResult: page(() => require('./volunteer/pages/VolunteerServiceQResult'), titleOr('签到')),
    VolunteerServiceMemberList: page(
      () => require('./volunteer/pages/VolunteerServiceMemberList'),
      titleOr('参与人员'),
    ),
    VolunteerServicePhoto: page(() => require('./volunteer/pages/VolunteerServicePhoto'), titleOr('服务相册')),
    VolunteerServiceLeaveList: page(() => require('./volunteer/pages/VolunteerServiceLeaveList'), titleOr('请假人员')),
    VolunteerServiceLeaveDetail: page(
      () => require('./volunteer/pages/VolunteerServiceLeaveDetail'),
      titleOr('请假详情'),
    ),
    // activities of the service centres
    DQHD: page(() => require('./masses/pages/DQHD'), titleOr('党群活动')),
    DQHDDetail: page(() => require('./masses/pages/DQHDDetail'), ownBar),
    DQHDSignList: page(() => require('./masses/pages/DQHDSignList'), titleOr('签到记录')),
    DQHDCommentList: page(() => require('./masses/pages/DQHDCommentList'), titleOr('评论列表')),
    DQHDQRResult: page(() => require('./masses/pages/DQHDQRResult'), titleOr('签到')),
    // what the service centres offer
    DQFWTipChoosePage: page(() => require('./centres/pages/DQFWTipChoosePage'), titleOr('筛选')),
    ServiceBenefit: page(() => require('./benefits/pages/ServiceBenefit'), titleOr('便民服务')),
    ServiceBenefitDetail: page(() => require('./benefits/pages/ServiceBenefitDetail'), titleOr('便民服务')),
    VenueBooking: page(() => require('./venues/pages/VenueBooking'), titleOr('场地预约')),
    VenueBookingDetail: page(() => require('./venues/pages/VenueBookingDetail'), titleOr('场地预约')),
    MyVenueBooking: page(() => require('./venues/pages/MyVenueBooking'), titleOr('我的预约')),
    VBSignListPage: page(() => require('./venues/pages/VBSignListPage'), titleOr('签到列表')),
    VBSignDetailPage: page(() => require('./venues/pages/VBSignDetailPage'), titleOr('签到')),
  },
  modals: {
    VenueBookingTime: page(() => require('./venues/pages/VenueBookingTime')),
    VenueBookingReason: page(() => require('./venues/pages/VenueBookingReason')),
  },
});

/** A service or an activity, by its id: a text, or as a code had it. */
interface Gathering {
  id?: string;
  title?: string;
}
/** `allowSign`: others may be signed in. */
type SignList = Gathering & { allowSign?: boolean };
/** `disabledSendComment`: it is over, and nothing more is said. */
type CommentList = Gathering & { disabledSendComment?: boolean };
/** The scanned text. */
type ScanResult = { qrData?: string; title?: string };

declare module '~/navigation/routes' {
  interface Routes {
    // small wishes
    HelpParirsMainPage: NoParams;
    HelpParirsListPage: { title?: string; pageType?: 'myPublish' | 'myLove' };
    HelpParirsAddPage: { title?: string };
    /** Lists hand over the row, notices their texts; the page loads the wish itself. */
    HelpParirsDetailPage: { id?: string; title?: string; content?: string; detailData?: MicroWish };
    HelpParirsCompletePage: { id?: string };
    HelpParirsChooseTipPage: { chooseData?: WishFilterChoice; finishBlock?: (choice: WishFilterChoice) => void };
    /** `finishBlock` hears each time whether the user follows any centre. */
    HPFollowSetListPage: { finishBlock?: (follows: boolean) => void };
    /** `onSelected` gets an empty record when the choice was taken back. */
    HPServiceListPage: {
      selectedIssues?: Partial<ServiceCentre>;
      onSelected?: (centre: Partial<ServiceCentre>) => void;
    };
    // volunteer services, and activities of the service centres
    VolunteerServiceList: { title?: string };
    VolunteerServiceDetail: Gathering;
    VolunteerServiceSignList: SignList;
    VolunteerServiceCommentList: CommentList;
    VolunteerServiceQResult: ScanResult;
    VolunteerServiceMemberList: Gathering;
    /** `editable`: the user leads the service. */
    VolunteerServicePhoto: Gathering & { editable?: boolean };
    VolunteerServiceLeaveList: Gathering;
    VolunteerServiceLeaveDetail: Gathering;
    DQHD: { title?: string };
    DQHDDetail: Gathering;
    DQHDSignList: SignList;
    DQHDCommentList: CommentList;
    DQHDQRResult: ScanResult;
    // what the service centres offer
    /** Opened with the filter in force; `isShowArea` offers a search for venues, too. */
    DQFWTipChoosePage: {
      title?: string;
      isShowArea?: boolean;
      area?: string;
      id?: string;
      name?: string;
      finishBlock?: (filter: CentreFilterResult) => void;
    };
    ServiceBenefit: { title?: string };
    ServiceBenefitDetail: { id?: string; title?: string };
    VenueBooking: { title?: string };
    /** A venue, or with `isMySpaceAdvance` the booking `advanceId`. */
    VenueBookingDetail: { id?: string; title?: string; isMySpaceAdvance?: boolean; advanceId?: string };
    MyVenueBooking: { title?: string };
    /** As the code of a venue says. */
    VBSignListPage: { title?: string; sn?: string; code?: string };
    VBSignDetailPage: {
      title?: string;
      code?: string;
      detailData?: VenueSignRecord;
      timeList?: Period[];
      name?: string;
      id?: string;
    };
    VenueBookingTime: { id?: string };
    VenueBookingReason: {
      id?: string;
      selectedItem?: LastSlot;
      selectedItemArr?: VenueTimeSlot[];
      /** Closes the page of the first step. */
      onSuccess?: () => void;
    };
  }
}
