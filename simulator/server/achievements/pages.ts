import { ClaimType } from '@/features/economy/models/ClaimType';
import { kMaya } from '../people';
import { playerById, type Player } from '../players';
import { purseOf } from '../purses';
import { memory } from '../service';
import { levels, pagesFrom, rewardPackageOf } from './levels';

/** By player, those of the current level. */
const pages = memory(scenario => new Map([[kMaya, scenario === 'newcomer' ? 0 : 340]]));

export const pagesOf = ({ id, level }: Pick<Player, 'id' | 'level'>): number => pages.now.get(id) ?? (level * 37) % 100;

/** A player as claims tell of them. */
export const levelRecordOf = (player: Player) => ({
  id: player.id,
  level: player.level,
  xp_for_current_level: pagesOf(player),
});

/** Answers the rewards of levels that the player has reached with them, as claims tell of them. */
export function addPages(playerId: number, count: number): readonly object[] {
  const player = playerById(playerId);
  if (!player) return [];
  const rewards: object[] = [];
  let sum = pagesOf(player) + count;
  while (sum >= pagesFrom(player.level) && player.level < levels.length) {
    sum -= pagesFrom(player.level);
    player.level += 1;
    rewards.push(promiseLevel(player));
  }
  pages.now.set(playerId, Math.min(sum, pagesFrom(player.level)));
  return rewards;
}

function promiseLevel(player: Player): object {
  const { data, id } = purseOf(player).promise(ClaimType.AchievementLevelUpReward, rewardPackageOf(player.level), {
    granting_level: player.level,
  });
  return { [id]: { data } };
}
