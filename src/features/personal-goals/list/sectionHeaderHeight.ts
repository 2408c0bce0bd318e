import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { sectionHeaderHeight } from '../cells/goalCellHeights';
import { PersonalGoalsSection } from '../models/PersonalGoalsSection';
import { goalsOfOthers } from '../slots';

/** Sections of other features bring theirs. Goals that the player has yet to unlock say by themselves what they are. */
export function hasSectionHeader(section: PersonalGoalsSection): boolean {
  if (section !== PersonalGoalsSection.PremiumDailyGoals) return !goalsOfOthers.find(section);
  const isUnlocked = DependencyContainer.find(DomainStoreTypes.SeasonPass)?.hasVIPForCurrentSeason === true;
  return isUnlocked && DependencyContainer.get(ScreenStoreTypes.PersonalGoals).shouldShowPremiumDailyGoalsHeader;
}

/** Observable. */
export const getExpectedSectionHeaderHeight = ({ key }: { readonly key: PersonalGoalsSection }): number =>
  hasSectionHeader(key) ? sectionHeaderHeight() : 0;
