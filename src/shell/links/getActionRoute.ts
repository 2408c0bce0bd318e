import { NavigationRouteName } from '../navigation/NavigationRouteName';
import { findInventory } from '../tabs/findInventory';
import { DeepLinkStoreMap, getDeepLinkStoreToken } from './DeepLinkStoreMap';
import { DeepLinkAction, DeepLinkGame } from './vocabulary/deepLinkNames';
import { DeepLinkNavigationRoute, type DeepLinkRoute } from './vocabulary/DeepLinkNavigationRoute';
import type { DeepLinkParameters } from './vocabulary/DeepLinkParameters';
import { DeepLinkProfileTab } from './vocabulary/deepLinkTabs';
import { DeepLinkScreen, SupportedConditionalScreens } from './vocabulary/DeepLinkScreen';

const { Dialog, FeatureStore, Conditional, Invalid, Undefined } = DeepLinkNavigationRoute;

const targets: ReadonlyMap<unknown, DeepLinkRoute> = new Map<unknown, DeepLinkRoute>([
  [DeepLinkScreen.Achievements, NavigationRouteName.AchievementList],
  [DeepLinkScreen.CasualGame, NavigationRouteName.InGameEvents],
  [DeepLinkScreen.Dictionary, NavigationRouteName.GameboardDictionary],
  [DeepLinkScreen.Events, NavigationRouteName.InGameEvents],
  [DeepLinkScreen.FlashEvents, NavigationRouteName.InGameEvents],
  [DeepLinkScreen.GameInviteDialog, Dialog],
  [DeepLinkScreen.GameList, NavigationRouteName.GameList],
  [DeepLinkScreen.GuildPreview, NavigationRouteName.GuildPreview],
  [DeepLinkScreen.Guilds, NavigationRouteName.Guilds],
  [DeepLinkScreen.GuildsLeaderboard, NavigationRouteName.Guilds],
  [DeepLinkScreen.IncentivizedDeepLink, Dialog],
  [DeepLinkScreen.Leaderboard, NavigationRouteName.Leaderboard],
  [DeepLinkScreen.Profile, NavigationRouteName.TabbedProfile],
  [DeepLinkScreen.PurchaseDialog, Dialog],
  [DeepLinkScreen.Referrals, Dialog],
  [DeepLinkScreen.Social, NavigationRouteName.Social],
  [DeepLinkScreen.SoloChallengeLadder, NavigationRouteName.SoloChallengeLadder],
  [DeepLinkScreen.Store, NavigationRouteName.Store],
  [DeepLinkScreen.TileInfoDialog, Dialog],
]);

/** The games that `Open` begins by themselves; the native part opens anything else. */
const openedGames: readonly unknown[] = [
  DeepLinkGame.FlashSoloChallenge,
  DeepLinkGame.OpenPracticePartners,
  DeepLinkGame.PracticeMode,
  DeepLinkGame.SoloChallenge,
];

/** Whether a link that names no action names a feature instead. */
const canHandleDeepLinkFeature = ({ qv_feature }: DeepLinkParameters): boolean => DeepLinkStoreMap.has(qv_feature);

/** What a link leads to. */
export function getActionRoute(parameters: DeepLinkParameters): DeepLinkRoute {
  const { qv_action, qv_game, qv_opponent_id, qv_smart_match, qv_user_id } = parameters;
  switch (qv_action) {
    case DeepLinkAction.Navigate:
      return getNavigateRoute(parameters);
    case DeepLinkAction.Game:
      return NavigationRouteName.Gameboard;
    case DeepLinkAction.Create:
      if (qv_smart_match || qv_user_id) return FeatureStore;
      return qv_opponent_id ? NavigationRouteName.Gameboard : Undefined;
    case DeepLinkAction.Open:
      return openedGames.includes(qv_game) ? FeatureStore : Undefined;
    case DeepLinkAction.Chat:
      return NavigationRouteName.Conversation;
    case DeepLinkAction.Discover:
      return Undefined;
    default:
      return canHandleDeepLinkFeature(parameters) ? FeatureStore : Invalid;
  }
}

function getNavigateRoute(parameters: DeepLinkParameters): DeepLinkRoute {
  const { qv_screen, qv_tab, qv_user_id } = parameters;
  if (qv_screen === DeepLinkScreen.Profile && qv_user_id) return NavigationRouteName.PlayerProfile;
  const isInventory = qv_screen === DeepLinkScreen.Profile && qv_tab === DeepLinkProfileTab.Inventory;
  if (isInventory || qv_screen === DeepLinkScreen.ProfileInventory) return findInventory().routeName;
  if (SupportedConditionalScreens.includes(qv_screen)) return Conditional;
  return targets.get(qv_screen) ?? (getDeepLinkStoreToken(parameters) ? FeatureStore : Undefined);
}
