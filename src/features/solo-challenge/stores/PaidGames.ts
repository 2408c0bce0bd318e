import { runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { TimeUtils } from '@/core/time/TimeUtils';
import { WatchToEarnTaxonomy } from '@/features/ads';
import { getChallengeGoalKey } from '@/features/challenges';
import type { GameModel } from '@/features/games';
import { hasToWait, type SoloGoal, tokenCostOf } from '../models/goals';
import type { SoloChallenge } from '../models/SoloChallenge';
import { SoloChallengeCreateGameSource as Source } from '../models/SoloChallengeCreateGameSource';
import type { GameCreation } from './GameCreation';
import { soloDialogs } from './soloDialogs';

type NewGame = Promise<GameModel | undefined>;

/** What the server says of a wait that it has sold: the balance of whatever it has taken. */
interface UnlockAnswer {
  readonly coin_balance?: number;
  readonly solo_challenge_tokens?: number;
}

const kPoint = 'SoloChallenge';
/** Between a film and the game, so that the player sees where they are. In milliseconds. */
const kPauseAfterFilm = 500;

/** The ways past a goal's wait: coins, a token or a film. Whatever the player pays for is theirs, also if no game comes. */
export class PaidGames {
  constructor(
    private readonly creation: GameCreation,
    private readonly userService = inject(ServiceTypes.User),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
  ) {}

  async withCoins(ladder: SoloChallenge, goal: SoloGoal, skipsQuestion: boolean): NewGame {
    const price = goal.bypass_attempt_wait_coin_cost ?? 0;
    if (hasToWait(goal) && this.economyStore.coinBalance < price) {
      void soloDialogs.tellOfMissingCoins();
      return undefined;
    }
    const isWanted = !hasToWait(goal) || skipsQuestion || (await this.ask(goal, price, 'coins'));
    return isWanted ? this.pastWait(ladder, goal, Source.PayToPlay, Source.PayToPlayButFree) : undefined;
  }

  /** With a question only where the player has not seen the price. */
  async withToken(ladder: SoloChallenge, goal: SoloGoal, asksFirst = false): NewGame {
    const isWanted = !asksFirst || !hasToWait(goal) || (await this.ask(goal, tokenCostOf(goal), 'tokens'));
    return isWanted ? this.pastWait(ladder, goal, Source.Tokens, Source.TokensButFree) : undefined;
  }

  /** A film that has brought no game counts for the next try. */
  async withFilm(ladder: SoloChallenge, goal: SoloGoal): NewGame {
    const { filmsSeen } = this.creation;
    const key = getChallengeGoalKey(ladder.challengeModel, goal);
    if (!filmsSeen.has(key)) {
      const isSamePlayer = samePlayer();
      const films = DependencyContainer.get(ScreenStoreTypes.WatchToEarn);
      const track = (isSeen: boolean) =>
        WatchToEarnTaxonomy.trackWatchToEarnGrantResult(kPoint, isSeen, films.lastWatchToEarnSuccessTimestamp);
      const isSeen = await films.showWatchToEarn(kPoint, false);
      if (!isSamePlayer()) return undefined;
      if (!isSeen) {
        track(false);
        return undefined;
      }
      runInAction(() => filmsSeen.add(key));
      await TimeUtils.sleep(kPauseAfterFilm);
      if (!isSamePlayer()) return undefined;
      track(true);
    }
    return this.creation.begin({ ladder, goal, source: Source.WatchToEarn });
  }

  private async ask(...question: Parameters<typeof soloDialogs.askToPay>): Promise<boolean> {
    const isSamePlayer = samePlayer();
    return (await soloDialogs.askToPay(...question)) && isSamePlayer();
  }

  /** The wait may have ended while the player made up their mind. */
  private pastWait(ladder: SoloChallenge, goal: SoloGoal, paid: Source, free: Source): NewGame {
    if (!hasToWait(goal)) return this.creation.begin({ ladder, goal, source: free });
    return this.creation.begin({ ladder, goal, source: paid, pay: () => this.endWait(ladder, goal) });
  }

  private async endWait(ladder: SoloChallenge, goal: SoloGoal): Promise<void> {
    const { challengeModel } = ladder;
    const isSamePlayer = samePlayer();
    try {
      const unlock = () => this.userService.unlockChallengeGoal(challengeModel.id, goal.index);
      const answer = (await this.economyStore.deal(unlock)) as UnlockAnswer | null;
      if (!answer) throw new Error('The wait was not sold');
      if (answer.coin_balance !== undefined) this.economyStore.takeCoinsLeft(answer.coin_balance);
      if (answer.solo_challenge_tokens !== undefined) {
        this.economyStore.updateSoloChallengeTokens(answer.solo_challenge_tokens);
      }
      markFree(ladder, goal);
    } catch (failure) {
      if (isSamePlayer()) await this.creation.catchUp(ladder);
      // The answer alone was lost.
      if (!isSamePlayer() || hasToWait(goal)) throw failure;
    }
  }
}

/** Ends the wait on this device. `updated_at` moves on with it, so that a late answer cannot bring the wait back. */
export const markFree = ({ challengeModel }: SoloChallenge, goal: SoloGoal): void =>
  runInAction(() => {
    goal.next_attempt_at = '0';
    const toldAt = Date.parse(challengeModel.updated_at);
    if (toldAt) challengeModel.updated_at = new Date(toldAt + 1).toISOString();
  });
