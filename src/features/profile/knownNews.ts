import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { friendsRelocation, type ProfileNews } from './slots';

const levelMap = () => DependencyContainer.find(ScreenStoreTypes.LevelMap);
const inventory = () => DependencyContainer.find(ScreenStoreTypes.Inventory);

/** Tiles have a place of their own in the inventory's first version only. */
const tiles = () =>
  inventory()?.isV2Enabled === false ? DependencyContainer.find(DomainStoreTypes.CustomTiles) : undefined;

/** What is new in places whose stores the app has names for already. Without its store a place has no news. */
export const knownNews: readonly ProfileNews[] = [
  {
    about: 'Achievements',
    explanation: 'Badge(s) from ACHIEVEMENT LIST',
    count: () => levelMap()?.viewListBadgeCount.value ?? 0,
  },
  {
    about: 'Achievements',
    explanation: 'Badge(s) from LEVEL MAP',
    count: () => levelMap()?.viewMapBadgeCount.value ?? 0,
  },
  {
    about: 'Achievements',
    explanation: 'Unseen new Achievement(s)',
    count: () => DependencyContainer.find(ScreenStoreTypes.Achievement)?.numberOfNewAchievementBadgesToShow ?? 0,
  },
  {
    about: 'Inventory',
    explanation: 'Badge(s) from Inventory',
    count: () => (tiles() ? 0 : (inventory()?.badgeCount.value ?? 0)),
  },
  {
    about: 'Inventory',
    explanation: 'Badge(s) for Tiles (from native)',
    count: () => tiles()?.tilesBadgeCount ?? 0,
  },
  {
    about: 'Inventory',
    explanation: 'Unseen Top-offable Tile Style(s)',
    count: () => tiles()?.numTilesetsToBadgeForTopOffability ?? 0,
  },
  {
    about: 'Inventory',
    explanation: 'Unseen Friends Relocation Tooltip',
    count: () => (friendsRelocation.get()?.isNews() ? 1 : 0),
  },
  {
    about: 'Friends',
    explanation: 'New and returned friends',
    count: () => DependencyContainer.find(ScreenStoreTypes.Social)?.badgeCount.value ?? 0,
  },
];
