import type { ReactNode, Ref } from 'react';
import {
  Image,
  StyleSheet,
  View,
  type HostInstance,
  type ImageProps,
  type ImageStyle,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

export interface ImageBackgroundProps extends Omit<ImageProps, 'style' | 'src' | 'children'> {
  ref?: Ref<HostInstance>;
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  children?: ReactNode;
}

/** A picture behind its content. */
export const ImageBackground = ({ ref, style, imageStyle, children, ...props }: ImageBackgroundProps) => (
  <View ref={ref} style={style}>
    <Image {...props} style={[styles.image, imageStyle]} />
    {children}
  </View>
);

const styles = StyleSheet.create({ image: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' } });
