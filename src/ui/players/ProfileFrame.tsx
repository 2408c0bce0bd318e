import { Image, StyleSheet, type ImageSourcePropType } from 'react-native';
import { getFastImageSourceWithWebCacheControl } from '../pictures/remoteSources';
import { StyleCache } from '../theme/StyleCache';

interface ProfileFrameProps {
  source: ImageSourcePropType;
  /** The sizes of the picture inside, and of the frame itself. */
  pictureSize: number;
  size: number;
  onLoad?: (() => void) | undefined;
  onError?: (() => void) | undefined;
}

/** The frame that a player wears, around their picture. */
export const ProfileFrame = ({ source, pictureSize, size, onLoad, onError }: ProfileFrameProps) => (
  <Image
    source={getFastImageSourceWithWebCacheControl(source)}
    resizeMode="contain"
    onLoad={onLoad}
    onError={onError}
    style={styleCache.getOrCreateStyle(pictureSize, size).frame}
  />
);

const styleCache = new StyleCache((pictureSize: number, size: number) => {
  const overlap = (pictureSize - size) / 2;
  return StyleSheet.create({
    frame: { position: 'absolute', top: overlap, left: overlap, width: size, height: size, pointerEvents: 'none' },
  });
});
