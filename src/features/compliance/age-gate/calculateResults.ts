/*
 * Turns the chosen range of ages into dates of birth for the store.
 */
import { addDays } from 'date-fns/addDays';
import { subYears } from 'date-fns/subYears';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { AgeRange, offeredRanges } from './AgeRange';

/** Takes down what the chosen range says of the player's date of birth. */
export function calculateResults(): void {
  const store = DependencyContainer.get(ScreenStoreTypes.AgeGate);
  const { ageRanges, selectedAgeRange } = store;
  const today = new Date();
  // Born today is below any positive minimum age, so no choice counts as too young.
  if (selectedAgeRange === AgeRange.None) return store.setDOB(today, today);
  const [lower, upper] = ageRanges[offeredRanges.indexOf(selectedAgeRange)]!;
  const isOpen = selectedAgeRange === AgeRange.Range4;
  // Ages 10 to 12 on 2026-05-20 give 2013-05-21 to 2016-05-20.
  store.setDOB(isOpen ? undefined : addDays(subYears(today, upper! + 1), 1), subYears(today, lower));
}
