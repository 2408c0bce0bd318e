import { action } from 'mobx';
import { lazyObservable, Model, serialisable, takeFields } from '@/core/model';
import type { ILeaderboardsUserData } from './leaderboardAnswers';

/** A row of a weekly board. */
export class LeaderboardUserModel extends Model {
  /** The player's account id, or a club's id. */
  @serialisable() @lazyObservable accessor plid = 0;
  /** The first is 1. */
  @serialisable() @lazyObservable accessor rank = 0;
  @serialisable() @lazyObservable accessor score = 0;
  /** The row still waits for a player. */
  @lazyObservable accessor isPlaceholder = false;

  constructor(plid = 0, rank = 0, score = 0, isPlaceholder = false) {
    super();
    this.set({ plid, rank, score, isPlaceholder });
  }

  @action private set(fields: Pick<LeaderboardUserModel, 'plid' | 'rank' | 'score' | 'isPlaceholder'>): void {
    Object.assign(this, fields);
  }

  @action setScore(score: number): void {
    this.score = score;
  }

  @action update({ id, rank, score }: ILeaderboardsUserData): void {
    takeFields(this, { plid: Number(id), rank: rank + 1, score }, ['plid', 'rank', 'score']);
  }
}
