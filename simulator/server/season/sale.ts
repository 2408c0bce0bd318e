import { experimentDefaults } from '@/features/season-pass/experimentDefaults';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { packages } from '../catalogue';
import type { Player } from '../players';
import { purseOf, tellPurse } from '../purses';
import { now, refuse } from '../service';
import { addPoints } from './climb';
import { type PassSale, passSale } from './passSale';
import { vipPackages } from './plannedSeasons';
import { currentSeason, levelAt, standingOf } from './seasons';

export function offerPasses(choice: PassSale): void {
  passSale.now = choice;
  for (const { id } of vipPackages) {
    Object.assign(packages.now.get(id)!, { isOffered: choice !== 'none', updatedAt: now() });
  }
}

const rules = experimentDefaults[ColdLaunchOptimizations.SeasonPass];

function priceOf(missingPoints: number): number {
  const { level_unlock_coins_per_point: perPoint, level_unlock_round_cost_to: step } = rules;
  const price = Math.ceil((missingPoints * perPoint) / step) * step;
  return Math.min(Math.max(price, rules.level_unlock_min_cost), rules.level_unlock_max_cost);
}

/** The points that are missing of a level: at the price that the player has seen, and only for the next one. */
export function buyLevel(player: Player, metadata: unknown) {
  const { challenge_id, level, price } = (metadata ?? {}) as Readonly<Record<string, unknown>>;
  const season = currentSeason();
  if (!season || challenge_id !== season.id) return refuse(422, { message: 'This season is over' });
  const standing = levelAt(season, standingOf(season, player).points);
  if (level !== standing.level + 1) return refuse(422, { message: 'This is not the next level' });
  const missing = standing.level_target - standing.level_progress;
  const purse = purseOf(player);
  if (price !== priceOf(missing)) return refuse(422, { message: 'The price has changed' });
  if (price > purse.coins) return refuse(422, { message: 'There are too few coins' });
  purse.coins -= price;
  tellPurse(player);
  addPoints(player, missing);
  return { coin_balance: purse.coins, package_identifier: 'lrm_season_level_unlock_package', purchased: [] };
}
