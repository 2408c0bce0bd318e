import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { GuildsLeaderboardTaxonomy } from '../taxonomy/GuildsLeaderboardTaxonomy';
import { GuildsLeaderboardFeatureTaxonomy } from '../taxonomy/GuildsLeaderboardFeatureTaxonomy';
import '../texts/leagueTexts';
import { LeagueRules } from './LeagueRules';

const { leagues } = GuildsLeaderboardFeatureTaxonomy;

/** What the league is, before the first visit. */
function LeagueIntroduction() {
  useMountEffect(() => {
    DependencyContainer.get(ScreenStoreTypes.GuildsLeaderboard).markGuildLeaderboardIntroSeen();
    GuildsLeaderboardTaxonomy.trackLeaderboardIntroFTUEViewed(leagues);
  });
  return (
    <StandardOverlay
      bannerText={loc('guilds_leaderboard_banner')}
      title={loc('guilds_leaderboard_title')}
      subtext={loc('guilds_leaderboard_subtitle')}
      middleContent={<LeagueRules />}
      buttonText={loc('guilds_leaderboard_intro_cta')}
      onPress={() => GuildsLeaderboardTaxonomy.trackLeaderboardIntroFTUEClicked(leagues)}
    />
  );
}

/** Settles when the player has closed it. */
export const showLeagueIntroduction = (): Promise<void> =>
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <LeagueIntroduction />).whenDismissed;
