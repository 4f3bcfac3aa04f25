import { lazyPage, page } from '../../component/lazyPage';
import { defineArea } from '../../navigation/defineArea';
import { titleOr } from '../../navigation/titles';
import type { VolunteerPhotoRecord } from './volunteer/api';

const ownBar = { header: null } as const;

/** What a branch does for its neighbours. */
defineArea('community', {
  tabs: { ServiceTab: lazyPage(() => require('./tab/ActivityHome')) },
  pages: {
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

declare module '../../navigation/routes' {
  interface Routes {
    VolunteerServiceList: { title?: string };
    VolunteerServiceDetail: Gathering;
    VolunteerServiceSignList: SignList;
    VolunteerServiceCommentList: CommentList;
    VolunteerServiceQResult: ScanResult;
    VolunteerServiceMemberList: Gathering;
    /** `editable`: the user leads the service. */
    VolunteerServicePhoto: Gathering & { photos?: VolunteerPhotoRecord[]; editable?: boolean };
    VolunteerServiceLeaveList: Gathering;
    VolunteerServiceLeaveDetail: Gathering;
    DQHD: { title?: string };
    DQHDDetail: Gathering;
    DQHDSignList: SignList;
    DQHDCommentList: CommentList;
    DQHDQRResult: ScanResult;
  }
}
