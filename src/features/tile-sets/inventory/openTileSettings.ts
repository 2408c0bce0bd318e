import { DependencyContainer, ServiceTypes } from '@/core/container';
import { SettingsListItem, SettingsSection } from '@/features/settings';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { TilesTaxonomy } from '../TilesTaxonomy';

/** Opens the settings at the switch that shows all players' tile styles, or none. */
export function openTileSettings(): void {
  TilesTaxonomy.trackSettingsButtonPressed();
  void DependencyContainer.get(ServiceTypes.Navigation).navigate({
    routeName: NavigationRouteName.Settings,
    params: { sectionId: SettingsSection.Game, itemKey: SettingsListItem.DisplayTileStyles },
  });
}
