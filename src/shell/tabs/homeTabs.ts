import { loc } from '@/core/text/loc';
import { NavigationRouteName } from '../navigation/NavigationRouteName';
import {
  GuildsScreenTabBadge,
  InGameEventsScreenTabBadge,
  InventoryScreenTabBadge,
  LeaderboardScreenTabBadge,
  SocialScreenTabBadge,
  StoreScreenTabBadge,
} from './badges/screenBadges';
import type { TabOptions } from './HomeTabNavigator';
import './texts/tabTexts';

/** Asked again whenever the tabs are drawn. */
export type TabOptionsFactory = () => TabOptions;

export const GuildsScreenOptions: TabOptionsFactory = () => ({ title: loc('tab_guilds'), Badge: GuildsScreenTabBadge });
export const SocialTabScreenOptions: TabOptionsFactory = () => ({
  title: loc('tab_social'),
  Badge: SocialScreenTabBadge,
});

/** What the bar shows of each tab that an edition may have. */
export const tabOptions: Partial<Record<NavigationRouteName, TabOptionsFactory>> = {
  [NavigationRouteName.GameList]: () => ({ title: loc('tab_games') }),
  [NavigationRouteName.Guilds]: GuildsScreenOptions,
  [NavigationRouteName.InGameEvents]: () => ({ title: loc('tab_events'), Badge: InGameEventsScreenTabBadge }),
  [NavigationRouteName.Inventory]: () => ({ title: loc('tab_inventory'), Badge: InventoryScreenTabBadge }),
  [NavigationRouteName.Leaderboard]: () => ({ title: loc('tab_leaderboard'), Badge: LeaderboardScreenTabBadge }),
  [NavigationRouteName.Social]: SocialTabScreenOptions,
  [NavigationRouteName.Store]: () => ({ title: loc('tab_store'), Badge: StoreScreenTabBadge }),
};
