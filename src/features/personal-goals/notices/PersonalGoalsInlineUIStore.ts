/*
 * Turns the server's realtime message about a reached goal into an inline notice. The listener
 * looks up the challenge, and tellOfGoal finds the goal in it, counts it for analytics, waits
 * until no ad covers the app and then shows the notice, unless the player has changed or is
 * looking at the goals. Counting comes before the checks on showing, so a goal counts even where
 * no notice appears. Apart from that path, the store watches whether the goals are in view and
 * takes its notices down when they are.
 */
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import type { ChallengeGoalType } from '@/core/catalogue/ChallengeGoalType';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { whenNoAdShows } from '@/features/ads';
import type { PersonalChallengeModel, PersonalGoalModel } from '@/features/challenges';
import { SeasonPassInlineNotification } from '@/features/season-pass';
import { WhirraCommandiPubType } from '@/net/realtime/WhirraCommand';
import { kPersonalGoalsInlineNotificationIdentifier } from '@/ui/notices/InlineNotificationTaxonomy';
import { PersonalDailyGoalsStreaksTaxonomy } from '../days/PersonalDailyGoalsStreaksTaxonomy';
import { findSeason } from '../neighbours';
import { PersonalGoalsTaxonomy } from '../PersonalGoalsTaxonomy';
import { areGoalsInView } from './goalsInView';
import {
  createGoalNotif,
  createSectionNotif,
  GoalNotice,
  GoalNoticeButton,
  renderGoalSpecficDescriptionContent,
  renderNoticeButton,
} from './goalNotices';

/** What the server says as a goal is reached. */
interface GoalCompletion extends Reached {
  readonly challenge_id: number;
}
/**
 * Enough to find a goal within a challenge that is already at hand, which is how testGoalNotif
 * gets by without an id.
 */
interface Reached {
  readonly type: ChallengeGoalType;
  readonly value_to_reach: number;
}

type Challenge = PersonalChallengeModel | null | undefined;

/** Tells players at once that they have reached a goal, wherever they are. */
export class PersonalGoalsInlineUIStore extends InjectableBase {
  readonly createGoalNotif = createGoalNotif;
  readonly createSectionNotif = createSectionNotif;
  /** A notice that is up before it can be drawn would be a button alone. */
  readonly loadNotice = async (): Promise<void> => {
    // The parts load side by side, and one that fails makes the whole promise fail. tellOfGoal
    // waits for GoalNotice alone, as its own notices carry no button element.
    await Promise.all([GoalNotice, GoalNoticeButton, SeasonPassInlineNotification].map(part => part.load()));
  };
  /** For notices of goals that the player has yet to see in the list. */
  readonly renderNoticeButton = renderNoticeButton;
  readonly renderGoalSpecficDescriptionContent = renderGoalSpecficDescriptionContent;

  constructor(
    private readonly inlineNotificationUIStore = inject(ScreenStoreTypes.InlineNotification),
    private readonly whirraService = inject(ServiceTypes.Whirra),
    private readonly personalGoalsStore = inject(DomainStoreTypes.PersonalGoals),
    private readonly personalGoalsUIStore = inject(ScreenStoreTypes.PersonalGoals),
  ) {
    super(ScreenStoreTypes.PersonalGoalsInline);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    const type = WhirraCommandiPubType.hubixGoalCompletion;
    // The handler is an arrow field, so it keeps its `this` when it is handed over bare.
    this.whirraService.registeriPubListener({
      object: this,
      type,
      onResponse: this.handleGoalNotif,
      afterGap: 'nothing',
    });
  }

  override async init(): Promise<void> {
    // Acts when the goals come into view; leaving them brings no notice back.
    this.follow('arrival', areGoalsInView, isThere => isThere && this.withdraw());
  }

  get canShowInline(): boolean {
    // Where no season is found the comparison is with undefined, which passes. A season blocks
    // notices by answering false.
    return this.personalGoalsStore.isEnabled && findSeason()?.isMinimumVersionSupported() !== false;
  }

  /**
   * An empty message, or an id the goals store does not know, ends here before anything is
   * counted.
   */
  readonly handleGoalNotif = async (message?: GoalCompletion | null): Promise<void> => {
    const challenge = message && this.personalGoalsStore.getChallenge(message.challenge_id);
    if (challenge) await this.tellOfGoal(challenge, message);
  };

