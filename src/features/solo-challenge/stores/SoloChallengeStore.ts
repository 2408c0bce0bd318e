import { compareShallow, computed, observable, observableRef } from 'mobx';
import { kSoloChallengeTokenProductId } from '@/core/catalogue/productIds';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes, type Token } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import type { OptimizationModel } from '@/core/experiments/OptimizationModel';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { raw, serialisable } from '@/core/model';
import { LocUtils } from '@/core/text/LocUtils';
import type { ChallengeModel } from '@/features/challenges';
import type { GameModel } from '@/features/games';
import type { experimentDefaults } from '../experimentDefaults';
import { configOf, type SoloGoal, type SoloGoalConfig } from '../models/goals';
import { SoloChallenge } from '../models/SoloChallenge';
import { SoloChallengeMultiType } from '../models/SoloChallengeMultiType';
import { SoloChallengeSequence } from '../models/SoloChallengeSequence';
import { kSCTaxonomySponsoredSuffix } from '../models/soloConstants';
import { SoloChallengeStreakState, winsInARow } from '../models/winStreak';
import { AwaitedResult } from './AwaitedResult';

/** The ladders of one kind, and the player's games on them. */
export class SoloChallengeStore extends InjectableBase {
  /** What earlier versions knew of the tokens that players are given at first. */
  @serialisable(raw()) @observableRef accessor tokensFTUEMigrationData = { hasReceivedTokensFTUEGrant: false };

  /** For developers: in place of what the experiments say. */
  @observable accessor debugOverrideShouldUseChallengeSequence: boolean | undefined;
  @observable accessor debugOverrideShouldShowTabs: boolean | undefined;
  @observable accessor debugOverrideSequenceType: string | undefined;

