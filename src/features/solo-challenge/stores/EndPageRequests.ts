import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { JoinedFlows } from '@/core/utils/JoinedFlows';
import { comesTrue } from '@/core/utils/comesTrue';
import { EnergyFeatureTaxonomy } from '@/features/energy';
import type { GameModel } from '@/features/games';
import { goalAfter, type GoalOnLadder } from '../models/goalAfter';
import { SoloChallengeCtaStatus as Status } from '../models/SoloChallengeCtaStatus';
import { SoloChallengeEnergyCreateGame, SoloChallengeTaxonomy } from '../SoloChallengeTaxonomy';
import { findSoloGame, type SoloGame } from './findSoloGame';
import type { SoloChallengeUIStore } from './SoloChallengeUIStore';

type Created = Promise<GameModel | null>;

/** How long the server may take to book a game that has just ended, in milliseconds. */
const kPatience = 5 * kSecondInMillis;

/** What players can go on to from the end of a game. Answers null where no game has come. */
export class EndPageRequests {
  /** Presses while a game begins bring no second one. */
  private readonly joinedFlows = new JoinedFlows<GameModel | undefined>();

  constructor(private readonly series: SoloChallengeUIStore) {}

  forgetPlayer(): void {
    this.joinedFlows.forget();
  }

  /** Against the next bot. Where there is none the ladder shows what else there is to do. */
  playNext(): Created {
    return this.after(async played => {
      const next = goalAfter(played, played.sequence);
      return next ? this.play(next) : this.series.navigateToLadder();
    });
  }

  /** Against the same bot. No film takes the place of the wait here. */
  playAgain(): Created {
    return this.after(played => this.play(played, false));
  }

  private get store() {
    return this.series.soloChallengeStore;
  }

  /** The game whose end the player has before them. */
  private get finishedGame(): GameModel | undefined {
    const { attachedGame } = DependencyContainer.get(ScreenStoreTypes.Gameboard);
    return attachedGame?.isSoloSeries ? attachedGame : this.store.mostRecentGame;
  }

  private async after(play: (played: SoloGame) => Promise<GameModel | undefined | void>): Created {
    const begin = async () => {
      const game = this.finishedGame;
      if (!game || !(await this.isBooked(game)) || this.finishedGame?.id !== game.id) return undefined;
      const played = findSoloGame(game.id);
      return (played && (await play(played))) ?? undefined;
    };
    return (await this.joinedFlows.run('game', begin)) ?? null;
  }

  /** The end page opens before the server has booked the game, and the next one cannot begin earlier. */
  private async isBooked(game: GameModel): Promise<boolean> {
    const isDone = () => this.store.isGameOverOnHubix(game);
    if (isDone()) return true;
    if (!this.series.checkNetwork()) return false;
    void this.store.refreshChallenge({ challengeId: game.game_data.challenge_id });
    await comesTrue(isDone, kPatience);
    if (!isDone() && this.finishedGame?.id === game.id) this.series.tellWhyOccupied();
    return isDone();
  }

  private async play({ goal, ladder }: GoalOnLadder, takesFilm = true): Promise<GameModel | undefined> {
    const { series } = this;
    const status = series.ctaStatusOf(goal, ladder);
    // It has all its stars: the ladder shows which bots still lack some.
    if (status === Status.MasteryCompleted) {
      series.navigateToLadder();
      return undefined;
    }
    const { eog } = EnergyFeatureTaxonomy;
    if (status === Status.Energy && !(await series.getTicketsFor(goal, ladder, eog))) return undefined;
    const asked = status === Status.WatchToEarn && !takesFilm ? Status.Pay : status;
    let created: GameModel | undefined;
    const done = (isNew: boolean, game?: GameModel) => {
      created = isNew ? game : undefined;
      const { isSoloSeriesEnergyEnabled, multiSoloChallengeType: kind } = series.soloChallengeStore;
      if (created && isSoloSeriesEnergyEnabled)
        SoloChallengeTaxonomy.trackCreateMiniLaddersSoloGame(goal, SoloChallengeEnergyCreateGame.EOG, kind, created.id);
    };
    const skipsQuestion = series.shouldUseBatch3EOGCTANoConfirm;
    // The board's buttons know no price in tokens.
    await series.handleGameCreateCTAPress(asked, goal, ladder, skipsQuestion, done, status === Status.Tokens);
    return created;
  }
}
