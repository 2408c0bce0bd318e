/** Tiles of a ladder's word that count more, for a piece of the player's. */
import { deviceStorage } from '../../device/deviceStorage';
import { savedSession } from '../../device/savedSession';
import { boostedIn, type TileBoost } from '../../rules/boost';
import type { Move } from '../../rules/Move';
import { seatOf } from '../../rules/replay';
import { dataCache } from './dataCache';
import { isOwnTurn, type Board } from './Board';
import { isOnLadder } from './ladder/ladderGame';
import { openDialog } from './script';
import { gameboard } from './theBoard';
import { tips } from './tips';

const told = () => dataCache.now.GameboardTileBoostGlobalConfig;
const usesLeft = () => dataCache.now.GameboardInventoryModel?.tileBoostPowerupUses ?? 0;
const boostNow = (): TileBoost => ({ points: told()?.pointsPerTile ?? 0, tiles: told()?.numTiles ?? 0 });

/** Since the last word with a boost, or the last reminder. */
type Pause = { readonly games: readonly number[]; readonly words: number };
const kPause = () => `RNGameboardBridge.tileBoost ${savedSession.now.userId}`;
const none: Pause = { games: [], words: 0 };
const pauseNow = () => JSON.parse(deviceStorage.get(kPause()) ?? JSON.stringify(none)) as Pause;
const keep = (pause: Pause) => deviceStorage.set(kPause(), JSON.stringify(pause));

const lastOwnMove = ({ game, seat }: Board): Move | null | undefined =>
  game.moves?.findLast(move => move && seatOf(game, move.user_id) === seat);

/** Of the moves that are left both players have their share. */
const hasAnotherMove = ({ position: { movesLeft = Infinity, result } }: Board): boolean => !result && movesLeft > 1;

export const tileBoost = {
  isPlayedIn: ({ game }: Board): boolean => told()?.enabled === true && isOnLadder(game),

  /** The word must have a tile that can become better. */
  canUse: (board: Board): boolean => isOwnTurn(board) && boostedIn(board.draft.laid, boostNow()).length > 0,

  /** A second press takes it back. */
  toggle: (): void => gameboard.sort(draft => ({ ...draft, tileBoost: draft.tileBoost ? undefined : boostNow() })),

  countWord({ game }: Board, isBoosted: boolean): void {
    const { games, words } = pauseNow();
    keep(isBoosted ? none : { games: [...new Set([...games, game.id])], words: words + 1 });
  },

  /** What it is good for, and later that some are left. */
  async explain(board: Board): Promise<void> {
    const { numGamesReminderThrottle = 0, numMovesReminderThrottle = 0, numTiles, pointsPerTile } = told() ?? {};
    const { now } = gameboard;
    // A player who has just used one needs no explanation, nor one who has no other word to lay.
    if (!now || !hasAnotherMove(now) || usesLeft() === 0 || lastOwnMove(now)?.data?.tile_boost) return;
    const isNew = (await openDialog('TileBoostPowerupFtue', { numTiles, pointsPerTile })) === 'shown';
    if (gameboard.now?.game.id !== board.game.id) return;
    const { games, words } = pauseNow();
    const isDue = games.length >= numGamesReminderThrottle && words >= numMovesReminderThrottle;
    if (!isNew && !isDue) return;
    tips.show({ about: 'tileBoost', text: isNew ? 'tipTileBoost' : 'tipTileBoostLeft' });
    keep(none);
  },
};
