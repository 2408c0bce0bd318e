/** The app's own module: what the native part has decided about goals for this player. Each member may be missing. */
export interface NativeGoalSwitches {
  readonly isEnabled?: boolean;
  /** `PersonalGoalsSection` values, in the order of the list. */
  readonly sectionIndexOrder?: readonly string[];
  /** The package that a full bar pays. */
  readonly levelUpRewardData?: string;
  readonly gbReminderTooltipFeature?: boolean;
  readonly gbReminderTooltipDeeplink?: boolean;
  readonly gbReminderTooltipPostmove?: boolean;
  /** `ChallengeGoalType` values. */
  readonly gbReminderDeeplinkExclusion?: readonly string[];
}

export interface RNPGLBridge {
  getOptimization(): Promise<NativeGoalSwitches | null | undefined>;
}
