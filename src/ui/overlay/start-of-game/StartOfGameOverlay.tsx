/*
 * Puts together the screen that announces a game: ground, header with back button, players with
 * what stands between them, middle content and footer. The props are turned once into a sequence
 * of entry times, which a context hands down, and each wrapped element looks up its own turn
 * there. The screen as a whole slides in and out as a dialog, apart from those turns. Once the
 * dialog is active and a pause has passed, the owner is told, but closing is left to the owner or
 * to the back button.
 */
import { when } from 'mobx';
import { type ReactNode, useEffect, useEffectEvent, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { ScreenSize } from '@/core/device/ScreenSize';
import { easings } from '../../animation/easings';
import { BackButton } from '../../controls/BackButton';
import { DialogHorizontalSlideAnimation } from '../../dialog/animations/dialogAnimations';
import { DialogTheme, DialogThemeContext, getDialogThemeContext } from '../../dialog/standard/DialogTheme';
import { useDialogController } from '../../dialog/stack/DialogContext';
import { FittingView } from '../../layout/FittingView';
import { useHardwareBack } from '../../platform/BackButtonInterceptor';
import { DealtPlayer } from './DealtPlayer';
import {
  StartOfGameAnimationSequence,
  StartOfGameElement,
  type StartOfGameSequenceProps,
} from './StartOfGameAnimationSequence';
import { StartOfGameElementAnimation, StartOfGameOverlayContext } from './StartOfGameElementAnimation';
import { StartOfGameGround } from './StartOfGameGround';

/**
 * The same object supplies the content and tells the sequence which elements are there.
 */
export interface StartOfGameOverlayProps extends StartOfGameSequenceProps {
  /** In place of the edition's. */
  ground?: ReactNode;
  /** The player of this device. */
  versusLeft?: ReactNode;
  versusRight?: ReactNode;
  /** In place of closing the overlay. */
  onBackButtonPressed?: () => unknown;
  /** All is there, and the player has had a moment to see it. The overlay stays until its owner closes it. */
  onAnimationsCompleted?: () => unknown;
  /** In milliseconds. */
  dialogExitDuration?: number;
}

const kEntryDuration = 200;
/**
 * Used unless `dialogExitDuration` is given; a 0 given there counts, too.
 */
const kExitDuration = 500;
/** Between the end of all entries and `onAnimationsCompleted`, in milliseconds. */
const kPause = 500;

/**
 * Created once, so the context value stays the same object and does not make its readers render
 * again.
 */
const theme = getDialogThemeContext(DialogTheme.Dark);

/** Announces a game: who plays against whom, then what it is about. Shown with `show` of the dialog store. */
export const StartOfGameOverlay = (props: StartOfGameOverlayProps) => {
  const { header, versusLeft, versus, versusRight, middleContent, footer, animatedPlayers, forceFlow } = props;
  // Built from the props of the first render only. Content that arrives later does not move the
  // turns, and its element keeps the timing of a missing one, with a delay but no duration of its
  // own.
  const [animationSequence] = useState(() => new StartOfGameAnimationSequence(props));
  const context = useMemo(() => ({ animationSequence }), [animationSequence]);
  const dialogController = useDialogController();
  useCompletion(props.onAnimationsCompleted);
  // Without a handler and outside a dialog, this does nothing.
  const goBack = () => (props.onBackButtonPressed ? props.onBackButtonPressed() : dialogController?.dismiss());
  // Returns true even when `forceFlow` is on, so the press is used up here and does not close the
  // overlay.
  useHardwareBack(() => {
    if (!forceFlow) void goBack();
    return true;
  });
  // Both are declared at module level, so the type stays the same between renders. A change of
  // `animatedPlayers` while the overlay is shown would mount the players anew.
  const Player = animatedPlayers ? DealtPlayer : StillPlayer;
  return (
    <StartOfGameOverlayContext value={context}>
      <DialogThemeContext value={theme}>
        <DialogHorizontalSlideAnimation
          fade
          entryDuration={kEntryDuration}
          entryEasing={easings.outQuad}
          exitDuration={props.dialogExitDuration ?? kExitDuration}
          style={styles.screen}
        >
          {props.ground ?? <StartOfGameGround />}
          <View style={styles.band}>
            {header}
            {!forceFlow && (
              <StartOfGameElementAnimation
                element={StartOfGameElement.CloseButton}
                style={[styles.back, { top: ScreenSize.topBarHeight() }]}
              >
                <BackButton onPress={goBack} style={styles.backButton} />
              </StartOfGameElementAnimation>
            )}
          </View>
          <FittingView style={styles.table} contentStyle={styles.content}>
            <StartOfGameElementAnimation element={StartOfGameElement.Intro} style={styles.players}>
              <Player side="left">{versusLeft}</Player>
              <Player side="right">{versusRight}</Player>
              <StartOfGameElementAnimation element={StartOfGameElement.Versus} style={styles.versus}>
                {versus}
              </StartOfGameElementAnimation>
            </StartOfGameElementAnimation>
            {middleContent && (
              <StartOfGameElementAnimation element={StartOfGameElement.MiddleContent}>
                {middleContent}
              </StartOfGameElementAnimation>
            )}
          </FittingView>
          {footer && (
            <StartOfGameElementAnimation element={StartOfGameElement.Footer}>{footer}</StartOfGameElementAnimation>
          )}
          <View style={{ height: DeviceInfoService.safeArea().bottom }} />
        </DialogHorizontalSlideAnimation>
      </DialogThemeContext>
    </StartOfGameOverlayContext>
  );
};

/**
 * Accepts `side` only to be interchangeable with `DealtPlayer`.
 */
const StillPlayer = ({ children }: { side: 'left' | 'right'; children: ReactNode }) => <View>{children}</View>;

/** After the player has gone back during the pause, the callback no longer runs. */
function useCompletion(onAnimationsCompleted: (() => unknown) | undefined): void {
  const dialogController = useDialogController();
  // Calls the callback of the latest render. A new function from the owner therefore does not
  // restart the effect and its pause.
  const complete = useEffectEvent(() => onAnimationsCompleted?.());
  useEffect(() => {
    if (!dialogController) return undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const call = () => dialogController.isActive && complete();
    // `when` fires at most once and then disposes of itself, so there is one timer per controller.
    // If the dialog becomes active at 400 ms, the callback runs at 900, provided `call` still
    // finds it active.
    const stop = when(
      () => dialogController.isActive,
      () => (timer = setTimeout(call, kPause)),
      { name: 'StartOfGameOverlay.isActive' },
    );
    // Covers both stages: `stop` ends the waiting for the dialog, `clearTimeout` the pause.
    // Clearing a timer that was never set does no harm.
    return () => {
      stop();
      clearTimeout(timer);
    };
  }, [dialogController]);
}

/** The width that the start of a game was drawn for. Where there is less room, all of it shrinks. */
const kDesignWidth = 390;

/**
 * Two player tiles of 160 and the gap of 30 take 350 of the 390 points. `versus` covers the whole
 * row of players and centres its content, so it stands over the gap without taking up room.
 */
const styles = StyleSheet.create({
  screen: { width: '100%', height: '100%' },
  band: { zIndex: 1 },
  back: { position: 'absolute', left: 6 },
  backButton: { width: 44, height: 58, alignItems: 'center', justifyContent: 'center' },
  table: { flex: 1 },
  content: { width: kDesignWidth, gap: 44, paddingVertical: 24 },
  players: { flexDirection: 'row', justifyContent: 'center', gap: 30 },
  versus: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
