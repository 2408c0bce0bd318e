import { AppInfoService } from '@/core/build/AppInfoService';
import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { debugSections } from '@/debug/debugSections';
import {
  guildBadges,
  type GuildModel,
  GuildsMainTab,
  guildTabs,
  GuildTrophyTotal,
  howClubDoes,
} from '@/features/clubs';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { NotificationBadgeKey } from '@/shell/tabs/badges/NotificationBadgeKey';
import { featurePart } from '@/ui/featurePart';
import { configDefaults } from './configDefaults';
import { experimentDefaults } from './experimentDefaults';
import { tierName } from './leagueLooks';
import { GuildsLeaderboardStore } from './stores/GuildsLeaderboardStore';
import { GuildsLeaderboardUIStore } from './stores/GuildsLeaderboardUIStore';
import './texts/leagueTexts';

const LeaguePage = featurePart('LeaguePage', () => import('./screen/LeaguePage'));

const store = () => DependencyContainer.get(DomainStoreTypes.GuildsLeaderboard);
const screens = () => DependencyContainer.get(ScreenStoreTypes.GuildsLeaderboard);

/** "Gold III", and "Gold III · no. 3 this week" where that is known. */
function textOfClub({ guildIdNumber, tier }: GuildModel): string {
  const league = tierName(tier);
  const rank = store().currentGuildLeaderboard?.findUser(guildIdNumber)?.rank;
  return league && rank ? sprintf(loc('guilds_league_place'), league, rank) : league;
}

export function registerLeagues(): void {
  configRegistry.register(configDefaults);
  experimentRegistry.register(experimentDefaults);
  DependencyContainer.bind(DomainStoreTypes.GuildsLeaderboard, GuildsLeaderboardStore).bind(
    ScreenStoreTypes.GuildsLeaderboard,
    GuildsLeaderboardUIStore,
  );
  debugSections.register(() => import('./debug'));
  // The other editions have no clubs.
  if (!AppInfoService.isLorimo3()) return;
  howClubDoes.register(textOfClub);
  GuildTrophyTotal.register(() => import('./elsewhere/TrophyTotal'));
  guildTabs.register({
    [GuildsMainTab.Leaderboard]: {
      title: () => loc('guilds_leaderboard_tab_title'),
      Page: LeaguePage,
      isOffered: () => store().isEnabled,
      badgeCount: () => screens().leaderboardTabBadgeCount,
      badgeKey: NotificationBadgeKey.GuildsLeaderboard,
    },
  });
  guildBadges.register({ explanation: 'league', count: () => screens().waitingCount });
  routes.register(NavigationRouteName.LoggedIn, {
    [NavigationRouteName.GuildLeagueRewards]: {
      load: () => import('./rewards/GuildLeagueRewards'),
      options: { headerShown: false },
    },
  });
}
