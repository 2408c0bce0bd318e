import { keyedRegistry } from '@/core/slots/keyedRegistry';

/** Something that the native board is told whenever it changes. */
export interface BoardData {
  /** Reads observable state and answers plain JSON: an object, a number or nothing. */
  readonly value: () => unknown;
  /** Observable: whether the board wants it now. */
  readonly isWanted: () => boolean;
}

/** What a feature tells the board, by the key that the board knows. */
export const boardData = keyedRegistry<string, BoardData>('boardData');

/** Reads observable state and answers plain JSON. */
type GlobalValue = () => unknown;

/** The same for what the board is told whatever game it shows, and also before one: a model by its class name. */
export const globalBoardData = keyedRegistry<string, GlobalValue>('globalBoardData');
