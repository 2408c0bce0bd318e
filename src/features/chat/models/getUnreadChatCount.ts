import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';

/** How many messages of an opponent the app may speak of, by account id. Observable. */
export function getUnreadChatCount(accountId: number): number {
  const opponent = accountId ? DependencyContainer.get(DomainStoreTypes.User).getUserByPlid(accountId) : undefined;
  const isOff = DependencyContainer.find(DomainStoreTypes.Settings)?.globalChatEnabled === false;
  if (!opponent || opponent.isBlockedUser || isOff) return 0;
  const safety = DependencyContainer.find(ScreenStoreTypes.PlayerSafety);
  if (safety && !safety.showChatIndicationsFromOpponent(opponent)) return 0;
  return DependencyContainer.find(DomainStoreTypes.Conversation)?.getUnreadChatCountForUser(accountId) ?? 0;
}