  private async tellOfGoal(
    challenge: PersonalChallengeModel,
    { type, value_to_reach: target }: Reached,
  ): Promise<void> {
    if (!challenge.isActive) return;
    // The chain is tried first, then the daily goals. A challenge that is neither gives no goal:
    // the notice then has no description, and its identifier ends in -1 instead of an index.
    const goal =
      this.getGoalForChainedChallengeProgress(challenge, target, type) ??
      this.getGoalForDailyGoalsChallengeProgress(challenge, type, target);
    this.countCompletion(challenge, goal);
    if (!this.canShowInline || this.isOutOfReach(challenge)) return;
    // Taken before the wait, so that the check afterwards compares with the player who reached the
    // goal and not with one who signed in during an ad.
    const isSamePlayer = samePlayer();
    // A player who has watched something for minutes has forgotten the move.
    const [isFree] = await Promise.all([whenNoAdShows(), GoalNotice.load()]);
    // The view is looked at after the wait, since the player may have opened the list in the
    // meantime.
    if (!isFree || !isSamePlayer() || areGoalsInView()) return;
    this.show(challenge, type, goal);
  }

  private isOutOfReach({ type }: PersonalChallengeModel): boolean {
    // A challenge type without a section counts as within reach.
    const section = this.personalGoalsUIStore.challengeToSectionType.get(type);
    return section !== undefined && this.personalGoalsUIStore.isSectionOutOfReach(section);
  }

  private show(challenge: PersonalChallengeModel, type: ChallengeGoalType, goal: PersonalGoalModel | undefined): void {
    // Both are taken off the store and called bare, so they must not depend on the call for their
    // `this`.
    const { getDescriptionForGoal, getPreviousGoalTarget } = this.personalGoalsUIStore;
    const text = goal && getDescriptionForGoal(goal, challenge, getPreviousGoalTarget(challenge, goal));
    const title = loc('pgl_goal_notif_title');
    const word = renderGoalSpecficDescriptionContent(goal);
    this.inlineNotificationUIStore.showInlineNotification(
      createGoalNotif(title, text, challenge.type, type, goal?.index, word, undefined, goal),
    );
  }

  /**
   * Also runs without a goal: type, index and points are then undefined, but the completion is
   * still tracked with the challenge's type and id.
   */
  private countCompletion({ id, type }: PersonalChallengeModel, goal: PersonalGoalModel | undefined): void {
    const seasonProgress = this.personalGoalsStore.currentSeasonChallenge?.progressForTaxonomy;
    const points = goal?.rewards.personal_points;
    PersonalGoalsTaxonomy.trackGoalCompleted(type, goal?.type, goal?.index, seasonProgress, points, id);
    PersonalDailyGoalsStreaksTaxonomy.trackGoalComplete();
    DependencyContainer.find(DomainStoreTypes.InstallTracker)?.dailyGoalCompleted();
  }

  /** The player sees for themselves. */
  private withdraw(): void {
    for (const notice of this.inlineNotificationUIStore.notifications) {
      // Identifiers from createGoalNotif and createSectionNotif begin with this prefix, so both
      // kinds go, while notices of other features stay.
      const isOurs = notice.uniqueIdentifier.startsWith(kPersonalGoalsInlineNotificationIdentifier);
      if (isOurs) this.inlineNotificationUIStore.removeNotification(notice);
    }
  }

  /**
   * Takes the target before the goal type, the reverse of its daily sister below. A target of 0 or
   * less finds nothing here.
   */
  getGoalForChainedChallengeProgress(
    challenge: Challenge,
    target: number,
    goalType: ChallengeGoalType,
  ): PersonalGoalModel | undefined {
    return challenge?.isChained && target > 0 ? findGoal(challenge, goalType, target) : undefined;
  }

  getGoalForDailyGoalsChallengeProgress(
    challenge: Challenge,
    goalType: ChallengeGoalType | undefined,
    target: number,
  ): PersonalGoalModel | undefined {
    // The premium daily challenge is searched in the same way as the plain one. A missing goal
    // type ends the search, but a target of 0 does not.
    const isDaily =
      challenge?.type === ChallengeType.PersonalDailyGoal || challenge?.type === ChallengeType.PersonalPremiumDailyGoal;
    return isDaily && goalType ? findGoal(challenge, goalType, target) : undefined;
  }

  /** For developers, whose goals may be made up: no store has those. */
  testGoalNotif(challenge: PersonalChallengeModel, { goal_value, type }: PersonalGoalModel): Promise<void> {
    // Skips the store's lookup and nothing else: the challenge must be active, the goal is
    // counted, and the waits and checks before showing apply.
    return this.tellOfGoal(challenge, { type: type!, value_to_reach: goal_value });
  }
}

/**
 * Both type and target have to match exactly, and the first match wins, so goals that share both
 * cannot be told apart.
 */
const findGoal = ({ progress }: PersonalChallengeModel, goalType: ChallengeGoalType, target: number) =>
  progress.find(({ goal_value, type }) => type === goalType && goal_value === target);

/**
 * Merges the store's type into the container's interface. It adds types and registers nothing at
 * run time.
 */
declare module '@/core/container/Token' {
  interface Bound {
    PersonalGoalsInlineUIStore: PersonalGoalsInlineUIStore;
  }
}
