import { action, computed } from 'mobx';
import { DomainStoreTypes, inject } from '@/core/container';
import { ExplainedNumberValueFactory } from '@/core/explained/ExplainedNumberValueFactory';
import type { ExplainedValue } from '@/core/explained/ExplainedValue';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { loc } from '@/core/text/loc';
import type { PersonalChallengeModel, PersonalGoalModel } from '@/features/challenges';
import type { PersonalGoalClaimableModel } from '../models/PersonalGoalClaimableModel';
import { PersonalGoalsSection } from '../models/PersonalGoalsSection';
import type {
  LocatedPersonalGoal,
  PersonalGoalDefinition,
  PersonalGoalsSectionData,
} from '../models/PersonalGoalsSectionData';
import { findClubGoals } from '../neighbours';
import { isClubGoalLocked, isVIPMissing } from './goalLocks';
import type { GoalSections } from './GoalSections';

type Challenge = PersonalChallengeModel | null | undefined;

/** All members work on it together: it is no challenge of the player's. */
const isOfClub = (section: PersonalGoalsSection): boolean => section === PersonalGoalsSection.GuildsSharedGoals;

const isRewardToCome = (goal: PersonalGoalModel): boolean => goal.isPendingInSession && !isClubGoalLocked(goal);

/** An entry of the list, with its section. */
interface Entry {
  readonly section: PersonalGoalsSectionData;
  readonly challenge: PersonalChallengeModel | null;
}

/** How far the player is with the goals of the list: what is new, open, to be claimed or done. */
export class GoalStates {
  constructor(
    private readonly goalSections: GoalSections,
    private readonly personalGoalsStore = inject(DomainStoreTypes.PersonalGoals),
  ) {}

  // One goal, or one challenge

  /** The goal that a challenge shows: to be claimed, else to be done, else the last. */
  readonly getActiveGoalForChallenge = (challenge: Challenge): PersonalGoalModel | null => {
    if (!challenge) return null;
    const { isChained, progress } = challenge;
    // The reward comes some seconds after the goal: until then the next one must not take its place.
    const isWaiting = (goal: PersonalGoalModel) =>
      isRewardToCome(goal) || !this.areAllClaimablesAcknowledged(this.claimablesOf(challenge, goal));
    const open = progress.filter(({ completed }) => !completed);
    const isInReach = (goal: PersonalGoalModel) => isChained || !isClubGoalLocked(goal);
    return progress.find(isWaiting) ?? open.find(isInReach) ?? open[0] ?? progress.at(-1) ?? null;
  };

  readonly getProgressingGoalForChallenge = this.getActiveGoalForChallenge;

  readonly isGoalCompleteAndClaimed = (challenge: PersonalChallengeModel, goal: PersonalGoalModel): boolean =>
    goal.completed && !isRewardToCome(goal) && this.areAllClaimablesAcknowledged(this.claimablesOf(challenge, goal));

  /** Nothing is left to do or to claim. */
  readonly areAllChallengeGoalsCompleteAndClaimed = (challenge: Challenge): boolean =>
    challenge?.progress.every(goal => this.isGoalCompleteAndClaimed(challenge, goal)) ?? false;

  readonly isChallengeArchived = this.areAllChallengeGoalsCompleteAndClaimed;

  readonly areAllClaimablesAcknowledged = (claimables: readonly PersonalGoalClaimableModel[]): boolean =>
    claimables.every(({ isAcknowledged }) => isAcknowledged);

  readonly countClaimNumberFromChallenge = (challenge: Challenge): number =>
    challenge?.progress.filter(goal => this.isClaimable(challenge, goal) && !this.isClaimed(challenge, goal)).length ??
    0;

  private readonly isClaimable = (challenge: PersonalChallengeModel, goal: PersonalGoalModel): boolean =>
    goal.completed && this.claimablesOf(challenge, goal).length > 0;

  /** The server has yet to answer. */
  private readonly isClaimed = (challenge: PersonalChallengeModel, goal: PersonalGoalModel): boolean =>
    this.areAllClaimablesAcknowledged(this.claimablesOf(challenge, goal));

  /** Whoever has left the club can claim nothing of its goals. */
  private claimablesOf({ id }: PersonalChallengeModel, goal: PersonalGoalModel) {
    return isClubGoalLocked(goal) ? [] : this.personalGoalsStore.getGoalClaimables(id, goal.index);
  }

  // Lists in the order in which the player needs them. The given ones stay as they are.

