/** What players are told of tile sets when they meet them first. */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { kMiddleContentStandardScaleAnimation } from '@/ui/overlay/standard/kMiddleContentStandardScaleAnimation';
import { OverlayElementLottie } from '@/ui/overlay/standard/OverlayElementLottie';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import './texts/tileDialogTexts';
import { TilesTaxonomy } from '../TilesTaxonomy';
import { favoritingAnimation, introductionAnimation, inventoryAnimation } from './tileAnimations';

const kFolder = 'lottie/';
/**
 * One array shared by the per-game and favourite dialogs. As it is made once, at module level, the
 * overlay gets the same reference at each render instead of a fresh array.
 */
const scaled = [kMiddleContentStandardScaleAnimation];

/**
 * The text and animation are all there is to it: this dialog records nothing when it mounts,
 * unlike the three below.
 */
export const CustomTilesFTUEDialog = observer(function CustomTilesFTUEDialog() {
  return (
    <StandardOverlay
      subtitle={loc('tile_ftue_title')}
      title={loc('tile_ftue_subtitle')}
      middleContent={
        <OverlayElementLottie source={introductionAnimation} imageAssetsFolder={kFolder} style={styles.introduction} />
      }
      message={loc('tile_ftue_message')}
      buttonText={loc('tile_ftue_button')}
    />
  );
});

export const CustomTilesPerGameFTUEDialog = observer(function CustomTilesPerGameFTUEDialog() {
  // Tracking sits in a mount effect because an observer may render again while it is open; in the
  // body, each of those renders would count as another view.
  useMountEffect(() => TilesTaxonomy.trackCustomTilesPerGameFTUEShown());
  return (
    <StandardOverlay
      subtitle={loc('lrm3_custom_tiles_per_game_ftue_title')}
      title={loc('lrm3_custom_tiles_per_game_ftue_subtitle')}
      middleContent={<Image source={Images.image_tiles_per_game} style={styles.perGame} />}
      message={loc('lrm3_custom_tiles_per_game_ftue_message')}
      buttonText={loc('lrm3_custom_tiles_per_game_ftue_button')}
      animationOverrides={scaled}
    />
  );
});

export const CustomTilesInventoryFTUEDialog = observer(function CustomTilesInventoryFTUEDialog() {
  // The introduction counts as seen once it appears, not when its button is pressed, so closing it
  // in another way makes no difference.
  useMountEffect(() => {
    TilesTaxonomy.trackInventoryFTUEViewed();
    DependencyContainer.get(ScreenStoreTypes.CustomTilesInventory).markInventoryFTUESeen();
  });
  return (
    <StandardOverlay
      title={loc('lrm3_custom_tiles_inventory_ftue_title_primary')}
      middleContent={
        <OverlayElementLottie source={inventoryAnimation} imageAssetsFolder={kFolder} style={styles.inventory} />
      }
      message={loc('lrm3_custom_tiles_inventory_ftue_message')}
      buttonText={loc('tile_ftue_button')}
    />
  );
});

export const CustomTilesFavoriteFTUEDialog = observer(function CustomTilesFavoriteFTUEDialog() {
  useMountEffect(() => TilesTaxonomy.trackFavoritingFTUEViewed());
  return (
    <StandardOverlay
      title={loc('lrm3_custom_tiles_favorite_ftue_title_primary')}
      middleContent={<OverlayElementLottie source={favoritingAnimation} style={styles.favourite} />}
      message={loc('lrm3_custom_tiles_favorite_ftue_message')}
      buttonText={loc('overlay_ftue_great')}
      animationOverrides={scaled}
    />
  );
});

/**
 * The keys are the names that callers pass to showFirstUseDialog, so renaming a component here
 * changes what they must ask for.
 */
export const firstUseDialogs = {
  CustomTilesFTUEDialog,
  CustomTilesPerGameFTUEDialog,
  CustomTilesInventoryFTUEDialog,
  CustomTilesFavoriteFTUEDialog,
};

/**
 * Taken from the record above, so a dialog added there can be asked for at once and a misspelt
 * name does not compile.
 */
export type FirstUseDialog = keyof typeof firstUseDialogs;

export function showFirstUseDialog(name: FirstUseDialog): void {
  // The capital letter matters: JSX takes a lower-case tag for a built-in element, not for a
  // variable that holds a component.
  const Dialog = firstUseDialogs[name];
  // The dialog store gets a function that makes the element, not the element itself.
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <Dialog />);
}

/**
 * The boxes of the three animations have the same measures as the canvases in tileAnimations, such
 * as 300 by 120 for the introduction. Change both together, or the drawing no longer fits its box
 * one to one.
 */
const styles = StyleSheet.create({
  introduction: { width: 300, height: 120 },
  perGame: { width: 300, height: 150 },
  inventory: { width: 240, height: 180 },
  favourite: { width: 200, height: 160 },
});
