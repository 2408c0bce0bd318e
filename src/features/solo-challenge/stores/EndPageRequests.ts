import type { GameModel } from '@/features/games';
import type { SoloChallenge } from '../models/SoloChallenge';
import { SoloChallengeCtaStatus as Status } from '../models/SoloChallengeCtaStatus';
import type { SoloChallengeUIStore } from './SoloChallengeUIStore';

type Created = Promise<GameModel | null>;

/** What players can go on to from the end of a game. Answers null where no game has come. */
export class EndPageRequests {
  constructor(private readonly series: SoloChallengeUIStore) {}

  /** Against the next bot. The last one leads to the next ladder: to its first bot, if it is begun. */
  async playNext(): Created {
    const { finished, store } = this;
    if (!finished) return null;
    const { goalIndex, ladder, sequence } = finished;
    if (goalIndex + 1 < ladder.numberOfGoals) return this.play(goalIndex + 1, ladder);
    const place = sequence.getChallengeIndexInSequence(ladder.challengeModel.id);
    const nextLadder = sequence.soloChallenges[place + 1];
    if (!nextLadder) return null;
    if (store.getGamesForChallenge(nextLadder).length > 0) return this.play(0, nextLadder);
    this.series.navigateToLadder();
    return null;
  }

  /** Against the same bot. No film takes the place of the wait here. */
  async playAgain(): Created {
    return this.finished ? this.play(this.finished.goalIndex, this.finished.ladder, false) : null;
  }

  private get store() {
    return this.series.soloChallengeStore;
  }

  private get finished() {
    const { currentChallengeSequence: sequence, mostRecentGame } = this.store;
    const ladder = mostRecentGame && sequence?.getChallengeForGame(mostRecentGame);
    const goalIndex = mostRecentGame?.game_data.goal_index;
    return ladder && sequence && goalIndex !== undefined ? { goalIndex, ladder, sequence } : undefined;
  }

  private async play(goalIndex: number, ladder: SoloChallenge, takesFilm = true): Created {
    const goal = ladder.getGoalForIndex(goalIndex);
    if (!goal) return null;
    const { series } = this;
    const status = series.ctaStatusOf(goal, ladder);
    // It has all its stars: the ladder shows which bots still lack some.
    if (status === Status.MasteryCompleted) {
      series.navigateToLadder();
      return null;
    }
    const asked = status === Status.WatchToEarn && !takesFilm ? Status.Pay : status;
    let created: GameModel | null = null;
    await series.handleGameCreateCTAPress(asked, goal, ladder, series.shouldUseBatch3EOGCTANoConfirm, (isNew, game) => {
      created = (isNew && game) || null;
    });
    return created;
  }
}
