import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';

/** Whether a question may come by itself: not to players who are too young, and not on a player's first day. */
export function mayAskPlayer(): boolean {
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  return DependencyContainer.get(ScreenStoreTypes.AgeGate).isClear && loggedInUser?.isOnFirstDay === false;
}
