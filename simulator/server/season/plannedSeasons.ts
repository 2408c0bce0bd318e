import { kSeasonPassPremiumPrefix } from '@/core/catalogue/productIds';
import type { SeasonThemeConfig } from '@/features/season-pass';
import { kSeasonPassBundleAdsFreeProduct } from '@/features/season-pass/sale/passBundles';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { dollarPrices } from '../../rules/platformShop';
import type { Contents } from '../catalogue';
import { localised } from '../localised';
import { currentWorld } from '../worlds';
import { levelsOf, type Level, type LevelPackage, type SeasonLooks } from './levels';

/** A season as the server keeps it, the same for all players. */
export interface PlannedSeason {
  readonly id: number;
  readonly key: string;
  /** As `localised` takes it. */
  readonly names: string;
  readonly levels: readonly Level[];
  readonly theme?: Partial<SeasonThemeConfig>;
  readonly hasPictures?: boolean;
  /** The ribbon behind its celebrations, if it is not the usual one. */
  readonly ribbon?: 'green' | 'pink';
  /** It asks for the older offer of its pass. */
  readonly hasLegacyOffer?: boolean;
}

const tides: SeasonLooks = {
  frames: ['profile_frame_tide', 'profile_frame_ember', 'profile_frame_hug'],
  stickers: ['sticker_splash', 'sticker_ahoy', 'sticker_wave', 'sticker_sos'],
  tileSets: ['tileset_wave', 'tileset_confetti'],
  badge: 'badge_season_tides',
};
const blooms: SeasonLooks = {
  frames: ['profile_frame_bloom', 'profile_frame_melon', 'profile_frame_bubbles'],
  stickers: ['sticker_calm', 'sticker_salty', 'sticker_hooray', 'sticker_go'],
  tileSets: ['tileset_blossom', 'tileset_leaf'],
  badge: 'badge_season_blooms',
};

/** What is reached lies on the sand, what is ahead under water. */
const tidesTheme: PlannedSeason['theme'] = {
  theme: 'dark',
  pglSolidColor: '#1D70C1',
  pglRadialProgressFillColor: '#FF9C2B',
  pglGameboardGradient: { start: '#155A9A', end: '#0D2F5E' },
  pglBorderGradient: { start: '#9CD6F2', end: '#5CB4E4' },
  pglBackgroundGradient: { start: '#FFFFFF', end: '#EAF6FC' },
  progressContainerColor: '#0F3E73',
  progressGradientColor: { start: '#FFC23C', end: '#FF7A2B' },
  freeGradientColor: { start: '#FFE4AE', end: '#FFF6DD' },
  freeGradientLockColor: { start: '#5CB4E4', middle: '#2489C4', end: '#155A9A' },
  freeGradientLockDropShadowColor: '#0D2F5E',
  rewardPanelColor: { start: '#FFFDF9', end: '#FFF6DD' },
  rewardTooltipBackground: '#FFFFFF',
  rewardsCurrentGradientColor: { start: '#FFF3CF', end: '#F1E7DB' },
  rewardsUnlockedGradientColor: { start: '#F6EEE4', end: '#F1E7DB' },
  rewardsLockedGradientColor: { start: '#2489C4', middle: '#155A9A', end: '#0D2F5E' },
  bonusGradientColor: { start: '#FFDA7C', end: '#FFB935' },
  dividerGradientColor: { start: '#FFFFFF80', end: '#FFFFFF00' },
  vipDialogBorderColor: '#FFC23C',
  columnFreeBannerTextColor: '#FFFFFF',
};

