/** The ranges of age from which players choose. */
export const AgeRange = {
  None: 'None',
  Range1: 'Range1',
  Range2: 'Range2',
  Range3: 'Range3',
  Range4: 'Range4',
} as const;
export type AgeRange = keyof typeof AgeRange;

/** In the order in which the servers send their ages. */
export const offeredRanges = [AgeRange.Range1, AgeRange.Range2, AgeRange.Range3, AgeRange.Range4] as const;

/** From and to which age, both included. The last one may be open: -1 or null. */
export type AgeBounds = readonly [lower: number, upper: number | null];

const kLast = offeredRanges.length - 1;

/** Whether there are as many ranges as the player is offered, each of them whole. */
export const areRangesWhole = (ranges: unknown): boolean =>
  Array.isArray(ranges) &&
  offeredRanges.every((_, place) => {
    const [lower, upper] = (Array.isArray(ranges[place]) ? ranges[place] : []) as unknown[];
    return Number.isFinite(lower) && (Number.isFinite(upper) || (place === kLast && upper === null));
  });

/** As in 13-17, or 18+. */
export const ageLabel = ([lower, upper]: AgeBounds): string =>
  upper === null || upper === -1 ? `${lower}+` : `${lower}-${upper}`;
