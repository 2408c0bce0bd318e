import { computed, observable, runInAction } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase } from '@/core/container';
import { WarmLaunchHubixOptimizations } from '@/core/experiments/optimizationNames';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isObject } from '@/core/utils/isObject';
import { exampleConfig } from '../models/exampleConfig';
import type { Milestone, MilestoneConfig, MilestoneRewards, SharedGoalData } from '../models/sharedGoal';
import { ClaimMark } from './ClaimMark';
import { GoalNews } from './GoalNews';
import { MilestoneClaims } from './MilestoneClaims';
import { Milestones } from './Milestones';
import { NextGoal } from './NextGoal';

const isWhole = (config: MilestoneConfig | undefined): boolean =>
  config === undefined || (Array.isArray(config?.milestones) && config.milestones.every(isObject));

/** The goal on which a whole club works for a week, and what of it the player can claim. */
export class GuildsSharedGoalsStore extends InjectableBase {
  /** For developers: claims are answered on this device. */
  @observable accessor isDebugModeEnabled = false;

  private readonly mark = new ClaimMark();
  private readonly milestones = new Milestones(this, this.mark);
  private readonly news = new GoalNews();
  private readonly nextGoal = new NextGoal(this);
  private readonly claims = new MilestoneClaims(this.milestones, this.mark, () => this.isDebugModeEnabled);
  /** Claims `currentMilestone`. Fails when the server has refused. */
  readonly claimMilestoneReward = this.claims.claim;

  constructor(
    private readonly guildsStore = inject(DomainStoreTypes.Guilds),
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
  ) {
    super(DomainStoreTypes.GuildsSharedGoals);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    this.follow('news', () => (this.isEnabled ? this.guildsStore.currentGuildId : null), this.news.listen);
    this.mark.listen(() => this.milestoneConfig !== undefined && !this.isCompleteAndClaimed && !this.claims.isRunning);
    this.follow('nextGoal', this.nextGoal.dueFor, this.nextGoal.find);
  }

  override forgetPlayer(): void {
    runInAction(() => (this.isDebugModeEnabled = false));
    for (const part of [this.mark, this.news, this.claims]) part.forgetPlayer();
  }

  @computed get isEnabled(): boolean {
    const { GuildsSharedGoals } = WarmLaunchHubixOptimizations;
    return (
      this.guildsStore.isEnabled && this.optimizationStore.getOptimization(GuildsSharedGoals).getVariable('enabled')
    );
  }
  /** Among the player’s own goals. Players without a club see there what they miss. */
  get shouldShowSharedGoalSection(): boolean {
    return this.isEnabled;
  }

  // The goal

  /** None without a club, or where a milestone is no record. */
  get sharedGoalData(): SharedGoalData | undefined {
    const goal = this.guildsStore.currentGuild?.meta?.guildSharedGoalData as SharedGoalData | undefined;
    return isWhole(goal?.milestoneConfig) ? goal : undefined;
  }
  /** The same record as long as only the progress changes. */
  @computed get milestoneConfig(): MilestoneConfig | undefined {
    return this.sharedGoalData?.milestoneConfig;
  }
  /** Identifies the goals of this club and this week. Observable. */
  @computed get goalKey(): string {
    return `${this.guildsStore.currentGuildId} ${this.sharedGoalData?.startDate}`;
  }
  get timeLeftInMillis(): number {
    return TimeUtils.timeUntil(this.endTime, kMinuteInMillis);
  }
  @computed get isExpired(): boolean {
    return this.endTime > 0 && this.timeLeftInMillis <= 0;
  }
  @computed private get endTime(): number {
    return (this.sharedGoalData?.endDate ?? 0) * kSecondInMillis;
  }

  /** What a member has done for it, by account. */
  progressOf(accountId: string | number): number {
    return this.sharedGoalData?.userProgress?.[accountId] ?? 0;
  }
  @computed get hasCurrentUserParticipated(): boolean {
    return this.progressOf(this.loginStore.currentUserPlid ?? 0) > 0;
  }

  // Its milestones

  /** The next one for the player, or else the last. */
  get currentMilestoneIndex(): number {
    return this.milestones.currentIndex;
  }
  get currentMilestone(): Milestone | undefined {
    return this.milestones.all[this.currentMilestoneIndex];
  }
  get currentMilestoneThreshold(): number {
    return this.currentMilestone?.threshold ?? 0;
  }
  get previousMilestoneThreshold(): number {
    return this.milestones.all[this.currentMilestoneIndex - 1]?.threshold ?? 0;
  }
  /** How many daily goals it takes, of all members together. */
  get currentMilestoneRequiredDailyGoal(): number {
    return this.currentMilestoneThreshold;
  }

  get lastClaimedMilestoneCompletionTimestamp(): number {
    return this.mark.value;
  }
  readonly getMilestoneCompletionTimestamp = this.milestones.completedAt;
  readonly isMilestoneClaimed = this.milestones.isClaimed;
  readonly isEligibleMilestone = this.milestones.isEligible;
  readonly canClaimMilestone = (index: number): boolean =>
    this.isEligibleMilestone(index) && this.hasCurrentUserParticipated;
  @computed get hasEligibleMilestone(): boolean {
    return !this.isExpired && this.milestones.hasEligible;
  }
  get isCompleted(): boolean {
    return this.milestones.isCompleted;
  }
  @computed get isCompleteAndClaimed(): boolean {
    return this.milestones.isCompleteAndClaimed;
  }

  /** What players without a club could win. */
  get lockRewardPlaceholder(): MilestoneRewards {
    return exampleConfig.milestones[0]!.rewards;
  }

  // For developers

  private debugChange(fields: SharedGoalData): void {
    const { sharedGoalData } = this;
    if (sharedGoalData)
      this.guildsStore.currentGuild?.meta?.update({ guildSharedGoalData: { ...sharedGoalData, ...fields } });
  }
  /** Has all milestones been reached just now, one after the other. */
  debugSetupCompletedMilestoneTimestamps(): void {
    const { length } = this.milestones.all;
    const { serverTime } = TimeUtils;
    const milestonesCompletedAt = Array.from({ length }, (_, index) => (serverTime - length + index) / kSecondInMillis);
    this.debugChange({ milestonesCompletedAt });
  }
  /** With -1 nothing has been claimed. */
  debugSetUserLastClaimedMilestoneCompletionTimestamp(index: number): void {
    this.mark.set(this.getMilestoneCompletionTimestamp(index) ?? 0);
  }
  debugSetCurrentUserParticipation(count: number): void {
    const { [String(this.loginStore.currentUserPlid)]: _own, ...others } = this.sharedGoalData?.userProgress ?? {};
    this.debugChange({
      userProgress: count ? { ...others, [String(this.loginStore.currentUserPlid)]: count } : others,
    });
  }
  debugSetSharedGoalProgressLocally(currentProgress: number): void {
    this.debugChange({ currentProgress });
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GuildsSharedGoalsStore: GuildsSharedGoalsStore;
  }
}
