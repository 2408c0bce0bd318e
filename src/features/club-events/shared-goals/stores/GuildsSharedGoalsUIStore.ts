/*
 * Remembers which one-time hints about the club's shared goal the player has seen, and decides
 * when to show notices, schedule a reminder or start the weekly rollover. Once the saved marks are
 * loaded, init sets up watches over the club, goal and navigation stores, and their effects do the
 * work. The rollover watch alone comes and goes with isActive. Screens read the getters, which
 * combine the marks with the state of the row, and report back through the seen and reset actions.
 * Claims and the coin flight are run on request.
 */
import { action, compareStructural, observable } from 'mobx';
import type { IReactionDisposer } from 'mobx';
import type { HostInstance } from 'react-native';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { serialisable } from '@/core/model';
import { areDevicesKnown } from '@/core/remote-storage/areDevicesKnown';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { showErrorDialog } from '@/ui/dialog/error/showErrorDialog';
import type { MilestoneClaim } from '../models/sharedGoal';
import { GoalNotices, isGoalListed } from './GoalNotices';
import { goalReminder, goalReminderConfig } from './goalReminder';
import { GoalRowKind, SharedGoalRow } from './SharedGoalRow';

export const SharedGoalCellState = { Locked: 'Locked', Unlocked: 'Unlocked' } as const;
export type SharedGoalCellState = (typeof SharedGoalCellState)[keyof typeof SharedGoalCellState];

/**
 * Both buildLocalData and mergeStorageBlobWithLocal go through this list, so a mark that is
 * missing here is neither handed out nor taken in by them.
 */
const kFields = [
  'hasSeenSharedGoalsUnlockAnimation',
  'hasSeenSharedGoalsInlineNotif',
  'hasSeenSharedGoalLockedRewardTooltip',
] as const;
type Marks = Readonly<Record<(typeof kFields)[number], boolean>>;

/** In milliseconds. */
const kArrival = 300;

const { GameList, PersonalGoalsScreen, TabbedPersonalGoalsSeasonPassScreen } = NavigationRouteName;

/** What players have seen of their club's goal, and what calls there. */
export class GuildsSharedGoalsUIStore extends InjectableBase {
  // The same on all of the player's devices.
  @serialisable() @observable accessor hasSeenSharedGoalsUnlockAnimation = false;
  @serialisable() @observable accessor hasSeenSharedGoalsInlineNotif = false;
  @serialisable() @observable accessor hasSeenSharedGoalLockedRewardTooltip = false;

  /**
   * The two read each other: the row's uiStatus asks for shouldShowSharedGoalUnlockAnimation,
   * which asks for the row's kind and hasContent. That ends there because neither of those reads
   * uiStatus; keep it so, or the getters would run in a circle.
   */
  readonly row = new SharedGoalRow(this);
  private readonly notices = new GoalNotices();
  /**
   * Field initialisers run from top to bottom, so notices has to be declared above this line.
   */
  readonly showSharedGoalsCompleteInlineNotification = this.notices.showSharedGoalsCompleteInlineNotification;
  private readonly reminder = goalReminder();
  readonly getLocalNotificationConfig = () => goalReminderConfig;
  private stopWatching: readonly IReactionDisposer[] = [];

  constructor(
    private readonly guildsStore = inject(DomainStoreTypes.Guilds),
    private readonly sharedGoalsStore = inject(DomainStoreTypes.GuildsSharedGoals),
    private readonly leaderboardStore = inject(DomainStoreTypes.GuildsLeaderboard),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
  ) {
    super(ScreenStoreTypes.GuildsSharedGoals);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    // The marks have to be in place before anything is watched. Otherwise the introduction would
    // be judged by the initial false and could be shown to a player who has seen it.
    await this.localStorageService.hydrate(this.name, this);
    const { guildsStore, notices } = this;
    // Until the club has been fetched, its absence means nothing. Without the first check, a start
    // of the app could pass for leaving the club and clear the marks.
    const hasNoClub = () => guildsStore.currentUserGuildFetched && !guildsStore.hasCurrentGuild;
    this.follow('noClub', hasNoClub, isOut => isOut && this.resetForNextClub());
    this.follow(
      'introduction',
      this.isIntroductionDue,
      isDue => isDue && this.showSharedGoalsInlineNotification(),
      // On the way home its popups are not looked for yet.
      { delay: kArrival },
    );
    // While the goal is inactive the value is undefined and the effect does nothing. Comparing by
    // content keeps an equal list in a new array from counting as news.
    this.follow(
      'milestones',
      () => (this.isActive ? notices.reached() : undefined),
      (now, before) => now && notices.tellOfMilestones(now, before),
      { equals: compareStructural },
    );
    // The 0 for nothing to claim is passed on as well, so the reminder also hears when a claim is
    // no longer waiting.
    this.follow(
      'reminder',
      () => this.claimableUntil,
      end => this.reminder.schedule(end),
    );
    this.follow(
      'isActive',
      () => this.isActive,
      isActive => {
        if (isActive) this.setupRolloverReactions();
        else this.tearDownRolloverReactions();
      },
    );
  }

