/*
 * Places one picture beside the road and hands its animations to ScrollAnimationView. The scroll
 * data that comes in describes the books' part of the stretch, so it is first narrowed to the
 * picture's own box, which the same top margin then positions.
 */
import { memo, useMemo } from 'react';
import { Image, StyleSheet, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { type AnimatedElement, AnimatedElementLocation } from '../genres/GenreDefinition';
import type { ScrollData } from '../scrollAnimations';
import { ScrollAnimationView } from './ScrollAnimationView';

const { Left, Right } = AnimatedElementLocation;

/**
 * The side margin counts only at the left or right edge; a centred element ignores it.
 */
function placeOf({ location, sideMargin = 0 }: AnimatedElement): ViewStyle {
  if (location === Left) return { left: sideMargin };
  return location === Right ? { right: sideMargin } : { alignSelf: 'center' };
}

/** Something beside the road. `scrollData` is that of the books that it stands among. */
export const GenreAnimatedElement = memo(function GenreAnimatedElement({
  element,
  scrollData,
}: {
  element: AnimatedElement;
  scrollData: ScrollData;
}) {
  const { height, image, imageShift = 0, scrollAnimationConfig, topMargin, width } = element;
  // The origin becomes that of the picture: with the books at 300 and a margin of 200 it is 500.
  // The object stays the same between renders while its inputs do.
  const ownData = useMemo(
    () => ({ ...scrollData, cellHeight: height, cellOriginY: scrollData.cellOriginY + topMargin }),
    [height, scrollData, topMargin],
  );
  return (
    <ScrollAnimationView
      config={scrollAnimationConfig}
      scrollData={ownData}
      style={[styles.place, placeOf(element), { top: topMargin, width, height }]}
    >
      <Image source={Images[image]} style={imageShift !== 0 && { transform: [{ translateX: imageShift }] }} />
    </ScrollAnimationView>
  );
});

const styles = StyleSheet.create({ place: { position: 'absolute', pointerEvents: 'none' } });
