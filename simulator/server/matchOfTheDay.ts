import { configDefaults } from '@/features/match-of-the-day/configDefaults';
import { ClaimType } from '@/features/economy/models/ClaimType';
import { areApart } from './acquaintances';
import { gamesOf, isOver, type Game } from './games/games';
import { playerCalled, type Player } from './players';
import { purseOf, tellPurse } from './purses';
import { memory } from './service';

/** In the order in which they are proposed. */
const candidates = ['JonasSpielt', 'bea_l', 'priya.s', 'DavidK', 'Chiaretta', 'LuciaFG', 'Suki', 'zoetje'] as const;
export const matchChoices = [...candidates, 'nobody'] as const;

/** The opponent that is proposed first. The panel chooses. */
export const firstMatch = memory((): { name: (typeof matchChoices)[number] } => ({ name: 'JonasSpielt' }));

/** Somebody who plays about as well, whom the player has not been proposed lately. */
export function matchFor(player: Player, exclusions: unknown): Player | undefined {
  const { name } = firstMatch.now;
  if (name === 'nobody') return undefined;
  const known: readonly unknown[] = Array.isArray(exclusions) ? exclusions : [];
  const opponents = gamesOf(player).flatMap(game => (isOver(game) ? [] : game.playerIds));
  const isNew = (other: Player) =>
    other.id !== player.id && !known.includes(other.id) && !opponents.includes(other.id) && !areApart(player, other);
  const order: readonly string[] = [name, ...candidates];
  return order.flatMap(each => playerCalled(each) ?? []).find(isNew);
}

/** The player who began a match of the day gets a box for their fifth move in it. */
export function rewardMatch(game: Game, player: Player): void {
  const isMatch = game.create_type.endsWith('Motd') && game.created_by_user_id === player.id;
  if (!isMatch || game.moves.filter(({ user_id }) => user_id === player.id).length !== kMoves) return;
  purseOf(player).promise(ClaimType.MatchOfTheDayReward, configDefaults.MatchOfTheDayRewardPackage);
  tellPurse(player);
}

const kMoves = 5;
