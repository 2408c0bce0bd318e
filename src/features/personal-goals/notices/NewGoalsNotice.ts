/*
 * Plans local notifications on the device for the hours in which upcoming goals begin. The
 * observable occasion gathers what a plan depends on, and tryScheduleNotification drops the former
 * plan and makes a new one from the same start times, which timeOfNotice moves to full hours
 * outside the night. The notification config handles the tap, which is tracked and then leads to
 * the goals through the entry.
 */
import { DomainStoreTypes, inject } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { staysFor } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { TimeUtils } from '@/core/time/TimeUtils';
import { SoloChallengeFeatureTaxonomy } from '@/features/solo-challenge';
import { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import type { LocalNotificationConfig } from '@/shell/notifications/local/LocalNotificationProvider';
import { PersonalGoalsNotificationType } from '@/shell/notifications/local/notificationTypes';
import { PersonalGoalsTaxonomy } from '../PersonalGoalsTaxonomy';
import type { GoalsEntry } from '../stores/GoalsEntry';
import type { GoalSections } from '../stores/GoalSections';
import { checkDateBetweenDoNotDisturbTime, newGoalsDoNotDisturbSchedule } from './doNotDisturb';

const feature = LocalNotificationFeature.PersonalGoals;
const type = PersonalGoalsNotificationType.NewGoals;

/** Tells players who are away that new goals have come. */
export class NewGoalsNotice {
  constructor(
    private readonly goalSections: GoalSections,
    private readonly entry: GoalsEntry,
    private readonly personalGoalsStore = inject(DomainStoreTypes.PersonalGoals),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly localNotificationStore = inject(DomainStoreTypes.LocalNotification),
  ) {}

  readonly newGoalsLocalNotification: LocalNotificationConfig = {
    info: () => ({ message: loc('pgl_new_goals_notification') }),
    action: async () => {
      PersonalGoalsTaxonomy.trackNotificationClicked(type);
      await this.entry.showPersonalGoals(SoloChallengeFeatureTaxonomy.pglNewGoalsNotif);
    },
  };

  /** Whenever it changes, the notifications are set anew. Observable. */
  get occasion() {
    // Every read builds a new object with a new array of starts, so a watcher has to compare by
    // content to tell a real change.
    return {
      player: this.userStore.loggedInUser?.id,
      isEnabled: this.personalGoalsStore.isEnabled,
      today: this.goalSections.activeDailyGoalChallenge?.id,
      starts: this.starts,
    };
  }

  /** When the goals to come begin, by the server's clock. */
  private get starts(): readonly number[] {
    return this.personalGoalsStore.personalChallenges
      .filter(challenge => challenge.isUpcoming && this.goalSections.challengeToSectionType.has(challenge.type))
      .map(({ startTime }) => startTime);
  }

  /** One for each hour in which goals begin. */
  readonly tryScheduleNotification = async (): Promise<void> => {
    // The player and the experiments have to be known before the plan is touched. If staysFor
    // answers with something falsy, the run ends here and the former plan stays as it was.
    if (
      !(await staysFor(Promise.all([this.userStore.whenLoggedInUser, this.optimizationStore.whenInitializedFromDisk])))
    )
      return;
    // Comes before the check of the switches, so that turning the goals off also removes what was
    // planned while they were on.
    this.localNotificationStore.cancelLocalNotificationsByType(feature, type);
    const experiment = this.optimizationStore.getOptimization(ColdLaunchOptimizations.PersonalGoalList);
    if (!this.personalGoalsStore.isEnabled || !experiment.getVariable('new_goals_enabled')) return;
    // What is past would be due at once.
    const times = new Set(this.starts.map(timeOfNotice).filter(time => time > Date.now()));
    // Starts at 10:00 and 10:40 both give 10:00, which the set holds once. The place in the set
    // tells the notifications of one plan apart; the next plan uses the same numbers again, after
    // the cancelling above.
    for (const [place, time] of [...times].entries()) {
      this.localNotificationStore.scheduleLocalNotification({
        date: new Date(time),
        identifier: { feature, type, contentIdentifier: String(place) },
        text: { message: loc('pgl_new_goals_notification') },
      });
    }
    // Counted once for the plan, not for each notification in it.
    PersonalGoalsTaxonomy.trackNotificationScheduled(type);
  };
}

/** The full hour before, or the end of the night. By the device's clock, as all notifications are. */
function timeOfNotice(start: number): number {
  const hour = TimeUtils.deviceDate(start);
  hour.setMinutes(0, 0, 0);
  // With a night from 21:00 to 9:00, goals that begin at 00:00 are announced at 9:00 that day, and
  // those of 21:30 at 9:00 the next day. A start at 9:10 gives 9:00, which is already outside the
  // night.
  const { dndEndDate, isBetweenDND } = checkDateBetweenDoNotDisturbTime(hour, newGoalsDoNotDisturbSchedule);
  return (isBetweenDND ? dndEndDate : hour).getTime();
}
