import type { ImUser } from '~/messaging/api';
import { IM_UPDATE_USER_INFO } from '~/messaging/imTypes';
import { replacedBy } from '~/store/state';

export const chatSlices = { imUsersInfo: replacedBy<Record<string, ImUser>>(IM_UPDATE_USER_INFO, {}) };

declare module '~/store/state' {
  interface RootState {
    /** Everybody seen in the chats, by user id. */
    imUsersInfo: Record<string, ImUser | undefined>;
  }
}
