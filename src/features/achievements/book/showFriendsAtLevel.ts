/*
 * Reports the tap on the friends at a book, with the player's own level beside the book's, and
 * then opens the cards of the given users.
 */
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { showPlayerCards } from '@/features/discover';
import type { UserModel } from '@/features/players';
import { AchievementTaxonomy } from '../AchievementTaxonomy';

/** Opens the cards of those who stand at a book. */
export function showFriendsAtLevel(level: number, users: readonly UserModel[]): Promise<void> {
  const ownLevel = DependencyContainer.get(DomainStoreTypes.User).loggedInUser?.level;
  AchievementTaxonomy.trackAchievementMapFacepileProfileClicked(ownLevel, level);
  return showPlayerCards({ users });
}
