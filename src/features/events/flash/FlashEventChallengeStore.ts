/*
 * Picks the player's flash events out of the challenges store and narrows them step by step:
 * started, then active, then visible, then new or unseen. Beside that it reads the experiment's
 * variables that switch the feature and its parts on. The lists themselves do not look at
 * isEnabled, so a caller has to combine the two, as the carousel and tab getters do. All lists
 * hand out the wrappers that eventOf keeps.
 */
import { computed } from 'mobx';
import { ChallengeGoalType } from '@/core/catalogue/ChallengeGoalType';
import { DomainStoreTypes, inject, InjectableBase } from '@/core/container';
import { WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import type { ChallengeModel } from '@/features/challenges';
import { hasLightningDuels } from '../neighbours';
import { FlashEventChallenge } from './FlashEventChallenge';

/** Which flash events there are for the player. */
export class FlashEventChallengeStore extends InjectableBase {
  /** Each event stays the same object as long as the server lists it. */
  private readonly events = new WeakMap<ChallengeModel, FlashEventChallenge>();

  constructor(
    private readonly challengesStore = inject(DomainStoreTypes.Challenges),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly playerStatsStore = inject(DomainStoreTypes.Stats),
  ) {
    super(DomainStoreTypes.FlashEvent);
    this.awaitDependenciesAndInit();
  }

  // What is switched on

  get optimization() {
    return this.optimizationStore.getOptimization(WarmLaunchOptimizations.FlashEvents);
  }

  @computed get isEnabled(): boolean {
    if (!this.initialized || !this.optimization.getVariable('enabled')) return false;
    // A threshold of 0 lets everyone in, even before their stats are there. Otherwise the player
    // needs more moves than it: with 20, a player with 20 moves stays out and one with 21 gets in.
    // Missing stats count as 0 moves.
    const threshold = this.optimization.getVariable('moves_threshold');
    return threshold === 0 || (this.playerStatsStore.loggedInUserStats?.totalMoves ?? 0) > threshold;
  }

  get isFlashEventInlineNotifsEnabled(): boolean {
    return this.isEnabled && this.optimization.getVariable('inline_notifs_enabled');
  }
  get showRewardContents(): boolean {
    return this.isEnabled && this.optimization.getVariable('show_reward_contents');
  }
  get flashEventInlineNotifThresholds(): readonly number[] {
    if (!this.isFlashEventInlineNotifsEnabled) return [];
    const thresholds: unknown = this.optimization.getVariable('inline_notifs_progress_thresholds');
    // Anything but an array gives no thresholds, and entries that are not numbers drop out: [0.5,
    // 'x', 0.9] becomes [0.5, 0.9]. The order is kept, and the UI store's search depends on it.
    return Array.isArray(thresholds) ? thresholds.filter(value => typeof value === 'number') : [];
  }

  // The events

  @computed get currentChallenges(): readonly FlashEventChallenge[] | undefined {
    // Undefined means not known yet; an empty list means that there are none.
    if (!this.initialized) return undefined;
    return this.startedChallenges.filter(({ challengeModel }) => challengeModel.isActive);
  }

  /** With those that have ended while a reward waits. */
  @computed get startedChallenges(): readonly FlashEventChallenge[] {
    // An event needs config data and at least one localized text, or it would appear blank. Duel
    // events also need the duels feature, and events that give tiles are left out here.
    return this.challengesStore.startedFlashEventChallenges
      .filter(({ configData, localizedConfigData }) => configData && Object.keys(localizedConfigData ?? {}).length > 0)
      .filter(challenge => hasLightningDuels() || !this.isFlashEventLightningDuel(challenge))
      .filter(challenge => !this.isFeatureEarnedTilesFlashEvent(challenge))
      .map(this.eventOf);
  }

  /**
   * An arrow field, so that it keeps its `this` when handed to map. Reusing the wrapper keeps its
   * identity stable across recomputed lists, and the WeakMap lets it go together with its model.
   */
  readonly eventOf = (challenge: ChallengeModel): FlashEventChallenge => {
    const event = this.events.get(challenge) ?? new FlashEventChallenge(challenge);
    this.events.set(challenge, event);
    return event;
  };

  @computed get currentVisibleChallenges(): readonly FlashEventChallenge[] {
    return (this.currentChallenges ?? []).filter(
      ({ challengeModel, config }) => !challengeModel.isCompleted || config.display_when_completed === true,
    );
  }
  get currentNewChallenges(): readonly FlashEventChallenge[] {
    return this.currentVisibleChallenges.filter(({ challengeModel }) => challengeModel.isNew);
  }
  get currentNewChallengesNotSeenInEventsTab(): readonly FlashEventChallenge[] {
    return this.currentVisibleChallenges.filter(({ challengeModel }) => !challengeModel.localState.isSeenInEventsTab);
  }
  /**
   * Starts from the current events, not the visible ones, so a completed duel event still counts.
   */
  get currentLightningDuelChallenges(): readonly FlashEventChallenge[] {
    return (this.currentChallenges ?? []).filter(({ challengeModel }) =>
      this.isFlashEventLightningDuel(challengeModel),
    );
  }

  /**
   * Stricter than the events tab: a completed event without display_when_completed keeps the tab
   * but not the carousel.
   */
  get includeInFeatureCarousel(): boolean {
    return this.isEnabled && this.currentVisibleChallenges.length > 0;
  }
  get includeInEventsTab(): boolean {
    return this.isEnabled && (this.currentChallenges ?? []).length > 0;
  }

  /** A match between teams whose points count. */
  isFlashEventLightningDuel({ numGoals, progress }: ChallengeModel): boolean {
    // Two goals, one of them a duel goal, give false: the duel must be the sole goal.
    return numGoals === 1 && progress[0]?.type === ChallengeGoalType.LightningDuelPointsGoal;
  }

  /** Only the tiles that it gives lead to it. */
  isFeatureEarnedTilesFlashEvent({ configData }: ChallengeModel): boolean {
    return Boolean(configData?.feature_earned_tile?.tileset_id);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    FlashEventChallengeStore: FlashEventChallengeStore;
  }
}
