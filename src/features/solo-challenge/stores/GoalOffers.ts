import { computed, observable } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { getChallengeGoalKey } from '@/features/challenges';
import { configOf, hasToWait, type SoloGoal, starsOf } from '../models/goals';
import type { SoloChallenge } from '../models/SoloChallenge';
import { SoloChallengeCtaStatus as Status, type SoloPayment } from '../models/SoloChallengeCtaStatus';
import { kStarsPerGoal } from '../models/soloConstants';
import { SoloLadderCellStatus } from '../models/SoloLadderCellStatus';
import type { GameCreation } from './GameCreation';
import type { SoloChallengeStore } from './SoloChallengeStore';
import { soloDialogs } from './soloDialogs';

const { AboutToComplete, AboutToCompleteMastery, Completed, Unlocked } = SoloLadderCellStatus;
const openStatuses: readonly SoloLadderCellStatus[] = [AboutToComplete, AboutToCompleteMastery, Completed, Unlocked];

/** What the goals of a ladder offer the player now, and what that costs. Observable. */
export class GoalOffers {
  /** The player has pressed a price, which stays on the button until the game is there. */
  @observable accessor goalBeingPaid: string | undefined;

  constructor(
    private readonly soloChallengeStore: SoloChallengeStore,
    private readonly creation: GameCreation,
  ) {}

  statusOf(goal: SoloGoal, ladder: SoloChallenge, cellStatus: SoloLadderCellStatus = Unlocked): Status {
    const { soloChallengeStore } = this;
    const sequence = soloChallengeStore.currentChallengeSequence;
    if (this.goalBeingPaid === getChallengeGoalKey(ladder.challengeModel, goal)) return Status.Pay;
    if (!sequence || !openStatuses.includes(cellStatus)) return Status.Locked;
    const ownGame = soloChallengeStore.getGameForGoal(goal, ladder);
    if (ownGame?.isActive) return Status.Continue;
    if (!sequence.isMasteryCompleted && starsOf(goal) === kStarsPerGoal) return Status.MasteryCompleted;
    const payment = this.paymentFor(goal, ladder);
    return this.isOccupied ? Status[`${payment}Occupied`] : payment;
  }

  /** At most one game runs on the ladders of one kind. */
  get isOccupied(): boolean {
    const { mostRecentGame } = this.soloChallengeStore;
    return mostRecentGame !== undefined && !this.soloChallengeStore.isGameOverOnHubix(mostRecentGame);
  }

  /** A game that is over holds the others back, too, until the server has booked it. */
  tellWhyOccupied(): void {
    const { mostRecentGame } = this.soloChallengeStore;
    if (!mostRecentGame?.isGameOver) return void soloDialogs.tellOfRunningGame();
    void this.soloChallengeStore.refreshChallenge({ challengeId: mostRecentGame.game_data.challenge_id });
    void soloDialogs.tellOfCounting();
  }

  private paymentFor(goal: SoloGoal, ladder: SoloChallenge): SoloPayment {
    if (this.soloChallengeStore.isSoloSeriesEnergyEnabled && configOf(goal).energy_cost) return Status.Energy;
    const hasSeenFilm = this.creation.filmsSeen.has(getChallengeGoalKey(ladder.challengeModel, goal));
    if (!hasToWait(goal) || hasSeenFilm) return Status.Free;
    if (DependencyContainer.find(DomainStoreTypes.SeasonPass)?.canSpendSoloChallengeTokens) return Status.Tokens;
    return this.isFilmOffered ? Status.WatchToEarn : Status.Pay;
  }

  /** One answer for all goals: the films' store counts each refusal that it gives. */
  @computed({ keepAlive: true }) get isFilmOffered(): boolean {
    return DependencyContainer.find(ScreenStoreTypes.WatchToEarn)?.isSoloChallengeAdvanceEnabled ?? false;
  }

  isLocked({ challengeModel }: SoloChallenge): boolean {
    const sequence = this.soloChallengeStore.currentChallengeSequence;
    return !sequence || sequence.latestUnlockedLadderIndex < sequence.getChallengeIndexInSequence(challengeModel.id);
  }

  /** The goal that matters now: of the running game, or the next one, or the weakest bot that still has stars. */
  relevantGoalIndex(ladder: SoloChallenge | null | undefined): number {
    const { activeCurrentChallengeGame: game } = this.soloChallengeStore;
    if (!ladder) return 0;
    if (game?.game_data.challenge_id === ladder.challengeModel.id) return game.game_data.goal_index ?? 0;
    const [weakest] = ladder.isChallengeCompleted ? ladder.incompleteMasteryGoalsSortedByLowestBot : [];
    return weakest?.index ?? ladder.latestPlayableGoalIndex;
  }
}
