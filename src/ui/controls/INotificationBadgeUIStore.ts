/** What the badges ask of the store that decides which of them may show. */
export interface INotificationBadgeUIStore {
  /** No badge shows before. */
  readonly initialized: boolean;
  isBadgeEnabled(badgeKey?: string | null): boolean;
}

declare module '@/core/container/Token' {
  interface Bound {
    NotificationBadgeUIStore: INotificationBadgeUIStore;
  }
}
