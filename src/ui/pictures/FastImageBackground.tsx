import type { ReactNode } from 'react';
import {
  Image,
  StyleSheet,
  View,
  type ImageProps,
  type ImageStyle,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { getFastImageSourceWithWebCacheControl } from './remoteSources';

export interface FastImageBackgroundProps extends Omit<ImageProps, 'style' | 'src' | 'source' | 'children'> {
  source: NonNullable<ImageProps['source']>;
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  children?: ReactNode;
}

/** A remote picture behind its content. */
export const FastImageBackground = ({ source, style, imageStyle, children, ...props }: FastImageBackgroundProps) => (
  <View style={style}>
    <Image {...props} source={getFastImageSourceWithWebCacheControl(source)} style={[styles.image, imageStyle]} />
    {children}
  </View>
);

const styles = StyleSheet.create({ image: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' } });
