import type { ImageStyle, StyleProp } from 'react-native';
import { featurePart } from '../featurePart';

/** The picture of a package: the economy brings it. */
export const PackageThumbnail = featurePart<{ packageModel: object; style?: StyleProp<ImageStyle> }>(
  'PackageThumbnail',
);
