/** Puts what lies at an address of this browser's own among its downloads. */
export const saveAs = (href: string, download: string): void =>
  Object.assign(document.createElement('a'), { href, download }).click();
