import { action } from 'mobx';
import { lazyObservable, list, Model, object, serialisable } from '@/core/model';
import { HubixLeaderboardUser } from './HubixLeaderboardUser';
import type { IHubixLeaderboardUserResponse } from './leaderboardAnswers';
import { LeaderboardMetric } from './LeaderboardMetric';

/** This week's standings among friends, by one metric. */
export class HubixLeaderboardModel extends Model {
  @serialisable() @lazyObservable accessor metric: LeaderboardMetric = LeaderboardMetric.TotalPoints;
  @serialisable(list(object(HubixLeaderboardUser)))
  @lazyObservable
  accessor users: readonly HubixLeaderboardUser[] = [];
  /** Whether the player took part in leaderboards when this was asked for. */
  isPlayerShown = true;

  /** A player who takes part in no leaderboard does not stand on this one either. Rows stay as long as their player does. */
  @action update(
    metric: LeaderboardMetric,
    rows: readonly IHubixLeaderboardUserResponse[],
    playerId: number,
    isPlayerShown: boolean,
  ): void {
    this.metric = metric;
    this.isPlayerShown = isPlayerShown;
    const shown = isPlayerShown ? rows : rows.filter(({ member }) => Number(member) !== playerId);
    const known = new Map(this.users.map(user => [user.hubixId, user]));
    const users = shown.map((row, index) => {
      const user = known.get(Number(row.member)) ?? new HubixLeaderboardUser();
      user.update(row, index);
      return user;
    });
    const isSame = users.length === this.users.length && users.every((user, index) => user === this.users[index]);
    if (!isSame) this.users = users;
  }
}
