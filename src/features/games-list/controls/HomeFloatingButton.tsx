import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { SkuFeature } from '@/ui/edition/SkuFeature';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { useDependency } from '@/ui/hooks/useDependency';
import { FloatingButton } from '../slots';

/** Whether home has the button at all. Where it does not, the list has one of its own. Observable. */
export const hasFloatingButton = (): boolean =>
  SkuUtils.isFeatureEnabled(SkuFeature.FAB) &&
  (!DeviceInfoService.usesTabletUI() || DependencyContainer.get(ScreenStoreTypes.Tablet).shouldShowFab);

/** Lies over the whole of home: what it opens covers the header too. Without a network no game can begin. */
export const HomeFloatingButton = observer(function HomeFloatingButton() {
  const { isOnline } = useDependency(DomainStoreTypes.Connectivity);
  if (!isOnline || !hasFloatingButton()) return null;
  return (
    <View style={styles.home}>
      <FloatingButton />
    </View>
  );
});

const styles = StyleSheet.create({ home: { ...StyleSheet.absoluteFill, zIndex: 2, pointerEvents: 'box-none' } });
