import { observer } from 'mobx-react-lite';
import type { ComponentType, Ref } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { featurePart } from '@/ui/featurePart';
import { BehindDialogs, DialogHost } from '@/ui/dialog/stack/DialogHost';
import { InlineNotificationContainer } from '@/ui/notices/InlineNotificationContainer';
import { tellOfTouch } from '@/ui/platform/touches';
import type { RootNavigatorProps } from './createRootNavigator';
import type { Navigator } from './NavigationService';

interface PhoneViewProps {
  readonly RootNavigator: ComponentType<RootNavigatorProps>;
  readonly onNavigationStateChange: () => void;
  readonly cacheNavigatorRef: Ref<Navigator>;
  /** Whether dialogs and notices are drawn here rather than by the native part's own view. */
  readonly embedOverlayContainers: boolean;
}

/** The outermost view: the screens, and over them what belongs to none. */
export const PhoneView = ({
  RootNavigator,
  onNavigationStateChange,
  cacheNavigatorRef,
  embedOverlayContainers,
}: PhoneViewProps) => (
  <View collapsable={false} onStartShouldSetResponderCapture={tellOfTouch} style={styles.view} onLayout={rememberSize}>
    <BehindDialogs>
      <RootNavigator ref={cacheNavigatorRef} onNavigationStateChange={onNavigationStateChange} />
    </BehindDialogs>
    {embedOverlayContainers && (
      <>
        <DialogHost />
        <InlineNotificationContainer />
      </>
    )}
    <DevelopersOverlay />
  </View>
);

/** What developers see over every screen; their menu registers it. */
export const PerformanceOverlay = featurePart('PerformanceOverlay');

const DevelopersOverlay = observer(function DevelopersOverlay() {
  const { performanceOverlayEnabled } = DependencyContainer.get(DomainStoreTypes.Performance);
  return performanceOverlayEnabled && <PerformanceOverlay />;
});

const rememberSize = ({ nativeEvent }: LayoutChangeEvent) => {
  const { width, height } = nativeEvent.layout;
  if (!height) return;
  DeviceInfoService.setAppContainerHeight(height);
  DependencyContainer.get(ScreenStoreTypes.Tablet).setFullScreenDimensions({ width, height });
};

const styles = StyleSheet.create({ view: { flex: 1 } });
