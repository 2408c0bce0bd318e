/** What the widget asks of stores that other features bring. Each may be missing. */

declare module '@/core/container/Token' {
  interface Expected {
    widget: {
      GuildsUIStore: { readonly guildAppBadgeCount: number };
    };
  }
}

export {};
