import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useMemo, useRef, useState } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { ErrorBoundary } from '../../errors/ErrorBoundary';
import { BackLayerContext, useHardwareBack } from '../../platform/BackButtonInterceptor';
import { BackLayer, openBackLayer } from '../../platform/hardwareBack';
import { holdBackground } from '../../platform/holdBackground';
import { BottomDialogUnderlay } from '../blockers/BottomDialogUnderlay';
import { coversScreen } from '../blockers/DialogGameboardContainer';
import { StackingDialogUnderlay } from '../blockers/StackingDialogUnderlay';
import { SurfacingStatus, type ContentSurfacingController } from './ContentSurfacingController';
import { DialogContext } from './DialogContext';
import { BlockerType } from './DialogRequestParams';

/** Draws the stack of dialogs over the app. Mounted once, above the root navigator. */
export const DialogHost = observer(() => {
  const { dialogsOnScreen } = DependencyContainer.get(ScreenStoreTypes.Dialog);
  const view = useRef<HostInstance>(null);
  const isBlocking = dialogsOnScreen.some(({ requestParams }) => coversScreen(requestParams.blockerType));
  useEffect(() => holdBackground(view.current, isBlocking), [isBlocking]);
  return (
    <View ref={view} pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      <BottomDialogUnderlay />
      {dialogsOnScreen.map((controller, index) => (
        <DialogLayer key={controller.key} dialogController={controller} index={index} />
      ))}
    </View>
  );
});

interface DialogLayerProps {
  dialogController: ContentSurfacingController;
  index: number;
}

const DialogLayer = observer(({ dialogController, index }: DialogLayerProps) => {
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
        <View
          aria-modal={backLayer.blocks}
          pointerEvents={dialogController.isAnimatingOut ? 'none' : 'box-none'}
          style={styles.layer}
        >
          <ErrorBoundary name="DialogHost" onError={() => dialogController.forceDismiss()}>
            <Content render={dialogController.render} />
          </ErrorBoundary>
        </View>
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
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
