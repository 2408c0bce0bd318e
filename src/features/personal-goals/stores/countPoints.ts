import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';

/** Milliseconds: the bar begins to fill when the first points reach it. */
export const kUntilPointsCount = 500;

/** Shows points at once, in the season and on the bar, before the server has told of them. */
export function countPoints(points: number): void {
  DependencyContainer.get(ScreenStoreTypes.PersonalGoals).optimisticallyAddToProgress(points);
  const season = DependencyContainer.find(DomainStoreTypes.SeasonPass);
  if (season?.runningSeason) season.optimisticallyAddToProgress(points);
}
