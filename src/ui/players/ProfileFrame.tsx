import { Image, StyleSheet, type ImageSourcePropType, type ImageURISource } from 'react-native';
import { RemoteImage } from '../pictures/RemoteImage';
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
export const ProfileFrame = ({ source, pictureSize, size, onLoad, onError }: ProfileFrameProps) => {
  const { uri } = source as ImageURISource;
  const { frame } = styleCache.getOrCreateStyle(pictureSize, size);
  const props = { resizeMode: 'contain', onLoad, onError, style: frame } as const;
  return uri ? <RemoteImage {...props} uri={uri} /> : <Image {...props} source={source} />;
};

const styleCache = new StyleCache((pictureSize: number, size: number) => {
  const overlap = (pictureSize - size) / 2;
  return StyleSheet.create({
    frame: { position: 'absolute', top: overlap, left: overlap, width: size, height: size, pointerEvents: 'none' },
  });
});