  /**
   * A claim takes precedence over the store in the row, so one left open would go on showing the
   * previous player's milestone.
   */
  override forgetPlayer(): void {
    this.row.endClaim();
    this.notices.withdraw();
    this.reminder.forgetPlayer();
  }

  /** The player's club has a goal, and the player a list in which it stands. */
  private get isActive(): boolean {
    return this.sharedGoalsStore.isEnabled && this.guildsStore.hasCurrentGuild && isGoalListed();
  }

  /** When what the player can claim is gone; 0 where there is nothing. */
  private get claimableUntil(): number {
    const { hasCurrentUserParticipated, hasEligibleMilestone, sharedGoalData } = this.sharedGoalsStore;
    const isWaiting = hasEligibleMilestone && hasCurrentUserParticipated;
    // The end date comes in seconds: 1000 becomes 1000000. A goal without data gives 0, just like
    // nothing to claim.
    return isWaiting ? (sharedGoalData?.endDate ?? 0) * kSecondInMillis : 0;
  }

  // The week

  /** A look at the goals begins the club's new week, once it is due. */
  readonly setupRolloverReactions = (): void => {
    // Calling this twice must not leave two watches that would each begin the rollover.
    this.tearDownRolloverReactions();
    const isDue = () => {
      const { currentRoute } = this.navigationService;
      const isThere = currentRoute === TabbedPersonalGoalsSeasonPassScreen || currentRoute === PersonalGoalsScreen;
      return isThere && this.leaderboardStore.shouldPerformRollover;
    };
    const begin = (isTime: boolean) => isTime && void this.leaderboardStore.performRolloverAndUpdateGuild();
    // Only this watch is kept for stopping, so the teardown leaves those set up in init running.
    this.stopWatching = [this.follow('rollover', isDue, begin)];
  };
  readonly tearDownRolloverReactions = (): void => {
    for (const stop of this.stopWatching) stop();
    this.stopWatching = [];
  };

  // What is shown once

  private readonly isIntroductionDue = (): boolean => {
    const { isCompleteAndClaimed, isExpired, currentMilestone } = this.sharedGoalsStore;
    const isRunning = currentMilestone !== undefined && !isExpired && !isCompleteAndClaimed;
    // A popup whose turn has come may have no dialog yet, and the notice would lie over it.
    const isFree = DependencyContainer.get(ScreenStoreTypes.Popup).hearsEvents && !this.dialogUIStore.isShowingDialog;
    const isHome = this.navigationService.currentRoute === GameList && isFree;
    const { isNewsWelcome } = DependencyContainer.get(ScreenStoreTypes.InlineNotification);
    const isReady = isHome && isNewsWelcome && areDevicesKnown();
    return isReady && isRunning && this.isActive && !this.hasSeenSharedGoalsInlineNotif;
  };
  readonly showSharedGoalsInlineNotification = (): void => {
    // Setting the mark first makes isIntroductionDue false, so the notice is not due again once it
    // is on its way.
    this.seenSharedGoalsInlineNotif();
    this.notices.introduce();
  };

  /** The list has a row of the player's club. */
  private get hasMilestone(): boolean {
    // The row's kind alone is not enough: it stays Milestone during a claim, even without a club,
    // and also while no goal is known.
    return this.guildsStore.hasCurrentGuild && this.row.kind === GoalRowKind.Milestone && this.row.hasContent;
  }
  get shouldShowSharedGoalUnlockAnimation(): boolean {
    return this.hasMilestone && !this.hasSeenSharedGoalsUnlockAnimation;
  }
  get shouldShowSharedGoalLockedRewardTooltip(): boolean {
    const { currentMilestoneIndex, hasCurrentUserParticipated, isEligibleMilestone } = this.sharedGoalsStore;
    // The club has reached the milestone, but the player has not taken part yet.
    const isLocked = !hasCurrentUserParticipated && isEligibleMilestone(currentMilestoneIndex);
    return this.hasMilestone && isLocked && !this.hasSeenSharedGoalLockedRewardTooltip;
  }
  get sharedGoalCellState(): SharedGoalCellState {
    return SharedGoalCellState[this.guildsStore.hasCurrentGuild ? 'Unlocked' : 'Locked'];
  }

