import { SourceType, type UserModel } from '@/features/players';

/** A suggested player, or the kind of a cell that offers something else. */
export type DiscoverCandidate = UserModel | SourceType;

interface Order {
  /** The kinds that lead, by position. */
  readonly leading: readonly SourceType[];
  readonly hasFacebookConnect: boolean;
  readonly hasPickMyMatch: boolean;
  /** A connection that is rewarded takes the place of the plain one. */
  readonly connectOffer: 'first' | 'last' | undefined;
}

const { FacebookConnect, IncentivizedFbConnect, PickMyMatch } = SourceType;

const kLead = 3;

/** Puts the leading kinds first. Those of a later kind take the places of earlier ones, who go back among the rest. */
export function orderCandidates(candidates: readonly UserModel[], order: Order): readonly DiscoverCandidate[] {
  const { leading, hasPickMyMatch, connectOffer } = order;
  const hasFacebookConnect = order.hasFacebookConnect && !connectOffer;
  const head: DiscoverCandidate[] = [];
  const picksOf = (kind: SourceType): readonly DiscoverCandidate[] => {
    if (kind === FacebookConnect) return hasFacebookConnect ? [kind] : [];
    if (kind === PickMyMatch) return hasPickMyMatch ? [kind] : [];
    return candidates.filter(user => user.source_set === kind).slice(0, Math.max(1, kLead - head.length));
  };
  for (const [position, kind] of leading.entries()) {
    const picks = picksOf(kind);
    head.splice(Math.min(position, head.length), picks.length, ...picks);
  }
  if (hasFacebookConnect && !head.includes(FacebookConnect)) head.push(FacebookConnect);
  if (hasPickMyMatch && !head.includes(PickMyMatch) && candidates.length > 0) head.push(PickMyMatch);
  const ordered = [...head, ...candidates.filter(user => !head.includes(user))];
  if (!connectOffer || !order.hasFacebookConnect) return ordered;
  return connectOffer === 'last' ? [...ordered, IncentivizedFbConnect] : [IncentivizedFbConnect, ...ordered];
}
