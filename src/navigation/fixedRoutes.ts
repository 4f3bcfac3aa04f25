/*
 * Holds two tables of routes, one for the card stack and one for modals, keyed by the name that
 * callers navigate to. An entry is either made by coming, from nothing but the page's options, or
 * wraps a real page in lazyPage, whose require waits inside a function until the page is drawn or
 * its own options are read. Links in menuTable such as Leave or RedTape find their page here as
 * long as no area registers that name.
 */
import { coming } from '../component/status/ComingPage';
import { lazyPage } from './lazyPage';
import type { RouteTable } from './navigation.types';
import { titleOr } from './titles';

/** Pages that several areas open, and a few that no area registers. A registered page of the same name goes first. */
export const fixedCards: RouteTable = {
  LiveDetail: coming({ header: null }),
  LiveList: coming({ header: null }),
  RedCircle: coming(titleOr('红色分享')),
  RedMessageDetail: coming({ title: '' }),
  RedCircleTopic: coming(titleOr('')),
  PovertyAlleviationPage: coming(titleOr('结对帮扶')),
  VolunteersPage: coming(titleOr('志愿者服务')),
  CMSDiscussPage: {
    screen: lazyPage(() => require('../container/shared/pages/CMSDiscussPage')),
    navigationOptions: titleOr('评论列表'),
  },
  ActivityMemberListPage: coming(titleOr('参与人员名单')),
  CourseExam: coming({ title: '在线考试' }),
  ImageViewer: {
    screen: lazyPage(() => require('../container/shared/pages/ImageViewer')),
    navigationOptions: { title: '查看图片' },
  },
  FaceScannerView: coming({ title: '人脸签到' }),
  FaceCollect: coming({ title: '人脸采集' }),
  FaceShot: coming({ title: '人脸签到' }),
  FaceShotIOS: coming({ title: '人脸签到' }),
  RedTape: coming(titleOr('红头文件')),
  ManageIssues: coming({ header: null }),
  GuideToParty: coming(titleOr('党务指南')),
  Leave: coming(titleOr('请假详情')),
  ActivityStatistics: coming(titleOr('活动统计')),
};

/**
 * The lazy entries here give no navigationOptions, unlike those among the cards: options then
 * exist only on the page itself, behind the getter of lazyPage, and reading them loads the page's
 * code. To put a real page in place of a coming entry, keep its key, since callers open it by that
 * name.
 */
export const fixedModals: RouteTable = {
  LGImageViewer: { screen: lazyPage(() => require('../container/shared/pages/LGImageViewer')) },
  TopicList: coming({ header: null }),
  PublishTimeLine: coming({ header: null }),
  PublicScope: coming({ header: null }),
  RealLocation: coming({ header: null }),
  SelectSubstitutePerson: coming({ header: null }),
  Record: coming({ header: null }),
  ModalUploadFilePage: { screen: lazyPage(() => require('../container/shared/pages/ModalUploadFilePage')) },
  ModalUploadFilePageV2: { screen: lazyPage(() => require('../container/shared/pages/ModalUploadFilePageV2')) },
  SelectDocuments: { screen: lazyPage(() => require('../container/shared/pages/SelectDocuments')) },
  ModalInputPage: { screen: lazyPage(() => require('../container/shared/pages/ModalInputPage')) },
  RectifierDetail: { screen: lazyPage(() => require('../container/shared/pages/RectifierDetail')) },
  PublishLive: coming({ header: null }),
  SelectPeoplePage: coming({ header: null }),
  NewPersonSelect: { screen: lazyPage(() => require('../container/shared/pages/NewPersonSelect')) },
  NewAddPerson: { screen: lazyPage(() => require('../container/shared/pages/NewAddPerson')) },
  NewAddGroup: { screen: lazyPage(() => require('../container/shared/pages/NewAddGroup')) },
  NewAddPartyGroup: { screen: lazyPage(() => require('../container/shared/pages/NewAddPartyGroup')) },
  NewAddParty: { screen: lazyPage(() => require('../container/shared/pages/NewAddParty')) },
};
