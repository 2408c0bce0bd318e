/*
 * Celebrates a finished tile set in an overlay and offers to equip it at once. The dialog looks up
 * the set's name, rarity and source in the custom tiles store, and Reveal draws the tile with its
 * first letter amid the light effects. The effects are stacked by their order in the markup:
 * confetti behind the tile, the lights and the burst in front of it. With reduced motion the tile
 * appears without them.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { ScreenSize } from '@/core/device/ScreenSize';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { FeatureSource } from '@/features/economy';
import { ZoomInView } from '@/ui/animation/ZoomInView';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { particlesAnimation } from '@/ui/overlay/lottie/particlesAnimation';
import { OverlayElementLottie } from '@/ui/overlay/standard/OverlayElementLottie';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import './texts/tileDialogTexts';
import { TileLetter } from '../controls/TileLetter';
import { TilesTaxonomy } from '../TilesTaxonomy';
import { featuredTileAnimation, revealAnimation } from './tileAnimations';

/** After the burst of light, in milliseconds. */
const kTileDelay = 250;

/** A tile set is complete. */
export const CustomTilesCompletionDialog = observer(function CustomTilesCompletionDialog({
  customTileId,
}: {
  customTileId: string;
}) {
  const customTilesStore = DependencyContainer.get(DomainStoreTypes.CustomTiles);
  const tileset = customTilesStore.getStaticDataForTileset(customTileId);
  // Looked up from the static data, which may be undefined here. The source below allows for that
  // too.
  const name = customTilesStore.getNameForTileset(tileset);
  // Other features give all its tiles at once: nobody has collected paint for them.
  const isWhole = (tileset?.featureSource ?? FeatureSource.None) !== FeatureSource.None;
  // The tracking call goes first and does not depend on how equipping ends, as nothing waits for
  // that promise.
  const equip = () => {
    TilesTaxonomy.trackTilesetEquippedFromReward(customTileId);
    void DependencyContainer.get(DomainStoreTypes.CustomTiles).equipTileset({ tileset_id: customTileId });
  };
  return (
    <StandardOverlay
      subtitle={customTilesStore.getRarityTitleForTileset(customTileId)}
      title={sprintf(loc('tile_complete_title'), name)}
      middleContent={<Reveal tilesetId={customTileId} letter={name[0]} />}
      message={loc(isWhole ? 'tile_complete_question' : 'tile_complete_message')}
      buttonText={loc('inventory_equip')}
      onPress={equip}
    />
  );
});

/** Light, and out of it the finished tile. */
function Reveal({ tilesetId, letter }: { tilesetId: string; letter: string | undefined }) {
  // Takes away the Lottie layers only. The tile keeps its ZoomInView and its delay in either case.
  const isStill = isMotionReduced();
  return (
    <View style={styles.centre}>
      {!isStill && <OverlayElementLottie source={particlesAnimation} resizeMode="cover" style={styles.confetti} />}
      <ZoomInView isActive animationConfig={{ delay: kTileDelay }}>
        <TileLetter customTilesetId={tilesetId} letter={letter} tileSize={kTile} />
      </ZoomInView>
      {!isStill && (
        <>
          <OverlayElementLottie loop source={featuredTileAnimation} style={styles.lights} />
          <OverlayElementLottie source={revealAnimation} style={styles.reveal} />
        </>
      )}
    </View>
  );
}

const [kCentre, kTile, kLights] = [200, 150, 250] as const;
/**
 * Measured once, when the module loads, so the burst keeps this size afterwards.
 */
const kReveal = ScreenSize.windowHeight();
/**
 * Centres a square on the stage of 200, whatever its size. The lights of 250 get (200 - 250) / 2 =
 * -25 for left and top, so they stick out by 25 on each side. Being absolute, they do not push the
 * tile away.
 */
const over = (size: number) =>
  ({ position: 'absolute', width: size, height: size, left: (kCentre - size) / 2, top: (kCentre - size) / 2 }) as const;

const styles = StyleSheet.create({
  centre: { alignItems: 'center', justifyContent: 'center', width: kCentre, height: kCentre },
  confetti: { ...over(375), height: 375, pointerEvents: 'none' },
  lights: { ...over(kLights), pointerEvents: 'none' },
  reveal: { ...over(kReveal), pointerEvents: 'none' },
});
