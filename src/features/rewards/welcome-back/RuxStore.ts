/*
 * Decides from the length of a player's absence whether they get a gift, a shorter games list and
 * another match of the day, with limits that come from an experiment. After the saved state is
 * loaded, init starts reactions that drive the rest: a due gift is marked as owed and then offered
 * on the games list, and grantGift later fetches it and records the outcome. The games list runs
 * on movesCount, which own moves raise until the return is over. That end also sets isBack, which
 * makes the absence count as zero for the gift and the list alike.
 */
import { action, computed, observable, observableRef } from 'mobx';
import { GameType } from '@/core/bridge/GameType';
import { DependencyContainer, DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { ExplainedValue } from '@/core/explained/ExplainedValue';
import { kSubExplanationTab } from '@/core/explained/ExplainedValueFactory';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { object, serialisable } from '@/core/model';
import { kDayInMillis, kHourInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { wasGrantedBefore } from '@/features/economy';
import { type GameModel, type MoveModel, MoveType } from '@/features/games';
import { GameListSectionType } from '@/features/games-list';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import type { MysteryBoxRewardsData } from '../models/MysteryBoxRewardsData';
import { giftDataOf } from './giftDataOf';
import { kPackageName } from './kPackageName';
import { RuxRewardModel } from './RuxRewardModel';
import { RuxTaxonomy } from './RuxTaxonomy';

const kOrdering: readonly GameListSectionType[] = [
  GameListSectionType.MatchOfTheDay,
  GameListSectionType.YourTurn,
  GameListSectionType.SoloChallengeUpsell,
  GameListSectionType.DailyChallenge,
  GameListSectionType.Discover,
  GameListSectionType.WeeklyChallenge,
  GameListSectionType.FeatureCarousel,
  GameListSectionType.TheirTurn,
  GameListSectionType.CompletedGames,
];

/** How long other popups wait until it is known whether there is a gift. */
const kPatience = 3 * kSecondInMillis;

/** For players who were away for a long time: a gift, and a games list with what matters until they are back in play. */
export class RuxStore extends InjectableBase {
  /**
   * The decorator tracks the reference alone. Changes such as markOwed are seen because the fields
   * of the model are observable themselves.
   */
  @serialisable(object(RuxRewardModel)) @observableRef accessor rewardState = new RuxRewardModel();
  /** Towards the end of the short games list; -1 while it is the usual one. */
  @serialisable() @observable accessor movesCount = -1;
  /** When the tooltip of the match of the day was last seen, by the device's clock; -1 for never. */
  @serialisable() @observable accessor lastSeenRuxMotd = -1;
  /** What the last gift has brought. */
  @observableRef accessor giftData: MysteryBoxRewardsData | undefined;
  readonly providerName = 'RuxStore';

  /** The player has made the moves that end their return. */
  @observable private accessor isBack = false;
  /** Set once a launch for each player. */
  private offering: Promise<void> | undefined;

  constructor(
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly customTilesStore = inject(DomainStoreTypes.CustomTiles),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly presenceStore = inject(DomainStoreTypes.Presence),
  ) {
    super(DomainStoreTypes.ReturnUserExperience);
    this.awaitDependenciesAndInit([economyStore, optimizationStore, customTilesStore, userStore, gameStore]);
  }

  override initDefaultValues(): void {
    this.optimizationStore.registerCustomAttributesProvider(this);
  }

  override async init(): Promise<void> {
    // Must finish before the reactions start. With movesCount still at its default of -1, a
    // returning player who had already made 2 moves would be set back to 0.
    await this.localStorageService.hydrate(this.name, this);
    // Turns false again as soon as updateReordering has set the count to 0. That second run leaves
    // the count alone while the experiment is on.
    const isReturning = () => this.gameListOrderEnabled && this.isLapserUser && this.movesCount === -1;
    this.follow('isLapserUser', isReturning, this.updateReordering);
    this.follow('shouldAddListner', () => this.shouldReorderGameList, this.followMoves);
    // Does not wait for the games list, unlike the offer below. The debt is noted even if the
    // player leaves the app before they get there.
    this.follow(
      'isGiftOwed',
      () => this.isGiftDue,
      isDue => isDue && this.rewardState.markOwed(),
    );
    this.follow('isGiftDue', () => this.isGiftDue && this.isPlayerAtHome, this.offerGift);
    const stopWaiting = this.follow(
      'shouldShowMotdTooltip',
      () => this.canChangeMotd,
      canChange => {
        // While the tooltip may not be shown the reaction stays in place. The first time it may,
        // the match is changed and the reaction stops.
        if (!canChange) return;
        // The reaction may run before `stopWaiting` is assigned.
        queueMicrotask(() => stopWaiting());
        this.changeMotd();
      },
    );
  }

  override forgetPlayer(): void {
    // These three belong to one player. If offering were kept, the ??= in offerGift would hold
    // back the gift of the next one.
    this.giftData = undefined;
    this.isBack = false;
    this.offering = undefined;
  }

  // The experiment

  private get optimization() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.ReturnUserExperience);
  }
  get isEnabled(): boolean {
    return this.optimization.getVariable('gift_enabled');
  }
  get giftLapsedSeconds(): number {
    return this.optimization.getVariable('gift_lapsed_seconds');
  }
  get giftCooldownSeconds(): number {
    return this.optimization.getVariable('gift_cooldown_seconds');
  }
  get gameListOrderEnabled(): boolean {
    return this.optimization.getVariable('gameslist_reorder_enabled');
  }
  get userLapserSeconds(): number {
    return this.optimization.getVariable('gameslist_seconds_lapsed');
  }
  get movesToEndGamelistOrder(): number {
    return this.optimization.getVariable('gameslist_reorder_end_pvpmoves');
  }
  get motdTooltipEnabled(): boolean {
    return this.optimization.getVariable('motd_tooltip_enabled');
  }
  get motdTooltipSecondsLapsed(): number {
    return this.optimization.getVariable('motd_tooltip_seconds_lapsed');
  }

  /** How long the player had been away when they came. By now the servers know that they are here. */
  get currentUserLastActiveElapsedTimeInSeconds(): number {
    // The time away is in milliseconds and the limits are in seconds: 2,592,000,000 ms become
    // 2,592,000 s, which just reaches a limit of 30 days. An unknown time counts as no absence.
    return this.isBack ? 0 : (this.userStore.timeAway ?? 0) / kSecondInMillis;
  }

  get isLapserUser(): boolean {
    return this.currentUserLastActiveElapsedTimeInSeconds >= this.userLapserSeconds;
  }

  // The gift

  /** At the next launch the player is no longer away. What did not arrive is tried again then, or what they left before. */
  @computed get isGiftDue(): boolean {
    // A player who was away for 31 days, with a limit of 30, is due a gift if the cooldown has
    // passed. If the grant fails, wasAway is false at a launch the next day, but isOwed still
    // makes the gift due. The cooldown applies in both cases.
    const { isOwed, lastSuccessfulGrantTime } = this.rewardState;
    if (!this.isEnabled || !this.userStore.loggedInUser) return false;
    const hasPaused =
      TimeUtils.serverNow(kHourInMillis) >= lastSuccessfulGrantTime + this.giftCooldownSeconds * kSecondInMillis;
    const wasAway = this.currentUserLastActiveElapsedTimeInSeconds >= this.giftLapsedSeconds;
    return hasPaused && (wasAway || isOwed);
  }

  private get isPlayerAtHome(): boolean {
    return DependencyContainer.get(ServiceTypes.Navigation).currentRoute === NavigationRouteName.GameList;
  }

  private readonly offerGift = (isDue: boolean): void => {
    // Keeps the first promise, so a gift that becomes due again, or a player who comes back to the
    // games list, does not queue a second one.
    if (isDue) this.offering ??= this.queueGift();
  };

  /** Settles when the gift has been queued, if there may be one. */
  readonly greet = async (): Promise<void> => {
    const isBack = this.currentUserLastActiveElapsedTimeInSeconds >= this.giftLapsedSeconds;
    // A player who was not away long enough holds nothing up, and an offer already under way is
    // simply awaited.
    if (!isBack || this.offering) return this.offering;
    await promiseWithTimeout(this.optimizationStore.whenAvailableFromNetwork, kPatience);
    // Read anew after the wait, because the reaction may have set it once the values of the
    // experiment arrived.
    return this.offering;
  };

  private async queueGift(): Promise<void> {
    // Taken before the import, since another player may have logged in by the time the module is
    // loaded.
    const isSamePlayer = samePlayer();
    const { offerWelcomeBackGift } = await import('./offerWelcomeBackGift');
    if (isSamePlayer()) offerWelcomeBackGift();
  }

  /** Fails when the server does not give it. */
  async grantGift(): Promise<void> {
    await this.whenInitialized;
    await this.userStore.whenLoggedInUser;
    const isSamePlayer = samePlayer();
    try {
      await this.customTilesStore.fetchUserData();
      // Ends without an error and without a grant. The loading dialog makes its own check of the
      // player and shows nothing.
      if (!isSamePlayer()) return;
      // Read before the grant, so that the dialogs get the balance from before the gift was added.
      const { coinBalance } = this.economyStore;
      const answer = await this.economyStore.grantPackage(kPackageName);
      // An empty answer takes the same way as a failed request, so the gift stays owed.
      if (!answer) throw new Error('There was no answer');
      this.handleGrant(giftDataOf(answer, this.economyStore, coinBalance));
    } catch (error) {
      // The failure is written to the state of the player who asked, not to that of a successor.
      // The caller gets the error in both cases.
      if (isSamePlayer()) this.handleFailure(error);
      throw error;
    }
  }

  @action private handleGrant(giftData: MysteryBoxRewardsData): void {
    // Also clears isOwed and grantFailed, and starts the cooldown from the server's time.
    this.rewardState.updateSuccessfulGrantTime(TimeUtils.serverTime);
    this.giftData = giftData;
    RuxTaxonomy.trackRuxRewardGranted(kPackageName);
  }

  private handleFailure(error: unknown): void {
    this.loggingService.error('RuxStore grant failed', error);
    // A gift that was granted earlier counts as a success, or it would stay owed and be asked for
    // again. There is no giftData in this case.
    if (wasGrantedBefore(error)) this.rewardState.updateSuccessfulGrantTime(TimeUtils.serverTime);
    else this.rewardState.markGrantFailed();
    // The gift may have been given, and only its answer lost.
    this.economyStore.refreshInventory();
  }

  // The games list

  get shouldReorderGameList(): boolean {
    return this.shouldReorderGameListExplained.value;
  }

  get shouldReorderGameListExplained(): ExplainedValue<boolean> {
    const { movesCount, movesToEndGamelistOrder } = this;
    // With a limit of 3 the short list is on for counts of 0, 1 and 2. The -1 of the usual list
    // falls outside the range.
    const isOn = movesCount >= 0 && movesCount < movesToEndGamelistOrder;
    const reason = isOn
      ? 'Reorder required because user has not played enough PVP moves.'
      : 'No reorder required because user has played enough PVP moves.';
    const count = `${kSubExplanationTab}Current moves: ${movesCount} / ${movesToEndGamelistOrder}`;
    return new ExplainedValue(isOn, `${reason}\n${count}`);
  }

  readonly gameListProvidedOrdering = kOrdering;

  get shouldFilterGame(): boolean {
    return this.shouldReorderGameList;
  }

  /** Lost games are no welcome. */
  readonly gameFilter = (game: GameModel): boolean =>
    !game.isGameOver || (game.isLocalPlayerWinner && game.lastMoveType !== MoveType.AutoResign);

  private readonly updateReordering = action((isReturning: boolean): void => {
    // A player who is not returning, with the experiment on, fits neither case and keeps their
    // count. This is what lets the count go on after a restart.
    if (isReturning) this.movesCount = 0;
    else if (!this.gameListOrderEnabled) this.movesCount = -1;
  });

  private readonly followMoves = (isReordering: boolean): void => {
    // Adding and removing need the same function object, which is why countMove is a field and not
    // made here.
    if (isReordering) this.eventEmitterService.addListener(PyxoEvent.PostHubixMoves, this.countMove);
    else this.eventEmitterService.removeListener(PyxoEvent.PostHubixMoves, this.countMove);
  };

  private readonly countMove = action(({ move }: { readonly move?: Partial<MoveModel> | null }): void => {
    const playerId = this.userStore.loggedInUser?.id;
    const game = this.gameStore.getGame(move?.game_id);
    // Counts the player's own moves with a positive id, in games the store knows. Moves of
    // opponents pass through here too and are dropped.
    if (!playerId || !move?.id || move.id <= 0 || move.user_id !== playerId || !game) return;
    if (game.gameType === GameType.SoloSeries) return;
    // With a limit of 3 the first two moves raise the count to 1 and 2. The third finds 2 + 1 no
    // longer below 3 and ends the return.
    if (this.movesCount + 1 < this.movesToEndGamelistOrder) {
      this.movesCount += 1;
      return;
    }
    // Belongs in the same action as the reset below. With the count at -1 and the absence still
    // long, isReturning would be true again and the short list would start over.
    this.isBack = true;
    this.movesCount = -1;
    this.presenceStore.updateLastOnlineTime(playerId, TimeUtils.serverTime);
  });

  // The match of the day

  get shouldShowMotdTooltip(): boolean {
    const hasPaused = !TimeUtils.isRecent(this.lastSeenRuxMotd, kDayInMillis);
    return this.userStore.loggedInUser !== null && this.motdTooltipEnabled && hasPaused;
  }

  @action setLastSeenRuxMotd(time: number): void {
    this.lastSeenRuxMotd = time;
  }

  private get canChangeMotd(): boolean {
    // The store of the match of the day may not exist yet, so it is looked up with find, and the
    // change waits for it.
    return this.shouldShowMotdTooltip && DependencyContainer.find(DomainStoreTypes.MatchOfTheDay) !== undefined;
  }

  /** The servers choose another opponent for players who see the tooltip. */
  private changeMotd(): void {
    this.optimizationStore.fetchSpecificOptimizations(0, [ColdLaunchOptimizations.PracticePartners]);
    DependencyContainer.find(DomainStoreTypes.MatchOfTheDay)?.updateMOTDToPracticePartner();
  }

  async provideAttributes(): Promise<{ 'request.custom.rux.motd': true } | null> {
    return this.shouldShowMotdTooltip ? { 'request.custom.rux.motd': true } : null;
  }

  getDebugName(): string {
    return this.providerName;
  }
}

/**
 * Adds the store to the container's types by declaration merging. It has no effect at run time.
 */
declare module '@/core/container/Token' {
  interface Bound {
    RuxStore: RuxStore;
  }
}
