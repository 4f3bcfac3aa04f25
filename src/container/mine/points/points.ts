/** Points as every page shows them; none count as zero. */
export const formatPoints = (points?: number | null): string => Number(points ?? 0).toFixed(2);

/** What was given or taken, with its sign. */
export const formatChange = ({ operator, score }: { operator?: string | null; score?: number | null }): string =>
  `${operator ?? ''}${formatPoints(score)}`;

/** A place, or what stands for a missing one. */
export const formatPlace = (place: number | null | undefined, none = '--'): string => (place ? String(place) : none);
