/*
 * Registers the pages of the meeting area, each with its title or with a bar of its own, and adds
 * the params of the same pages to the router's type table. Every page module is required inside a
 * function, so it is loaded when that function runs and not with this registration. Pages hand
 * results back through callbacks in their params, so a chooser needs no shared store. A new page
 * needs an entry both in `pages` and in `Routes`.
 */
import { page } from '~/component/lazyPage';
import type { AccordionNode } from '~/component/lists/AccordionSelectList';
import { needsProfile } from '~/component/needsProfile';
import type { PickedPerson } from '~/component/pickers/api';
import { defineArea } from '~/navigation/defineArea';
import type { NoParams } from '~/navigation/routes';
import type { DialRecord, MeetingDevice } from './api';

/**
 * Takes the header away. The detail page, for one, lays its own back button over the stage.
 */
const ownBar = { header: null } as const;

/** Video meetings that members arrange outside activities. */
defineArea('meeting', {
  pages: {
    CallMeetListPage: page(() => require('./pages/CallMeetListPage'), '视频会议'),
    CallMeetOperationPage: page(() => require('./pages/CallMeetOperationPage'), '拨号'),
    CallMeetAddPage: page(() => require('./pages/CallMeetAddPage'), '创建会议'),
    CallMeetUpdatePage: page(() => require('./pages/CallMeetUpdatePage'), '会议修改'),
    CallMeetDetailPage: page(() => require('./pages/CallMeetDetailPage'), ownBar, true),
    CallMeetMemberListPage: page(() => require('./pages/CallMeetMemberListPage'), '参会方'),
    CallMeetChoosePartyMemberPage: needsProfile(
      page(() => require('./pages/CallMeetChoosePartyMemberPage'), '选择互动人员'),
    ),
    CallMeetDeviceChoosePage: needsProfile(page(() => require('./pages/CallMeetDeviceChoosePage'), '选择设备')),
    CallMeetOrgDeviceTreePage: page(() => require('./pages/CallMeetOrgDeviceTreePage'), ownBar),
    CallMeetOrgDeviceListPage: page(() => require('./pages/CallMeetOrgDeviceListPage'), ownBar, true),
  },
});

/**
 * `selectedUser` is what the choice starts from, and `selectUser` receives the whole finished
 * list, not just what was added.
 */
interface Choosing<Entry> {
  selectMode?: 'party' | 'user' | 'all';
  selectedUser?: Entry[];
  selectUser?: (chosen: Entry[], isOrg: boolean) => void;
  isOrg?: boolean;
}

/**
 * Serves people and devices alike: the member list shows `name` for a device and `userName` for a
 * person.
 */
interface Member {
  id: string;
  name?: string;
  userName?: string;
  orgName?: string;
  avatar?: string;
}

declare module '~/navigation/routes' {
  interface Routes {
    CallMeetListPage: NoParams;
    CallMeetOperationPage: NoParams;
    CallMeetAddPage: NoParams;
    CallMeetUpdatePage: { detailData?: DialRecord };
    CallMeetDetailPage: { id?: string };
    CallMeetMemberListPage: { type?: 'person' | 'device'; members?: Member[] };
    CallMeetChoosePartyMemberPage: Choosing<PickedPerson>;
    CallMeetDeviceChoosePage: Choosing<MeetingDevice>;
    CallMeetOrgDeviceTreePage: { selectParty?: (organisation: AccordionNode) => void };
    CallMeetOrgDeviceListPage: {
      selectedUser?: MeetingDevice[];
      selectUser?: (chosen: MeetingDevice[]) => void;
      orgId?: string;
      type?: string;
    };
  }
}
