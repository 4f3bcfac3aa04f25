import { page } from '../../component/lazyPage';
import { defineArea } from '../../navigation/defineArea';
import type { NoParams } from '../../navigation/routes';
import { titleOr } from '../../navigation/titles';
import type { ServiceCentre } from './centres/api';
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
  }
}
