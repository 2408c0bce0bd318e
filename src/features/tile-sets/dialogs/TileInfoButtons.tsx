/*
 * Chooses and runs the buttons at the foot of the tile info dialog. An offer replaces them with a
 * buy button and a way to cancel. Otherwise the player's data decides: an unfinished set leads to
 * where it can be earned, a finished one can be equipped unless it already is, and a link to the
 * inventory may follow. Handlers that lead elsewhere dismiss the dialog first, whereas buying
 * keeps it open until the prompt is done.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { CustomizationSection, InventoryTaxonomy } from '@/features/economy';
import { DeepLinkAction } from '@/shell/links/vocabulary/deepLinkNames';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { findInventory } from '@/shell/tabs/findInventory';
import { PriceLabel } from '@/ui/buttons/PriceLabel';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { DialogTextButton } from '@/ui/dialog/standard/DialogTextButton';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import './texts/tileDialogTexts';
import type { CustomTileModel } from '../models/CustomTileModel';
import type { CustomTileUserDataModel } from '../models/CustomTileUserDataModel';
import { TilesTaxonomy } from '../TilesTaxonomy';
import type { TileInfoDialogOptions } from './CustomTilesInfoDialog';

interface TileInfoButtonsProps {
  tileset: CustomTileModel;
  userData: CustomTileUserDataModel;
  options: TileInfoDialogOptions;
  /**
   * The dialog's font colour, used for the text buttons only.
   */
  color: string;
}

/** One button that fits what the player has of the set, and below it a way out. */
export const TileInfoButtons = observer(function TileInfoButtons(props: TileInfoButtonsProps) {
  const { options, tileset, userData, color } = props;
  // Read during render so that the observer follows it: once this set is the equipped one, its
  // equip button goes. A finished set in use has no main button at all, as the test expects of
  // 'default'.
  const { equippedTilesetId } = DependencyContainer.get(DomainStoreTypes.CustomTiles);
  if (options.showTileDesperateBuy) return <OfferButtons {...props} />;
  return (
    <>
      {!userData.completed && <EarnButton tileset={tileset} />}
      {userData.completed && equippedTilesetId !== tileset.tileset_id && <EquipButton tileset={tileset} />}
      {options.showInventoryButton && <InventoryButton color={color} />}
    </>
  );
});

const OfferButtons = observer(function OfferButtons({ tileset, color }: TileInfoButtonsProps) {
  const { featureSource, tileset_id } = tileset;
  const customTilesStore = DependencyContainer.get(DomainStoreTypes.CustomTiles);
  const price = customTilesStore.getTileDesperateBuyPriceForTileset(tileset_id);
  const dialogController = useDialogController();
  const buy = async () => {
    // Taken on pressing and before the prompt, because a purchase would change what is missing.
    // The tracked amount is thus the one the player was offered.
    const missing = customTilesStore.getPaintRemainingForTileset(tileset_id);
    TilesTaxonomy.trackTileInfoDesperateBuyClicked(tileset_id, missing, featureSource);
    await DependencyContainer.get(ScreenStoreTypes.CustomTilesInventory).promptDesperateBuyForTileset(tileset_id);
    await dialogController?.dismiss();
  };
  return (
    <>
      <StandardPrimaryButton buttonSize="large" onPress={() => void buy()} style={styles.button}>
        <PriceLabel text={loc('store_buy')} price={price} />
      </StandardPrimaryButton>
      <DialogTextButton
        text={loc('lrm3_bundle_cancel_button')}
        textStyle={[styles.text, { color }]}
        wrapperProps={{ style: styles.way }}
      />
    </>
  );
});

/** To the event that awards the set, or to a game: any game brings paint. */
const EarnButton = observer(function EarnButton({ tileset }: { tileset: CustomTileModel }) {
  const { featureSource, tileset_id } = tileset;
  const dialogController = useDialogController();
  const events = DependencyContainer.find(ScreenStoreTypes.FlashEvent);
  const challenges = DependencyContainer.find(DomainStoreTypes.Challenges);
  // Needs both stores: without FlashEvent there is nobody to show the event, so event stays
  // undefined even if a challenge awards the set. A truthy event therefore proves that events
  // exists, and the label and the handler agree on it.
  const event = events && challenges?.getChallengeForFeatureEarnedTileset(tileset_id);
  const earn = async () => {
    // The dialog goes before anything else opens, so the event's dialog or the game does not come
    // up beneath it. Outside a dialog the controller is undefined and this step does nothing.
    await dialogController?.dismiss();
    TilesTaxonomy.trackTileInfoCTAClicked(tileset_id, featureSource);
    if (event) return events.showInfoDialog(event);
    return DependencyContainer.get(ScreenStoreTypes.DeepLink).handleParameters({
      qv_action: DeepLinkAction.Navigate,
      qv_screen: DeepLinkScreen.GameboardOrCreateGame,
    });
  };
  return (
    <StandardPrimaryButton buttonSize="large" onPress={() => void earn()} style={styles.button}>
      {loc(event ? 'lrm3_custom_tiles_view_event' : 'create_game_against_dialog_yes').toLocaleUpperCase()}
    </StandardPrimaryButton>
  );
});

const EquipButton = observer(function EquipButton({ tileset }: { tileset: CustomTileModel }) {
  // Without the frames there is only one inventory, and it speaks as the newer one does.
  const isNewer = DependencyContainer.find(ScreenStoreTypes.ProfileFrames)?.isProfileFramesV2 ?? true;
  const equip = () =>
    DependencyContainer.get(ScreenStoreTypes.CustomTiles).onTurnOnPressed(
      tileset.tileset_id,
      InventoryTaxonomy.inventoryIconDialog,
    );
  return (
    <StandardPrimaryButton buttonSize="large" onPress={equip} style={styles.button}>
      {loc(isNewer ? 'inventory_equip' : 'inventory_tileset_turn_on').toLocaleUpperCase()}
    </StandardPrimaryButton>
  );
});

const InventoryButton = observer(function InventoryButton({ color }: { color: string }) {
  const inventory = DependencyContainer.find(ScreenStoreTypes.Inventory);
  // Stands above the early return because React needs the same hooks in the same order on every
  // render, with or without an inventory.
  const dialogController = useDialogController();
  if (!inventory) return null;
  const open = async () => {
    await dialogController?.dismiss();
    // Waits for the dialog to go, then picks the route by the inventory's version: V2 has a screen
    // for custom tiles, otherwise findInventory supplies the target for the section of sets in
    // progress.
    await DependencyContainer.get(ServiceTypes.Navigation).navigate(
      inventory.isV2Enabled
        ? { routeName: NavigationRouteName.CustomTiles }
        : findInventory(CustomizationSection.InProgress),
    );
  };
  return (
    <DialogTextButton
      text={loc('tile_cta_show_in_inventory').toLocaleUpperCase()}
      textStyle={[styles.text, { color }]}
      onPress={() => void open()}
      wrapperProps={{ style: styles.way }}
    />
  );
});

/**
 * The text of 17 alone would be a small target, so each way out is at least 44 high.
 */
const styles = StyleSheet.create({
  button: { marginTop: 18 },
  way: { minHeight: 44, justifyContent: 'center', marginTop: 6 },
  text: { fontSize: 17 },
});
