import type { DeepLinkInfo } from './DeepLinkInfo';
import type { DeepLinkParameters } from './vocabulary/DeepLinkParameters';
import { DeepLinkScreen } from './vocabulary/DeepLinkScreen';
import { DeepLinkGameListSectionMap, DeepLinkGamesListSection } from './vocabulary/deepLinkSections';
import {
  DeepLinkAchievementsTab,
  DeepLinkAchievementsTabMap,
  DeepLinkGuildsTabMap,
  DeepLinkLeaderboardTabMap,
  DeepLinkProfileTab,
  DeepLinkProfileTabMap,
  DeepLinkStoreTabMap,
} from './vocabulary/deepLinkTabs';

type Target = Partial<Pick<DeepLinkInfo, 'open' | 'section' | 'tabKey'>>;

const onTab = (tabKey: string | undefined): Target => (tabKey ? { tabKey } : {});

/** Where on its screen a link leads, in that screen's own words. */
export function describeTarget(parameters: DeepLinkParameters): Target {
  const { qv_store_tab_index, qv_tab } = parameters;
  switch (parameters.qv_screen) {
    case DeepLinkScreen.GameList:
      return describeSection(parameters);
    case DeepLinkScreen.Achievements:
      return onTab(DeepLinkAchievementsTabMap.get(qv_tab ?? DeepLinkAchievementsTab.All));
    case DeepLinkScreen.Profile:
      return onTab(DeepLinkProfileTabMap.get(qv_tab ?? DeepLinkProfileTab.Profile));
    case DeepLinkScreen.ProfileInventory:
      return onTab(DeepLinkProfileTabMap.get(DeepLinkProfileTab.Inventory));
    case DeepLinkScreen.Store:
      return onTab(DeepLinkStoreTabMap.get(qv_store_tab_index ?? qv_tab));
    case DeepLinkScreen.Leaderboard:
      return onTab(DeepLinkLeaderboardTabMap.get(qv_tab));
    case DeepLinkScreen.Guilds:
    case DeepLinkScreen.GuildsLeaderboard:
      return onTab(DeepLinkGuildsTabMap.get(qv_tab));
    case DeepLinkScreen.CasualGame:
    case DeepLinkScreen.Events:
    case DeepLinkScreen.FlashEvents:
      return { open: true };
    default:
      return {};
  }
}

function describeSection({ qv_games_list_section, qv_section }: DeepLinkParameters): Target {
  const name = qv_games_list_section ?? qv_section;
  if (name === DeepLinkGamesListSection.RewardsDrawer) return { open: true };
  const section = DeepLinkGameListSectionMap.get(name);
  return section ? { section } : {};
}
