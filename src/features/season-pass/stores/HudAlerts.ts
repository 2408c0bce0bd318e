import { action, computed, observable } from 'mobx';
import { DependencyContainer, DomainStoreTypes, follow, inject, ScreenStoreTypes } from '@/core/container';
import { ApplicationState } from '@/core/life-cycle/ApplicationState';
import { Model, serialisable } from '@/core/model';
import { kDayInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { SeasonPassHudAlertState as Alert, SeasonPassHudOverrideState as Override } from '../models/SeasonPassHudState';
import type { SeasonTour } from '../tour/SeasonTour';
import type { RewardStates } from './RewardStates';

const goals = () => DependencyContainer.find(ScreenStoreTypes.PersonalGoals);
const streaks = () => DependencyContainer.find(ScreenStoreTypes.PersonalDailyGoalsStreaks);

/** Which ribbon the season's card on home wears. */
export class HudAlerts {
  constructor(
    private readonly kept: { readonly hudState: HudState },
    private readonly rewardStates: RewardStates,
    private readonly tour: Pick<SeasonTour, 'shouldShowSeasonPassIntroFtue'>,
    private readonly seasonPassStore = inject(DomainStoreTypes.SeasonPass),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly appLifeCycleStore = inject(DomainStoreTypes.AppLifeCycle),
    private readonly seasonPassMockStore = inject(DomainStoreTypes.SeasonPassMock),
  ) {}

  /** Another record once the store has read what it keeps. */
  private get state(): HudState {
    return this.kept.hudState;
  }

  follow(): void {
    const watch = <T>(name: string, read: () => T, act: (value: T) => void) =>
      follow(`SeasonPassUIStore.${name}`, read, act);
    const { appLifeCycleStore, seasonPassStore } = this;
    const rewardCount = () => (this.isKnown ? seasonPassStore.currentSeasonRewardClaimables.length : undefined);
    watch('lastRewardTimestamp', rewardCount, this.noteRewards);
    const isPresent = () => this.isKnown && appLifeCycleStore.appState === ApplicationState.Active;
    watch('hudOverrideState', isPresent, this.handlePresence);
    watch('newSeason', () => this.newSeasonId, this.announceSeason);
  }

  /** The server has told what the player has. */
  private get isKnown(): boolean {
    const hasGoals = DependencyContainer.find(DomainStoreTypes.PersonalGoals)?.hasHydratedChallenges === true;
    const isServed = !this.seasonPassMockStore.isEnabled && this.economyStore.hasFetchedInventorySinceColdLaunch;
    return hasGoals && isServed;
  }

  @computed get hudAlertState(): Alert {
    if (!this.seasonPassStore.hasActiveChallenge) return Alert.Default;
    if (this.isOverriding) return this.hudAlertOverrideState;
    if (streaks()?.shouldShowExpiringHudState) return Alert.DailyGoalStreakExpiring;
    // The tour begins with a goal.
    const areGoalsFirst = this.tour.shouldShowSeasonPassIntroFtue && goals()?.showClaimableGoalsAlert;
    if (this.rewardStates.hasClaimableRewards && !areGoalsFirst) return Alert.ClaimRewards;
    if (goals()?.showClaimableGoalsAlert) return Alert.ClaimGoals;
    return this.shouldShowNewChallengesAlert ? this.newGoals : Alert.Default;
  }

  private get newGoals(): Alert {
    return streaks()?.shouldOverrideNewGoalsHudState ? Alert.DailyGoalStreakMaintain : Alert.NewGoals;
  }

  private get isOverriding(): boolean {
    const { hudOverrideState } = this.state;
    return hudOverrideState !== Override.NoOverride && hudOverrideState !== Override.EndOverride;
  }

  get hudAlertOverrideState(): Alert {
    if (this.state.hudOverrideState === Override.NewGoals && goals()?.showNewChallengesAlert) return this.newGoals;
    if (this.isOverriding && goals()?.showClaimableGoalsAlert) return Alert.ClaimGoals;
    return this.rewardStates.hasClaimableRewards ? Alert.ClaimRewards : Alert.Default;
  }

  /** How many rewards wait, with the gift that the season begins with. */
  get rewardCount(): number {
    return this.seasonPassStore.currentSeasonRewardClaimables.length + Number(!this.rewardStates.hasFirstReward);
  }

  @computed get shouldShowNewChallengesAlert(): boolean {
    const { areAllActiveChallengesComplete, sectionsInReach } = goals() ?? {};
    if (areAllActiveChallengesComplete) return false;
    return (
      sectionsInReach?.some(({ data }) => data.some(challenge => challenge?.hasNewGoals && challenge.isNew)) ?? false
    );
  }

  // After a while the goals come before rewards that still wait

  @computed get shouldStartHudOverrideState(): boolean {
    const delay = this.seasonPassStore.secondsUntilOverrideHudState * kSecondInMillis;
    const { lastRewardTimestamp } = this.state;
    if (delay <= 0 || lastRewardTimestamp === 0 || this.hudAlertState !== Alert.ClaimRewards) return false;
    return lastRewardTimestamp + delay < TimeUtils.serverNow(kMinuteInMillis);
  }

  readonly tryAdvanceHudOverrideState = action((): void => {
    const { state } = this;
    if (state.hudOverrideState === Override.EndOverride) state.lastRewardTimestamp = 0;
    state.hudOverrideState = this.nextOverride;
    state.isStepSeen = false;
  });

  /** Each launch and each return is a step, once the player has had the ribbon of the last one before their eyes. */
  private readonly handlePresence = (isPresent: boolean): void => {
    const { hudOverrideState, isStepSeen } = this.state;
    if (isPresent && (isStepSeen || hudOverrideState === Override.NoOverride)) this.tryAdvanceHudOverrideState();
  };

  /** Home shows its ribbon. */
  readonly noteShown = action((): void => {
    if (this.appLifeCycleStore.appState === ApplicationState.Active) this.state.isStepSeen = true;
  });

  private get nextOverride(): Override {
    switch (this.state.hudOverrideState) {
      case Override.NewGoals:
        return Override.ClaimGoals;
      case Override.ClaimGoals:
        return Override.EndOverride;
      case Override.EndOverride:
        return Override.NoOverride;
      default:
        if (!this.shouldStartHudOverrideState) return Override.NoOverride;
        if (this.shouldShowNewChallengesAlert) return Override.NewGoals;
        return goals()?.showClaimableGoalsAlert ? Override.ClaimGoals : Override.NoOverride;
    }
  }

  /** The ribbon of new goals has been up. */
  readonly markSeenNewGoalsHudState = action((): void => {
    for (const { data } of goals()?.sections ?? []) for (const challenge of data) challenge?.markSeen();
    if (this.state.hudOverrideState === Override.NewGoals) this.tryAdvanceHudOverrideState();
  });

  /** Notes since when rewards wait. */
  readonly noteRewards = action((count: number | undefined): void => {
    if (count === undefined) return;
    if (count === 0) this.state.lastRewardTimestamp = 0;
    else if (this.state.lastRewardTimestamp === 0) this.state.lastRewardTimestamp = TimeUtils.serverTime;
  });

  get debugTimeForHudOverride(): string {
    const { lastRewardTimestamp } = this.state;
    const delay = this.seasonPassStore.secondsUntilOverrideHudState;
    if (lastRewardTimestamp === 0) return `No last timestamp (${lastRewardTimestamp})`;
    return delay
      ? new Date(lastRewardTimestamp + delay * kSecondInMillis).toLocaleString()
      : `No IVRA config (${delay})`;
  }

  // The tag above the card

  private get newSeasonId(): number | undefined {
    const { currentSeasonPassChallenge, hasActiveChallenge, isCurrentSeasonNew } = this.seasonPassStore;
    return hasActiveChallenge && isCurrentSeasonNew ? currentSeasonPassChallenge?.id : undefined;
  }
  private readonly announceSeason = action((id: number | undefined): void => {
    if (id !== undefined) this.state.announcedSeasonId = id;
  });

  /** Until the player has been on its path. */
  get shouldShowHudBannerNewSeason(): boolean {
    const { currentSeasonPassChallenge, hasActiveChallenge } = this.seasonPassStore;
    return hasActiveChallenge && currentSeasonPassChallenge?.id === this.state.announcedSeasonId;
  }
  readonly markPathSeen = action((): void => {
    this.state.announcedSeasonId = undefined;
  });

  @computed get shouldShowHudBannerEndingSoon(): boolean {
    const days = Math.max(0, ...this.seasonPassStore.daysBeforeEndingSoon);
    const { hasActiveChallenge, timeLeftInCurrentSeason } = this.seasonPassStore;
    return hasActiveChallenge && timeLeftInCurrentSeason < days * kDayInMillis;
  }
}

/** Kept with the store. */
export class HudState extends Model {
  @serialisable() @observable accessor hudOverrideState: Override = Override.NoOverride;
  /** Since when rewards wait, by the server's clock; 0 while none does. */
  @serialisable() @observable accessor lastRewardTimestamp = 0;
  /** The player has seen the ribbon of the step that `hudOverrideState` is at. */
  @serialisable() @observable accessor isStepSeen = false;
  /** The season that the card calls new. */
  @serialisable() @observable accessor announcedSeasonId: number | undefined;
}
