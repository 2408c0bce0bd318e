import { View, type StyleProp, type ViewStyle } from 'react-native';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';

/** Keeps what stands above it clear of the home indicator. */
export const BottomSafeAreaSpacerView = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[{ height: DeviceInfoService.safeArea().bottom }, style]} />
);
