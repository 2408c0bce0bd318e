/** What the widget asks of stores that other features bring. Each may be missing. */

interface CasualGames {
  readonly isEnabled: boolean;
  readonly currentChallenges: readonly {
    readonly challengeModel: { readonly isExpired: boolean; readonly isCompleted: boolean };
  }[];
}

declare module '@/core/container/Token' {
  interface Expected {
    widget: {
      CasualGameEventStore: CasualGames;
      GuildsUIStore: { readonly guildAppBadgeCount: number };
      QuickPlayEventsUIStore: { readonly includeInEventsTab: boolean };
    };
  }
}

export {};
