import { observable, runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { getChallengeGoalKey } from '@/features/challenges';
import { EnergyType } from '@/features/energy';
import type { GameModel } from '@/features/games';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { isRefusal } from '@/net/request/isRefusal';
import { RequestFailure } from '@/net/request/RequestFailure';
import { prepareAnnouncement } from '../board/announcement';
import type { SoloGoal } from '../models/goals';
import type { SoloChallenge } from '../models/SoloChallenge';
import type { SoloChallengeCreateGameSource } from '../models/SoloChallengeCreateGameSource';
import { requestSoloGame } from './requestSoloGame';
import { soloDialogs } from './soloDialogs';
import type { SoloChallengeStore } from './SoloChallengeStore';

const { SoloSeriesEnergy } = EnergyType;
type NewGame = Promise<GameModel | undefined>;

export interface Attempt {
  readonly ladder: SoloChallenge;
  readonly goal: SoloGoal;
  readonly source: SoloChallengeCreateGameSource;
  /** Ends the wait before the game begins. Fails when it could not. */
  readonly pay?: () => Promise<void>;
  /** Opens the game at once. Otherwise it waits on home. */
  readonly shouldOpen?: boolean;
}

/** The player has fewer tickets or coins than this device believes: another one has spent them. */
const isTooPoor = (failure: unknown): boolean =>
  failure instanceof RequestFailure && failure.status === HttpStatusCodes.PaymentRequired402;

/** Begins a game against a goal's bot: pays for it, opens it, and tells the player why there is none. */
export class GameCreation {
  /** Goals for which the player has seen a film, and has not got a game yet. */
  readonly filmsSeen = observable.set<string>();
  /** After a lost answer the server may have taken tickets that are here, or the other way round. */
  private isBalanceUnsure = false;

  constructor(
    private readonly soloChallengeStore: SoloChallengeStore,
    private readonly energyStore = inject(DomainStoreTypes.Energy),
    private readonly energyUIStore = inject(ScreenStoreTypes.Energy),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly userGameUIStore = inject(ScreenStoreTypes.UserGame),
  ) {}

  forgetPlayer(): void {
    this.filmsSeen.clear();
    this.isBalanceUnsure = false;
  }

  async begin(attempt: Attempt): NewGame {
    const { goal, ladder, shouldOpen = true, source } = attempt;
    const isSamePlayer = samePlayer();
    let needsTickets = false;
    const tellFailure = (failure: unknown) => {
      needsTickets = isTooPoor(failure) && this.ticketsFor(goal, ladder) > 0;
      if (!needsTickets) void this.explain(failure);
    };
    if (shouldOpen) prepareAnnouncement();
    const options = { suppressGameNavigation: !shouldOpen, tellFailure };
    const game = await this.userGameUIStore.create(`solo series ${source}`, options, () => this.make(attempt));
    if (!isSamePlayer()) return undefined;
    if (game) runInAction(() => this.filmsSeen.delete(getChallengeGoalKey(ladder.challengeModel, goal)));
    if (game || !needsTickets) return game;
    const hasSome = await this.refill(goal, ladder);
    return hasSome && isSamePlayer() ? this.begin(attempt) : undefined;
  }

  hasTicketsFor(goal: SoloGoal, ladder: SoloChallenge): boolean {
    return this.energyStore.hasEnoughEnergy(SoloSeriesEnergy, this.ticketsFor(goal, ladder));
  }

  /** Leads to more tickets. True when there are enough now, and the player wants to play. */
  refill(goal: SoloGoal, ladder: SoloChallenge, taxonomyFrom?: string): Promise<boolean> {
    return this.energyUIStore.showGetEnergyDialog({
      energyType: SoloSeriesEnergy,
      requiredAmountToPlay: this.ticketsFor(goal, ladder),
      taxonomyFrom,
      taxonomyAttribute:
        this.soloChallengeStore.getAbsoluteEventAndLevelString(goal.index, ladder.challengeModel.id) ?? undefined,
    });
  }

  private ticketsFor({ index }: SoloGoal, ladder: SoloChallenge): number {
    const { soloChallengeStore } = this;
    return soloChallengeStore.isSoloSeriesEnergyEnabled ? soloChallengeStore.getEnergyCostforGoal(index, ladder) : 0;
  }

  private async make({ goal, ladder, pay }: Attempt): NewGame {
    const isSamePlayer = samePlayer();
    try {
      await pay?.();
      return isSamePlayer() ? await this.makeForTickets(goal, ladder) : undefined;
    } catch (failure) {
      if (isSamePlayer()) await this.catchUp(ladder);
      throw failure;
    }
  }

  /** The tickets go before the server hears of it, and return when there is no game. The server's count decides. */
  private async makeForTickets(goal: SoloGoal, ladder: SoloChallenge): NewGame {
    const isSamePlayer = samePlayer();
    const cost = this.ticketsFor(goal, ladder);
    const { success: arePaid } = this.energyStore.deductEnergy(SoloSeriesEnergy, cost);
    let game: GameModel | undefined;
    try {
      game = await requestSoloGame({ goal, ladder });
      // A player who has paid one knows that games cost tickets.
      if (game && cost > 0) DependencyContainer.get(DomainStoreTypes.SoloChallengeCommon).markExplained('tickets');
      if (game && this.isBalanceUnsure) void this.energyStore.fetchEnergy();
      this.isBalanceUnsure = false;
      return game;
    } catch (failure) {
      this.isBalanceUnsure = !isRefusal(failure);
      throw failure;
    } finally {
      if (!game && arePaid && isSamePlayer()) this.energyStore.grantEnergy(SoloSeriesEnergy, cost);
    }
  }

  /** The answer alone may have been lost, or another device was faster. */
  async catchUp({ challengeModel }: SoloChallenge): Promise<void> {
    const { id: challengeId } = challengeModel;
    await Promise.all([
      this.soloChallengeStore.refreshChallenge({ challengeId }),
      this.economyStore.syncCoins(),
      this.energyStore.fetchEnergy(),
    ]);
  }

  private async explain(failure: unknown): Promise<void> {
    if (isTooPoor(failure)) return void soloDialogs.tellOfMissingCoins();
    const isSamePlayer = samePlayer();
    // A game that was begun on another device keeps this one from beginning.
    if (isRefusal(failure)) await this.gameStore.fetchGames({ forceRefresh: true });
    if (!isSamePlayer()) return;
    if (isRefusal(failure) && this.soloChallengeStore.hasActiveCurrentChallengeGame)
      void soloDialogs.tellOfRunningGame();
    else this.userGameUIStore.tellFailure(failure);
  }
}
