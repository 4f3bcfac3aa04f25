const contents = new Map<string, Blob>();

/**
 * Makes something that the browser holds look like a file of the phone: an address that elements show, `request` sends,
 * and from whose end pages take the name.
 */
export function localAddress(content: Blob, name: string): string {
  const address = `${URL.createObjectURL(content)}#/${encodeURIComponent(name.replace(/[\\/'()]/g, '_'))}`;
  contents.set(address, content);
  return address;
}

/** What such an address stands for; it needn't be fetched anew. */
export const contentAt = (address: string): Blob | undefined => contents.get(address);

/** As a phone deletes a file. */
export function forgetAddress(address: string): void {
  contents.delete(address);
  URL.revokeObjectURL(address.replace(/#.*/, ''));
}
