import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { kAroundContent, roomForContent } from '@/features/leaderboards/later';
import { kOverlayWidth } from '@/ui/dialog/dialogConstants';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FittingView } from '@/ui/layout/FittingView';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { GuildsLeaderboardTaxonomy } from '../taxonomy/GuildsLeaderboardTaxonomy';
import { GuildsLeaderboardFeatureTaxonomy } from '../taxonomy/GuildsLeaderboardFeatureTaxonomy';
import '../texts/leagueTexts';
import { LeagueRules } from './LeagueRules';

const { leagues } = GuildsLeaderboardFeatureTaxonomy;

/** What the banner takes of an overlay's height. */
const kBanner = 70;
/** With less room the rules stand alone. */
const kRoomForSubtitle = 340;

/** What the league is, before the first visit. */
function LeagueIntroduction() {
  useMountEffect(() => {
    DependencyContainer.get(ScreenStoreTypes.GuildsLeaderboard).markGuildLeaderboardIntroSeen();
    GuildsLeaderboardTaxonomy.trackLeaderboardIntroFTUEViewed(leagues);
  });
  const room = roomForContent() - kBanner;
  return (
    <StandardOverlay
      bannerText={loc('guilds_leaderboard_banner')}
      title={loc('guilds_leaderboard_title')}
      subtext={room >= kRoomForSubtitle && loc('guilds_leaderboard_subtitle')}
      middleContent={
        <FittingView style={{ width: kOverlayWidth, height: room }}>
          <LeagueRules />
        </FittingView>
      }
      buttonText={loc('guilds_leaderboard_intro_cta')}
      onPress={() => GuildsLeaderboardTaxonomy.trackLeaderboardIntroFTUEClicked(leagues)}
      style={{ height: room + kAroundContent + kBanner }}
    />
  );
}

/** Settles when the player has closed it. */
export const showLeagueIntroduction = (): Promise<void> =>
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <LeagueIntroduction />).whenDismissed;
