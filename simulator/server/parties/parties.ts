/*
 * Keeps the matches in one shared store and answers questions about them: who sits where, who
 * still plays, how the teams stand. Finders go from an id or a player to a match, and the score
 * functions go from a match down through teams and members to boards. No score is stored. Points
 * are summed from the moves of each board whenever somebody asks, so a new move counts as soon as
 * it is on the board.
 */
import type { Move } from '../../rules/Move';
import { replay, type PlayedGame } from '../../rules/replay';
import { playerById, type Player } from '../players';
import { memory } from '../service';

/** The board of one member. */
export type PartyBoard = Omit<PlayedGame, 'moves'> & {
  readonly id: number;
  readonly party_id: number;
  readonly created_at: string;
  readonly game_data: { readonly game_lang: string };
  readonly is_solo: true;
  moves: readonly Move[];
};

export type Member = {
  readonly playerId: number;
  readonly participantId: number;
  isBot: boolean;
  /** The player has left, and a bot plays on. */
  isReplaced: boolean;
  board?: PartyBoard;
  /** When a bot has found its next word. */
  movesAt: number;
  /** What the place has cost, in tickets for quick play. */
  tickets?: number;
};

export type Team = {
  readonly id: number;
  readonly name: string;
  /**
   * Seats change by putting a new array here, while the Member objects in it stay the same and are
   * altered in place. Code elsewhere finds members by identity, so a copied Member would no longer
   * be found in its team.
   */
  members: readonly Member[];
  /** Given by the panel. */
  extraPoints: number;
};

export type PartyState = 'searching' | 'in_progress' | 'complete' | 'cancelled';

/** A match between two teams. */
export type Party = {
  readonly id: number;
  readonly teamSize: number;
  readonly createType: string | undefined;
  readonly goal: number;
  readonly createdAt: number;
  /** When bots take the places that are free. */
  searchEndsAt: number;
  state: PartyState;
  readonly teams: readonly [Team, Team];
  isAdvancing: boolean;
};

/**
 * Both counters are raised before use, so the first match gets id 1 and the first board 900001.
 */
export const parties = memory(() => ({ all: [] as readonly Party[], lastId: 0, lastBoardId: 900_000 }));

export const isRunning = ({ state }: Party): boolean => state === 'searching' || state === 'in_progress';
export const membersOf = ({ teams }: Party): readonly Member[] => teams.flatMap(({ members }) => members);
/**
 * A player whose place a bot has taken is not found here, although the place keeps their playerId.
 * That frees them to enter another match.
 */
export const memberOf = (party: Party, { id }: Pick<Player, 'id'>): Member | undefined =>
  membersOf(party).find(({ playerId, isBot }) => playerId === id && !isBot);

/** Those who look on. */
export const playersIn = (party: Party): readonly Player[] =>
  membersOf(party).flatMap(({ playerId, isBot }) => (isBot ? [] : (playerById(playerId) ?? [])));

/**
 * Takes the id as number or text: 7 and '7' find the same match, and what is no number becomes NaN
 * and finds none.
 */
export const partyById = (id: unknown): Party | undefined => parties.now.all.find(party => party.id === Number(id));

/** The one match in which somebody can be. */
export const runningPartyOf = (player: Pick<Player, 'id'>): Party | undefined =>
  parties.now.all.find(party => isRunning(party) && memberOf(party, player));

/**
 * Moves without points, such as swaps, count neither as words nor towards the sum: 13, 0 and 22
 * give 35 points, 2 words and a top score of 22. The 0 in Math.max keeps a member without words
 * from getting -Infinity.
 */
const statsOf = ({ board }: Member) => {
  const points = (board?.moves ?? []).map(move => move.points).filter(each => each > 0);
  return {
    points: points.reduce((sum, each) => sum + each, 0),
    words: points.length,
    top_score: Math.max(0, ...points),
  };
};

/**
 * Extra points raise the team's total alone; words, top score and the members' own figures come
 * from moves that were really played.
 */
function resultOf({ members, extraPoints }: Team) {
  const stats = members.map(member => [member.playerId, statsOf(member)] as const);
  const all = stats.map(([, each]) => each);
  const sum = (what: 'points' | 'words') => all.reduce((total, each) => total + each[what], 0);
  return {
    points: sum('points') + extraPoints,
    words: sum('words'),
    top_score: Math.max(0, ...all.map(each => each.top_score)),
    members: Object.fromEntries(stats),
  };
}

export const scoreOf = (team: Team): number => resultOf(team).points;

export const byTeam = <Value>({ teams }: Party, read: (team: Team) => Value): Readonly<Record<string, Value>> =>
  Object.fromEntries(teams.map(team => [team.id, read(team)]));

export const resultsOf = (party: Party) => byTeam(party, resultOf);

export const positionOf = (board: PartyBoard) => replay(board);