  @action seenSharedGoalUnlockAnimation(): void {
    this.hasSeenSharedGoalsUnlockAnimation = true;
  }
  @action seenSharedGoalsInlineNotif(): void {
    this.hasSeenSharedGoalsInlineNotif = true;
  }
  @action seenSharedGoalLockedRewardTooltip(): void {
    this.hasSeenSharedGoalLockedRewardTooltip = true;
  }
  @action resetSharedGoalUnlockAnimation(): void {
    this.hasSeenSharedGoalsUnlockAnimation = false;
  }
  @action resetSharedGoalsInlineNotif(): void {
    this.hasSeenSharedGoalsInlineNotif = false;
  }
  @action resetSeenSharedGoalLockedRewardTooltip(): void {
    this.hasSeenSharedGoalLockedRewardTooltip = false;
  }
  /**
   * The tooltip's mark is left as it is, so joining another club does not bring that hint back.
   * Being one action, it lets watchers see both changes together.
   */
  @action private resetForNextClub(): void {
    this.resetSharedGoalUnlockAnimation();
    this.resetSharedGoalsInlineNotif();
  }

  // Claims

  /** Nothing where the claim has failed: the player has been told. */
  readonly claimRewardFlow = async (): Promise<MilestoneClaim | null> => {
    // Taken before the wait, so that a failure arriving after a change of player opens no dialog
    // for the next one.
    const isSamePlayer = samePlayer();
    try {
      // The await matters: a bare return would let a rejection pass by the catch below.
      return await this.sharedGoalsStore.claimMilestoneReward();
    } catch (error) {
      const loggingTag = 'GuildsSharedGoalsUIStore claimRewardFlow';
      // The dialog is not waited for, so the caller gets its null at once.
      if (isSamePlayer()) void showErrorDialog({ debugMessage: String(error), loggingTag });
      return null;
    }
  };

  /** Flies club coins from their picture to where they are counted. Settles when they have landed. */
  readonly showGuildCoinDooberOverlay = async (imageRef: HostInstance | null): Promise<void> => {
    // The overlay is loaded on demand, so the flight starts only after its code has arrived.
    const { showCoinFlight } = await loadedWithTexts(import('../cell/GuildCoinsEarnedDooberOverlay'));
    await showCoinFlight(imageRef);
  };

  // The club's chat

  /** Takes seconds. What earlier goals have reached is gone with them. */
  readonly shouldShowSharedGoalMilestoneCompleteMessage = (creationTime: number): boolean => {
    const { sharedGoalData, shouldShowSharedGoalSection } = this.sharedGoalsStore;
    // With a start of 1000, a message from 1000 is shown and one from 999 is not. Without a goal,
    // Infinity rules out every message.
    return shouldShowSharedGoalSection && (sharedGoalData?.startDate ?? Infinity) <= creationTime;
  };

  /** Milestones that the player could claim, and that were reached since they last looked at the chat. */
  get numUnreadSharedGoalMilestoneComplete(): number {
    const { hasEligibleMilestone, isEligibleMilestone, sharedGoalData } = this.sharedGoalsStore;
    if (!hasEligibleMilestone) return 0;
    const { lastSeenMessageTimestamp } = DependencyContainer.get(ScreenStoreTypes.Guilds);
    // Milestone times are in seconds, the last look in milliseconds. A milestone at 1700 counts as
    // 1700000, so it is new after a look at 1699500 but not after one at exactly 1700000.
    const isNew = (time: number, index: number) =>
      time * kSecondInMillis > lastSeenMessageTimestamp && isEligibleMilestone(index);
    return sharedGoalData?.milestonesCompletedAt?.filter(isNew).length ?? 0;
  }

  // On every device

  buildLocalData(): Marks {
    return Object.fromEntries(kFields.map(name => [name, this[name]])) as Marks;
  }
  @action mergeStorageBlobWithLocal(part: Partial<Marks>): void {
    // Only a missing value keeps the local one. An incoming false replaces a local true, so a
    // reset carries over as well as a sighting.
    for (const name of kFields) this[name] = part[name] ?? this[name];
  }
}

/**
 * This adds to the container's types only; it registers nothing at run time.
 */
declare module '@/core/container/Token' {
  interface Bound {
    GuildsSharedGoalsUIStore: GuildsSharedGoalsUIStore;
  }
}
