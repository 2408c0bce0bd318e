import { type ReactNode, type Ref, useState } from 'react';
import { type HostInstance, StyleSheet, View, type ViewProps } from 'react-native';
import { TimeUtils } from '@/core/time/TimeUtils';
import { StandardPrimaryButton } from '../buttons/StandardPrimaryButton';
import { HighlightText } from '../controls/HighlightText';
import { PressArea } from '../controls/PressArea';
import { DialogDismissWhenOffline } from '../dialog/stack/DialogDismissWhenOffline';
import { useDialogController } from '../dialog/stack/DialogContext';
import { useAnnouncement } from '../platform/announce';
import { BackButtonInterceptor } from '../platform/BackButtonInterceptor';
import { AccentColors, FontNames, Fonts, NeutralColors } from '../theme/tokens';

/** The result of a step's dialog. Without one the player has left the tour. */
export const kGoOn = 'go on';

/** Ends a step, and the tour goes on. */
export function useGoOn(): () => void {
  const controller = useDialogController();
  return () => {
    controller?.setResult(kGoOn);
    void controller?.dismiss();
  };
}

/** In milliseconds. An earlier press was meant for what stood there before the step. */
const kUnseenTime = 300;

interface TourStepProps extends Pick<ViewProps, 'onLayout'> {
  /** Stands over the place whose press ends the tour. */
  children?: ReactNode;
  /** Comes while the player's finger is on its way to something else: a press beside it doesn't end the tour. */
  isUnexpected?: boolean | undefined;
  ref?: Ref<HostInstance>;
}

/**
 * Lies over the whole screen: a press beside its content, the way back and a lost line end the tour. Show it without a
 * blocker, which would darken the screen before there is something to see.
 */
export function TourStep({ children, isUnexpected, onLayout, ref }: TourStepProps) {
  const controller = useDialogController();
  const [start] = useState(Date.now);
  const leave = () => {
    if (!TimeUtils.isRecent(start, kUnseenTime)) void controller?.dismiss();
    return true;
  };
  return (
    <View ref={ref} collapsable={false} onLayout={onLayout} style={styles.whole}>
      <PressArea onPress={isUnexpected ? undefined : leave} style={StyleSheet.absoluteFill} />
      {children}
      <BackButtonInterceptor handler={leave} />
      <DialogDismissWhenOffline />
    </View>
  );
}

interface TourTextProps {
  /** Its parts between "<b>" and "</b>" stand out. */
  text: string;
  /** Leads on. */
  buttonText?: string | undefined;
}

/** What a step says, and the way to the next one. */
export function TourText({ buttonText, text }: TourTextProps) {
  const goOn = useGoOn();
  useAnnouncement(text);
  return (
    <View style={styles.bubble}>
      <HighlightText textBreakStrategy="balanced" baseTextStyle={styles.text} highlightTextStyle={styles.highlight}>
        {text}
      </HighlightText>
      {buttonText !== undefined && (
        <StandardPrimaryButton buttonSize="small" disableUpperCasing onPress={goOn}>
          {buttonText}
        </StandardPrimaryButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  whole: { width: '100%', height: '100%' },
  bubble: { alignItems: 'center', gap: 12 },
  text: { ...Fonts.body, color: NeutralColors.quillInk, textAlign: 'center' },
  highlight: { fontFamily: FontNames.museo700, color: AccentColors.aubergine },
});
