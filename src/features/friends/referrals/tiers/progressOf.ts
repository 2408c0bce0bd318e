/** The thresholds of the tiers, as numbers. */
type Thresholds = readonly number[];

/** No friend has come yet. */
export const kNoProgress = -1;

/** The place on the way: a whole number at a tier, and half a step from it before. */
export function progressOf(count: number, thresholds: Thresholds): number {
  const last = Math.max(0, thresholds.length - 1);
  if (!count) return kNoProgress;
  if (count > (thresholds[last] ?? 0)) return last;
  const next = thresholds.findIndex(threshold => threshold >= count);
  return thresholds[next] === count ? next : next + 0.5;
}

/** The tier that was reached last, or -1. */
export const reachedTier = (count: number, thresholds: Thresholds): number =>
  thresholds.findLastIndex(threshold => count >= threshold);

/** How much of the way is done, from the first tier to the last: from 0 to 1. */
export function shareOfWay(count: number, thresholds: Thresholds): number {
  const reached = reachedTier(count, thresholds);
  const [from, to] = [thresholds[reached], thresholds[reached + 1]];
  if (from === undefined) return 0;
  const part = to === undefined ? 0 : (count - from) / (to - from);
  return Math.min(1, (reached + part) / Math.max(1, thresholds.length - 1));
}
