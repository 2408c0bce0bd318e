import { useState } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { motionTiming } from '../animation/easings';
import { RemoteImage, type RemoteImageProps } from '../pictures/RemoteImage';
import { StyleCache } from '../theme/StyleCache';
import { DividerColors, FontNames, MainColors, NeutralColors } from '../theme/tokens';

export interface ProfilePicProps {
  /** Without one, or when it cannot be loaded, the initial stands in its place. */
  profileImageUrl?: string | null | undefined;
  nameInitial: string;
  size: number;
  /** The colour of the ring around the picture. */
  borderColor?: string | undefined;
  borderWidth?: number | undefined;
  grayscale?: boolean | undefined;
  /** For a grey picture, both from 0 to 1. */
  grayscaleOpacity?: number | undefined;
  grayscaleDarkness?: number | undefined;
  /** The picture fades in once it is there. */
  animated?: boolean | undefined;
  onImageError?: (() => void) | undefined;
}

/** A player's round picture. */
export function ProfilePic({
  profileImageUrl,
  nameInitial,
  size,
  borderColor = NeutralColors.white,
  borderWidth = size < 40 ? 1.5 : 2,
  grayscale = false,
  grayscaleOpacity = 1,
  grayscaleDarkness = 0,
  animated = false,
  onImageError,
}: ProfilePicProps) {
  const [failedUrl, setFailedUrl] = useState<string>();
  const styles = styleCache.getOrCreateStyle(size, borderColor, borderWidth);
  const url = profileImageUrl === failedUrl ? undefined : profileImageUrl;
  const fail = () => {
    setFailedUrl(url ?? undefined);
    onImageError?.();
  };
  // Lists hold many pictures: one that is there, in its own colours, is a single view.
  if (url && !animated && !grayscale) return <RemoteImage uri={url} onError={fail} style={styles.circle} />;
  const Picture = animated ? FadingImage : RemoteImage;
  return (
    <View style={[styles.circle, grayscale && [styles.mixed, { opacity: grayscaleOpacity }]]}>
      {url ? (
        <Picture uri={url} onError={fail} style={styles.picture} />
      ) : (
        <Text aria-hidden style={styles.initial}>
          {nameInitial}
        </Text>
      )}
      {grayscale && <View style={styles.grey} />}
      {grayscale && grayscaleDarkness > 0 && <View style={[styles.dark, { opacity: grayscaleDarkness }]} />}
    </View>
  );
}

function FadingImage(props: RemoteImageProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  const show = () => Animated.timing(opacity, { toValue: 1, ...motionTiming('fade') }).start();
  return (
    <Animated.View style={{ opacity }}>
      <RemoteImage {...props} onLoad={show} />
    </Animated.View>
  );
}

const styleCache = new StyleCache((size: number, borderColor: string, borderWidth: number) => {
  const round = { borderRadius: size / 2 };
  return StyleSheet.create({
    circle: {
      ...round,
      width: size,
      height: size,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: MainColors.tileBackground,
      // The ring lies outside, so that the picture keeps its size; its back is that of a piece.
      boxShadow: `0 0 0 ${borderWidth}px ${borderColor}, 0 ${Math.min(borderWidth * 1.5, 3)}px 0 ${borderWidth}px ${DividerColors.grey}`,
    },
    /** What the grey mixes with ends here. */
    mixed: { isolation: 'isolate' },
    picture: { ...round, width: size, height: size },
    initial: {
      fontFamily: FontNames.tile,
      fontSize: size * 0.54,
      lineHeight: size * 0.66,
      color: MainColors.tileLetter,
      textAlign: 'center',
    },
    /** Takes the colours out of what lies below. */
    grey: { ...StyleSheet.absoluteFill, ...round, backgroundColor: NeutralColors.black, mixBlendMode: 'saturation' },
    dark: { ...StyleSheet.absoluteFill, ...round, backgroundColor: NeutralColors.black },
  });
});
