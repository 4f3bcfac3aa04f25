/** No error ends a page of the browser; one on the way to a part of the app has to reach whoever asked for the part. */
export const discardErrors = (): void => {};
