import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { ErrorBoundary } from '@/ui/errors/ErrorBoundary';
import { VelvetGround } from '@/ui/layout/VelvetGround';
import { NextGameOnStage } from './featureParts';

/** What stands beside home while no screen is open there. */
export const TabletStage = observer(function TabletStage() {
  const {
    sidePanelLeftMargin: left,
    sidePanelWidth: width,
    sidePanelHeight: height,
  } = DependencyContainer.get(ScreenStoreTypes.Tablet);
  return (
    <View style={[styles.stage, { left, width, height }]}>
      <VelvetGround />
      <ErrorBoundary name="TabletStage">{NextGameOnStage.isRegistered() && <NextGameOnStage />}</ErrorBoundary>
    </View>
  );
});

const styles = StyleSheet.create({ stage: { position: 'absolute' } });
