import type { Club } from './clubWords';

/** Spreads what a club has done together over its members: more to some, the same each time. */
export function share(total: number, { members }: Pick<Club, 'members'>): Map<number, number> {
  const accounts = [...members.keys()];
  const weights = accounts.map((_, place) => 1 + ((place * 7) % 13));
  const sum = weights.reduce((all, weight) => all + weight, 0);
  const shares = weights.map(weight => Math.floor((total * weight) / sum));
  shares[0]! += total - shares.reduce((all, part) => all + part, 0);
  return new Map(accounts.map((account, place) => [account, shares[place]!]));
}
