/** The page's pictures come with it. */
export const initAssetsLoader = (): void => {};
