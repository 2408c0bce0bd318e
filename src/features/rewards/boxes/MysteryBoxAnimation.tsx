import { Image, StyleSheet, View } from 'react-native';
import { ZoomInView } from '@/ui/animation/ZoomInView';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { BoxPicture } from './BoxPicture';
import { MysteryBoxUtils } from './MysteryBoxUtils';

interface MysteryBoxAnimationProps {
  assetName: string | undefined;
  /** The other boxes that are opened with the first, by their names. */
  others: readonly (string | undefined)[];
  onAnimationFinished: () => unknown;
}

/** Milliseconds: the fall, and a breath before it opens. */
const kShown = 1300;

/** A box that lands and waits. Of several the first stands in front. */
export const MysteryBoxAnimation = ({ assetName, others, onAnimationFinished }: MysteryBoxAnimationProps) => {
  useMountEffect(() => {
    const timer = setTimeout(onAnimationFinished, kShown);
    return () => clearTimeout(timer);
  });
  return (
    <View style={styles.stage}>
      {others.slice(0, 2).map((other, index) => (
        <ZoomInView
          key={index}
          animationConfig={{ delay: 250 + 120 * index, duration: 300 }}
          style={[styles.other, index ? styles.right : styles.left]}
        >
          <Image
            source={MysteryBoxUtils.getImageForMysteryBoxWithAssetName(other)}
            resizeMode="contain"
            style={styles.picture}
          />
        </ZoomInView>
      ))}
      <BoxPicture assetName={assetName} phase="start" style={styles.box} />
    </View>
  );
};

const styles = StyleSheet.create({
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  box: { width: 300, height: 300, maxWidth: '100%' },
  other: { position: 'absolute', top: '50%', width: 110, height: 100, marginTop: -70 },
  left: { left: '4%' },
  right: { right: '4%' },
  picture: { width: '100%', height: '100%' },
});
