import { expect, it } from 'vitest';
import { AfterTurnCellType } from './AfterTurnCellType';
import type { AfterTurnConfig } from './AfterTurnConfigModel';
import { arrange, fillGroups } from './chooseCells';

const { DailyChallenge, Invite, Nudge, PickMyMatch, Rematch, YourMove } = AfterTurnCellType;

const config = {
  maxPvpCells: 3,
  maxCreateGameCells: 2,
  maxPveCells: 0,
  maxActionCells: 2,
  cellOrder: new Map<AfterTurnCellType, number>([
    [Nudge, 0],
    [PickMyMatch, 2],
    [YourMove, 1],
  ]),
} as unknown as AfterTurnConfig;

const cell = (cellType: AfterTurnCellType) => ({ cellType, buttonText: '', title: '' });

/** As much of each kind as is wanted, and one rematch. */
const build = (cellType: AfterTurnCellType, count: number) =>
  Array.from({ length: cellType === Rematch ? 1 : count }, () => cell(cellType));

it.each([
  { kinds: [YourMove], cells: [YourMove, YourMove, YourMove] },
  { kinds: [YourMove, Rematch], cells: [YourMove, YourMove, Rematch] },
  { kinds: [YourMove, Rematch, Nudge, Invite], cells: [YourMove, Rematch, Nudge, Invite, Invite] },
  { kinds: [Rematch, Nudge], cells: [Rematch, Nudge, Nudge] },
  { kinds: [DailyChallenge, PickMyMatch], cells: [PickMyMatch, PickMyMatch] },
])('leaves each kind of a group its place: $kinds', ({ kinds, cells }) => {
  expect(fillGroups(kinds, config, build).map(({ cellType }) => cellType)).toEqual(cells);
});

it('puts the leading kinds first, and those without a place last, by priority', () => {
  const cells = [YourMove, Rematch, Nudge, PickMyMatch, Invite, Nudge].map(cell);
  const typesOf = (leading?: readonly AfterTurnCellType[]) =>
    arrange(cells, config, leading).map(({ cellType, index }) => [index, cellType]);
  expect(typesOf()).toEqual([Nudge, Nudge, YourMove, PickMyMatch, Rematch, Invite].map((type, at) => [at, type]));
  expect(typesOf([Invite, PickMyMatch]).slice(0, 3)).toEqual([
    [0, Invite],
    [1, PickMyMatch],
    [2, Nudge],
  ]);
});
