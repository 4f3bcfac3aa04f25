/*
 * Registers the members area: its slices, its tasks, and its pages and modals by route name. Below
 * that, declaration merging adds the params of those routes to the app-wide Routes interface, from
 * which PageProps and navigate calls take their types. A route therefore has two entries, one in
 * the area and one in Routes, under the same name. The page modules are named inside functions, so
 * they are loaded when such a function is called and not along with this module.
 */
import { page } from '~/component/lazyPage';
import type { AccordionNode, SELECTMODE } from '~/component/lists/accordionTree';
import { needsProfile } from '~/component/needsProfile';
import { defineArea } from '~/navigation/defineArea';
import type { NoParams } from '~/navigation/routes';
import { titleOfParams, titleOr } from '~/navigation/titles';
import type { BranchMember } from './branch/api';
import type { ForwardCandidate } from './letters/api';
import type { Place } from './map/api';
import type { BranchNode, DictionaryEntry } from './records/api';
import type { RecordForm } from './records/saveRecord';
import { memberSlices } from './store';
import { memberTasks } from './tasks';
import type { TransferApplication } from './transfer/api';

// Among the branch pages, those with a null header draw a NavBar themselves, so giving them a
// header here would show two bars. Lodge is wrapped in needsProfile, and V21Lodge is reached
// through it by a replace. MapMainPage is the one entry with import(), which gives a promise where
// require gives the module, so page has to cope with both.
defineArea('members', {
  slices: memberSlices,
  tasks: memberTasks,
  pages: {
    // portraits and figures
    Portrait: page(() => require('./portraits/pages/Portrait'), titleOfParams('我的画像')),
    OrgPortait: page(() => require('./portraits/pages/OrgPortait'), titleOr('组织画像')),
    partyList: page(() => require('./portraits/pages/partyList'), { header: null }),
    partyMemberAnalysis: page(() => require('./portraits/pages/partyMemberAnalysis'), { header: null }),
    Analysis: page(() => require('./portraits/pages/Analysis'), titleOr('党员分析')),
    PartyWorks: page(() => require('./portraits/pages/PartyWorks'), '党务'),
    DYPortraitDetailPage: page(() => require('./poster/pages/DYPortraitDetailPage'), { header: null }),
    // the party map and what it leads to
    MapMainPage: page(() => import('./map/pages/MapMainPage'), titleOfParams('党建地图')),
    KeyWorkPage: page(() => require('./map/pages/KeyWorkPage'), '重点工作'),
    DJSimpleDesPage: page(() => require('./map/pages/DJSimpleDesPage'), '党建概况'),
    RegionIntroPage: page(() => require('./map/pages/RegionIntroPage'), '区域概况'),
    LeaderIntroPage: needsProfile(page(() => require('./map/pages/LeaderIntroPage'), titleOfParams('领导班子'))),
    DYMemberListPage: needsProfile(page(() => require('./map/pages/DYMemberListPage'), { header: null })),
    DYMemberDetailPage: page(() => require('./map/pages/DYMemberDetailPage'), '党员概况'),
    ReportResearchPage: page(() => require('./map/pages/ReportResearchPage'), '调查研究'),
    // the user's own branch
    Lodge: needsProfile(page(() => require('./branch/pages/Lodge'), titleOr('我的支部'))),
    V21Lodge: page(() => require('./branch/pages/V21Lodge'), { header: null }),
    GroupPeople: page(() => require('./branch/pages/GroupPeople'), { header: null }),
    PartyPeople: page(() => require('./branch/pages/PartyPeople'), { header: null }),
    PartyInfo: page(() => require('./branch/pages/PartyInfo'), titleOr('支部简介')),
    // from one branch to another
    UserTransfer: page(() => require('./transfer/pages/UserTransfer'), titleOr('转党组织关系')),
    UserTransferList: page(() => require('./transfer/pages/UserTransferList'), titleOr('转党记录')),
    UserTransferDetail: page(() => require('./transfer/pages/UserTransferDetail'), titleOr('转党详情')),
    TransferPartyTab: page(() => require('./transfer/pages/TransferPartyTab'), titleOr('转党组织关系')),
    TransferPartyHistory: page(() => require('./transfer/pages/TransferPartyHistory'), '转党审批记录'),
    OrgTransferDetails: page(() => require('./transfer/pages/OrgTransferDetails'), titleOr('转党组织审批')),
    // letters to the secretary
    SecretaryLetterListPage: page(() => require('./letters/pages/SecretaryLetterListPage'), { header: null }),
    EditLetterPage: page(() => require('./letters/pages/EditLetterPage'), { header: null, gesturesEnabled: false }),
    LetterForwardMemberList: page(() => require('./letters/pages/LetterForwardMemberList'), { header: null }),
    // joining, and what is known of a member
    JoinParty: needsProfile(page(() => require('./joining/pages/JoinParty'), titleOr('党员发展'))),
    RewardList: page(() => require('./rewards/RewardList'), titleOr('奖惩记录')),
    DYInfoShowPage: needsProfile(page(() => require('./records/pages/DYInfoShowPage'), '成员信息')),
    AddDYInformationPage: page(() => require('./records/pages/AddDYInformationPage'), '添加成员'),
    ChooseAvatarPage: page(() => require('./records/pages/ChooseAvatarPage'), '设置头像'),
    ChooseDYTypePage: page(() => require('./records/pages/ChooseDYTypePage'), { header: null }),
    ChooseCompanyPage: page(() => require('./records/pages/ChooseCompanyPage'), { header: null }),
  },
  modals: {
    SelectNation: page(() => require('./joining/pages/SelectNation')),
    SelectDegree: page(() => require('./joining/pages/SelectDegree')),
    SelectParty: page(() => require('./records/pages/SelectParty')),
  },
});

