import type { GuildsDailyPuzzleUIStore } from './GuildsDailyPuzzleUIStore';

const names = [
  'canShowIntroDialog',
  'enableIntroDialogAt',
  'hasSeenForesightFTUE',
  'hasSeenIntroMainFTUE',
  'hasSeenInvalidWordStateTooltip',
  'hasSeenOneClickJoinDialog',
  'sharedTimestamp',
  'sharedPuzzle',
] as const;

/** What a device tells the player's other devices. */
export type SharedMarks = Partial<Pick<GuildsDailyPuzzleUIStore, (typeof names)[number]>>;

export const buildSharedMarks = (store: GuildsDailyPuzzleUIStore): SharedMarks =>
  Object.fromEntries(names.map(name => [name, store[name]]));

/** What the others have not said stays as it is here. */
export function takeSharedMarks(store: GuildsDailyPuzzleUIStore, part: SharedMarks): void {
  const told = names.filter(name => part[name] != null);
  Object.assign(store, Object.fromEntries(told.map(name => [name, part[name]])));
}
