import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { ZoomInView } from '@/ui/animation/ZoomInView';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { BoxPicture } from './BoxPicture';
import { MysteryBoxUtils } from './MysteryBoxUtils';

interface MysteryBoxAnimationProps {
  assetName: string | undefined;
  isOpen: boolean;
  /** The other boxes that are opened with the first, by their names. */
  others: readonly (string | undefined)[];
  onAnimationFinished: () => unknown;
}

/** Milliseconds: the fall, and a breath before it opens. */
const kShown = 1300;

/** In points: below it there is no room for everything at its full size. */
export const kLowWindow = 700;

/** Rewards need room above it. */
export const boxSize = (windowHeight: number): number => (windowHeight < kLowWindow ? 190 : 300);

/** A box that lands, waits and opens. Of several the first stands in front. */
export const MysteryBoxAnimation = ({ assetName, isOpen, others, onAnimationFinished }: MysteryBoxAnimationProps) => {
  const { height } = useWindowDimensions();
  useMountEffect(() => {
    const timer = setTimeout(onAnimationFinished, kShown);
    return () => clearTimeout(timer);
  });
  return (
    <View style={[styles.stage, { height: boxSize(height) }]}>
      {!isOpen &&
        others.slice(0, 2).map((other, index) => (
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
      <BoxPicture assetName={assetName} phase={isOpen ? 'open' : 'start'} style={styles.box} />
    </View>
  );
};

const styles = StyleSheet.create({
  stage: { alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  box: { height: '100%', aspectRatio: 1 },
  other: { position: 'absolute', top: '50%', width: 110, height: 100, marginTop: -70 },
  left: { left: '4%' },
  right: { right: '4%' },
  picture: { width: '100%', height: '100%' },
});
