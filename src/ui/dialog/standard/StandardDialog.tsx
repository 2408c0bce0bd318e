import type { ReactElement, ReactNode } from 'react';
import { type ImageSourcePropType, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { easings } from '../../animation/easings';
import { useMountEffect } from '../../hooks/useMountEffect';
import { DialogFadingAnimation } from '../animations/dialogAnimations';
import { kDialogTitleTopMarginWithTopOverflow, kDialogTopOverflowContentMaxHeight } from '../dialogConstants';
import { DialogInventoryBar, hasBar, type InventoryBarType } from '../DialogInventoryBar';
import { DialogDismissWhenOffline } from '../stack/DialogDismissWhenOffline';
import type { ButtonBaseProps } from './ButtonBase';
import { DialogBackButtonHandler } from './DialogBackButtonHandler';
import { DialogBackground, type DialogBackgroundProps } from './DialogBackground';
import { type ButtonType, DialogButtonSection } from './DialogButtonSection';
import { StandardDialogCloseButton } from './DialogCloseButton';
import {
  DialogElement,
  DialogElementAnimation,
  type DialogElementAnimationParams,
  StandardDialogContext,
} from './DialogElementAnimation';
import { DialogScroller } from './DialogScroller';
import { DialogStage } from './DialogStage';
import {
  DialogMiddleSection,
  DialogTextSection,
  kSectionBottomMargin,
  kTextSectionTopMargin,
} from './DialogTextSection';
import { type DialogTheme, DialogThemeContext, getDialogThemeContext } from './DialogTheme';
import { extractBreadcrumbString } from './extractBreadcrumbString';

export interface StandardDialogProps extends Omit<DialogBackgroundProps, 'children'> {
  title?: ReactNode;
  message?: ReactNode;
  /** A ribbon above the title. */
  bannerText?: ReactNode;
  bannerImageSource?: ImageSourcePropType;
  /** Stands in for title, message and ribbon. */
  TextSection?: ReactElement;
  /** More room above the texts, or less. */
  titleTopMargin?: number;

  /** Art over the card's top edge, half above it; at most `kDialogTopOverflowContentMaxHeight` by `…MaxWidth`. */
  topOverflowContent?: ReactNode;
  topOverflowContentHeight?: number;

  middleContent?: ReactNode;
  middleContentStyle?: StyleProp<ViewStyle>;

  /** A button closes the dialog after its handler has run, unless its properties hold `keepOpenOnPress`. */
  buttonText?: ReactNode;
  onPress?: ButtonBaseProps['onPress'] | null;
  buttonProps?: ButtonBaseProps;
  secondaryButtonText?: ReactNode;
  onPressSecondary?: ButtonBaseProps['onPress'] | null;
  secondaryButtonType?: ButtonType;
  secondaryButtonProps?: ButtonBaseProps;
  /** Runs before the close button, or the hardware back button, closes the dialog. */
  onClosePress?: () => unknown;
  /** The player leaves through the buttons only. */
  forceFlow?: boolean;

  /** For the texts and the close button. */
  topTheme?: DialogTheme;
  /** For the middle and the buttons. */
  bottomTheme?: DialogTheme;

  inventoryBarType?: InventoryBarType;
  /** A ready-made bar instead. */
  inventoryBar?: ReactNode;
  /** Beside the card's own layout, placed by its own absolute style relative to the card. */
  extraAbsoluteContent?: ReactNode;
  /** The dialog closes when the device goes offline, and this runs first. */
  onOfflineDismissal?: () => void;
  debugBreadcrumbName?: string;
}

/** The card springs in as a whole; then its art pops up and the way out appears. */
const elementAnimations: Record<DialogElement, DialogElementAnimationParams> = {
  [DialogElement.TopOverflowContent]: { fade: true, scale: true, entryDelay: 120, entryDuration: 380 },
  [DialogElement.CloseButton]: { fade: true, entryDelay: 250, entryDuration: 250, entryEasing: easings.linear },
};
const standardDialogContext = {
  animationSequence: { getAnimationParams: (element: DialogElement) => elementAnimations[element] },
};

/** The card of most confirmations, notices and small choices: show it with `show` of the dialog store. */
export const StandardDialog = (props: StandardDialogProps) => {
  const { topOverflowContent, forceFlow = false, onClosePress } = props;
  const loggingService = DependencyContainer.get(ServiceTypes.Logging);
  useMountEffect(() => {
    const name = props.debugBreadcrumbName ?? 'StandardDialog';
    loggingService.leaveBreadcrumb(name, { title: extractBreadcrumbString(props.title) });
    return () => loggingService.leaveBreadcrumb(`${name} closed`);
  });

  const artHeight = props.topOverflowContentHeight ?? (topOverflowContent ? kDialogTopOverflowContentMaxHeight : 0);
  const artOverlap = artHeight / 2;
  const canScroll = Boolean(props.middleContent) || !props.TextSection;
  const isArtAboveTexts = Boolean(topOverflowContent) && !props.TextSection;
  // Under art the texts begin where those of a dialog with a header do.
  const titleTopMargin =
    props.titleTopMargin ?? (isArtAboveTexts ? kDialogTitleTopMarginWithTopOverflow - kTextSectionTopMargin : 0);

  const hasInventoryBar = Boolean(props.inventoryBar) || hasBar(props.inventoryBarType);
  return (
    <StandardDialogContext value={standardDialogContext}>
      <DialogStage artOverlap={artOverlap} hasInventoryBar={hasInventoryBar} canScroll={canScroll}>
        <DialogBackground
          style={[canScroll && styles.shrinking, props.style]}
          BackgroundWrapper={props.BackgroundWrapper}
          borderColor={props.borderColor}
        >
          <View style={{ marginTop: artOverlap + titleTopMargin }} />
          <DialogThemeContext value={getDialogThemeContext(props.topTheme)}>{props.TextSection}</DialogThemeContext>
          <DialogThemeContext value={getDialogThemeContext(props.bottomTheme)}>
            <ScrollingContent {...props} />
            <DialogButtonSection
              primaryButtonText={props.buttonText}
              onPressPrimary={props.onPress}
              primaryButtonProps={props.buttonProps}
              secondaryButtonText={props.secondaryButtonText}
              onPressSecondary={props.onPressSecondary}
              secondaryButtonType={props.secondaryButtonType}
              secondaryButtonProps={props.secondaryButtonProps}
            />
          </DialogThemeContext>
          {topOverflowContent && (
            <DialogElementAnimation
              element={DialogElement.TopOverflowContent}
              style={[styles.art, { top: -artOverlap, height: artHeight }]}
            >
              {topOverflowContent}
            </DialogElementAnimation>
          )}
          {!forceFlow && <StandardDialogCloseButton onPress={onClosePress} dialogTheme={props.topTheme} />}
        </DialogBackground>
        {props.extraAbsoluteContent && (
          <DialogFadingAnimation pointerEvents="box-none" style={StyleSheet.absoluteFill}>
            {props.extraAbsoluteContent}
          </DialogFadingAnimation>
        )}
      </DialogStage>
      {props.inventoryBar ?? <DialogInventoryBar inventoryBarType={props.inventoryBarType} />}
      <DialogBackButtonHandler forceFlow={forceFlow} onPress={onClosePress} />
      {props.onOfflineDismissal && <DialogDismissWhenOffline onDismissed={props.onOfflineDismissal} />}
    </StandardDialogContext>
  );
};

/** Texts and middle scroll together. A header in their place stays at the top, and the way out beside it. */
const ScrollingContent = (props: StandardDialogProps) => {
  const { title, message, bannerText, bannerImageSource, TextSection, middleContent } = props;
  const hasTexts = !TextSection && Boolean(title || message);
  if (!hasTexts && !middleContent) return null;
  const { marginBottom = kSectionBottomMargin } = StyleSheet.flatten(props.middleContentStyle) ?? {};
  return (
    <DialogScroller style={[hasTexts && styles.belowCloseButton, { marginBottom }]}>
      <>
        {hasTexts && (
          <DialogThemeContext value={getDialogThemeContext(props.topTheme)}>
            <DialogTextSection
              title={title}
              message={message}
              bannerText={bannerText}
              bannerImageSource={bannerImageSource}
              style={[styles.texts, !middleContent && styles.last]}
            />
          </DialogThemeContext>
        )}
        {middleContent && (
          <DialogMiddleSection style={[props.middleContentStyle, styles.last]}>{middleContent}</DialogMiddleSection>
        )}
      </>
    </DialogScroller>
  );
};

const styles = StyleSheet.create({
  shrinking: { flexShrink: 1 },
  belowCloseButton: { marginTop: kTextSectionTopMargin },
  texts: { marginTop: 0 },
  last: { marginBottom: 0 },
  art: { position: 'absolute', zIndex: 1, alignSelf: 'center', alignItems: 'center', justifyContent: 'center' },
});
