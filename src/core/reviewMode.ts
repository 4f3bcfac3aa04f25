let reviewing = false;

/** The account with which a store's reviewers look at the app sees no outside apps. Never lowered while the app runs. */
export const isAppStoreUser = (): boolean => reviewing;

export const raiseReviewFlag = (): void => {
  reviewing = true;
};
