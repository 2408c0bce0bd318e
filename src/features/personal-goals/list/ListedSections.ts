import { compareStructural, computed, observableRef, runInAction } from 'mobx';
import { Dimensions } from 'react-native';
import { DependencyContainer, follow, ScreenStoreTypes } from '@/core/container';
import type { PersonalChallengeModel } from '@/features/challenges';
import { stackedPlaces } from '@/ui/layout/stackedPlaces';
import { expectedRows, getExpectedChallengeHeight } from '../cells/expectedRows';
import { getExpectedNullItemHeight } from '../cells/goalCellHeights';
import { PersonalGoalsSection } from '../models/PersonalGoalsSection';
import { type PersonalGoalsSectionData, PersonalGoalsSectionUIState } from '../models/PersonalGoalsSectionData';
import { goalsOfOthers } from '../slots';
import type { Place } from './openingPlace';
import { getExpectedSectionHeaderHeight } from './sectionHeaderHeight';

/** Below each section, and above the first. */
export const kSectionGap = 12;

/** A section as the list shows it. */
export interface ListedSection extends PersonalGoalsSectionData {
  readonly challenges: PersonalGoalsSectionData['data'];
  /** Nothing was left to do in it when the list took it in: its header is all that shows, and `data` is empty. */
  readonly isArchived: boolean;
}

const goalsScreen = () => DependencyContainer.get(ScreenStoreTypes.PersonalGoals);

/** The height that an item of a section will take. */
export function getExpectedItemHeight(section: PersonalGoalsSection, challenge: PersonalChallengeModel | null): number {
  const other = goalsOfOthers.find(section);
  if (other) return other.getExpectedItemHeight();
  return challenge ? getExpectedChallengeHeight(challenge) : getExpectedNullItemHeight();
}

/**
 * Which sections the list shows, and where they lie. What is done folds and goes last whenever goals come or go: until
 * then every section stays where the player saw it.
 */
export class ListedSections {
  @observableRef private accessor sorted: readonly ListedSection[] = [];
  private taken: readonly PersonalGoalsSectionData[] | undefined;

  constructor() {
    this.take(goalsScreen().sections);
  }

  readonly follow = (): (() => void) =>
    follow('PersonalGoalsList.listenForSectionsChanges', () => goalsScreen().sections, this.take);

  private readonly take = (sections: readonly PersonalGoalsSectionData[]): void => {
    if (sections === this.taken) return;
    this.taken = sections;
    const { areAllChallengeGoalsCompleteAndClaimed, sortArchivedSections } = goalsScreen();
    const sorted = sortArchivedSections(sections).map((section): ListedSection => {
      const isOfOthers = goalsOfOthers.find(section.key) !== undefined;
      const isArchived = !isOfOthers && section.data.every(areAllChallengeGoalsCompleteAndClaimed);
      return { ...section, isArchived, challenges: section.data, data: isArchived ? [] : section.data };
    });
    runInAction(() => (this.sorted = sorted));
  };

  private updateSectionUIState(section: ListedSection): ListedSection {
    return goalsScreen().isSectionWaiting(section.key)
      ? { ...section, uiState: PersonalGoalsSectionUIState.Hide }
      : section;
  }

  @computed get shown(): readonly ListedSection[] {
    return this.sorted
      .map(section => this.updateSectionUIState(section))
      .filter(({ key, uiState }) => uiState === PersonalGoalsSectionUIState.Show && isAtHand(key));
  }

  /** The heights of each header, item and gap. */
  @computed({ equals: compareStructural }) get heights(): readonly number[] {
    return this.shown.flatMap(section => [
      getExpectedSectionHeaderHeight(section),
      ...section.data.map(challenge => getExpectedItemHeight(section.key, challenge)),
      kSectionGap,
    ]);
  }

  /** How far something lies below the top of the first section. */
  offsetOf({ goal, section }: Place): number | undefined {
    const index = this.shown.findIndex(({ key }) => key === section);
    if (index < 0) return undefined;
    const { data } = this.shown[index]!;
    const places = stackedPlaces(this.heights);
    // A section is its header, its items and its gap.
    const header = this.shown.slice(0, index).reduce((count, each) => count + each.data.length + 2, 0);
    const top = places[header]!.offset;
    const item = goal ? data.indexOf(goal.personalChallengeModel) : -1;
    if (!goal || item < 0) return top;
    const row = expectedRows(goal.personalChallengeModel).find(
      ({ goal: { index: at } }) => at === goal.personalGoalModel.index,
    );
    const room = Dimensions.get('window').height * kAboveGoal;
    return Math.max(top, places[header + 1 + item]!.offset + (row?.offset ?? 0) - room);
  }
}

/** The share of the window that may show what stands above a goal. */
const kAboveGoal = 0.3;

/** Clubs bring the section of theirs. */
const isAtHand = (section: PersonalGoalsSection): boolean => {
  const other = goalsOfOthers.find(section);
  return other ? other.isShown() : section !== PersonalGoalsSection.GuildsSharedGoals;
};
