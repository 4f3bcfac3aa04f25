/** Carries everybody seen in the chats, by user id. */
export const IM_UPDATE_USER_INFO = '@@im/IM_UPDATE_USER_INFO';
