import { action } from 'mobx';
import { lazyComputed, lazyObservable, list, object, serialisable, takeFields } from '@/core/model';
import { recordsOf } from '@/core/utils/isObject';
import type { LeaderboardAnswer } from './leaderboardAnswers';
import { LeaderboardInfoModel } from './LeaderboardInfoModel';
import { LeaderboardUserModel } from './LeaderboardUserModel';

/** A weekly board: one period with its rows, or those around the player. */
export class LeaderboardModel extends LeaderboardInfoModel {
  /** By rank. A row stays the same object as long as its player is there. */
  @serialisable(list(object(LeaderboardUserModel)))
  @lazyObservable
  accessor users: readonly LeaderboardUserModel[] = [];
  /** Where the server has placed the player, for the analytics. */
  @serialisable() @lazyObservable accessor tier = '';
  @serialisable() @lazyObservable accessor bucket = '';

  @action override update(answer: LeaderboardAnswer, name: string): void {
    super.update(answer, name);
    const { users, tier, bucket } = answer.data ?? {};
    takeFields(this, { tier, bucket }, ['tier', 'bucket']);
    const known = new Map(this.users.map(user => [user.plid, user]));
    const rows = recordsOf(users).map(row => {
      const user = known.get(Number(row.id)) ?? new LeaderboardUserModel();
      user.update(row);
      return user;
    });
    const sorted = rows.toSorted((a, b) => a.rank - b.rank);
    const isSame = sorted.length === this.users.length && sorted.every((user, index) => user === this.users[index]);
    if (!isSame) this.users = sorted;
  }

  /** In milliseconds. */
  get endTimeInMillis(): number {
    return this.endTime;
  }
  get timeLeftInMillis(): number {
    return this.timeLeft;
  }

  /** A week whose end the server does not tell goes on. */
  @lazyComputed get isExpired(): boolean {
    return this.end_time > 0 && this.timeLeft <= 0;
  }

  findUser(id: number | undefined): LeaderboardUserModel | undefined {
    return this.users.find(({ plid }) => plid === id);
  }

  isInLeaderboard(id: number): boolean {
    return this.findUser(id) !== undefined;
  }
}
