import { Image, StyleSheet, View, type ImageProps, type ImageSourcePropType } from 'react-native';
import { AppInfoService } from '@/core/build/AppInfoService';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { Gradient, type GradientProps } from '../layout/Gradient';
import { layout } from '../theme/tokens';

/** A picture that low-end devices go without. */
export const LargeImage = (props: ImageProps) => (DeviceInfoService.isLowEndDevice() ? null : <Image {...props} />);

export interface HeaderProps extends Omit<GradientProps, 'colors' | 'locations' | 'start' | 'end'> {
  backgroundImage?: ImageSourcePropType | undefined;
  linearGradientStartColor?: string | undefined;
  linearGradientEndColor?: string | undefined;
}

const downwards = { start: { x: 1, y: 0 }, end: { x: 1, y: 1 } };
const rightwards = { start: { x: 0, y: 1 }, end: { x: 1, y: 1 } };

/** The band at the top of a feature's screen, with its content in a row. */
export const Header = ({
  backgroundImage,
  linearGradientStartColor = 'transparent',
  linearGradientEndColor = 'transparent',
  style,
  children,
  ...props
}: HeaderProps) => (
  <Gradient
    {...props}
    {...(AppInfoService.isLorimo2() ? downwards : rightwards)}
    colors={[linearGradientStartColor, linearGradientEndColor]}
    style={[styles.band, style]}
  >
    {backgroundImage && <LargeImage source={backgroundImage} resizeMode="cover" style={styles.image} />}
    <View style={styles.row}>{children}</View>
  </Gradient>
);

const styles = StyleSheet.create({
  band: { height: layout.kNavigationHeaderHeight, justifyContent: 'center' },
  image: { position: 'absolute', right: 0, bottom: 0, width: '100%', height: '100%' },
  row: { position: 'absolute', width: '100%', flexDirection: 'row', alignItems: 'center' },
});
