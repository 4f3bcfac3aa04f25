/** Points as every page shows them; none count as zero. */
export const formatPoints = (points?: number): string => Number(points ?? 0).toFixed(2);

/** What was given or taken, with its sign. */
export const formatChange = ({ operator, score }: { operator?: string; score?: number }): string =>
  `${operator ?? ''}${formatPoints(score)}`;

/** A place, or what stands for a missing one. */
export const formatPlace = (place: number | undefined, none = '--'): string => (place ? String(place) : none);
