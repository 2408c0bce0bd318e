import type { UserModel } from '@/features/players';

interface FriendFacts {
  totalGamesPlayedWithCurrentPlayer(userId: number): number;
  totalGamesPlayed(userId: number): number;
  hasInvitedUser(user: Pick<UserModel, 'id'>): boolean;
}

/** The most friends that the screen offers. */
const kMostFriends = 50;
/** After so many of those whom the player knows best comes one who plays a lot. */
const kRun = 3;

/** Those first who are most likely to come back: old rivals, mixed with busy players. The invited are at the end. */
export function rankFriends(friends: readonly UserModel[], facts: FriendFacts): readonly UserModel[] {
  const rivals = friends.toSorted(
    (a, b) =>
      facts.totalGamesPlayedWithCurrentPlayer(b.id) - facts.totalGamesPlayedWithCurrentPlayer(a.id) ||
      Number(b.isFacebookFriend) - Number(a.isFacebookFriend),
  );
  const busy = friends.toSorted((a, b) => facts.totalGamesPlayed(b.id) - facts.totalGamesPlayed(a.id));
  const mixed = rivals.flatMap((friend, index) =>
    index > 0 && index % kRun === 0 ? [busy[index / kRun - 1]!, friend] : [friend],
  );
  const ranked = [...new Set(mixed)].slice(0, kMostFriends);
  const isInvited = (friend: UserModel) => facts.hasInvitedUser(friend);
  return [...ranked.filter(friend => !isInvited(friend)), ...ranked.filter(isInvited)];
}