  /** To be claimed first, done last. */
  readonly sortDailyGoals = (
    challenge: PersonalChallengeModel,
    goals: readonly PersonalGoalModel[],
  ): PersonalGoalModel[] => {
    const rankOf = (goal: PersonalGoalModel) => {
      if (!goal.completed) return 1;
      return isRewardToCome(goal) || this.isClaimable(challenge, goal) ? 0 : 2;
    };
    return goals.toSorted((one, other) => rankOf(one) - rankOf(other));
  };

  /** What is done goes to the end. */
  readonly sortArchivedSections = (sections: readonly PersonalGoalsSectionData[]): PersonalGoalsSectionData[] => {
    const isArchived = ({ data, key }: PersonalGoalsSectionData) =>
      isOfClub(key) ? findClubGoals()?.isCompleteAndClaimed === true : data.every(this.isChallengeArchived);
    const copies = sections.map(section => ({ ...section }));
    return [...copies.filter(section => !isArchived(section)), ...copies.filter(isArchived)];
  };

  readonly isSectionCompleteAndClaimed = (section: PersonalGoalsSection): boolean =>
    this.goalSections.getActiveChallengesForSection(section).every(this.areAllChallengeGoalsCompleteAndClaimed);

  /** The week's second chain comes once the first is done. Until then nobody sees it. */
  readonly isSectionWaiting = (section: PersonalGoalsSection): boolean =>
    section === PersonalGoalsSection.ExtWeeklyChallenge &&
    !this.isSectionCompleteAndClaimed(PersonalGoalsSection.WeeklyChallenge);

  /** The server counts there already, but nobody can claim it yet: so nothing may call for it. */
  readonly isSectionOutOfReach = (section: PersonalGoalsSection): boolean =>
    this.isSectionWaiting(section) || (section === PersonalGoalsSection.PremiumDailyGoals && isVIPMissing());

  readonly markChallengeGoalsSeen = action((challenges: readonly Challenge[]): void => {
    for (const challenge of challenges) {
      challenge?.markSeen();
      for (const goal of challenge?.progress ?? []) goal.markSeen();
    }
  });

  // All that is the player's

  @computed get sectionsInReach(): readonly PersonalGoalsSectionData[] {
    return this.goalSections.sections.filter(({ key }) => !this.isSectionOutOfReach(key));
  }

  private get entries(): readonly Entry[] {
    return this.sectionsInReach.flatMap(section => section.data.map(challenge => ({ section, challenge })));
  }

  private get challenges(): readonly PersonalChallengeModel[] {
    return this.entries.flatMap(({ challenge }) => challenge ?? []);
  }

  /** The club's goal runs for days: it counts while there is something to claim. */
  @computed get areAllActiveChallengesComplete(): boolean {
    if (this.isClubGoalClaimable) return false;
    return this.entries.every(({ challenge, section }) =>
      challenge
        ? this.areAllChallengeGoalsCompleteAndClaimed(challenge)
        : !this.goalSections.isPermanentSection(section.key),
    );
  }

  private get isClubGoalClaimable(): boolean {
    return findClubGoals()?.hasEligibleMilestone === true && this.sectionsInReach.some(({ key }) => isOfClub(key));
  }

  @computed get areAllCompletedGoalsClaimed(): boolean {
    return this.challenges.every(challenge =>
      challenge.progress.every(goal => !goal.completed || this.isGoalCompleteAndClaimed(challenge, goal)),
    );
  }

  @computed get newChallengesCount(): number {
    const isNew = (challenge: PersonalChallengeModel) =>
      challenge.hasNewGoals && !this.areAllChallengeGoalsCompleteAndClaimed(challenge);
    return this.challenges.filter(isNew).length;
  }

  /** Counts the new ones among the goals that count now. */
  @computed get newGoalsCount(): number {
    const isNew = ({ personalChallengeModel: challenge, personalGoalModel: goal }: PersonalGoalDefinition) =>
      goal.isNew && !this.isGoalCompleteAndClaimed(challenge, goal);
    return this.goalsInProgress.filter(isNew).length || this.newChallengesCount;
  }

  @computed get nextUnfinishedGoal(): LocatedPersonalGoal | null {
    for (const { challenge, section } of this.entries) {
      if (!challenge || !this.goalSections.isPermanentSection(section.key)) continue;
      const goal = challenge.progress.find(each => !each.completed && !isClubGoalLocked(each));
      if (goal) return { personalChallengeModel: challenge, personalGoalModel: goal, section };
    }
    return null;
  }

