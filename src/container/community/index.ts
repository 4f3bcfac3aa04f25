import { page } from '../../component/lazyPage';
import { defineArea } from '../../navigation/defineArea';
import type { NoParams } from '../../navigation/routes';
import { titleOr } from '../../navigation/titles';
import type { CentreFilterResult, ServiceCentre } from './centres/api';
import type { Period, VenueSignRecord, VenueTimeSlot } from './venues/api';
import type { LastSlot } from './venues/application';
import type { MicroWish, WishFilterChoice } from './wishes/api';

const ownBar = { header: null } as const;

/** What a branch does for its neighbours. */
defineArea('community', {
  pages: {
    HelpParirsMainPage: page(() => require('./wishes/pages/HelpParirsMainPage'), ownBar),
    HelpParirsListPage: page(() => require('./wishes/pages/HelpParirsListPage'), titleOr('我领取的')),
    HelpParirsAddPage: page(() => require('./wishes/pages/HelpParirsAddPage'), titleOr('新增微心愿')),
    HelpParirsDetailPage: page(() => require('./wishes/pages/HelpParirsDetailPage'), ownBar),
    HelpParirsCompletePage: page(() => require('./wishes/pages/HelpParirsCompletePage'), '完成情况'),
    HelpParirsChooseTipPage: page(() => require('./wishes/pages/HelpParirsChooseTipPage'), '筛选'),
    HPFollowSetListPage: page(() => require('./wishes/pages/HPFollowSetListPage'), '党群服务中心'),
    HPServiceListPage: page(() => require('./wishes/pages/HPServiceListPage'), '党群服务中心'),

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

declare module '../../navigation/routes' {
  interface Routes {
    HelpParirsMainPage: NoParams;
    HelpParirsListPage: { title?: string; pageType?: 'myPublish' | 'myLove' };
    /** `finishBlock` hears that a wish was published. */
    HelpParirsAddPage: { title?: string; finishBlock?: () => void };
    /** Lists hand over the row, notices their texts; the page loads the wish itself. */
    HelpParirsDetailPage: { id?: string; title?: string; content?: string; detailData?: MicroWish };
    HelpParirsCompletePage: { id?: string; finishBlock?: () => void };
    HelpParirsChooseTipPage: { chooseData?: WishFilterChoice; finishBlock?: (choice: WishFilterChoice) => void };
    /** `finishBlock` hears each time whether the user follows any centre. */
    HPFollowSetListPage: { finishBlock?: (follows: boolean) => void };
    /** `onSelected` gets an empty record when the choice was taken back. */
    HPServiceListPage: {
      selectedIssues?: Partial<ServiceCentre>;
      onSelected?: (centre: Partial<ServiceCentre>) => void;
    };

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
      signSud?: () => void;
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
