import { observer } from 'mobx-react-lite';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { isAndroid } from '@/core/build/isAndroid';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { tabletLayout } from '../tabletLayout';

/** Whether the board reaches up behind the status bar. */
export const isGameboardFullScreen = () =>
  isAndroid() || DeviceInfoService.hasNotch() || DeviceInfoService.usesTabletUI();

/** Covers the board: the whole screen on phones, the part between games and side panel on a tablet held sideways. */
export const DialogGameboardContainer = observer(({ style, ...viewProps }: ViewProps) => {
  const tablet = tabletLayout();
  if (tablet && !tablet.isPortrait) {
    const place = {
      marginLeft: tablet.gamesBesideBoardWidth,
      width: tablet.tabletFullScreenWidth - tablet.gamesBesideBoardWidth - tablet.gameboardSidePanelWidth,
      height: tablet.tabletFullScreenHeight,
    };
    return <View pointerEvents="box-none" {...viewProps} style={[styles.besidePanel, place, style]} />;
  }
  const paddingTop = isGameboardFullScreen() ? 0 : DeviceInfoService.safeArea().top;
  return (
    <View pointerEvents="box-none" style={[styles.screen, { paddingTop }]}>
      <View pointerEvents="box-none" {...viewProps} style={styles.fill} />
    </View>
  );
});

const styles = StyleSheet.create({
  besidePanel: { alignSelf: 'flex-start', alignItems: 'center', justifyContent: 'center' },
  screen: { width: '100%', height: '100%' },
  fill: { flex: 1 },
});
