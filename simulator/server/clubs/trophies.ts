import { GameType } from '@/core/bridge/GameType';
import { kHourInSeconds } from '@/core/time/TimeConstants';
import { experimentDefaults } from '@/features/club-events/trophies/experimentDefaults';
import { gameTypeOf } from '../../native/gameboard/gameTypeOf';
import { kindOf, type Move } from '../../rules/Move';
import { type Position, seatOf } from '../../rules/replay';
import document from '../documents/club_trophies.json';
import { isOver, positionOf, type Game } from '../games/games';
import { playerById, type Player } from '../players';
import { ladderIds } from '../solo/ladders';
import { clubOf, seconds } from './clubs';
import type { Club } from './clubWords';
import { bookTrophies } from './league';
import { noteInChat, tellMeta } from './tellClub';

const { durations, multiplier } = experimentDefaults.GuildsTrophyBoost;

/** Gives a member trophies. While a boost runs, more of them. */
export function giveTrophies({ plid }: Pick<Player, 'plid'>, count: number): void {
  const club = clubOf(plid);
  const factor = (club?.boostEndsAt ?? 0) > seconds() ? multiplier : 1;
  if (club && count > 0) bookTrophies(club, plid, Math.round(count * factor));
}

interface Threshold {
  readonly threshold: number;
  readonly trophies: number;
}
const between = (all: readonly Threshold[], before: number, now: number): number =>
  all.reduce((sum, { threshold, trophies }) => sum + (before < threshold && threshold <= now ? trophies : 0), 0);

/** What a move has brought its player, and both players where it has ended the game. */
export function giveForMove(game: Game, before: Position, move: Move): void {
  if (gameTypeOf(game.create_type) !== GameType.Classic || kindOf(move) === 'decline') return;
  const { result, scores } = positionOf(game);
  const { completed_trophies, win_trophies } = document.TrophySourceClassicEndOfGame;
  for (const player of game.playerIds.flatMap(id => playerById(id) ?? [])) {
    const seat = seatOf(game, player.id);
    giveTrophies(player, between(document.TrophySourceClassicGameCumulativeScore, before.scores[seat], scores[seat]));
    const hasResigned = kindOf(move) === 'resign' && move.user_id === player.id;
    if (isOver(game) && !before.result && !hasResigned)
      giveTrophies(player, completed_trophies + (result?.winner === seat ? win_trophies : 0));
  }
}

/** For stars that a player has won since. */
export const giveForStars = (player: Player, before: number, now: number): void =>
  giveTrophies(player, between(document.TrophySourceSoloChallengeGameCumulativeMasteryStars, before, now));

/** For the first win against a bot. Those of the second ladder follow those of the first. */
export function giveForBot(player: Player, ladderId: number, goalIndex: number, ladderLength: number): void {
  const place = ladderIds.indexOf(ladderId) * ladderLength + goalIndex;
  const entry = document.TrophySourceSoloChallengeGameDefeatBot.find(({ index }) => index === place);
  giveTrophies(player, entry?.trophies ?? 0);
}

const durationOf = (productId: string): number => (Object.hasOwn(durations, productId) ? durations[productId]! : 0);

/** Whether a package holds hours of a boost: they are the club's, and never in a purse. */
export const isBoost = (contents: Readonly<Record<string, number>>): boolean =>
  Object.keys(contents).some(id => durationOf(id) > 0);

/** What is bought while a boost runs is added at its end. */
export function sellBoost(club: Club, account: number, contents: Readonly<Record<string, number>>) {
  const sold = Object.keys(contents).map(id => [id, { duration: durationOf(id), multiplier }] as const);
  const duration = sold.reduce((sum, [, each]) => sum + each.duration, 0);
  club.boostEndsAt = Math.max(club.boostEndsAt ?? 0, seconds()) + duration;
  tellMeta(club);
  noteInChat(club, 'guildBoostPurchase', account, { duration });
  return Object.fromEntries(sold);
}

/** For the panel. */
export function endBoostSoon(club: Club): void {
  if ((club.boostEndsAt ?? 0) <= seconds()) return;
  club.boostEndsAt = seconds() + kHourInSeconds / 6;
  tellMeta(club);
}
