import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { LocUtils } from '@/core/text/LocUtils';
import type { UserModel } from '@/features/players';

/** What the server needs to know of the player to suggest opponents. */
export function discoverQuery(lastDiscoverMatch: string): object {
  const { friends, loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  const presenceStore = DependencyContainer.get(DomainStoreTypes.Presence);
  const { games } = DependencyContainer.get(DomainStoreTypes.Game);
  const { isLoggedInToFacebook } = DependencyContainer.get(DomainStoreTypes.Login);
  const matchOfTheDay = DependencyContainer.find(DomainStoreTypes.MatchOfTheDay);

  const free = friends.filter(friend => !friend.isCurrentOpponent);
  const list = (isWanted: (friend: UserModel) => boolean, timeOf: (friend: UserModel) => number | null | undefined) =>
    free.filter(isWanted).map(friend => ({ id: friend.id, timestamp: timeOf(friend) }));
  return {
    active_friends: list(
      ({ id }) => presenceStore.isActive(id),
      ({ id }) => presenceStore.getLastOnlineTime(id),
    ),
    connection_seed: games.flatMap(({ moves_count, opponent }) =>
      moves_count && opponent?.id ? { active_moves: moves_count, id: opponent.id } : [],
    ),
    ivra_inputs: {
      fb_connect: isLoggedInToFacebook,
      last_discover_match: lastDiscoverMatch,
      num_active_games: games.filter(game => !game.isGameOver).length,
    },
    locale: loggedInUser?.defaultLocale ?? LocUtils.getCurrentLocaleCode(),
    new_friends: list(
      friend => friend.isNew,
      ({ created_at }) => Date.parse(created_at),
    ),
    react_friends: list(
      friend => friend.isReact,
      friend => friend.reactivatedTime,
    ),
    ...(matchOfTheDay?.shouldRequestNewMOTD && {
      motd_exclusions: matchOfTheDay.previousMOTDIds,
      motd_sort: 'AverageMoveScoreDelta',
    }),
  };
}
