import { Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';
import { AppInfoService } from '@/core/build/AppInfoService';
import type { Edition } from '@/core/build/RNBuildConfig';
import { editions } from '../theme/colourTokens';
import { editionFeatures, type SkuFeature } from './SkuFeature';

type Tab = 'gameslist' | 'leaderboard' | 'social' | 'store' | 'inventory' | 'events';
type NavigationTabImage = `${Tab}Tab${'On' | 'Off'}`;

const edition = (): Edition => AppInfoService.skuShortHand() ?? 'lrm3';

/** What the running edition offers and how it looks. Ask when drawing; keep no answer. */
export class SkuUtils {
  /** For what a screen has of its own for each edition. */
  static edition = edition;

  static isFeatureEnabled = (feature: SkuFeature): boolean => editionFeatures[edition()].has(feature);

  /** The second edition shows achievements and goals where the others have their season pass. */
  static get isLrm2SeasonPassDisabled(): boolean {
    return AppInfoService.isLorimo2();
  }

  static getColours = () => editions[edition()];

  static getNavigationTabImage = (name: NavigationTabImage): Picture => Images[`${edition()}_${name}`];
  /** The third edition's tabs are pieces that rise; the others have flat pictures. */
  static shouldUseRoundedTabButtons = (): boolean => edition() === 'lrm3';

  static getDefaultInGameEventsHeaderImage = (): Picture => Images[`header_events_${edition()}`];
  static getDefaultLeaderboardHeaderImage = (): Picture => Images[`header_leaderboard_${edition()}`];
  static getDefaultSocialHeaderImage = (): Picture => Images[`header_social_${edition()}`];
  static getDefaultStoreHeaderImage = (): Picture => Images[`header_store_${edition()}`];

  static getLoginIcon = (): Picture => Images[loginIcons[edition()]];
  static getLoginBackgroundImage = (): Picture => Images[`bg_login_${edition()}`];
  /** From top to bottom, over the picture: clear where the art is, deep behind the buttons. */
  static getLoginBackgroundGradient(): readonly string[] {
    const { hero, accent, deep } = editions[edition()];
    return [`${hero[0]}66`, `${accent}99`, `${deep}E6`];
  }

  static getBannerAdBackgroundLogo = (): Picture => Images.logo_wide;
}

const loginIcons = { lrm1: 'icon_login_lrm1', lrm2: 'icon_login_lrm2', lrm3: 'icon_login' } as const;
