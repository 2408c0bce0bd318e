/*
 * Deals boards for the stages of a minigame, keeps them by event and player, and reckons how they
 * stand. Only the moves and what was bought are stored; standOf plays the moves through again for
 * open tiles, damage and the result. turnOver adds a move and finishes the stage once all words
 * are found, while giveUp closes a board without that. In either case currentBoard deals the next
 * one when it is asked.
 */
import { MinigameEventType } from '@/features/minigames/models/minigameNames';
import { changeRecord, standingOf } from '../challenges/challenges';
import { inIsoForm } from '../challenges/records';
import { kMaya } from '../people';
import type { Player } from '../players';
import { publish } from '../realtime';
import { memory } from '../service';
import { minigameChallenge } from './balances';
import { dealHunt, dealPairs, type Layout } from './dealBoard';
import { kReefHunt, kRecoveryPrice, minigames } from './plannedMinigames';
import { finishStage, stageOf } from './stages';

/** What the same coins give on a board of pairs. */
export const kExtraTurns = 10;

interface Board {
  readonly id: string;
  readonly eventId: number;
  readonly stage: number;
  readonly layout: Layout;
  /** The tiles that were turned over, in their order. */
  moves: readonly { readonly p: number; readonly t: number }[];
  /** Hearts or turns that were bought. */
  bought: number;
  /**
   * False for a board of pairs until the player has entered.
   */
  isPaid: boolean;
  /**
   * True for boards that were won and for those given up.
   */
  isOver: boolean;
}

/** By event and player, the latest one last. */
const boards = memory(() => new Map<string, Board[]>());
/**
 * A new list is stored at once, so that what currentBoard pushes onto it is kept.
 */
const boardsOf = (player: Player, eventId: number): Board[] => {
  const key = `${eventId} ${player.id}`;
  const all = boards.now.get(key) ?? [];
  boards.now.set(key, all);
  return all;
};

export const isPairs = (eventId: number): boolean =>
  minigames.find(({ id }) => id === eventId)?.type === MinigameEventType.MemoryMatch;

/** Maya has begun her third board. */
const mayasMoves = [8, 1, 9, 5, 10, 16, 19, 22, 29, 27, 38, 37, 33, 42, 45, 55, 11];

export const boardById = (player: Player, eventId: number, id: unknown): Board | undefined =>
  boardsOf(player, eventId).find(board => board.id === id);

/** The board of the player's stage. One is dealt where there is none. */
export async function currentBoard(player: Player, eventId: number): Promise<Board> {
  const all = boardsOf(player, eventId);
  const stage = stageOf(player, eventId);
  const last = all.at(-1);
  // A board that is over, or that belongs to an earlier stage, stays in the list but is not played
  // on.
  if (last?.stage === stage && !last.isOver) return last;
  const number = all.length;
  // The same event, stage and number of earlier boards give the same seed, whoever plays. Event 7
  // at stage 2 with one board before it gives 7021.
  const seed = eventId * 1000 + stage * 10 + number;
  const isFirst = all.every(board => board.stage !== stage);
  const layout = isPairs(eventId) ? dealPairs(stage, seed) : await dealHunt(stage, seed, isFirst);
  // This holds for the first board dealt since the memory was filled. Maya's moves open 8, 9, 10
  // and 11, which is REEF, and hit the sparks 16 and 38: one word found and a damage of 2 out of
  // 5.
  const isBegun = eventId === kReefHunt && player.id === kMaya && stage === 2 && number === 0;
  const board: Board = {
    id: `CHALLENGE:${eventId}:${stage}:${number}`,
    eventId,
    stage,
    layout,
    moves: isBegun ? mayasMoves.map(p => ({ p, t: 0 })) : [],
    bought: 0,
    isPaid: !isPairs(eventId),
    isOver: false,
  };
  all.push(board);
  changeRecord(player, minigameChallenge(eventId), { minigame_active_key: board.isPaid ? board.id : '' });
  return board;
}

