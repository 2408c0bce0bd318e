import { type ReactNode, useEffect, useState } from 'react';
import { type ImageProps, StyleSheet, View } from 'react-native';
import { Gradient, type GradientProps } from '../../layout/Gradient';
import { FastImageWithFailureView } from '../../pictures/FastImageWithFailureView';
import type { GradientOptions } from '../../theme/linearGradient';
import { PrimaryColors } from '../../theme/tokens';
import { kCardBorderRadius } from '../dialogConstants';

/** How long the card waits for its picture, in milliseconds: the player must not stay behind an empty one. */
const kPatience = 3000;

export interface DialogBackgroundImageProps extends Omit<ImageProps, 'source' | 'children'> {
  backgroundImage?: ImageProps['source'];
  /** Shown while, and where, there is no picture. */
  backgroundImagePlaceholderColor?: string;
  /** Behind the picture, or instead of it. */
  backgroundGradientProps?: GradientOptions & Pick<GradientProps, 'colors'>;
  children?: ReactNode;
}

/** The background of a whole card. The card's content waits for the picture, but not for ever. */
export const DialogBackgroundImage = ({
  backgroundImage,
  backgroundImagePlaceholderColor: backgroundColor = PrimaryColors.denim,
  backgroundGradientProps,
  children,
  ...imageProps
}: DialogBackgroundImageProps) => {
  const [isWaiting, setIsWaiting] = useState(Boolean(backgroundImage));
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    if (!isWaiting) return undefined;
    const timer = setTimeout(() => {
      setIsLate(true);
      setIsWaiting(false);
    }, kPatience);
    return () => clearTimeout(timer);
  }, [isWaiting]);

  const placeholder = <View style={[styles.layer, { backgroundColor }]} />;
  const stopWaiting = () => setIsWaiting(false);
  return (
    <>
      {backgroundGradientProps && <Gradient {...backgroundGradientProps} style={styles.layer} />}
      {isLate && placeholder}
      {backgroundImage && (
        <FastImageWithFailureView
          resizeMode="cover"
          {...imageProps}
          source={backgroundImage}
          failureView={placeholder}
          onLoad={stopWaiting}
          onError={stopWaiting}
          style={styles.layer}
        />
      )}
      {!isWaiting && children}
    </>
  );
};

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, width: '100%', height: '100%', borderRadius: kCardBorderRadius },
});