/**
 * Shared by the two routes that let the user choose from a tree. The choice goes back through a
 * function in the params, and functions are lost if params are ever written out as JSON.
 */
interface TreeChoice {
  selectMode?: SELECTMODE;
  /**
   * Only the ids matter to the type, so callers may pass fuller objects as they are.
   */
  selectedParty?: { id: string }[];
  /** Gets a list, or in the single mode one node or nothing. */
  selectParty?: (chosen: AccordionNode | AccordionNode[] | undefined) => void;
}
/**
 * The title may be left out: OldLodge, for one, opens Lodge with searchState alone.
 */
interface Titled {
  title?: string;
}

/**
 * Adds to the existing interface instead of declaring a new module, because the imports above make
 * this file a module itself. Without any import or export it would stand for the whole module.
 */
declare module '~/navigation/routes' {
  interface Routes {
    Portrait: Titled & { userId?: string; userName?: string };
    OrgPortait: Titled & { orgId?: string };
    partyList: Titled;
    partyMemberAnalysis: Titled;
    Analysis: Titled;
    PartyWorks: NoParams;
    DYPortraitDetailPage: NoParams;
    MapMainPage: { title?: string };
    KeyWorkPage: Place;
    DJSimpleDesPage: Place;
    RegionIntroPage: Place;
    LeaderIntroPage: Titled & Place & { isOrgRegionIntro?: boolean };
    DYMemberListPage: Place;
    DYMemberDetailPage: { userId?: string };
    ReportResearchPage: NoParams;
    /**
     * With searchState true the page is the member search; left out or false, it is the branch
     * itself. OldLodge uses the same route for both.
     */
    Lodge: Titled & { searchState?: boolean };
    /**
     * Accepts the same params as Lodge, which spreads its own into this route when it replaces
     * itself.
     */
    V21Lodge: Titled & { searchState?: boolean };
    /**
     * Carries whole members and not just their ids, since the page shows them without loading
     * anything.
     */
    GroupPeople: Titled & { id?: string; users?: BranchMember[]; score?: number };
    PartyPeople: Titled & { id?: string };
    /**
     * The introduction with its markup, not the shortened plain text that V21Lodge shows.
     */
    PartyInfo: Titled & { html?: string };
    UserTransfer: Titled;
    UserTransferList: Titled;
    UserTransferDetail: Titled & { data?: TransferApplication };
    TransferPartyTab: Titled;
    TransferPartyHistory: { flowType?: 'TRANSFER_IN' | 'TRANSFER_OUT' };
    OrgTransferDetails: Titled & { data?: TransferApplication; isRecord?: boolean };
    SecretaryLetterListPage: Titled;
    EditLetterPage: Titled & { id?: string };
    JoinParty: Titled;
    RewardList: Titled & { userId?: string; orgId?: string };
    /**
     * BranchMemberRow passes an empty string for a member without an id, so a present id may still
     * be empty.
     */
    DYInfoShowPage: { id?: string };
    /**
     * Derived from RecordForm, so a field added to the form becomes a param here too, unless it is
     * listed among the omitted ones. Password, picture and picked cannot be passed this way. Since
     * everything is optional, { isEdit: false } is enough to open the page for a new member.
     */
    AddDYInformationPage: Partial<Omit<RecordForm, 'password' | 'picture' | 'picked'>> & {
      /** Amends a record; else a member is added. */
      isEdit?: boolean;
      memberId?: string;
      /** Server path of the photo. */
      headUrl?: string;
    };
    /**
     * The page hands its result back through chooseCompleteBlock, so a caller that leaves it out
     * learns nothing of the choice.
     */
    ChooseAvatarPage: {
      url?: string;
      isAllowDelete?: boolean;
      isHaveContent?: boolean;
      /** Gets the address of the picked photo; an empty one takes it away. */
      chooseCompleteBlock?: (path: string) => void;
    };
    /**
     * Besides the tree choice it takes a type, which ChooseCompanyPage does not.
     */
    ChooseDYTypePage: Titled & TreeChoice & { type?: string };
    ChooseCompanyPage: TreeChoice;
    /**
     * The three selection modals answer with different things: a nation as its bare name, a degree
     * as the whole dictionary entry, and a party as the branch node.
     */
    SelectNation: { onSelect?: (name: string) => void };
    SelectDegree: { onSelect?: (degree: DictionaryEntry) => void };
    SelectParty: { selectedParty?: { id: string }[]; onSelect?: (branch: BranchNode) => void };
    LetterForwardMemberList: { id?: string; onChanged?: (chosen: ForwardCandidate) => void };
  }
}
