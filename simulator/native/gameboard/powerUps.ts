import { GameType } from '@/core/bridge/GameType';
import type {
  HeatMapReply,
  HeatMapStats,
  PromptData,
  VisionReply,
  VisionStats,
} from '@/core/bridge/PowerupGameboardRequest';
import { pointsOfBoost } from '../../rules/boost';
import type { Help } from '../../rules/help';
import { kindOf, type Move } from '../../rules/Move';
import type { Play } from '../../rules/rankedPlays';
import { newTilesOf, seatOf } from '../../rules/replay';
import { wordsFor } from '../installedWords';
import { dataCache } from './dataCache';
import { findHelp } from './findHelp';
import type { Board } from './Board';
import { meter } from './meter';
import { gameTypeOf } from './gameTypeOf';
import { askPowerUp, tellPowerUp } from './script';
import { gameboard } from './theBoard';
import { tileBoost } from './tileBoost';

/** The power-ups that show something for one move, by the names of their tables. */
export type Helper = 'heatMap' | 'vision';

/** What lies over the board now. It goes with the move. */
export type Shown = {
  readonly help?: Help;
  /** With the upgrade there is more of it. */
  readonly heatMap?: 'base' | 'plus' | undefined;
  readonly vision?: 'base' | 'plus' | undefined;
};

const levelOf = (isBase: boolean | undefined, isPlus: boolean | undefined) =>
  isPlus ? 'plus' : isBase ? 'base' : undefined;

type Reply = Partial<HeatMapReply & VisionReply>;

const statsOf = {
  heatMap: ({ spots, plusSpots, bestWord }: Help): HeatMapStats => ({
    numberOfHeatMapMoves: spots.length,
    numberOfHeatMapPlusMoves: plusSpots.length,
    numberOfUniqueLocations: plusSpots.length,
    maxScore: bestWord?.points ?? 0,
  }),
  vision: ({ word, bestWord, lowestScore }: Help): VisionStats => ({
    visionScore: word?.points ?? 0,
    visionPlusScore: bestWord?.points ?? 0,
    lowestPointsPossible: lowestScore,
    highestPointsPossible: bestWord?.points ?? 0,
  }),
} as const;

const delayOf = {
  heatMap: () => dataCache.now.GameboardHeatMapGlobalConfig?.autoPromptSurfaceDelay,
  vision: () => dataCache.now.GameboardVisionGlobalConfig?.autoPromptSurfaceDelay,
} as const;

export const sleep = (seconds = 0) => new Promise(resolve => setTimeout(resolve, seconds * 1000));

/** With other tiles it is another one, too. */
const isSameMove = (one: Board, other: Board | undefined): boolean =>
  one.game.id === other?.game.id &&
  one.position.moveCount === other.position.moveCount &&
  one.position.racks[one.seat].join() === other.position.racks[other.seat].join();

const isIn = (plays: readonly Play[] = [], move: Move): boolean =>
  plays.some(({ words, points }) => points === move.points && words[0] === move.words?.[0]);

/** All that the player could lay is counted without it. */
function withoutBoost(move: Move, { position }: Board): Move {
  const laid = newTilesOf(move, position.layout, position.squares);
  return { ...move, points: move.points - pointsOfBoost(move.data?.tile_boost, laid) };
}

/** The power-ups of the board: they show what the script allows, for as long as the player thinks about one move. */
class PowerUps {
  now: Shown = {};
  private board: Board | undefined;
  private readonly listeners = new Set<() => void>();

  constructor() {
    gameboard.subscribe(this.follow);
  }

  subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  /** The first press pays for the move, later ones hide what is there and show it again. */
  async use(helper: Helper, prompt: PromptData): Promise<void> {
    const { now: board } = gameboard;
    if (!board) return;
    const help = await this.findHelp(board);
    tellPowerUp({ table: helper, action: 'sendStats', data: statsOf[helper](help) });
    const hasMore = helper === 'heatMap' ? help.plusSpots.length > help.spots.length : help.word !== help.bestWord;
    // What is hidden comes back first.
    const data = { ...prompt, shouldSurfacePlus: hasMore && this.now[helper] !== undefined };
    const reply = await askPowerUp<Reply>({ table: 'powerup', action: 'usePowerUp', powerup: helper, data });
    this.obey(board, helper, reply);
    if (!reply.shouldAutoPrompt) return;
    await sleep(delayOf[helper]());
    if (!isSameMove(board, gameboard.now)) return;
    this.obey(board, helper, await askPowerUp<Reply>({ table: helper, action: 'showAutoPrompt', data: prompt }));
  }

  /** Something other than a piece has paid for the word finder of this move. */
  async revealWord(): Promise<void> {
    const { now: board } = gameboard;
    if (!board) return;
    await this.findHelp(board);
    if (isSameMove(board, gameboard.now)) this.show({ vision: 'base' });
  }

  private obey(board: Board, helper: Helper, reply: Reply): void {
    if (!isSameMove(board, gameboard.now)) return;
    const { shouldShowHeatMap, shouldShowHeatMapPlus, shouldShowVision, shouldShowVisionPlus } = reply;
    if (helper === 'heatMap') this.show({ heatMap: levelOf(shouldShowHeatMap, shouldShowHeatMapPlus) });
    else this.show({ vision: levelOf(shouldShowVision, shouldShowVisionPlus) });
  }

  /** All that the player could do now. */
  async findHelp(board: Board): Promise<Help> {
    if (this.now.help) return this.now.help;
    const { position, seat } = board;
    const words = await wordsFor(position.language);
    const help = await findHelp({ position, seat, words, rules: dataCache.now.heatMapConfig ?? {} });
    if (isSameMove(board, gameboard.now)) this.show({ help });
    return help;
  }

  private readonly follow = (): void => {
    const { board: before } = this;
    const { now } = gameboard;
    this.board = now;
    if (!before || isSameMove(before, now)) return;
    const move = now?.game.id === before.game.id ? now.game.moves?.[before.position.moveCount] : undefined;
    if (move && kindOf(move) === 'play' && seatOf(before.game, move.user_id) === before.seat) {
      this.count(withoutBoost(move, before), before);
      if (tileBoost.isPlayedIn(before)) tileBoost.countWord(before, move.data?.tile_boost !== undefined);
    }
    this.now = {};
    this.show({});
  };

  /** The script counts the player's words: by them it knows when to offer an upgrade. */
  private count(move: Move, { game }: Board): void {
    const { help, heatMap, vision } = this.now;
    meter.countWord(move.points === help?.bestWord?.points);
    for (const table of ['heatMap', 'vision', 'swapPlus'] as const) {
      tellPowerUp({ table, action: 'incrementMovesSinceLastAutoPrompt' });
    }
    const isHeatMapPlusMove = isIn(help?.plusSpots, move) && !isIn(help?.spots, move);
    if (heatMap) tellPowerUp({ table: 'heatMap', action: 'trackMoveMade', data: { isHeatMapPlusMove } });
    const isVisionPlusMove = !!help?.bestWord && isIn([help.bestWord], move);
    if (vision) tellPowerUp({ table: 'vision', action: 'trackMoveMade', data: { isVisionPlusMove } });
    // Their games have no record in which the script could see that the move is another one.
    const gameType = gameTypeOf(game.create_type);
    const isDaily = gameType === GameType.DailyChallenge;
    if (isDaily) tellPowerUp({ table: 'heatMap', action: 'resetForDailyChallenge' });
    if (isDaily || gameType === GameType.WordRivals) tellPowerUp({ table: 'vision', action: 'resetVision' });
  }

  private show(shown: Shown): void {
    this.now = { ...this.now, ...shown };
    for (const listener of this.listeners) listener();
  }
}

export const powerUps = new PowerUps();
