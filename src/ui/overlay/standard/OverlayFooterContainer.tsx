/*
 * Lays out up to two buttons below an overlay's content, the primary one on top, each animated as
 * its own part. Texts and handlers decide which buttons exist, and that decides the height;
 * `buttonsEnabled` only decides whether they are drawn. A button with a handler but no text gets a
 * default label.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { loc } from '@/core/text/loc';
import '../../texts/uiTexts';
import type { ButtonBaseProps } from '../../dialog/standard/ButtonBase';
import { QaAutomationLabels } from '../../dialog/standard/QaAutomationLabels';
import { OverlayPrimaryButton, OverlayTextButton } from './overlayButtons';
import { OverlayElement } from './OverlayElement';
import { OverlayElementAnimation } from './OverlayElementAnimation';

interface OverlayFooterContainerProps {
  primaryButtonText?: ReactNode;
  onPressPrimary?: ButtonBaseProps['onPress'] | null;
  /**
   * Spread before `text` and `onPress`, so either of them in here is overwritten, even when the
   * footer's own handler is absent.
   */
  primaryButtonProps?: ButtonBaseProps;
  secondaryButtonText?: ReactNode;
  onPressSecondary?: ButtonBaseProps['onPress'] | null;
  /**
   * Follows the same rule as the primary one's, but a `testID` in here does replace the default.
   */
  secondaryButtonProps?: ButtonBaseProps;
  /** Turned off, the buttons are gone and their place stays. */
  buttonsEnabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The buttons of an overlay. Each is there when it has a text or something to do. */
export const OverlayFooterContainer = observer(
  ({
    primaryButtonText,
    onPressPrimary,
    primaryButtonProps,
    secondaryButtonText,
    onPressSecondary,
    secondaryButtonProps,
    buttonsEnabled = true,
    style,
  }: OverlayFooterContainerProps) => {
    // An empty text counts as none, so without a handler it makes no button.
    const hasPrimary = Boolean(onPressPrimary || primaryButtonText);
    const hasSecondary = Boolean(onPressSecondary || secondaryButtonText);
    // Without any button the footer takes no height at all, unlike one whose buttons are only
    // disabled.
    if (!hasPrimary && !hasSecondary) return null;
    // Leaves `buttonsEnabled` out, so hiding two buttons keeps the height at 94 and nothing above
    // them moves.
    const hasBoth = hasPrimary && hasSecondary;
    return (
      <View pointerEvents="box-none" style={[styles.footer, hasBoth && styles.high, style]}>
        {hasPrimary && buttonsEnabled && (
          <OverlayElementAnimation element={OverlayElement.PrimaryButton} style={hasBoth && styles.aboveOther}>
            <OverlayPrimaryButton
              {...primaryButtonProps}
              text={primaryButtonText || loc('dialog_ok')}
              onPress={onPressPrimary ?? undefined}
            />
          </OverlayElementAnimation>
        )}
        {hasSecondary && buttonsEnabled && (
          <OverlayElementAnimation element={OverlayElement.SecondaryButton}>
            <OverlayTextButton
              testID={QaAutomationLabels.AccessibilityLabelDialogSecondaryCTAButton}
              {...secondaryButtonProps}
              text={secondaryButtonText || loc('dialog_cancel')}
              onPress={onPressSecondary ?? undefined}
            />
          </OverlayElementAnimation>
        )}
      </View>
    );
  },
);

/**
 * With both buttons the primary one takes 48 and the gap 20, which leaves 94 - 68 = 26 for the
 * text button.
 */
const styles = StyleSheet.create({
  footer: { zIndex: 2, width: '100%', height: 68, marginBottom: 25 },
  high: { height: 94 },
  aboveOther: { marginBottom: 20 },
});
