/*
 * Fits a reward's picture undistorted into the box of its parent; the caller's style comes last
 * and can replace the full width and height.
 */
import { Image, type ImageSourcePropType, type ImageStyle, type StyleProp } from 'react-native';
import { getFastImageSourceWithWebCacheControl } from '../pictures/remoteSources';

interface RewardThumbnailProps {
  imageSource: ImageSourcePropType;
  style?: StyleProp<ImageStyle>;
}

/** The picture of a reward, as large as its box. */
export const RewardThumbnail = ({ imageSource, style }: RewardThumbnailProps) => (
  <Image
    source={getFastImageSourceWithWebCacheControl(imageSource)}
    resizeMode="contain"
    style={[{ width: '100%', height: '100%' }, style]}
  />
);
