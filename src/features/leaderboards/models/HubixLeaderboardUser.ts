import { action } from 'mobx';
import { lazyObservable, Model, serialisable } from '@/core/model';
import type { IHubixLeaderboardUserResponse } from './leaderboardAnswers';

/** To one decimal at most. */
export const roundedScore = (score: number | null | undefined): number => Math.round((score ?? 0) * 10) / 10;

/** A row of a board among friends. */
export class HubixLeaderboardUser extends Model {
  /** The player's id on the game server. */
  @serialisable() @lazyObservable accessor hubixId = 0;
  /** With one decimal at most. */
  @serialisable() @lazyObservable accessor score = 0;
  /** The first is 1. */
  @serialisable() @lazyObservable accessor rank = 0;

  /** `index` is the row's place in the answer, which counts where the server names no rank. */
  @action update({ member, rank, score }: IHubixLeaderboardUserResponse, index: number): void {
    this.hubixId = Number(member);
    this.score = roundedScore(score);
    this.rank = (rank ?? index) + 1;
  }
}
