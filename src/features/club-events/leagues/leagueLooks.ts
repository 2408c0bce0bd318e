import { Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';
import { isSecureAddress } from '@/core/build/isSecureAddress';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { sanitizeColor } from '@/core/utils/colours';
import { GuildsLeaderboardUtils } from '@/features/clubs';
import { ClubPrimaryColors } from '@/ui/theme/tokens';
import type { LeagueLook } from './models/leagueConfig';

type League = string | undefined;

/** The app's own pictures of the leagues that it knows. */
const pictureNamed = (name: string): Picture | undefined =>
  Object.hasOwn(Images, name) ? Images[name as keyof typeof Images] : undefined;

export const leagueBadgeSource = (league: League) => pictureNamed(`league_badge_${league}`);
export const leagueRibbonSource = (league: League) => pictureNamed(`league_ribbon_${league}`);
export const leagueRibbonWideSource = (league: League) => pictureNamed(`league_ribbon_wide_${league}`);
export const tierBadgeMedium = (tier: string | undefined): Picture | undefined => {
  const [, league, number] = tier?.split('-') ?? [];
  return pictureNamed(`league_badge_${league}_${number}`) ?? leagueBadgeSource(league);
};

const config = () => DependencyContainer.find(DomainStoreTypes.GuildsLeaderboard)?.guildLeaderboardConfigModel;

/** The film with which a tier's badge comes in. Most have none. */
export const tierBadgeEntryVideoSource = (tier: string | undefined): { readonly uri: string } | undefined => {
  const uri = tier === undefined ? undefined : config()?.entry_films[tier];
  return isSecureAddress(uri) ? { uri } : undefined;
};

const colour =
  (name: keyof LeagueLook) =>
  (league: League): string =>
    sanitizeColor(config()?.styles.leagues[league ?? '']?.[name], ClubPrimaryColors.purple, `Colour of ${league}`);

export const leagueColor = colour('color');
export const leagueCardTopColor = colour('card_top_color');
export const leagueCardBottomColor = colour('card_bottom_color');
export const leagueCardBorderColor = colour('card_border_color');

/** "Gold" */
export const leagueName = (league: string): string => {
  const name = GuildsLeaderboardUtils.getLeagueString(league, config()?.locStrings);
  return name.charAt(0).toLocaleUpperCase() + name.slice(1);
};

/** "Gold III", once the leagues' names are there. */
export const tierName = (tier: string | undefined): string =>
  GuildsLeaderboardUtils.getTierString(tier, config()?.locStrings);
