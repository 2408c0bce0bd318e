/*
 * Lays a motionless picture of the opened box over the whole parent, centred and then shifted by
 * an offset worked out from the window height. Being still, BoxPicture shows the end of the
 * opening animation, and the layer lets touches through.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { mysteryBoxFooterPosition } from '@/ui/animation/rewardLayout';
import { BoxPicture } from './BoxPicture';

/** The opened box below the rewards of a page. */
export const MysteryBoxRewardsBoxFooter = ({ mysteryBoxAssetName }: { mysteryBoxAssetName: string | undefined }) => {
  const { x, y } = mysteryBoxFooterPosition(useWindowDimensions().height);
  return (
    <View style={[styles.layer, { transform: [{ translateX: x }, { translateY: y }] }]}>
      <BoxPicture isStill assetName={mysteryBoxAssetName} phase="open" style={styles.box} />
    </View>
  );
};

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  box: { width: 250, height: 250 },
});
