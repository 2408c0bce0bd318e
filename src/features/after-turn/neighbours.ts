/** What the suggestions after a move ask of stores that other features bring. Each may be missing. */
export interface Achievements {
  displayableLevel(level: number | undefined): number;
}

declare module '@/core/container/Token' {
  interface Expected {
    afterTurn: {
      AchievementsStore: Achievements;
    };
  }
}
