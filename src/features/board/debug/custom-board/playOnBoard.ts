import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import type { BoardLayout } from './spaceTypes';

export type PracticeStore = DebugMenuStores['practiceModeUIStore'];

/** Begins a practice game on a board of its own. */
export const playOnBoard = (practiceModeUIStore: PracticeStore, layout: BoardLayout): void =>
  void practiceModeUIStore.startCreatePracticeModeFlow({ board_layout: layout });
