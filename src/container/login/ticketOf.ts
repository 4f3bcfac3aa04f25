import { decoded } from '~/core/decoded';

/** The `ticket` in the query of an address, decoded; nothing when there is none or it is empty. */
export function ticketOf(address: string): string | undefined {
  const query = /\?([^#]*)/.exec(address)?.[1] ?? '';
  const value = /(?:^|&)ticket=([^&]+)/.exec(query)?.[1];
  return value && decoded(value);
}
