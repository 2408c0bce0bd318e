/** Points on the player's tiles, for events of the script. It decides which tiles carry some, and what comes of them. */
import { GameType } from '@/core/bridge/GameType';
import { rackTileOf } from '../../rules/letters';
import type { MoveData } from '../../rules/Move';
import { rackIdsIn } from '../../rules/tileIds';
import { savedSession } from '../../device/savedSession';
import { isPracticeGame } from '../practiceGames';
import { dataCache } from './dataCache';
import type { Board } from './Board';
import { gameTypeOf } from './gameTypeOf';
import { askForPoints, askWhatWasEarned } from './script';
import { gameboard } from './theBoard';
import { identify, type TilesInHand } from './tilesInHand';

/** Elsewhere tiles carry none. */
const gameTypes: readonly GameType[] = [GameType.Classic, GameType.FastPlay, GameType.SoloSeries];
const canHavePoints = ({ game }: Board): boolean =>
  game.id > 0 && !isPracticeGame(game.id) && gameTypes.includes(gameTypeOf(game.create_type));

const codeOf = (letter: string): number => letter.charCodeAt(0);

/** By tile, the kind of point that it shows. */
type Marks = Readonly<Record<string, string>>;
type Word = { readonly gameId: number; readonly moveIndex: number; readonly tiles: readonly LaidTile[] };
type LaidTile = { readonly id: number; readonly letter: number; readonly square: number };

class Points {
  /** In the open game. */
  marks: Marks = {};
  private gameId: number | undefined;
  private inHand: TilesInHand = new Map();
  /** The rack that the script was last asked about. */
  private asked = '';
  /** The word that was played last on this device, until the script has heard of it. */
  private played: Word | undefined;
  private readonly listeners = new Set<() => void>();

  subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  /** The address of the picture on a tile, by its place on rack or board. */
  pictureAt(place: string): string | undefined {
    const kind = this.marks[this.inHand.get(place) ?? -1];
    return kind === undefined ? undefined : dataCache.now.minigameEventsModel?.pictures[kind];
  }

  readonly follow = (): void => {
    const { now } = gameboard;
    if (now?.game.id !== this.gameId) {
      this.gameId = now?.game.id;
      this.inHand = new Map();
      this.asked = '';
      this.show({});
    }
    if (!now || !canHavePoints(now)) return;
    const { draft, game, position, seat } = now;
    const [rack, ids] = [position.racks[seat], rackIdsIn(game)[seat]];
    this.inHand = identify(draft, rack, ids, this.inHand);
    if (position.result || this.asked === ids.join()) return;
    this.asked = ids.join();
    void this.ask(game.id, rack, ids);
  };

  private async ask(gameId: number, rack: readonly string[], ids: readonly number[]): Promise<void> {
    const { tiles = {} } = await askForPoints({
      gameId,
      tiles: ids.map((id, index) => ({ id, letter: codeOf(rack[index]!) })),
    });
    if (gameId === this.gameId) this.show(tiles);
  }

  private show(marks: Marks): void {
    this.marks = marks;
    for (const listener of this.listeners) listener();
  }

  // A word goes out

  readonly dataFor = (board: Board): MoveData | undefined => {
    if (!canHavePoints(board)) return undefined;
    const { draft, game, position, seat } = board;
    const tiles = draft.laid.flatMap(({ square, tile }) => {
      const id = this.inHand.get(`square-${square}`);
      return id === undefined ? [] : { id, letter: codeOf(rackTileOf(tile)), square };
    });
    this.played = { gameId: game.id, moveIndex: position.moveCount, tiles };
    const letters = position.racks[seat];
    // Where letters differ, they say enough.
    const isUnclear = new Set(letters).size < letters.length;
    return isUnclear ? { tile_ids: tiles.map(({ id }) => id) } : undefined;
  };

  readonly unload = ({ game, position }: Board): Promise<unknown> | undefined => {
    const word = this.played;
    this.played = undefined;
    if (!word || word.gameId !== game.id || word.moveIndex >= position.moveCount) return undefined;
    return askWhatWasEarned({ gameId: game.id, userId: savedSession.now.userId, tiles: word.tiles.map(withPlace) });
  };
}

const area = () => globalThis.document?.querySelector('.gameboard')?.getBoundingClientRect();

/** In shares of the board's area, from its left and lower edges. */
function withPlace({ square, ...tile }: LaidTile) {
  const whole = area();
  const place = globalThis.document?.querySelector(`.gameboard [data-square="${square}"]`)?.getBoundingClientRect();
  const rect =
    whole && place
      ? {
          left: (place.left - whole.left) / whole.width,
          bottom: (whole.bottom - place.bottom) / whole.height,
          width: place.width / whole.width,
          height: place.height / whole.height,
        }
      : { left: 0, bottom: 0, width: 0, height: 0 };
  return { ...tile, rect };
}

export const points = new Points();
gameboard.subscribe(points.follow);
points.follow();
