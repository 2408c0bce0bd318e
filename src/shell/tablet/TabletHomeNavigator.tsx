import { observer } from 'mobx-react-lite';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { boxShadows } from '@/ui/theme/tokens';
import { BelowBanner } from '../headers/BelowBanner';
import { TabletStackUnderlay } from './TabletStackUnderlay';
import { TabletStage } from './TabletStage';

/** Home with its tabs, and sideways a stage beside it, where secondary screens open. */
export const TabletHomeNavigator = observer(function TabletHomeNavigator({
  homeNavigator: HomeNavigator,
}: {
  homeNavigator: ComponentType;
}) {
  const {
    homeWidth: width,
    homeHeight: height,
    shouldShowSidePanel,
  } = DependencyContainer.get(ScreenStoreTypes.Tablet);
  const backgroundColor = SkuUtils.getColours().velvet[1];
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <View style={[styles.home, { width, height }]}>
        <BelowBanner>
          <HomeNavigator />
        </BelowBanner>
      </View>
      {shouldShowSidePanel && <TabletStage />}
      <TabletStackUnderlay />
    </View>
  );
});

const styles = StyleSheet.create({
  screen: { flex: 1 },
  home: { position: 'absolute', zIndex: 1, boxShadow: boxShadows.columnOnLeft },
});
