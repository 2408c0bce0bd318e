/*
 * Turns the short records in the JSON file into full games for a new world. Each stored line is
 * replayed on the position left by the lines before it, which yields the player, points and words
 * that the file leaves out. If the replay ends played out, the closing move is added. Ids and
 * dates are given last, once all moves of a game are known.
 */
import { codesOf, kindOf, type Codes, type Move } from '../../rules/Move';
import { after, closingOf, newTilesOf, otherSeat, replay, type Position, type Seat } from '../../rules/replay';
import { spell } from '../../rules/spell';
import type { Player } from '../players';
import type { Game } from './games';
import stored from './storedGames.json';

/** A game as it stands in the file. */
export type StoredGame = {
  /** By name; the first began. */
  readonly players: readonly string[];
  readonly language: string;
  readonly createType: string;
  readonly seed: number;
  /** Since the last move. */
  readonly hoursAgo: number;
  /** The four coordinates and the text of each: all else follows. */
  readonly moves: readonly string[];
};

const kHour = 3_600_000;
/** Between two moves. */
const kPause = 5 * kHour;

/** The games that everybody has when the world begins. */
export function storedGames(players: readonly Player[], now: number): Game[] {
  // Counts on across all games, so no two moves share an id.
  let lastId = 0;
  return (stored as StoredGame[]).map((game, index) => {
    // Each name in the file must belong to a player; an unknown one throws here.
    const playerIds = game.players.map(name => players.find(({ called }) => called === name)!.id);
    // With 14 moves and `hoursAgo` 2 the game began 72 hours ago, and its 14th move falls 2 hours
    // ago. An added closing comes one pause later, so a played-out game needs at least 5 hours to
    // keep its end out of the future.
    const begun = now - game.hoursAgo * kHour - game.moves.length * kPause;
    const record: Game = {
      id: 5001 + index,
      create_type: game.createType,
      created_at: new Date(begun).toISOString(),
      created_by_user_id: playerIds[0]!,
      random_seed: game.seed,
      was_matchmaking: false,
      playerIds,
      game_data: { game_lang: game.language, game_version: 1 },
      moves: [],
    };
    // The zero id and empty date from movesOf are replaced here.
    record.moves = movesOf(game, record).map((move, at) => ({
      ...move,
      id: ++lastId,
      created_at: new Date(begun + (at + 1) * kPause).toISOString(),
    }));
    return record;
  });
}

/**
 * `position` moves on with each `add`, so the lines must be added in order.
 */
function movesOf({ moves }: StoredGame, game: Game): Move[] {
  let position = replay(game);
  const add = (codes: Codes, seat: Seat, counted: Pick<Move, 'points' | 'words'>): Move => {
    const header = { id: 0, game_id: game.id, move_index: position.moveCount, created_at: '' };
    const move = { ...header, user_id: game.playerIds[seat]!, ...codes, ...counted };
    position = after(position, move, game);
    return move;
  };
  const made = moves.map(line => {
    const codes = codesIn(line);
    // Turn and points are read before `add` advances the position: they belong to the board as the
    // player found it.
    return add(codes, position.turn, countedIn(position, codes));
  });
  const closing = closingOf(position);
  if (!closing) return made;
  const codes = codesOf.over(closing.winner === undefined ? undefined : game.playerIds[closing.winner]);
  // The end belongs to whoever moved last, as in a live game.
  return [...made, add(codes, otherSeat(position.turn), { points: closing.points })];
}

function codesIn(line: string): Codes {
  // Four numbers alone leave `text` undefined. Text must hold no space, or it is cut there.
  const [from_x, from_y, to_x, to_y, text] = line.split(' ');
  return { from_x: Number(from_x), from_y: Number(from_y), to_x: Number(to_x), to_y: Number(to_y), text };
}

function countedIn(position: Position, codes: Codes): Pick<Move, 'points' | 'words'> {
  if (kindOf(codes) !== 'play') return { points: 0 };
  // A stored play is expected to spell something; if `spell` finds nothing, this throws.
  const { points, words } = spell(position, newTilesOf(codes, position.layout, position.squares))!;
  return { points, words };
}
