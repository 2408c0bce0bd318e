import { action, computed, observable, reaction } from 'mobx';
import type { ImageSourcePropType } from 'react-native';
import { Images } from '@/assets/images';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { serialisable } from '@/core/model';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { loadedWithTexts } from '@/core/text/translations';
import type { PackageModel } from '@/features/economy';
import type { UserModel } from '@/features/players';
import type { MysteryBoxModel } from '@/features/rewards';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import type { ChallengeGoalModel } from '../models/ChallengeGoalModel';
import type { ChallengeModel } from '../models/ChallengeModel';
import { hasPersonalGoals, hasSeasonPass, type RewardBadge } from '../neighbours';
import '../texts/challengeTexts';
import { buildWeeklyChallengeInlineNotification } from './buildWeeklyChallengeInlineNotification';

/** Each is told of once it has been passed: shares of the goal, rising. */
const thresholds = [0.25, 0.5, 0.75];
const kNone = -1;

/** In milliseconds: the board first shows the word that has made it. What it suggests comes later. */
const kBoardTime = 800;

const kCompletionPopup = 'WeeklyChallengeCompletion';

/** What the app says of the week's challenge, and when. */
export class WeeklyChallengeScreenStore extends InjectableBase {
  /** The challenge for which the threshold below was last worked out. */
  @serialisable() @observable accessor activeChallengeId: number | null = null;
  @serialisable() @observable accessor nextThresholdIndexForInlineNotif = kNone;

  constructor(
    private readonly challengesStore = inject(DomainStoreTypes.Challenges),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly mysteryBoxStore = inject(DomainStoreTypes.MysteryBox),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly popupStore = inject(ScreenStoreTypes.Popup),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly inlineNotificationUIStore = inject(ScreenStoreTypes.InlineNotification),
  ) {
    super(ScreenStoreTypes.WeeklyChallenge);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.follow(
      'showCompletionPopup',
      () => this.shouldShowCompletionPopup,
      isDue => isDue && this.queueCompletionPopup(),
      { delay: kBoardTime },
    );
    this.follow(
      'checkChallengeID',
      () => this.hasNewChallenge,
      isNew => isNew && this.beginChallenge(),
    );
    // What was reached before the launch is no news.
    reaction(
      () => this.shouldShowProgressInline,
      isDue => isDue && this.showProgress(),
      { name: `${this.name}.showProgressInline` },
    );
  }

  private get challenge(): ChallengeModel | null {
    return this.challengesStore.currentWeeklyChallenge;
  }

  private get goal(): ChallengeGoalModel | undefined {
    return this.challenge?.progress[0];
  }

  acknowledgeNewChallenge(): void {
    this.challenge?.markSeen();
  }

  acknowledgeChallengeComplete(): void {
    this.challenge?.markCompletionAcknowledged();
  }

  // What there is to win

  /** The package with the box that the goal brings. */
  @computed get rewardPackage(): PackageModel | null {
    const sources = this.optimizationStore.getOptimization(WarmLaunchOptimizations.EconomySources);
    const { id } = sources.getVariable('source_wc_complete_package') ?? {};
    return (this.initialized && id && this.economyStore.getPackageModel(id)) || null;
  }

  /** The boxes that wait, and that the player has not seen come. */
  get newMysteryBoxes(): readonly MysteryBoxModel[] {
    const packageId = this.rewardPackage?.package_identifier;
    return packageId ? this.mysteryBoxStore.getUnclaimedMysteryBoxes([packageId], ChallengeType.Weekly, false) : [];
  }

  get hasUnclaimedMysteryBox(): boolean {
    return this.newMysteryBoxes.length > 0;
  }

  get badge(): RewardBadge | null {
    return this.challenge?.rewards.badges[0] ?? null;
  }

  get badgeImageSource(): ImageSourcePropType {
    const uri = this.badge?.imageUrl;
    return uri ? { uri } : Images.icon_weekly_challenge;
  }

