import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import type { CustomTileUserDataModel } from '../models/CustomTileUserDataModel';

/** Everything about a set. Settles when the player has read it. */
export async function showTileset(userData: CustomTileUserDataModel): Promise<void> {
  const { CustomTilesInfoDialog } = await loadedWithTexts(import('../dialogs/CustomTilesInfoDialog'));
  const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  await dialogUIStore.show(() => <CustomTilesInfoDialog userData={userData} />).whenDismissed;
}
