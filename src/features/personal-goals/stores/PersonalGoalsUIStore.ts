import { action, compareStructural, observable } from 'mobx';
import { inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { serialisable } from '@/core/model';
import { loadedWithTexts } from '@/core/text/translations';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { LocalNotificationIdentifier } from '@/shell/notifications/local/LocalNotificationIdentifier';
import type { LocalNotificationConfig } from '@/shell/notifications/local/LocalNotificationProvider';
import { kRescheduleLocalNotificationsEvent } from '@/shell/notifications/local/LocalNotificationStore';
import { PersonalGoalsNotificationType } from '@/shell/notifications/local/notificationTypes';
import { GameboardGoals } from '../board/GameboardGoals';
import { GoalReminders } from '../board/GoalReminders';
import { LinkedGoal } from '../board/LinkedGoal';
import { getChallengeName, getChallengeNameForGameboardDialog } from '../descriptions/getChallengeName';
import {
  getDescriptionForExtendedProgress,
  getDescriptionForGoal,
  getDescriptionForSegmentedProgress,
  getPreviousGoalTarget,
} from '../descriptions/getDescriptionForGoal';
import {
  getGoalDescriptionForUseMultipleConsumableGoal,
  getUseMultipleConsumableGoalDescription,
} from '../descriptions/powerupGoals';
import { NewGoalsNotice } from '../notices/NewGoalsNotice';
import { GoalSections } from './GoalSections';
import { GoalsEntry } from './GoalsEntry';
import { GoalsRewardTrack } from './GoalsRewardTrack';
import { GoalStates } from './GoalStates';

const loadIntroductions = () => loadedWithTexts(import('../introduction/introductions'));

/** The goals as screens show them. Each section below hands on what one of the store's parts does. */
export class PersonalGoalsUIStore extends InjectableBase {
  /** When the player has last looked at the goals over the board, by the server's clock. */
  @serialisable() @observable accessor lastPersonalGoalsListGameboardInteractionTime = 0;
  @serialisable() @observable accessor lastGameboardReminderTime = 0;

  private readonly goalSections = new GoalSections();
  private readonly goalStates = new GoalStates(this.goalSections);
  private readonly entry = new GoalsEntry(this.goalSections, this.goalStates);
  readonly rewardTrack = new GoalsRewardTrack();
  private readonly gameboardGoals = new GameboardGoals(this.goalStates);
  private readonly linkedGoal = new LinkedGoal();
  private readonly newGoalsNotice = new NewGoalsNotice(this.goalSections, this.entry);
  private readonly reminders = new GoalReminders(this.gameboardGoals, this.linkedGoal, () =>
    Math.max(this.lastPersonalGoalsListGameboardInteractionTime, this.lastGameboardReminderTime),
  );

  constructor(
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {
    super(ScreenStoreTypes.PersonalGoals);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.follow('init', () => this.rewardTrack.serverProgress, this.rewardTrack.takeServerProgress);
    this.follow('linkedGoal', () => this.navigationService.currentRoute, this.linkedGoal.handleRoute);
    this.follow('visit', () => this.gameboardGoals.visit, this.beginVisit);
    this.follow(
      'listenForGameboardProgress',
      () => this.activeGoalsListForGameboard,
      this.gameboardGoals.listenForGameboardProgress,
    );
    const { newGoalsNotice, tryScheduleNotification } = this;
    this.follow('init_scheduleDailyNotif', () => newGoalsNotice.occasion, tryScheduleNotification, {
      equals: compareStructural,
    });
    this.eventEmitterService.addListener(kRescheduleLocalNotificationsEvent, tryScheduleNotification);
  }

  override forgetPlayer(): void {
    this.linkedGoal.set(null);
    this.rewardTrack.forgetPlayer();
  }

  readonly tryScheduleNotification = this.newGoalsNotice.tryScheduleNotification;
  readonly newGoalsLocalNotification = this.newGoalsNotice.newGoalsLocalNotification;

  getLocalNotificationConfig({ type }: LocalNotificationIdentifier): LocalNotificationConfig | null {
    return type === PersonalGoalsNotificationType.NewGoals ? this.newGoalsLocalNotification : null;
  }

  // Which goals there are

  get sectionNamesInOrder() {
    return this.goalSections.sectionNamesInOrder;
  }
  get sections() {
    return this.goalSections.sections;
  }
  get activeDailyGoalChallenge() {
    return this.goalSections.activeDailyGoalChallenge;
  }
  get arePremiumGoalsEnabled() {
    return this.goalSections.arePremiumGoalsEnabled;
  }
  get arePremiumGoalsVisible() {
    return this.goalSections.arePremiumGoalsVisible;
  }
  get shouldShowPremiumDailyGoalsHeader() {
    return this.goalSections.arePremiumGoalsVisible;
  }
  get isPremiumGoalsSectionDynamicallyOrdered() {
    return this.goalSections.isPremiumGoalsSectionDynamicallyOrdered;
  }
  get isPremiumGoalsMysteryEnabled() {
    return this.goalSections.isPremiumGoalsMysteryEnabled;
  }
  readonly challengeToSectionType = this.goalSections.challengeToSectionType;
  readonly activePersonalChallenge = this.goalSections.activePersonalChallenge;
  readonly activePersonalChallengeGoals = this.goalSections.activePersonalChallengeGoals;
  readonly getActiveChallengesForSection = this.goalSections.getActiveChallengesForSection;
  readonly getNextUpcomingChallenge = this.goalSections.getNextUpcomingChallenge;
  readonly isChallengeInSection = this.goalSections.isChallengeInSection;
  readonly isPermanentSection = this.goalSections.isPermanentSection;
  readonly isPersonalGoalsSectionEnabled = this.goalSections.isPersonalGoalsSectionEnabled;

  // How far the player is

  get sectionsInReach() {
    return this.goalStates.sectionsInReach;
  }
  get areAllActiveChallengesComplete() {
    return this.goalStates.areAllActiveChallengesComplete;
  }
  get areAllCompletedGoalsClaimed() {
    return this.goalStates.areAllCompletedGoalsClaimed;
  }
  get newChallengesCount() {
    return this.goalStates.newChallengesCount;
  }
  get newGoalsCount() {
    return this.goalStates.newGoalsCount;
  }
  get nextUnfinishedGoal() {
    return this.goalStates.nextUnfinishedGoal;
  }
  get nextGoalFTUE() {
    return this.goalStates.nextGoalFTUE;
  }
  get nextClaimable() {
    return this.goalStates.nextClaimable;
  }
  get hasPersonalChallengeGoalWithCollectionCoins() {
    return this.goalStates.hasPersonalChallengeGoalWithCollectionCoins;
  }
  get pglClaimableGoalsCount() {
    return this.goalStates.pglClaimableGoalsCount;
  }
  get pglButtonBadgeCount() {
    return this.goalStates.pglButtonBadgeCount;
  }
  get pglButtonBadgeCountWithoutClaimables() {
    return this.goalStates.pglButtonBadgeCountWithoutClaimables;
  }
  get showClaimableGoalsAlert() {
    return this.goalStates.showClaimableGoalsAlert;
  }
  get showNewChallengesAlert() {
    return this.goalStates.showNewChallengesAlert;
  }
  get displayAlertText() {
    return this.goalStates.displayAlertText;
  }
  readonly areAllChallengeGoalsCompleteAndClaimed = this.goalStates.areAllChallengeGoalsCompleteAndClaimed;
  readonly areAllClaimablesAcknowledged = this.goalStates.areAllClaimablesAcknowledged;
  readonly countClaimNumberFromChallenge = this.goalStates.countClaimNumberFromChallenge;
  readonly getActiveGoalForChallenge = this.goalStates.getActiveGoalForChallenge;
  readonly getProgressingGoalForChallenge = this.goalStates.getProgressingGoalForChallenge;
  readonly isChallengeArchived = this.goalStates.isChallengeArchived;
  readonly isGoalCompleteAndClaimed = this.goalStates.isGoalCompleteAndClaimed;
  readonly isSectionCompleteAndClaimed = this.goalStates.isSectionCompleteAndClaimed;
  readonly findGoalWithCollectionCoins = this.goalStates.findGoalWithCollectionCoins;
  readonly isSectionWaiting = this.goalStates.isSectionWaiting;
  readonly isSectionOutOfReach = this.goalStates.isSectionOutOfReach;
  readonly sortArchivedSections = this.goalStates.sortArchivedSections;
  readonly sortDailyGoals = this.goalStates.sortDailyGoals;
  readonly markChallengeGoalsSeen = this.goalStates.markChallengeGoalsSeen;

  // What they say

  readonly getDescriptionForGoal = getDescriptionForGoal;
  readonly getDescriptionForExtendedProgress = getDescriptionForExtendedProgress;
  readonly getDescriptionForSegmentedProgress = getDescriptionForSegmentedProgress;
  readonly getPreviousGoalTarget = getPreviousGoalTarget;
  readonly getUseMultipleConsumableGoalDescription = getUseMultipleConsumableGoalDescription;
  readonly getGoalDescriptionForUseMultipleConsumableGoal = getGoalDescriptionForUseMultipleConsumableGoal;
  readonly getChallengeName = getChallengeName;
  readonly getChallengeNameForGameboardDialog = getChallengeNameForGameboardDialog;

  // While a game is on the board

  get activeGoalsListForGameboard() {
    return this.gameboardGoals.activeGoalsListForGameboard;
  }
  get gameboardHasNewGoals() {
    return this.gameboardGoals.gameboardHasNewGoals;
  }
  get gameboardHasUnclaimedGoals() {
    return this.gameboardGoals.gameboardHasUnclaimedGoals;
  }
  get areAllActiveGoalsCompleteForGameboard() {
    return this.gameboardGoals.areAllActiveGoalsCompleteForGameboard;
  }
  @action markPersonalGoalsListGameboardInteraction(): void {
    this.lastPersonalGoalsListGameboardInteractionTime = TimeUtils.serverTime;
  }
  private readonly beginVisit = (): void => {
    this.gameboardGoals.resetGameboardProgressListener();
    this.reminders.beginVisit();
  };

  // What the board reminds of

  get gameboardTooltipDeeplinkData() {
    return this.linkedGoal.goal;
  }
  get shouldShowGameboardReminderTooltip() {
    return this.reminders.shouldShowGameboardReminderTooltip;
  }
  get shouldShowGameboardReminderTooltipAfterMove() {
    return this.reminders.shouldShowGameboardReminderTooltipAfterMove;
  }
  get shouldShowGameboardReminderTooltipAfterGame() {
    return this.reminders.shouldShowGameboardReminderTooltipAfterGame;
  }
  get goalToRemindOf() {
    return this.reminders.goalToRemindOf;
  }
  readonly noteReminder = action((): void => {
    this.lastGameboardReminderTime = TimeUtils.serverTime;
    this.reminders.noteReminder();
  });
  readonly setGameboardTooltipDeeplinkData = this.linkedGoal.set;

  // The ways in

  readonly showPersonalGoals = this.entry.showPersonalGoals;
  readonly executeDeepLink = this.entry.executeDeepLink;
  readonly getGoalDefinitionFromGoalType = this.entry.getGoalDefinitionFromGoalType;
  readonly setNextHighlightedGoal = this.entry.setNextHighlightedGoal;

  /** What goals are, on the player's wish; and once on home. */
  readonly showFTUE = async () => (await loadIntroductions()).showFTUE();
  readonly showGameListFTUE = async () => (await loadIntroductions()).showGameListFTUE();

  // What the points fill up

  get currentDooberProgress() {
    return this.rewardTrack.currentDooberProgress;
  }
  get displayGoal() {
    return this.rewardTrack.displayGoal;
  }
  get displayProgress() {
    return this.rewardTrack.displayProgress;
  }
  get showClaimableRewards() {
    return this.rewardTrack.showClaimableRewards;
  }
  readonly claimPersonalDooberEventReward = this.rewardTrack.claimPersonalDooberEventReward;
  readonly optimisticallyAddToProgress = this.rewardTrack.optimisticallyAddToProgress;
  readonly refreshSeasonEventProgress = this.rewardTrack.refreshSeasonEventProgress;
  readonly showMilestoneCompletionDialog = this.rewardTrack.showMilestoneCompletionDialog;
  readonly showMysteryBoxTooltip = this.rewardTrack.showMysteryBoxTooltip;
}

declare module '@/core/container/Token' {
  interface Bound {
    PersonalGoalsUIStore: PersonalGoalsUIStore;
  }
}