  /** Friends who have reached the goal. */
  @computed get facepileUsers(): readonly UserModel[] {
    const { badge } = this;
    return badge ? this.userStore.friends.filter(({ profile }) => profile?.hasBadge(badge.badge_id)) : [];
  }

  get isCurrentChallengeComplete(): boolean {
    // Its badge may come later.
    return this.userStore.loggedInUser !== null && this.challenge?.isCompleted === true;
  }

  // Texts

  get title(): string {
    const texts = this.challenge?.localizedConfigData?.weekly_challenge_widget_v2;
    return texts?.weekly_challenge_widget_header_text || loc('weekly_challenge_widget_header_text');
  }

  get goalText(): string | null {
    const { goal } = this;
    return goal
      ? sprintf(loc('challenge_goal_type_points', { count: goal.goal_value }), numberText(goal.goal_value))
      : null;
  }

  get countdownFormat(): string {
    return loc(
      this.challenge?.isCompleted ? 'lrm3_daily_goals_time_until_reset' : 'daily_challenge_countdown_incomplete',
    );
  }

  // When to speak of it

  @computed get canShowWeeklyChallengeContent(): boolean {
    const isWanted = !this.challengesStore.weeklyChallengeOptedOut;
    return isWanted && !hasPersonalGoals() && !hasSeasonPass() && this.challenge?.isActive === true;
  }

  get shouldShowIntroPopup(): boolean {
    return this.canShowWeeklyChallengeContent && !this.challenge?.isCompleted && this.challenge?.isNew === true;
  }

  @computed get shouldShowCompletionPopup(): boolean {
    const { canShowWeeklyChallengeContent, challenge } = this;
    if (!canShowWeeklyChallengeContent || !challenge?.isCompleted) return false;
    return !challenge.localState.isCompletionAcknowledged && this.hasUnclaimedMysteryBox;
  }

  get shouldSurfaceInlineProgress(): boolean {
    const threshold = thresholds[this.nextThresholdIndexForInlineNotif];
    return threshold !== undefined && (this.goal?.percentComplete ?? 0) > threshold;
  }

  get shouldShowProgressInline(): boolean {
    return this.canShowWeeklyChallengeContent && !this.challenge?.isCompleted && this.shouldSurfaceInlineProgress;
  }

  get hasNewChallenge(): boolean {
    return Boolean(this.challenge?.id) && this.challenge?.id !== this.activeChallengeId;
  }

  // Speaking of it

  @action private beginChallenge(): void {
    this.activeChallengeId = this.challenge?.id ?? null;
    this.updateThreshold();
  }

  @action private updateThreshold(): void {
    const { percentComplete = 0 } = this.goal ?? {};
    this.nextThresholdIndexForInlineNotif = thresholds.findIndex(threshold => percentComplete < threshold);
  }

  private showProgress(): void {
    this.updateThreshold();
    const percent = Math.floor(100 * (this.goal?.percentComplete ?? 0));
    this.inlineNotificationUIStore.showInlineNotification(
      buildWeeklyChallengeInlineNotification(this.badgeImageSource, percent),
    );
  }

  private queueCompletionPopup(): void {
    const show = () => this.celebrate();
    this.popupStore.queueDynamicPopup({
      group: PopupGroup.Owed,
      uniqueKey: kCompletionPopup,
      show,
      endsWithShow: true,
    });
  }

  private async celebrate(): Promise<void> {
    const { WeeklyChallengeCompletionDialog } = await loadedWithTexts(import('./WeeklyChallengeCompletionDialog'));
    // The player may have opened the box on another device, or have left.
    if (!this.shouldShowCompletionPopup) return;
    await this.dialogUIStore.show(() => <WeeklyChallengeCompletionDialog />).whenDismissed;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    WeeklyChallengeScreenStore: WeeklyChallengeScreenStore;
  }
}
