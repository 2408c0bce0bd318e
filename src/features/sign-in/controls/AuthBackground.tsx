import { type StyleProp, StatusBar, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { Gradient } from '@/ui/layout/Gradient';
import { LargeImageBackground } from '@/ui/layout/LargeImageBackground';

interface AuthBackgroundProps extends Pick<ViewProps, 'children'> {
  /** The screen has a header, which keeps clear of the status bar itself. */
  hasHeader?: boolean;
  /** The style of the content, which fills the safe area. */
  style?: StyleProp<ViewStyle>;
}

/** The edition's velvet, behind everything that a player sees before signing in. */
export const AuthBackground = ({ children, hasHeader = false, style }: AuthBackgroundProps) => {
  const { top, bottom } = DeviceInfoService.safeArea();
  return (
    <LargeImageBackground
      source={SkuUtils.getLoginBackgroundImage()}
      imageStyle={styles.image}
      style={styles.background}
    >
      <StatusBar barStyle="light-content" />
      <Gradient colors={SkuUtils.getLoginBackgroundGradient()} style={StyleSheet.absoluteFill} />
      <View style={[styles.content, { paddingTop: hasHeader ? 0 : top, paddingBottom: bottom }, style]}>
        {children}
      </View>
    </LargeImageBackground>
  );
};

const styles = StyleSheet.create({
  background: { flex: 1 },
  image: { width: '100%', height: '100%', resizeMode: 'cover' },
  content: { flex: 1 },
});
