export const PushManager = {
  receiveNotification(): void {},
  removeNotification(): void {},
  registerNotification(_userId: string): void {},
  /** The leaving user's login goes along, since the store holds none any more. */
  removeRegisterNotification(_userId: string | undefined, _token: string): void {},
  updateMenuBadgeCount(): void {},
  removeMenuBadge(): void {},
  getBadgeCount: async (): Promise<number> => 0,
  clearMenuBadge(_menuKey: string): void {},
  openMessage(_notice: { id: string }): void {},
};
