import { blockedByMaya, blockerOfMaya, isClubFolk } from './clubs/clubFolk';
import { hasEndedHere, movesHere, winLossCountOf } from './games/winLossCount';
import { crowd, friendsOfMaya, kMaya, people, strangers } from './people';
import { playerById, players, type Player } from './players';
import { memory, now } from './service';
import { streakOf } from './streaks';

const kHour = 3600;

/** One player's finished games against another. */
export type Rivalry = {
  readonly userId: number;
  readonly wins: number;
  readonly losses: number;
  readonly ties: number;
  readonly streak: number;
  /** In seconds. */
  readonly streak_deadline: number;
};

/** By player, whom they have blocked: ids on the game server. */
const blocks = memory(
  scenario =>
    new Map<number, Set<number>>(
      scenario === 'everyday'
        ? [
            [kMaya, new Set([blockedByMaya.id])],
            [blockerOfMaya.id, new Set([kMaya])],
          ]
        : [],
    ),
);

export function blockedBy({ id }: Pick<Player, 'id'>): Set<number> {
  if (!blocks.now.has(id)) blocks.now.set(id, new Set());
  return blocks.now.get(id)!;
}

export const blockersOf = ({ id }: Pick<Player, 'id'>): number[] =>
  [...blocks.now].flatMap(([blocker, blocked]) => (blocked.has(id) ? blocker : []));

/** One of them has blocked the other: no new game brings them together. */
export const areApart = (one: Pick<Player, 'id'>, other: Pick<Player, 'id'>): boolean =>
  blockedBy(one).has(other.id) || blockedBy(other).has(one.id);

/** Accounts that were closed while others played with them: ids on the game server. */
export const banned = memory(() => new Set<number>());

/** Their games with this player are in no list. */
export const isGoneFor = (player: Pick<Player, 'id'>, otherId: number): boolean =>
  banned.now.has(otherId) || blockedBy(player).has(otherId);

/** Nobody has played in a world of newcomers. */
const havePlayed = memory(scenario => scenario !== 'newcomer');

/** The same number for a pair each time, from whichever side. */
const numberOf = (one: number, other: number): number => (Math.min(one, other) * 31 + Math.max(one, other) * 17) % 23;

const hers: ReadonlySet<number> = new Set([...friendsOfMaya, ...crowd].map(({ id }) => id));

/** New players have never played. */
const isNewcomer = (userId: number): boolean =>
  userId > people.at(-1)!.id &&
  ![hers.has(userId), isClubFolk(userId), strangers.some(({ id }) => id === userId)].some(Boolean);

/** Those who have played for long know each other, and some of the rest. */
function haveMet(one: number, other: number): boolean {
  const last = Math.max(one, other);
  if (!havePlayed.now || one === other || isNewcomer(one) || isNewcomer(other)) return false;
  if (hers.has(last)) return Math.min(one, other) === kMaya;
  return last <= 107 || numberOf(one, other) < 8;
}

/** Maya's wins against Emil and Signe: as many as her memories of them tell. */
const memorableWins: ReadonlyMap<number, number> = new Map([
  [136, 99],
  [138, 61],
]);

export function rivalryOf(player: Pick<Player, 'id'>, opponentId: number): Rivalry {
  const wins = memorableWins.get(Math.max(player.id, opponentId)) ?? numberOf(player.id, opponentId) + 1;
  const pair = haveMet(player.id, opponentId) ? wins : 0;
  const [more, less] = [pair, Math.floor(pair / 2)];
  const isAhead = player.id < opponentId;
  const played = winLossCountOf(player, game => game.playerIds.includes(opponentId) && hasEndedHere(game));
  return {
    userId: opponentId,
    wins: (isAhead ? more : less) + played.winCount,
    losses: (isAhead ? less : more) + played.lossCount,
    ties: (pair % 3) + played.tieCount,
    ...streakOf(player.id, opponentId),
  };
}

/** By id, when the two last played: in seconds. */
export const recentOpponentsOf = ({ id }: Pick<Player, 'id'>): Readonly<Record<string, number>> =>
  Object.fromEntries(
    players.now
      .filter(other => haveMet(id, other.id))
      .map(other => [other.id, Math.floor(now() / 1000) - numberOf(id, other.id) * kHour]),
  );

/** A player's figures over all their games. */
export function statsOf(userId: number) {
  const level = havePlayed.now && !isNewcomer(userId) ? (playerById(userId)?.level ?? 0) : 0;
  const graph = (periods: number) =>
    Object.fromEntries(Array.from({ length: periods }, (_, index) => [index + 1, 14 + ((level + index * 3) % 9)]));
  const played = winLossCountOf({ id: userId }, hasEndedHere);
  return {
    user_id: userId,
    winLossCount: {
      winCount: level * 9 + played.winCount,
      lossCount: level * 7 + played.lossCount,
      tieCount: Math.floor(level / 5) + played.tieCount,
    },
    averageMoveScore: level && 14 + level / 4,
    moveScoreGraph: level ? graph(6) : {},
    moveScoreGraphLastMonth: level ? graph(4) : {},
    totalMoves: level * 190 + movesHere({ id: userId }),
    ...(level > 0 && feats(userId, level)),
  };
}

const bestWords = [
  { word: 'QUARTZES', score: 122 },
  { word: 'JUKEBOX', score: 98 },
  { word: 'ZEPHYRS', score: 112 },
];
const longWords = [
  { word: 'LANTERNS', score: 68 },
  { word: 'GARDENING', score: 74 },
  { word: 'CROSSROAD', score: 61 },
];

/** What a player has done best, and the bonus squares that they have caught. */
function feats(userId: number, level: number) {
  const highestScoringWord = bestWords[userId % bestWords.length]!;
  const squares = (share: number) => Math.round(level * (share + (userId % 5)));
  return {
    totalScore: level * 190 * (14 + Math.floor(level / 4)),
    highestMoveScore: highestScoringWord.score,
    thirtyPlusPointMoves: level * 50,
    fiftyPlusPointMoves: level * 7,
    hundredPlusPointMoves: Math.floor(level / 3),
    highestScoringWord,
    longestWord: longWords[userId % longWords.length]!,
    bonusTiles: { dl: squares(40), tl: squares(21), dw: squares(30), tw: squares(9) },
  };
}
