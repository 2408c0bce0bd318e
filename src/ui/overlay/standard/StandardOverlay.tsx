/*
 * Assembles a whole overlay from one set of properties: background, tap area, header, middle,
 * footer, close button and inventory bar. Its content reaches back through `OverlayContext`: the
 * setters there change state in `useOverlayContext`, and the next render merges the overrides into
 * the properties before anything is drawn. The parts take their timing from the one sequence in
 * that context. `forceFlow` has to reach the close button, the tap area and the back button
 * handler alike, or one way out would stay open.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressArea } from '../../controls/PressArea';
import { DialogInventoryBar, hasBar, inventoryBarOverlap } from '../../dialog/DialogInventoryBar';
import { DialogBackButtonHandler } from '../../dialog/standard/DialogBackButtonHandler';
import { DialogTheme, DialogThemeContext, getDialogThemeContext } from '../../dialog/standard/DialogTheme';
import { usePressThenDismiss } from '../../dialog/standard/usePressThenDismiss';
import { useDialogController } from '../../dialog/stack/DialogContext';
import { DialogDismissWhenOffline } from '../../dialog/stack/DialogDismissWhenOffline';
import { OverlaySafeArea } from '../OverlaySafeArea';
import { StandardOverlayAnimation } from '../StandardOverlayAnimation';
import { OverlayAnimationSequence } from './OverlayAnimationSequence';
import { OverlayBackground } from './OverlayBackground';
import { OverlayCloseButton } from './OverlayCloseButton';
import { OverlayAlignmentContainer, OverlayMiddleContent, OverlayResizeContainer } from './overlayContainers';
import { OverlayContext } from './OverlayContext';
import { OverlayElement } from './OverlayElement';
import { OverlayElementAnimation } from './OverlayElementAnimation';
import { OverlayFooterContainer } from './OverlayFooterContainer';
import { OverlayHeaderContainer } from './OverlayHeaderContainer';
import { OverlayBodyText } from './overlayTexts';
import type { StandardOverlayProps } from './StandardOverlayProps';

/**
 * Made once for the module, so the context value keeps its identity and its consumers don't render
 * again with each overlay render.
 */
const theme = getDialogThemeContext(DialogTheme.Dark);

/** What the content has changed about its overlay. */
function useOverlayContext(props: StandardOverlayProps) {
  // Built from the properties of the first render and then kept: neither later properties nor
  // overrides replace the sequence.
  const [animationSequence] = useState(() => new OverlayAnimationSequence(props));
  // The context hands out the plain state setter, so each call replaces the previous overrides as
  // a whole. After `{ title }`, a call with `{ subtext }` brings the overlay's own title back.
  const [overrides, setOverrideProps] = useState<Partial<StandardOverlayProps>>({});
  const [areButtonsEnabled, setButtonsEnabled] = useState(true);
  const [areInteractionsEnabled, setInteractionsEnabled] = useState(true);
  // The handler is wrapped in an object because React takes a bare function given to a state
  // setter for an updater: it would call the handler at once and store its result.
  const [backgroundTap, setBackgroundTap] = useState<{ handler?: (() => unknown) | undefined }>({});
  // State setters are stable and the sequence is kept, so this value stays the same for the
  // overlay's lifetime. Content can have it as an effect dependency and call a setter there
  // without setting off a loop.
  const context = useMemo(
    () => ({
      animationSequence,
      setOverrideProps,
      setButtonsEnabled,
      setInteractionsEnabled,
      setBackgroundTapOverride: (handler: (() => unknown) | undefined) => setBackgroundTap({ handler }),
    }),
    [animationSequence],
  );
  return { context, overrides, areButtonsEnabled, areInteractionsEnabled, tapOverride: backgroundTap.handler };
}

/** Whatever an override leaves open stays as the overlay has it. */
const withOverrides = (
  props: StandardOverlayProps,
  overrides: Partial<StandardOverlayProps>,
): StandardOverlayProps => ({
  ...props,
  ...Object.fromEntries(Object.entries(overrides).filter(([, value]) => value !== undefined)),
});

/**
 * A full screen for one thing: something won, reached or new. Shown with `show` of the dialog store, described by its
 * properties alone. Its parts come in one after another.
 */
