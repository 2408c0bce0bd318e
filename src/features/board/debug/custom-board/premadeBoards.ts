/*
 * Holds ready layouts, written as text so that each can be read as a picture of its board. The
 * function rows turns the text into space keys when the module loads, and BoardMap then makes the
 * boards findable by name. BoardEditor takes its first layout from that map and the debug section
 * lists QA, so a change here shows in both.
 */
import type { BoardLayout } from './spaceTypes';

/**
 * The name is more than a title: in lower case it is the key in BoardMap, and lists use it to tell
 * boards apart.
 */
export interface PremadeBoard {
  readonly name: string;
  readonly description?: string;
  /**
   * All rows should be of equal length, since the width is read from the first row alone.
   */
  readonly layout: BoardLayout;
}

/**
 * One text per row, its keys parted by single spaces: '7 0 11' becomes [7, 0, 11]. The spaces are
 * needed because a key can have two digits. A doubled space would add a 0, as an empty text turns
 * into that number, and so make the row longer.
 */
const rows = (...lines: readonly string[]): BoardLayout => lines.map(line => line.split(' ').map(Number));

/** Boards on which testers try what a board must bear: sides of different length, a start at the edge, holes. */
export const QA: readonly PremadeBoard[] = [
  {
    name: 'Classic',
    layout: rows(
      '0 0 0 8 0 0 7 0 7 0 0 8 0 0 0',
      '0 0 4 0 0 3 0 0 0 3 0 0 4 0 0',
      '0 4 0 0 4 0 0 0 0 0 4 0 0 4 0',
      '8 0 0 7 0 0 0 3 0 0 0 7 0 0 8',
      '0 0 4 0 0 0 4 0 4 0 0 0 4 0 0',
      '0 3 0 0 0 7 0 0 0 7 0 0 0 3 0',
      '7 0 0 0 4 0 0 0 0 0 4 0 0 0 7',
      '0 0 0 3 0 0 0 1 0 0 0 3 0 0 0',
      '7 0 0 0 4 0 0 0 0 0 4 0 0 0 7',
      '0 3 0 0 0 7 0 0 0 7 0 0 0 3 0',
      '0 0 4 0 0 0 4 0 4 0 0 0 4 0 0',
      '8 0 0 7 0 0 0 3 0 0 0 7 0 0 8',
      '0 4 0 0 4 0 0 0 0 0 4 0 0 4 0',
      '0 0 4 0 0 3 0 0 0 3 0 0 4 0 0',
      '0 0 0 8 0 0 7 0 7 0 0 8 0 0 0',
    ),
  },
  {
    name: 'Fast Play',
    layout: rows(
      '7 0 8 0 0 0 0 0 8 0 7',
      '0 3 0 0 0 3 0 0 0 3 0',
      '8 0 4 0 4 0 4 0 4 0 8',
      '0 0 0 7 0 0 0 7 0 0 0',
      '0 0 4 0 0 0 0 0 4 0 0',
      '0 3 0 0 0 1 0 0 0 3 0',
      '0 0 4 0 0 0 0 0 4 0 0',
      '0 0 0 7 0 0 0 7 0 0 0',
      '8 0 4 0 4 0 4 0 4 0 8',
      '0 3 0 0 0 3 0 0 0 3 0',
      '7 0 8 0 0 0 0 0 8 0 7',
    ),
  },
  {
    name: 'Tall Rectangle',
    layout: rows(
      '0 0 3 0 0',
      '0 3 0 0 3',
      '8 0 0 4 0',
      '0 0 3 0 0',
      '0 7 0 0 0',
      '4 0 0 0 3',
      '0 0 0 7 0',
      '4 0 0 0 3',
      '0 7 0 0 0',
      '0 1 3 0 0',
      '8 0 0 4 0',
      '0 0 0 0 3',
      '0 0 0 0 3',
      '0 0 0 0 3',
      '0 0 3 0 0',
    ),
  },
  {
    name: 'Rectangle Wide',
    layout: rows(
      '0 0 3 0 0 7 0 0 0 7 0 0 3 0 0',
      '0 3 0 0 3 0 0 0 0 1 3 0 0 3 0',
      '8 0 0 4 0 0 0 7 0 0 0 4 0 0 8',
      '0 0 3 0 0 0 3 0 3 0 0 0 3 0 0',
      '0 7 0 0 0 4 0 0 0 4 0 0 0 7 0',
    ),
  },
  {
    name: 'Start at Top Right',
    layout: rows(
      '7 0 8 0 0 0 0 0 8 1 7',
      '0 3 0 0 0 3 0 0 0 3 0',
      '8 0 4 0 4 0 4 0 4 0 8',
      '0 0 0 7 0 0 0 7 0 0 0',
      '0 0 4 0 0 0 0 0 4 0 0',
      '0 3 0 0 0 8 0 0 0 3 0',
      '0 0 4 0 0 0 0 0 4 0 0',
      '0 0 0 7 0 0 0 7 0 0 0',
      '8 0 4 0 4 0 4 0 4 0 8',
      '0 3 0 0 0 3 0 0 0 3 0',
      '7 0 8 0 0 0 0 0 8 0 7',
    ),
  },
  {
    name: 'Blockers',
    description: 'Board With Blockers',
    layout: rows(
      '7 0 8 0 0 0 0 11 8 0 7',
      '8 3 0 0 0 3 0 0 0 3 0',
      '11 8 4 0 4 0 4 0 11 0 8',
      '8 0 0 7 0 0 0 7 0 0 0',
      '0 0 4 0 11 0 0 0 4 0 0',
      '0 3 0 0 0 1 0 0 0 3 0',
      '0 0 4 0 0 0 0 0 4 0 0',
      '0 0 11 7 0 0 0 7 11 0 0',
      '8 11 4 11 4 0 11 11 4 0 8',
      '0 3 11 0 0 3 0 11 11 3 0',
      '7 0 8 0 0 0 0 8 11 8 7',
    ),
  },
];

/**
 * A further group joins BoardMap by being added here. Of two boards whose names match in lower
 * case, the later would replace the earlier in the map. 'classic' must stay among the names,
 * because BoardEditor looks it up without a fallback.
 */
export const Boards: readonly (readonly PremadeBoard[])[] = [QA];

/** By their names in lower case. */
export const BoardMap: ReadonlyMap<string, PremadeBoard> = new Map(
  Boards.flat().map(board => [board.name.toLowerCase(), board]),
);
