import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { ErrorBoundary } from '../../errors/ErrorBoundary';
import { BackLayerContext, useHardwareBack } from '../../platform/BackButtonInterceptor';
import { BackLayer, openBackLayer } from '../../platform/hardwareBack';
import { Reachable } from '../../platform/Reachable';
import { BottomDialogUnderlay } from '../blockers/BottomDialogUnderlay';
import { coversScreen } from '../blockers/DialogGameboardContainer';
import { StackingDialogUnderlay } from '../blockers/StackingDialogUnderlay';
import { SurfacingStatus, type ContentSurfacingController } from './ContentSurfacingController';
import { DialogContext } from './DialogContext';
import { BlockerType } from './DialogRequestParams';

/** Whether one of these dialogs covers the screens, or another dialog that dims the same part of them. */
const isCoveredBy = (dialogs: readonly ContentSurfacingController[], own = BlockerType.None): boolean =>
  dialogs.some(
    ({ requestParams: { blockerType } }) =>
      coversScreen(blockerType) || (own !== BlockerType.None && blockerType === own),
  );

/** Draws the stack of dialogs over the app. Mounted once, above the root navigator. */
export const DialogHost = observer(() => {
  const { dialogsOnScreen } = DependencyContainer.get(ScreenStoreTypes.Dialog);
  return (
    <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      <BottomDialogUnderlay />
      {dialogsOnScreen.map((controller, index) => (
        <DialogLayer key={controller.key} dialogController={controller} index={index} />
      ))}
    </View>
  );
});

/** The screens: neither keys nor readers press there while a dialog covers them. */
export const BehindDialogs = observer(function BehindDialogs({ children }: { children: ReactNode }) {
  const { dialogsOnScreen } = DependencyContainer.get(ScreenStoreTypes.Dialog);
  return (
    <Reachable isCovered={isCoveredBy(dialogsOnScreen)} style={styles.screens}>
      {children}
    </Reachable>
  );
});

interface DialogLayerProps {
  dialogController: ContentSurfacingController;
  index: number;
}

const DialogLayer = observer(({ dialogController, index }: DialogLayerProps) => {
  const { dialogsOnScreen } = DependencyContainer.get(ScreenStoreTypes.Dialog);
  const above = dialogsOnScreen.slice(index + 1).filter(({ isAnimatingOut }) => !isAnimatingOut);
  const context = useMemo(() => ({ dialogController, index }), [dialogController, index]);
  const [backLayer] = useState(() => new BackLayer(dialogController.requestParams.blockerType !== BlockerType.None));
  useEffect(() => {
    dialogController.changeStatus(SurfacingStatus.AnimatingIn);
    return openBackLayer(backLayer);
  }, [dialogController, backLayer]);
  return (
    <DialogContext value={context}>
      <BackLayerContext value={backLayer}>
        <StackingDialogUnderlay />
        <Reachable
          isCovered={isCoveredBy(above, dialogController.requestParams.blockerType)}
          aria-modal={backLayer.blocks}
          pointerEvents={dialogController.isAnimatingOut ? 'none' : 'box-none'}
          style={styles.layer}
        >
          <ErrorBoundary name="DialogHost" onError={() => dialogController.forceDismiss()}>
            <Content render={dialogController.render} />
          </ErrorBoundary>
        </Reachable>
        {backLayer.blocks && <EarlyPresses />}
      </BackLayerContext>
    </DialogContext>
  );
});

/** Milliseconds. An earlier press was meant for what stood there before the dialog. */
const kUnseenTime = 300;

/** Lies over a new dialog and takes the presses that were meant for what stood there before, or a double tap would close it. */
const EarlyPresses = () => {
  const [isUnseen, setIsUnseen] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsUnseen(false), kUnseenTime);
    return () => clearTimeout(timer);
  }, []);
  useHardwareBack(() => isUnseen);
  // Devices leave out a view as plain as this one if they may.
  return isUnseen && <View testID="early-presses" collapsable={false} style={StyleSheet.absoluteFill} />;
};

/** A component of its own, so that what `render` reads redraws the content and not the layer. */
const Content = observer(({ render }: { render: () => ReactNode }) => render());

const styles = StyleSheet.create({
  screens: { flex: 1 },
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
