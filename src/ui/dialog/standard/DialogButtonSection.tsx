/*
 * Stacks a dialog's primary button over a secondary one and supplies default labels. The props
 * first decide which buttons appear and which component draws the second; then each button's own
 * props are spread in, with the handler and text given to the section laid over them.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { loc } from '@/core/text/loc';
import '../../texts/uiTexts';
import type { ButtonBaseProps } from './ButtonBase';
import { DialogPrimaryButton, DialogStrokeButton, StandardDialogTextButton } from './dialogButtons';
import { kSectionBottomMargin } from './DialogTextSection';
import { QaAutomationLabels } from './QaAutomationLabels';

export enum ButtonType {
  Capsule = 'capsule',
  Stroke = 'stroke',
  Text = 'text',
}

interface DialogButtonSectionProps extends ViewProps {
  primaryButtonText?: ReactNode;
  /**
   * Null counts as no handler.
   */
  onPressPrimary?: ButtonBaseProps['onPress'] | null;
  primaryButtonProps?: ButtonBaseProps;
  secondaryButtonText?: ReactNode;
  onPressSecondary?: ButtonBaseProps['onPress'] | null;
  /** `Stroke` gives an outlined button, anything else a line of text. */
  secondaryButtonType?: ButtonType;
  secondaryButtonProps?: ButtonBaseProps;
}

/** The main action and, below it, the other one. Each shows when it has a text or something to do. */
export const DialogButtonSection = observer(
  ({
    primaryButtonText,
    onPressPrimary,
    primaryButtonProps,
    secondaryButtonText,
    onPressSecondary,
    secondaryButtonType,
    secondaryButtonProps,
    style,
    ...viewProps
  }: DialogButtonSectionProps) => {
    // `primaryButtonProps` alone does not bring up the button.
    const hasPrimary = Boolean(onPressPrimary || primaryButtonText);
    // A type alone is enough: `Stroke` with no text and no handler draws an outlined button with
    // the default cancel label.
    const hasSecondary = Boolean(onPressSecondary || secondaryButtonText || secondaryButtonType);
    const SecondaryButton = secondaryButtonType === ButtonType.Stroke ? DialogStrokeButton : StandardDialogTextButton;
    // `onPress` and `text` come after the spread, so those inside `primaryButtonProps` or
    // `secondaryButtonProps` are overridden even when the section got none. An empty text falls
    // back to the default label too.
    return (
      <View {...viewProps} style={[styles.section, style]}>
        {hasPrimary && (
          <DialogPrimaryButton
            {...primaryButtonProps}
            onPress={onPressPrimary ?? undefined}
            text={primaryButtonText || loc('dialog_ok')}
            style={[hasSecondary && styles.aboveOther, primaryButtonProps?.style]}
          />
        )}
        {hasSecondary && (
          <SecondaryButton
            testID={QaAutomationLabels.AccessibilityLabelDialogSecondaryCTAButton}
            {...secondaryButtonProps}
            onPress={onPressSecondary ?? undefined}
            text={secondaryButtonText || loc('dialog_cancel')}
          />
        )}
      </View>
    );
  },
);

const styles = StyleSheet.create({
  section: { width: '100%', marginBottom: kSectionBottomMargin, zIndex: 2 },
  aboveOther: { marginBottom: 15 },
});
