import { expect, it } from 'vitest';
import { GameType } from '@/core/bridge/GameType';
import type { IGameboardStore } from '@/features/board';
import type { HeatMapStore } from '../stores/HeatMapStore';
import { GameboardHeatMapConfig } from './GameboardHeatMapConfig';

type Tables = Partial<Record<keyof HeatMapStore, object>>;

const configOf = (attachedGameType: GameType, tables: Tables) =>
  JSON.parse(
    JSON.stringify(
      new GameboardHeatMapConfig(tables as unknown as HeatMapStore, { attachedGameType } as IGameboardStore)
        .serializedModel,
    ),
  ) as object;

const tables: Tables = {
  autoPromptCooldowns: { classic: [3, 5] },
  minimumPossibleMovesForSurfacing: { classic: 0 },
  moveScoreBoundsThresholds: { classic: { upper_bound: 70 } },
  movesShown: { classic: 12 },
};

/** Nobody has told how many locations there are: that table is missing. */
const noTable = { numberOfUniqueLocationsToShow: -1, uniqueOverlapThreshold: -1 };

it.each([
  [
    'reads the table for this kind of game',
    GameType.Classic,
    {
      autoPromptCooldown: [3, 5],
      minimumPossibleMovesForSurfacing: 0,
      numberOfMovesToShow: 12,
      scoreLowerBound: 0,
      scoreUpperBound: 70,
    },
  ],
  [
    'leaves out what a table lacks for its kind of game',
    GameType.DailyChallenge,
    { autoPromptCooldown: [], scoreLowerBound: 0, scoreUpperBound: 0 },
  ],
  [
    'has no values in other games',
    GameType.WordRivals,
    {
      autoPromptCooldown: [],
      minimumPossibleMovesForSurfacing: -1,
      numberOfMovesToShow: -1,
      scoreLowerBound: -1,
      scoreUpperBound: -1,
    },
  ],
])('the heat map %s', (_what, gameType, expected) => {
  expect(configOf(gameType, tables)).toEqual({ ...noTable, ...expected });
});
