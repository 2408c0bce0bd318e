import { computed } from 'mobx';
import type { ReactNode } from 'react';
import type { Picture } from '@/assets/Picture';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { loadedWithTexts } from '@/core/text/translations';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { RivalryStatsModel } from '../models/RivalryStatsModel';
import type { UserModel } from '../models/UserModel';
import type * as streakDialogs from './streakDialogs';
import { pictureOfDailyPuzzleStreak, pictureOfStreakLevel } from './streakPictures';
import { FeatureTaxonomy, StreaksTaxonomy } from './StreaksTaxonomy';
import { StreakState } from './StreakState';

/** As many as there are pictures. */
export const MAX_STREAK_LEVEL = 7;

type Rivalry = RivalryStatsModel | undefined;
type StreakDialogs = typeof streakDialogs;

const noStreak = { streakCount: 0, streakLevel: 0, streakState: StreakState.Hidden, userId: 0 };

/** How long the player and each opponent have played day after day, and what the app makes of it. */
export class StreaksUIStore extends InjectableBase {
  private isExplaining = false;

  constructor(
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly playerStatsStore = inject(DomainStoreTypes.Stats),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {
    super(ScreenStoreTypes.Streaks);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    this.eventEmitterService.addListener(HybridAppEvents.ShowStreaksInfoDialog, (userId: unknown) =>
      this.showStreaksInfoDialog(String(userId)),
    );
  }

  // One streak

  /** 0 for none. */
  getLevelForStreak(rivalry: Rivalry): number {
    if (!rivalry) return 0;
    return this.streakIntensityThresholds.filter(threshold => threshold <= rivalry.streak).length;
  }

  isStreakValid(rivalry: Rivalry): boolean {
    return this.getLevelForStreak(rivalry) > 0;
  }

  /** Follows the clock. A streak whose time is over stays "expiring" until the server says otherwise. */
  getStateForStreak(rivalry: Rivalry): StreakState {
    if (!rivalry || !this.isStreakValid(rivalry)) return StreakState.Hidden;
    const timeLeft = TimeUtils.timeUntil(rivalry.streak_deadline * kSecondInMillis);
    return timeLeft < this.streakExpirationIntervalMinutes * kMinuteInMillis
      ? StreakState.Expiring
      : StreakState.Active;
  }

  isStreakExpiringForUser(userId: number): boolean {
    return this.getStateForStreak(this.playerStatsStore.getRivalryStatForOpponent(userId)) === StreakState.Expiring;
  }

  getImageUriForStreakLevel = (level: number): Picture => pictureOfStreakLevel(level);
  getImageUriForDailyPuzzleStreakLevel = (days: number): Picture => pictureOfDailyPuzzleStreak(days);

  /** For the native board. */
  getGameboardStreaksDataForUser(userId: number) {
    return {
      isIvraEnabled: this.isIvraEnabled,
      shouldShowOnEndOfGameScreen: this.shouldShowOnEndOfGameScreen,
      shouldShowOnGameboard: this.shouldShowOnGameboard,
      streakExpirationIntervalMinutes: this.streakExpirationIntervalMinutes,
      streakIntensityThresholds: this.streakIntensityThresholds,
      userModel: this.boardModelOf(userId),
    };
  }

  private boardModelOf(userId: number): typeof noStreak {
    const rivalry = this.playerStatsStore.loggedInUserRivalryStats?.get(userId);
    const streakLevel = this.getLevelForStreak(rivalry);
    if (!rivalry || !streakLevel) return noStreak;
    return { streakCount: rivalry.streak, streakLevel, streakState: this.getStateForStreak(rivalry), userId };
  }

  /** Explains the streak with a player, or warns of its end. */
  async showStreaksInfoDialog(userId: string, context: string = FeatureTaxonomy.gameboard): Promise<void> {
    const opponentId = Number.parseInt(userId, 10);
    if (!Number.isSafeInteger(opponentId)) return;
    await this.showOne(({ StreakDialogForOpponent }) => (
      <StreakDialogForOpponent userId={opponentId} context={context} />
    ));
  }

  /** Explains streaks and their levels. */
  async showStreakLevels(): Promise<void> {
    StreaksTaxonomy.trackStreakInfoButtonPress();
    await this.showOne(({ StreaksInfoDialog }) => <StreaksInfoDialog />);
  }

  /** Shows one dialog for several calls at the same time. */
  private async showOne(draw: (dialogs: StreakDialogs) => ReactNode): Promise<void> {
    if (this.isExplaining) return;
    this.isExplaining = true;
    try {
      const dialogs = await loadedWithTexts(import('./streakDialogs'));
      await this.dialogUIStore.show(() => draw(dialogs)).whenDismissed;
    } finally {
      this.isExplaining = false;
    }
  }

  // All streaks

  get streaksMap(): ReadonlyMap<number, number> {
    return new Map(this.rivalries.map(({ userId, streak }) => [userId, streak]));
  }

  @computed get validStreakRivalries(): readonly RivalryStatsModel[] {
    return this.initialized ? this.rivalries.filter(rivalry => this.isStreakValid(rivalry)) : [];
  }

  /** The longest first. */
  @computed get topStreakRivalries(): readonly RivalryStatsModel[] {
    return this.validStreakRivalries.toSorted((a, b) => b.streak - a.streak || a.userId - b.userId);
  }

  @computed get topStreakOpponents(): readonly UserModel[] {
    return this.topStreakRivalries.flatMap(({ userId }) => {
      const user = this.userStore.getUser(userId);
      return user?.id && canHaveStreak(user) ? user : [];
    });
  }

  /** The player has streaks, and all of them are young. A long streak means that they know what it is. */
  get isNewToStreaks(): boolean {
    const streaks = this.topStreakRivalries;
    return this.isIvraEnabled && streaks.length > 0 && this.getLevelForStreak(streaks[0]) === 1;
  }

  private get rivalries(): readonly RivalryStatsModel[] {
    return [...(this.playerStatsStore.loggedInUserRivalryStats?.values() ?? [])];
  }

  // Where streaks show

  get isIvraEnabled(): boolean {
    return this.experiment.getVariable('enabled');
  }

  /** Streaks have more than one level. */
  get shouldShowEscalatingStreaks(): boolean {
    return this.streakIntensityThresholds.length > 1;
  }

  get shouldShowOnLocalProfile(): boolean {
    return this.isIvraEnabled && this.isLocalProfileSectionEnabled;
  }

  get shouldShowOnOpponentProfile(): boolean {
    return this.isIvraEnabled && this.isOpponentProfileSectionEnabled;
  }

  get shouldShowOnEndOfGameScreen(): boolean {
    return this.isIvraEnabled && this.isEndOfGameScreenEnabled;
  }

  get shouldShowOnGameboard(): boolean {
    const { isGameboardWidgetEnabled, isIvraEnabled, isNewExpirationVisualsEnabled, shouldShowEscalatingStreaks } =
      this;
    return isIvraEnabled && isGameboardWidgetEnabled && shouldShowEscalatingStreaks && isNewExpirationVisualsEnabled;
  }

  /** How long a streak is at the beginning of each level. */
  @computed get streakIntensityThresholds(): readonly number[] {
    return this.experiment.getVariable('streak_intensity_thresholds').slice(0, MAX_STREAK_LEVEL);
  }

  get streakExpirationIntervalMinutes(): number {
    return this.experiment.getVariable('show_expiration_threshold_minutes');
  }

  get isNewExpirationVisualsEnabled(): boolean {
    return this.experiment.getVariable('show_new_expiration_visuals');
  }

  get isLocalProfileSectionEnabled(): boolean {
    return this.experiment.getVariable('show_on_profile');
  }

  get isOpponentProfileSectionEnabled(): boolean {
    return this.experiment.getVariable('show_on_friends_profile');
  }

  get isEndOfGameScreenEnabled(): boolean {
    return this.experiment.getVariable('show_on_eog');
  }

  get isGameboardWidgetEnabled(): boolean {
    return this.experiment.getVariable('show_on_gameboard');
  }

  private get experiment() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.Streaks);
  }
}

const canHaveStreak = ({ isBlockedUser, isBot, isCurrentUser, isPracticePartnerBot }: UserModel): boolean =>
  !isBlockedUser && !isCurrentUser && (!isBot || isPracticePartnerBot);

declare module '@/core/container/Token' {
  interface Bound {
    StreaksUIStore: StreaksUIStore;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.ShowStreaksInfoDialog]: [userId: unknown];
  }
}