  constructor(
    name: Token<SoloChallengeStore> = DomainStoreTypes.SoloChallenge,
    protected readonly challengesStore = inject(DomainStoreTypes.Challenges),
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly loggingService = inject(ServiceTypes.Logging),
    protected readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {
    super(name);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    const awaitedResult = new AwaitedResult(this);
    this.follow('awaitedResult', () => awaitedResult.gameId, awaitedResult.follow);
  }

  buildLocalData() {
    return { tokensFTUEMigrationData: this.tokensFTUEMigrationData };
  }

  mergeStorageBlobWithLocal(part: Partial<ReturnType<SoloChallengeStore['buildLocalData']>>): void {
    this.tokensFTUEMigrationData = part.tokensFTUEMigrationData ?? this.tokensFTUEMigrationData;
  }

  // What is switched on

  get multiSoloChallengeType(): SoloChallengeMultiType {
    return SoloChallengeMultiType.MAIN;
  }

  get optimization() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.SoloChallenge);
  }

  /** The experiment that sets the rules of this kind of ladder. */
  get optimizationMultiLadder(): LadderExperiment | null {
    return this.optimization;
  }

  /** The rules of this kind of ladder. */
  get settings(): LadderExperiment {
    return this.optimizationMultiLadder ?? this.optimization;
  }

  @computed get isEnabled(): boolean {
    const { initialized, optimizationMultiLadder } = this;
    if (!initialized || !optimizationMultiLadder?.getVariable('enabled')) return false;
    return LocUtils.isEnglishLocale() || this.isLocalizedSCEnabled;
  }

  /** Whether it is open to players of this language. */
  get isLocalizedSCEnabled(): boolean {
    const locale = this.userStore.loggedInUser?.defaultLocale;
    const value: unknown = this.optimization.getVariable('enabled_locales');
    if (!locale || !value) return false;
    if (Array.isArray(value)) return value.includes(locale);
    const error = 'It is no list';
    const message = `Attempted to parse localized SC config: '${String(value)}', but got error: '${error}'`;
    this.loggingService.warn('SoloChallengeStore', message);
    return false;
  }

  get isChallengeSequenceEnabled(): boolean {
    return this.debugOverrideShouldUseChallengeSequence ?? this.optimization.getVariable('sequence_enabled');
  }

  get sequenceTypeToShow(): string | undefined {
    return this.debugOverrideSequenceType ?? this.optimizationMultiLadder?.getVariable('sequence_type');
  }

  /** With tabs, a sequence shows all its ladders, else only the first. */
  get shouldShowTabs(): boolean {
    return this.debugOverrideShouldShowTabs ?? this.optimizationMultiLadder?.getVariable('show_tabs') ?? false;
  }

  // Which ladders there are

  /** The ladders that the player sees. */
  @computed get currentChallengeSequence(): SoloChallengeSequence | null {
    if (!this.isEnabled) return null;
    const sequence =
      this.isChallengeSequenceEnabled && this.challengesStore.getEarliestActiveChallenge(this.ownSequences);
    const ladders = sequence ? this.laddersOf(sequence) : [];
    return sequence && ladders.length > 0 ? new SoloChallengeSequence(ladders, sequence) : this.fallbackSequence;
  }

  /** The ladder that the player climbs now. */
  get currentChallenge(): SoloChallenge | null {
    return this.currentChallengeSequence?.latestUnlockedLadder ?? null;
  }

  /** The first ladder of each sequence that is to come. */
  @computed get upcomingSoloChallenges(): readonly SoloChallenge[] {
    const coming = this.ownSequences.filter(({ isUpcoming }) => isUpcoming);
    return coming
      .flatMap(({ progress }) => this.findLadder(progress[0]) ?? [])
      .map(ladder => new SoloChallenge(ladder));
  }

  private get ownSequences(): readonly ChallengeModel[] {
    const { sequenceTypeToShow: type } = this;
    if (!type) return [];
    return this.challengesStore.soloChallengeSequences.filter(
      ({ configData }) => configData?.['sequence_type'] === type,
    );
  }

  private laddersOf({ progress }: ChallengeModel): readonly ChallengeModel[] {
    const end = progress.findIndex(({ subtype }) => !subtype);
    const named = end < 0 ? progress : progress.slice(0, end);
    const ladders = named.flatMap(goal => this.findLadder(goal) ?? []);
    return this.shouldShowTabs ? ladders : ladders.slice(0, 1);
  }

  private findLadder(goal: SoloGoal | undefined): ChallengeModel | undefined {
    const ladder = this.challengesStore.getChallengeById(Number(goal?.subtype));
    return ladder?.type === ChallengeType.SoloSeries ? ladder : undefined;
  }

  /** Shows while no sequence runs. */
  protected get fallbackSequence(): SoloChallengeSequence | null {
    return this.independentSoloChallenge;
  }

  /** A ladder that belongs to no sequence, not even to one that is to come. */
  get independentSoloChallenge(): SoloChallengeSequence | null {
    const { soloChallenges, soloChallengeSequences } = this.challengesStore;
    const taken = new Set(
      soloChallengeSequences.flatMap(({ progress }) => progress.map(({ subtype }) => Number(subtype))),
    );
    const ladder = this.challengesStore.getEarliestActiveChallenge(soloChallenges.filter(({ id }) => !taken.has(id)));
    return ladder && new SoloChallengeSequence([ladder]);
  }

  // The player's games

  /** On all ladders, also on old ones. The list changes only when a game comes or goes. */
  @computed({ equals: compareShallow }) private get soloGames(): readonly GameModel[] {
    return this.gameStore.games.filter(game => game.isSoloSeries && game.hasValidUsers);
  }

  getGamesForChallengeSequence(sequence: SoloChallengeSequence | null): readonly GameModel[] {
    return sequence ? this.soloGames.filter(game => sequence.getChallengeForGame(game)) : [];
  }

  getGamesForChallenge({ challengeModel }: SoloChallenge): readonly GameModel[] {
    return this.soloGames.filter(({ game_data }) => game_data.challenge_id === challengeModel.id);
  }

  @computed({ equals: compareShallow }) get gamesForCurrentChallengeSequence(): readonly GameModel[] {
    return this.getGamesForChallengeSequence(this.currentChallengeSequence);
  }

  /** The game in which something happened last. */
  @computed get mostRecentGame(): GameModel | undefined {
    const isLater = (one: GameModel, other: GameModel) => one.lastGameActionTime > other.lastGameActionTime;
    return this.gamesForCurrentChallengeSequence.reduce<GameModel | undefined>(
      (latest, game) => (latest && !isLater(game, latest) ? latest : game),
      undefined,
    );
  }

  /** The game that still runs. One that has ended counts as running until the server has booked it on its goal. */
  get activeCurrentChallengeGame(): GameModel | undefined {
    return this.gamesForCurrentChallengeSequence.find(game => !this.isGameOverOnHubix(game));
  }

  get hasActiveCurrentChallengeGame(): boolean {
    return this.activeCurrentChallengeGame !== undefined;
  }

  get hasStartedCurrentChallengeSequence(): boolean {
    return this.gamesForCurrentChallengeSequence.length > 0 || (this.currentChallengeSequence?.hasAttempted ?? false);
  }

  getGameForGoal({ attempt_meta, index }: SoloGoal, { challengeModel }: SoloChallenge): GameModel | null {
    const { mostRecentGame } = this;
    const { challenge_id, goal_index } = mostRecentGame?.game_data ?? {};
    if (mostRecentGame && goal_index === index && challenge_id === challengeModel.id) return mostRecentGame;
    return this.gamesForCurrentChallengeSequence.find(({ id }) => id === attempt_meta?.game_id) ?? null;
  }

  /** Whether the server has booked the game, or a later one, on its goal. */
  isGameOverOnHubix(game: GameModel | null | undefined): boolean {
    if (!game?.isGameOver) return false;
    const goal = this.currentChallengeSequence
      ?.getChallengeForGame(game)
      ?.getGoalForIndex(game.game_data.goal_index ?? -1);
    return !goal || (goal.attempt_meta !== undefined && goal.attempt_meta.game_id >= game.id);
  }

  // Wins in a row

  private get streakRules() {
    return this.settings.getVariable('streaks');
  }
  get isStreaksEnabled(): boolean {
    return this.maxStreak > 0;
  }
  @computed get currentStreak(): number {
    return winsInARow(this.gamesForCurrentChallengeSequence);
  }
  /** The number of wins from which on the streak brings its bonus. */
  get maxStreak(): number {
    return this.streakRules.wins;
  }
  get streakState(): SoloChallengeStreakState {
    if (!this.isStreaksEnabled || this.currentStreak === 0) return SoloChallengeStreakState.Inactive;
    return this.currentStreak < this.maxStreak ? SoloChallengeStreakState.InProgress : SoloChallengeStreakState.Active;
  }
  get streakTileBonusCount(): number {
    return this.streakRules.tiles;
  }
  get streakTileBonusPoints(): number {
    return this.streakRules.points;
  }

  // What games cost

  get isSoloSeriesEnergyEnabled(): boolean {
    return this.optimizationMultiLadder?.getVariable('energy_enabled') ?? false;
  }

  /** In tickets. */
  getEnergyCostforGoal(goalIndex: number, ladder: SoloChallenge | null = this.currentChallenge): number {
    return this.getGameConfigDataForGoal(goalIndex, ladder).energy_cost ?? 0;
  }

  getGameConfigDataForGoal(goalIndex: number, ladder: SoloChallenge | null = this.currentChallenge): SoloGoalConfig {
    return configOf(ladder?.getGoalForIndex(goalIndex));
  }

  get tokenCount(): number {
    return this.economyStore.inventoryItemMap.get(kSoloChallengeTokenProductId)?.uses ?? 0;
  }

  // For the analytics

  /** Names the event, and a goal by its place among those of all ladders: without a level, the goal of the next game. */
  getEventAndLevelString(level = -1, eventId?: number): string | null {
    const { currentChallenge, currentChallengeSequence: sequence } = this;
    if (!sequence) return null;
    const suffix = currentChallenge?.usingSponsoredContent ? kSCTaxonomySponsoredSuffix : '';
    return `${eventId ?? sequence.challengeModel.id}-${level >= 0 ? level : sequence.latestPlayableGoalIndex}${suffix}`;
  }

  getAbsoluteEventAndLevelString(goalIndex?: number, ladderId?: number): string | null {
    if (goalIndex === undefined || ladderId === undefined) return this.getEventAndLevelString();
    const level = this.currentChallengeSequence?.getAbsoluteGoalIndexInSequenceWithIds(ladderId, goalIndex);
    return this.getEventAndLevelString(level);
  }

  /** Asks for a ladder anew, and for its sequence. Never fails. */
  readonly refreshChallenge = async ({
    challengeId,
  }: { readonly challengeId?: number | undefined } = {}): Promise<void> => {
    const id = challengeId ?? this.currentChallenge?.challengeModel.id;
    if (!id) return this.loggingService.error('SoloChallengeStore refreshChallenge', 'Missing challengeId');
    try {
      await this.challengesStore.refreshClassicChallengesById([id, ...this.sequenceIdsOf(id)], true);
    } catch (error) {
      this.loggingService.warn('SoloChallengeStore refreshChallenge', error);
    }
  };

  /** The sequence to which a ladder belongs, as far as the player sees it. */
  sequenceIdsOf(challengeId: number): readonly number[] {
    const { currentChallengeSequence: sequence } = this;
    return sequence?.findSoloChallengeById(challengeId) && sequence.sequenceChallengeModel
      ? [sequence.sequenceChallengeModel.id]
      : [];
  }
}

type Defaults = typeof experimentDefaults;
type OfLadders = Defaults['SoloChallenge'] | Defaults['MultipleSoloChallenge'];
/** What experiments of ladders have in common. */
type LadderExperiment = Pick<OptimizationModel<{ [Name in keyof OfLadders]: OfLadders[Name] }>, 'getVariable'>;

declare module '@/core/container/Token' {
  interface Bound {
    SoloChallengeStore: SoloChallengeStore;
  }
}
