import { observer } from 'mobx-react-lite';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { isAndroid } from '@/core/build/isAndroid';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { BlockerType } from '../stack/DialogRequestParams';
import { tabletLayout } from '../tabletLayout';

/** Whether the board reaches up behind the status bar. */
export const isGameboardFullScreen = () =>
  isAndroid() || DeviceInfoService.hasNotch() || DeviceInfoService.usesTabletUI();

/** On a tablet the board's own layers leave the games and screens beside it to the player. */
export function coversScreen(blockerType: BlockerType = BlockerType.Standard): boolean {
  const tablet = tabletLayout();
  const isBesideBoard = tablet && (blockerType === BlockerType.SidePanel || !tablet.isPortrait);
  return blockerType === BlockerType.Standard || (blockerType !== BlockerType.None && !isBesideBoard);
}

interface DialogGameboardContainerProps extends ViewProps {
  /** What lies behind the dialog, where it can also stand over the side panel. */
  blockerType?: BlockerType;
}

/** Covers the board: the whole screen on phones, the part between games and side panel on a tablet held sideways. */
export const DialogGameboardContainer = observer(function DialogGameboardContainer({
  blockerType,
  style,
  ...viewProps
}: DialogGameboardContainerProps) {
  const tablet = tabletLayout();
  const isOverPanel = blockerType === BlockerType.SidePanel;
  if (tablet && (isOverPanel || !tablet.isPortrait)) {
    const { gameboardSidePanelWidth, gamesBesideBoardWidth, sidePanelLeftMargin, tabletFullScreenWidth } = tablet;
    const [left, right] = isOverPanel ? [sidePanelLeftMargin, 0] : [gamesBesideBoardWidth, gameboardSidePanelWidth];
    const place = {
      marginLeft: left,
      width: tabletFullScreenWidth - left - right,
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
