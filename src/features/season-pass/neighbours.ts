/** What the season asks of stores that other features are still to bring. Each may be missing. */
declare module '@/core/container/Token' {
  interface Expected {
    seasonPass: {
      PersonalDailyGoalsStreakUIStore: {
        /** Days in a row end today. */
        readonly shouldShowExpiringHudState: boolean;
        readonly shouldOverrideNewGoalsHudState: boolean;
      };
    };
  }
}

// Without it the file would declare the module anew instead of adding to it.
export {};
