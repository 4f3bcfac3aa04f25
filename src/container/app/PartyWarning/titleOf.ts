/** A page that was given anything but a title shows none. */
export const titleOf = (params: { title?: string }, standard: string): string | undefined =>
  Object.keys(params).length ? params.title : standard;