  /** The goal that introductions point at: the first one of the day, as its list shows them. */
  @computed get nextGoalFTUE(): PersonalGoalDefinition | null {
    const challenge = this.goalSections.activeDailyGoalChallenge;
    const [goal] = challenge ? this.sortDailyGoals(challenge, [...challenge.progress]) : [];
    if (!challenge || !goal || this.isGoalCompleteAndClaimed(challenge, goal)) return null;
    return { personalChallengeModel: challenge, personalGoalModel: goal };
  }

  @computed get nextClaimable(): LocatedPersonalGoal | null {
    for (const { challenge, section } of this.entries) {
      const goal = this.getActiveGoalForChallenge(challenge);
      if (!challenge || !goal || this.claimablesOf(challenge, goal).length === 0) continue;
      return { personalChallengeModel: challenge, personalGoalModel: goal, section };
    }
    return null;
  }

  /** The goals that count now: of a chain the one in progress alone. */
  get goalsInProgress(): readonly PersonalGoalDefinition[] {
    return this.challenges.flatMap(challenge => {
      const goals = challenge.isChained ? [this.getProgressingGoalForChallenge(challenge)] : challenge.progress;
      const known = challenge.isActive ? goals.filter(goal => goal !== null) : [];
      return known.map(goal => ({ personalChallengeModel: challenge, personalGoalModel: goal }));
    });
  }

  /** The first one that has yet to pay coins of a collection: of the one that has these, or of any. */
  readonly findGoalWithCollectionCoins = (isWanted = (_coinId: string): boolean => true) => {
    if (!this.personalGoalsStore.isEnabled) return null;
    const paysCoins = ({ personalChallengeModel: challenge, personalGoalModel: goal }: PersonalGoalDefinition) =>
      goal.rewards.collection_coins?.some(coin => isWanted(coin.collection_coin_product_identifier)) === true &&
      !this.isGoalCompleteAndClaimed(challenge, goal);
    return this.goalsInProgress.find(paysCoins) ?? null;
  };

  @computed get hasPersonalChallengeGoalWithCollectionCoins(): PersonalGoalDefinition | null {
    return this.findGoalWithCollectionCoins();
  }

  // What home tells of it

  @computed get pglClaimableGoalsCount(): ExplainedValue<number> {
    const factory = new ExplainedNumberValueFactory();
    for (const { data, key } of this.sectionsInReach) {
      const isClub = isOfClub(key) && findClubGoals()?.hasEligibleMilestone === true;
      const value = data.reduce(
        (sum, challenge) => sum + this.countClaimNumberFromChallenge(challenge) + Number(isClub),
        0,
      );
      factory.addValue({ value, explanation: `Badge(s) from ${key} goals` });
    }
    return factory.create();
  }

  @computed get pglButtonBadgeCountWithoutClaimables(): ExplainedValue<number> {
    const factory = new ExplainedNumberValueFactory();
    factory.addValue({ value: this.pglClaimableGoalsCount.value, explanation: 'Badge(s) from CLAIMABLE GOALS' });
    factory.addValue({ value: this.newChallengesCount, explanation: 'Badge(s) from NEW CHALLENGES' });
    return factory.create();
  }

  @computed get pglButtonBadgeCount(): ExplainedValue<number> {
    const factory = new ExplainedNumberValueFactory();
    const { explanation = '', value } = this.pglButtonBadgeCountWithoutClaimables;
    factory.value = value;
    factory.addExplanation(explanation);
    const hasBox = this.personalGoalsStore.personalDooberEventMysteryBoxes.length > 0;
    factory.addValue({ value: Number(hasBox), explanation: 'Badge(s) from CLAIMABLE LEVEL' });
    return factory.create();
  }

  get showClaimableGoalsAlert(): boolean {
    return this.pglClaimableGoalsCount.value > 0;
  }
  get showNewChallengesAlert(): boolean {
    return this.newChallengesCount > 0;
  }

  get displayAlertText(): string {
    if (this.showClaimableGoalsAlert) return loc('pgl_gl_hud_goals_claimable');
    if (!this.showNewChallengesAlert) return '';
    const isSmall = DeviceInfoService.isSmallScreenDevice();
    return isSmall ? loc('pgl_gl_hud_goals_new_challenges_short') : loc('pgl_gl_hud_goals_new_challenges');
  }
}
