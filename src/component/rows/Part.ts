import type { ReactNode } from 'react';

/** A piece that an owner puts into a row or bar: an element, or a function that returns one. */
export type Part = ReactNode | (() => ReactNode);

export const drawPart = (part: Part): ReactNode => (typeof part === 'function' ? part() : part);
