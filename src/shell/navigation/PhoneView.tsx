import type { ComponentType, Ref } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { DialogHost } from '@/ui/dialog/stack/DialogHost';
import { InlineNotificationContainer } from '@/ui/notices/InlineNotificationContainer';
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
  <View collapsable={false} style={styles.view} onLayout={rememberSize}>
    <RootNavigator ref={cacheNavigatorRef} onNavigationStateChange={onNavigationStateChange} />
    {embedOverlayContainers && (
      <>
        <DialogHost />
        <InlineNotificationContainer />
      </>
    )}
  </View>
);

const rememberSize = ({ nativeEvent }: LayoutChangeEvent) => {
  const { width, height } = nativeEvent.layout;
  if (!height) return;
  DeviceInfoService.setAppContainerHeight(height);
  DependencyContainer.get(ScreenStoreTypes.Tablet).setFullScreenDimensions({ width, height });
};

const styles = StyleSheet.create({ view: { flex: 1 } });
