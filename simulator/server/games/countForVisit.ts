/*
 * Counts wins against the visiting bot by game id in a set per player, so a game reported twice
 * counts once.
 */
import { seatOf } from '../../rules/replay';
import { currentVisit, kFrame, kWins } from '../celebrity';
import { playerById } from '../players';
import { purseOf, tellPurse } from '../purses';
import { isOver, positionOf, type Game } from './games';

/** Enough games won against the famous bot who is here bring its frame, once. */
export function countForVisit(game: Game): void {
  const visit = currentVisit();
  if (!visit || !isOver(game) || !game.playerIds.includes(visit.botId)) return;
  const player = playerById(game.playerIds.find(id => id !== visit.botId) ?? 0);
  if (!player || positionOf(game).result?.winner !== seatOf(game, player.id)) return;
  const wins = (visit.wins.get(player.id) ?? new Set()).add(game.id);
  visit.wins.set(player.id, wins);
  const purse = purseOf(player);
  // The exact count stops later wins from paying again; the look into the purse stops a repeated
  // report of the deciding game.
  if (wins.size !== kWins || purse.items.has(kFrame)) return;
  purse.add(kFrame, 1);
  tellPurse(player);
}
