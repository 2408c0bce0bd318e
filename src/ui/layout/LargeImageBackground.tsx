import { StyleSheet, View } from 'react-native';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { ImageBackground, type ImageBackgroundProps } from '../pictures/ImageBackground';
import { editions, PrimaryColors } from '../theme/tokens';
import { Gradient, type GradientProps } from './Gradient';

interface LargeImageBackgroundProps extends ImageBackgroundProps {
  /** Changes the gradient that low-end devices show. */
  linearGradientProps?: Partial<GradientProps> | undefined;
}

/** A picture behind its content; low-end devices load none and show a gradient. */
export function LargeImageBackground({ linearGradientProps, ...props }: LargeImageBackgroundProps) {
  if (!DeviceInfoService.isLowEndDevice()) return <ImageBackground {...props} />;
  const { style, imageStyle, children } = props;
  const { width, height } = StyleSheet.flatten(style) ?? {};
  return (
    <View style={style}>
      <Gradient
        colors={[PrimaryColors.denim, editions.lrm3.accent]}
        start={{ x: 0, y: 1 }}
        end={{ x: 1, y: 1 }}
        style={[StyleSheet.absoluteFill, { width, height }, imageStyle as GradientProps['style']]}
        {...linearGradientProps}
      />
      {children}
    </View>
  );
}
