/*
 * Ties the store names that this feature's debug actions ask for to container tokens. Importing
 * the module registers them, and the same object feeds the type, so a name added to the map is
 * known at run time and to the compiler together.
 */
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { debugStores, type StoresOf } from '@/debug/DebugMenuStores';

export { DebugMenuSectionCollections, DebugMenuSectionCollectionsInbox } from './DebugMenuSectionCollections';

const tokens = {
  challengeStore: DomainStoreTypes.Challenges,
  collectionsScreenStore: ScreenStoreTypes.Collections,
  collectionsStore: DomainStoreTypes.Collections,
  customTilesStore: DomainStoreTypes.CustomTiles,
  economyStore: DomainStoreTypes.Economy,
  inventoryUIStore: ScreenStoreTypes.Inventory,
  personalGoalsStore: DomainStoreTypes.PersonalGoals,
  seasonPassStore: DomainStoreTypes.SeasonPass,
};
debugStores.register(tokens);

declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}