export const StandardOverlay = (ownProps: StandardOverlayProps) => {
  const { context, overrides, areButtonsEnabled, areInteractionsEnabled, tapOverride } = useOverlayContext(ownProps);
  // Everything below reads the merged properties, so content can also change `forceFlow` or
  // `onClosePress` while the overlay is open. Only `undefined` is left out: `{ title: undefined,
  // buttonText: null }` keeps the title but takes the button's text away.
  const props = withOverrides(ownProps, overrides);
  const { forceFlow = false, inventoryBarType, onClosePress } = props;
  const hasInventoryBar = hasBar(inventoryBarType);
  // The order is the stacking order. The tap area comes before the content and so lies under it,
  // and the `box-none` views between let touches in the gaps fall through to it. The header gets
  // `style={null}` because the spread would otherwise give it the style meant for the whole box.
  return (
    <OverlayContext value={context}>
      <DialogThemeContext value={theme}>
        <StandardOverlayAnimation pointerEvents={areInteractionsEnabled ? 'box-none' : 'none'} style={styles.screen}>
          <OverlayBackground gradient={props.backgroundGradientProps} />
          <BackgroundTap handler={tapOverride} forceFlow={forceFlow} onClosePress={onClosePress} />
          <OverlaySafeArea>
            <View pointerEvents="box-none" style={styles.area}>
              <OverlayResizeContainer style={props.style}>
                <OverlayHeaderContainer {...props} style={null} inventoryBarExists={hasInventoryBar} />
                <Middle {...props} />
                <OverlayFooterContainer
                  primaryButtonText={props.buttonText}
                  onPressPrimary={props.onPress}
                  primaryButtonProps={props.buttonProps}
                  secondaryButtonText={props.secondaryButtonText}
                  onPressSecondary={props.onPressSecondary}
                  buttonsEnabled={areButtonsEnabled}
                />
              </OverlayResizeContainer>
              {!forceFlow && (
                <OverlayCloseButton onPress={onClosePress} style={hasInventoryBar && { top: inventoryBarOverlap() }} />
              )}
            </View>
          </OverlaySafeArea>
          <DialogInventoryBar inventoryBarType={inventoryBarType} />
          {props.extraAbsoluteContent && (
            <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
              {props.extraAbsoluteContent}
            </View>
          )}
          <DialogBackButtonHandler forceFlow={forceFlow} onPress={onClosePress} />
          {props.onOfflineDismissal && <DialogDismissWhenOffline onDismissed={props.onOfflineDismissal} />}
        </StandardOverlayAnimation>
      </DialogThemeContext>
    </OverlayContext>
  );
};

/**
 * The container is there even with nothing in it: it takes the free height and so keeps the header
 * up and the footer down. The message is set apart by 20 only if something stands above it.
 */
const Middle = ({ middleContent, middleContentStyle, message }: StandardOverlayProps) => (
  <OverlayAlignmentContainer>
    {middleContent && (
      <OverlayElementAnimation element={OverlayElement.MiddleContent}>
        <OverlayMiddleContent style={middleContentStyle}>{middleContent}</OverlayMiddleContent>
      </OverlayElementAnimation>
    )}
    {message && (
      <OverlayElementAnimation element={OverlayElement.BodyText} style={middleContent ? styles.belowMiddle : null}>
        <OverlayBodyText>{message}</OverlayBodyText>
      </OverlayElementAnimation>
    )}
  </OverlayAlignmentContainer>
);

interface BackgroundTapProps extends Pick<StandardOverlayProps, 'onClosePress'> {
  /**
   * Comes from the content through the context; undefined restores the usual closing.
   */
  handler: (() => unknown) | undefined;
  forceFlow: boolean;
}

/** A tap beside the content closes the overlay, once all of it can be seen: the tap before was meant for the screen below. */
const BackgroundTap = ({ handler, forceFlow, onClosePress }: BackgroundTapProps) => {
  // May be undefined when there is no dialog around; a tap without a handler then does nothing.
  const dialogController = useDialogController();
  const close = usePressThenDismiss(onClosePress);
  const tap = () => {
    // The content's handler comes first and is bound by neither `forceFlow` nor the entry
    // animation. Closing needs both: the overlay may be left, and it is active, thus neither
    // coming in nor going out.
    if (handler) handler();
    else if (!forceFlow && dialogController?.isActive) close();
  };
  return <PressArea onPress={tap} style={StyleSheet.absoluteFill} />;
};

/**
 * `area` is what the close button's corner is measured from, as its parent; the scaled box is
 * centred in the same view.
 */
const styles = StyleSheet.create({
  screen: { width: '100%', height: '100%' },
  area: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  belowMiddle: { marginTop: 20 },
});
