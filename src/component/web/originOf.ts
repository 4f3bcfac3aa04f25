/**
 * Where a page of the web comes from: its address without the path, and without a port that goes without saying. The
 * phone names no more than that of who sends a message; its older web views name the whole address.
 */
export const originOf = (address: string): string | undefined =>
  /^https?:\/\/[^/?#]+/i
    .exec(address)?.[0]
    .toLowerCase()
    .replace(/^(http:.+):80$|^(https:.+):443$/, '$1$2');