/** A meadow: what is ahead still lies in the morning mist. */
const bloomsTheme: PlannedSeason['theme'] = {
  theme: 'light',
  pglSolidColor: '#2C8440',
  pglRadialProgressFillColor: '#E2578A',
  pglGameboardGradient: { start: '#FFF1F6', end: '#E3F4DC' },
  pglBorderGradient: { start: '#F3B4CB', end: '#B4DDA6' },
  pglBackgroundGradient: { start: '#FFFFFF', end: '#FFF4F8' },
  progressContainerColor: '#D8E9D0',
  progressGradientColor: { start: '#F58BB0', end: '#E2578A' },
  freeGradientColor: { start: '#FFD3E2', end: '#FFF4F8' },
  freeGradientLockColor: { start: '#9CCB8B', middle: '#6BAF5C', end: '#2C8440' },
  freeGradientLockDropShadowColor: '#2C8440',
  rewardPanelColor: { start: '#FFFFFF', end: '#FFF4F8' },
  rewardTooltipBackground: '#FFFFFF',
  rewardsCurrentGradientColor: { start: '#FFE3EC', end: '#F4FAEF' },
  rewardsUnlockedGradientColor: { start: '#F9FCF5', end: '#E9F5E1' },
  rewardsLockedGradientColor: { start: '#CFE6F2', middle: '#BCDDE9', end: '#A6CFDF' },
  bonusGradientColor: { start: '#FFDA7C', end: '#FFB935' },
  dividerGradientColor: { start: '#2C844080', end: '#2C844000' },
  vipDialogBorderColor: '#E2578A',
  columnFreeBannerTextColor: '#2C2146',
};

/** One follows the other. The last one leaves its looks to the app. */
export const seasons: readonly PlannedSeason[] = [
  {
    id: 9500,
    key: 'embers',
    names:
      'Season of Embers|Temporada de Brasas|Saison des Braises|Saison der Glut|Stagione delle Braci|Temporada das Brasas',
    levels: levelsOf('embers', tides),
  },
  {
    id: 9501,
    key: 'tides',
    names:
      'Season of Tides|Temporada de Mareas|Saison des Vagues|Saison der Wellen|Stagione delle Maree|Temporada das Ondas',
    levels: levelsOf('tides', tides),
    theme: tidesTheme,
    hasPictures: true,
  },
  {
    id: 9502,
    key: 'blooms',
    names:
      'Season of Blooms|Temporada de Flores|Saison des Fleurs|Saison der Blumen|Stagione dei Fiori|Temporada das Flores',
    levels: levelsOf('blooms', blooms),
    theme: bloomsTheme,
    hasPictures: true,
    ribbon: 'pink',
    hasLegacyOffer: true,
  },
  {
    id: 9503,
    key: 'stars',
    names:
      'Season of Stars|Temporada de Estrellas|Saison des Étoiles|Saison der Sterne|Stagione delle Stelle|Temporada das Estrelas',
    levels: levelsOf('stars', tides),
  },
];

export const kTides = 9501;
export const kSeasonLength = 60 * kDayInMillis;

/** Its owners have the VIP side of the season. The package that sells it has the same name. */
export const vipProductOf = ({ key }: Pick<PlannedSeason, 'key'>): string => `${kSeasonPassPremiumPrefix}_${key}`;
export const vipProductIds = seasons.map(vipProductOf);

/** Each badge is called like its season. */
const badgeNames: Readonly<Record<string, string>> = Object.fromEntries(
  seasons.slice(1, 3).map(({ key, names }) => [`badge_season_${key}`, names]),
);
export const badgeIds = Object.keys(badgeNames);

export function badgeConfigs(badgeId: string) {
  const names = badgeNames[badgeId];
  const image_url = `http://${currentWorld().host}/api/pictures/${badgeId}.webp`;
  return names && { name_localizations: localised(names), image_url };
}

/** What levels give beside boxes, each once. */
export const levelPackages: readonly LevelPackage[] = [
  ...new Map(
    seasons
      .flatMap(({ levels }) => levels.flatMap(({ free, vip }) => [free, vip]))
      .filter(reward => typeof reward === 'object')
      .map(reward => [reward.id, reward]),
  ).values(),
];

/** What the identifiers of a season's passes begin with, for those who can choose. */
export const passStemOf = ({ key }: Pick<PlannedSeason, 'key'>): string => `season_pass_${key}`;

const kStoreSection = { store_tab: 'tab_2', store_subtab: 'tab_2_tab_sub_9' };
const passOf = (id: string, contents: Contents) => ({
  id,
  contents,
  thumbnail: 'pack_coins_medium',
  dollars: dollarPrices[id]!,
  place: kStoreSection,
});

/** Each of them brings the VIP side. */
export const vipPackages = seasons.flatMap(season => {
  const [vip, stem] = [vipProductOf(season), `${passStemOf(season)}_tier_4`];
  return [
    passOf(vip, { [vip]: 1 }),
    passOf(`${stem}_basic`, { [vip]: 1 }),
    passOf(`${stem}_ads_free`, { [vip]: 1, [kSeasonPassBundleAdsFreeProduct]: 1 }),
  ];
});
