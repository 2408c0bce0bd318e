import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { requireNativeComponent, StyleSheet, View, type ViewProps } from 'react-native';
import { isAndroid } from '@/core/build/isAndroid';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { isGameboardFullScreen } from '@/ui/dialog/blockers/DialogGameboardContainer';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { BoardPresence } from './BoardPresence';

/** On Android the native part draws the board under the script's screen. */
const NativeGameboard = isAndroid() ? undefined : requireNativeComponent<ViewProps>('Gameboard');

/** The place of the native board among the screens. */
export default observer(function GameboardScreen() {
  const navigation = useNavigation();
  useMountEffect(() => new BoardPresence().begin(navigation));
  const { deep: backgroundColor } = SkuUtils.getColours();
  const belowStatusBar = { paddingTop: DeviceInfoService.safeArea().top, backgroundColor };
  return (
    <View testID="gameboard-screen" style={[styles.screen, !isGameboardFullScreen() && belowStatusBar]}>
      {NativeGameboard && <NativeGameboard style={styles.screen} />}
    </View>
  );
});

const styles = StyleSheet.create({ screen: { flex: 1 } });
