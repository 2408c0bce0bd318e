import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { boxPackageId } from '../catalogue';
import { localised } from '../localised';
import type { Player } from '../players';
import { hasSeason } from '../goals/tracks';
import { memory } from '../service';
import { currentWorld } from '../worlds';
import { pointsTo, type Level } from './levels';
import { passStemOf, vipProductOf, type PlannedSeason } from './plannedSeasons';
import { currentSeason, lastSeason, levelAt, nextSeason, standingOf, termOf } from './seasons';

/** Days after the start from which a level can be bought, by the first level for which it holds. */
const catchUpDays: Readonly<Record<number, number>> = { 1: 3, 12: 14, 22: 30 };

export const packageIdOf = (reward: NonNullable<Level['free']>): string =>
  typeof reward === 'string' ? boxPackageId(reward) : reward.id;

const levelRecord = ({ free, isBonus, isExclusive, vip }: Level, level: number) => ({
  level,
  is_bonus: isBonus === true,
  points_to_level: pointsTo(level),
  ...(level in catchUpDays && { day_catch_up_available: catchUpDays[level] }),
  free: free ? { package_identifier: packageIdOf(free) } : null,
  vip: { package_identifier: packageIdOf(vip), is_exclusive: isExclusive === true },
});

const textsIn = ({ names }: PlannedSeason) =>
  Object.fromEntries(Object.entries(localised(names)).map(([language, season_name]) => [language, { season_name }]));

const assetsOf = ({ key, ribbon }: PlannedSeason) => ({
  base_url: `http://${currentWorld().host}/api/season/${key}/`,
  asset_keys: { image_store_bundle: 'image_rewards', image_store_bundle_ads_free: 'image_rewards_ads_free' },
  localized_keys: ['logo', 'logo_wide', 'season_hero'],
  claim_reward_banner_animation: ribbon ?? 'default',
});

/** The season asks for an app that nobody has yet. */
export const needsNewerApp = memory(() => false);

const configOf = (season: PlannedSeason) => ({
  localizations: textsIn(season),
  minimum_version_supported: needsNewerApp.now ? '99.0' : '5.2',
  pass_bundle_base_name: passStemOf(season),
  use_legacy_vip_dialog: season.hasLegacyOffer === true,
  theme: season.theme,
  ...(season.hasPictures && { assets: assetsOf(season) }),
});

const inIsoForm = (time: number): string => new Date(time).toISOString();

/** What changes while a season runs. */
export function progressRecord(season: PlannedSeason, player: Player) {
  const { changedAt, endsAt, startsAt } = termOf(season);
  const standing = standingOf(season, player);
  return {
    id: season.id,
    type: ChallengeType.SeasonPassDooberEvent,
    started_at: inIsoForm(startsAt),
    ended_at: inIsoForm(endsAt),
    updated_at: inIsoForm(Math.max(changedAt, standing.changedAt)),
    ...levelAt(season, standing.points),
  };
}

const record = (season: PlannedSeason, player: Player) => ({
  ...progressRecord(season, player),
  name: `season_${season.key}`,
  status: 'Published',
  progress: [],
  rewards: {},
  level_rewards: season.levels.map(levelRecord),
  iap_package_identifier: vipProductOf(season),
  season_pass_product_identifier: vipProductOf(season),
  challenge_config_data: JSON.stringify({ config: configOf(season) }),
});

type Query = Readonly<Record<string, string>>;

/** The season that runs, and as far as the app asks for them the one before and the one after. */
export function seasonRecords(player: Player, query: Query): readonly object[] {
  if (!hasSeason(player)) return [];
  const isAsked = (types = '') => types.split(',').includes(ChallengeType.SeasonPassDooberEvent);
  return [
    isAsked(query.recently_expired_challenge_types) ? lastSeason() : undefined,
    currentSeason(),
    isAsked(query.future_challenge_types) ? nextSeason() : undefined,
  ]
    .filter(season => season !== undefined)
    .map(season => record(season, player));
}