/** How a board stands. */
export function standOf({ bought, eventId, layout, moves }: Board) {
  // Used for pairs only, where no two words share a tile. In a hunt, a crossing would keep just
  // the later word.
  const letterOf = new Map(Object.entries(layout.words).flatMap(([word, tiles]) => tiles.map(tile => [tile, word])));
  const open = new Set<number>();
  // The first tile of a pair whose second has not been turned over yet.
  let waiting: number | undefined;
  for (const { p } of moves) {
    open.add(p);
    // In a hunt every tile stays open. On a board of pairs so does a blank one, and it leaves the
    // waiting tile as it is.
    if (!isPairs(eventId) || !letterOf.has(p)) continue;
    if (waiting === undefined) {
      waiting = p;
      continue;
    }
    // A tile of AA followed by one of BB closes both, so both can be turned over again. The two
    // turns remain spent.
    if (letterOf.get(waiting) !== letterOf.get(p)) for (const tile of [waiting, p]) open.delete(tile);
    waiting = undefined;
  }
  const found = Object.values(layout.words).filter(tiles => tiles.every(tile => open.has(tile))).length;
  // Each tile counts as a turn, so finding a pair takes at least two. In a hunt only sparks do
  // damage.
  const spent = isPairs(eventId) ? moves.length : moves.filter(({ p }) => layout.sparks.includes(p)).length;
  const damage = spent - bought;
  const isWon = found === Object.keys(layout.words).length;
  // Winning goes first: a last turn that uses up the fuse and completes the board wins it.
  return { open, found, damage, isWon, isLost: !isWon && damage >= layout.fuse };
}

/**
 * The moves are numbered from 0, the same places that takeMoves expects back. A board that was
 * given up is also shown as completed.
 */
export function documentOf(board: Board) {
  const { eventId, id, isOver, layout, moves, stage } = board;
  const { damage, found, isWon } = standOf(board);
  const { fuse, height: board_height, sparks, styles, width: board_width, words } = layout;
  return {
    id,
    version: '1.0',
    config: {
      board_width,
      board_height,
      number_of_words: Object.keys(words).length,
      ...(isPairs(eventId)
        ? {
            turns_config: {
              target_turn_count: fuse,
              extra_turns_cost: kRecoveryPrice,
              extra_turns_count: kExtraTurns,
            },
            extra_turns_enabled: true,
            pair_tile_urls: styles,
          }
        : { fuse_length: fuse }),
    },
    words,
    sparks,
    moves: moves.map((move, i) => ({ i, ...move })),
    state: { damage, words_found: found, completed: isWon || isOver },
    metadata: { stage: String(stage) },
  };
}

/** All devices of the player hear of it. */
export function tellProgress(player: Player, eventId: number, completed = false): void {
  const challenge = minigameChallenge(eventId);
  // The record is read at this moment, so change it before calling this.
  const { changedAt, more } = standingOf(challenge, player);
  const minigame_data = { ...more, completed, updated_at: inIsoForm(changedAt) };
  publish(player.plid, 'hubix|minigame-progress', {
    challenge_id: eventId,
    ugd_data: { modifiers: { minigame_data } },
  });
}

/** The tile turns over. The last word or pair finishes the stage. */
export function turnOver(player: Player, board: Board, move: Board['moves'][number]): void {
  // Nothing is checked here: whether the turn is allowed, and what it costs, is up to the caller.
  board.moves = [...board.moves, move];
  if (!standOf(board).isWon) return;
  board.isOver = true;
  finishStage(player, board.eventId);
}

/** As if the player had never heard of the event. */
export function beginAnew(player: Player, eventId: number): void {
  // With the list gone the count starts from 0 again, so boards get the same ids and seeds as
  // before. The player's flips go too.
  boards.now.delete(`${eventId} ${player.id}`);
  changeRecord(player, minigameChallenge(eventId), {
    minigame_active_key: '',
    minigame_active_stage: 0,
    minigame_completed: false,
    minigame_inventory_resources: {},
  });
}

export function giveUp(player: Player, board: Board): void {
  // The board stays in the list and is counted, which gives the next one another seed.
  board.isOver = true;
  changeRecord(player, minigameChallenge(board.eventId), { minigame_active_key: '' });
}
