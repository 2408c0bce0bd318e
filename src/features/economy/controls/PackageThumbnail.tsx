/*
 * Draws a package's picture from a name, which getPackageImage turns into an image source.
 */
import { observer } from 'mobx-react-lite';
import { Image, type ImageStyle, type StyleProp, StyleSheet } from 'react-native';
import { getPackageImage } from './productImages';

interface PackageThumbnailProps {
  /**
   * Only the picture's name is needed, so any object with this field will do.
   */
  packageModel?: { readonly thumbnail_image?: string | undefined } | undefined;
  /** Counts before the package's own. */
  thumbnailImage?: string | undefined;
  /**
   * Applied after the full width and height, so a caller can set another size.
   */
  style?: StyleProp<ImageStyle>;
}

/** The picture of a package, as large as its box. */
const PackageThumbnail = observer(({ packageModel, thumbnailImage, style }: PackageThumbnailProps) => (
  <Image
    source={getPackageImage(thumbnailImage ?? packageModel?.thumbnail_image)}
    resizeMode="contain"
    style={[styles.whole, style]}
  />
));
export default PackageThumbnail;

const styles = StyleSheet.create({ whole: { width: '100%', height: '100%' } });
