import { countFlow } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';

export const PersonalDailyGoalStreaksDialogs = {
  InfoDialog: 'info_dialog',
  MilestoneOverlay: 'milestone_overlay',
} as const;
type Dialog = (typeof PersonalDailyGoalStreaksDialogs)[keyof typeof PersonalDailyGoalStreaksDialogs];

/** From where the goals were opened. */
export const DGStreaksFeatureTaxonomy = {
  expiryNotif: 'streak_expiry_notif',
  maintenanceNotif: 'streak_maintenance_notif',
} as const;

const kingdom = 'daily_goals_streaks';

/** Counts what becomes of players' days in a row. */
export class PersonalDailyGoalsStreaksTaxonomy {
  static trackStreakLoaded = (days: number) => countFlow({ kingdom, phylum: 'loaded', value: days });
  /** Any goal: a daily one counts for the row once it is claimed. */
  static trackGoalComplete = () => countFlow({ kingdom, phylum: Taxonomy.completed });
  static trackClaimGoal = (days: number) => countFlow({ kingdom, phylum: Taxonomy.claimed, value: days });
  /** `target` says which milestone of the cycle it is. */
  static trackCompleteMilestone = (days: number, target: number) =>
    countFlow({ kingdom, phylum: 'milestone', class: String(target), value: days });
  static trackDialogView = (dialog: Dialog) => countFlow({ kingdom, phylum: dialog, class: Taxonomy.viewed });
}
