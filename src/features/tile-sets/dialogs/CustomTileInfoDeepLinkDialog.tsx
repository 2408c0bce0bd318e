import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { ErrorDialog } from '@/ui/dialog/error/ErrorDialog';
import './texts/tileDialogTexts';
import { CustomTileUserDataModel, kUsualTarget } from '../models/CustomTileUserDataModel';
import { CustomTilesInfoDialog, type TileInfoDialogOptions } from './CustomTilesInfoDialog';

interface CustomTileInfoDeepLinkDialogProps {
  tilesetId: string | number | undefined;
  dialogOptions: TileInfoDialogOptions;
}

/** The set may be newer than what the app knows of the sets, or end earlier than it was said to. */
function useKnownTilesets(tilesetId: string): boolean {
  const customTilesStore = DependencyContainer.get(DomainStoreTypes.CustomTiles);
  const [isKnown, setKnown] = useState(customTilesStore.getStaticDataForTileset(tilesetId) !== undefined);
  useEffect(() => {
    void customTilesStore.fetchStaticData(true).then(() => setKnown(true));
  }, [customTilesStore]);
  return isKnown;
}

/** A set that a link names. In the last days of one that the player has begun, its rest is for sale. */
export default observer(function CustomTileInfoDeepLinkDialog({
  tilesetId: linkedId = '',
  dialogOptions,
}: CustomTileInfoDeepLinkDialogProps) {
  const tilesetId = String(linkedId);
  const customTilesStore = DependencyContainer.get(DomainStoreTypes.CustomTiles);
  const [wasOffer] = useState(
    DependencyContainer.get(ScreenStoreTypes.FeatureEarnedTiles).isDesperateBuyAvailable(tilesetId),
  );
  const [fresh] = useState(() =>
    CustomTileUserDataModel.create({
      tileset_id: tilesetId,
      collection_progress: 0,
      collection_target: kUsualTarget,
      completed_at: -1,
    }),
  );
  if (!useKnownTilesets(tilesetId)) return null;
  const tileset = customTilesStore.getStaticDataForTileset(tilesetId);
  if (!tileset) {
    return (
      <ErrorDialog
        loggingTag="CustomTileInfoDeepLinkDialog"
        title={loc('custom_tiles_error_title')}
        message={loc('custom_tiles_loading_error_message')}
      />
    );
  }
  const userData = customTilesStore.getUserDataForTileset(tilesetId) ?? fresh;
  // The last paint may come from elsewhere while the rest is for sale.
  const isOffer = wasOffer && !tileset.isExpired && !userData.completed;
  return (
    <CustomTilesInfoDialog
      userData={userData}
      dialogOptions={{ ...dialogOptions, showTileDesperateBuy: isOffer }}
      inventoryBarType={isOffer ? InventoryBarType.CoinsOnly : InventoryBarType.None}
    />
  );
});
