/*
 * Decides whether the main button of the info dialog should pulse and tells the animation so
 * through an app event. The hook returns a wrapper for the button, and wrapper and hook meet in
 * the same event key. A wanted pulse waits until the dialog is active.
 */
import { when } from 'mobx';
import { type ReactElement, useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { PulseAnimationWrapper } from '@/ui/controls/PulseAnimationWrapper';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { PrimaryColors } from '@/ui/theme/tokens';
import type { CasualGameEvent } from '../models/CasualGameEvent';
import { CasualGameStatus } from '../models/gameData';
import { CasualGameEventState } from '../models/CasualGameEventState';

const { BasicUnlocked, BonusForSale, BonusUnlocked, UnlockForSale } = CasualGameEventState;
const kEvent = AppEvents.PulsingAnimationCasualGameEventDialog;

/** New phases and sets call for the player, and so do those that can be opened. */
export function shouldShowPulseAnimation(event: CasualGameEvent, state: CasualGameEventState): boolean {
  const { ivraPuzzleConfig, numBonusPuzzlesPerSet } = DependencyContainer.get(DomainStoreTypes.CasualGameEvent);
  const isNew = event.currentPuzzle?.status === CasualGameStatus.New;
  // Only the first puzzle of a phase counts as new: with 3 puzzles per phase these are 1, 4 and 7,
  // as each leaves a remainder of 1. The next line does the same for bonus sets.
  if (state === BasicUnlocked) return isNew && event.currentPuzzleNumber % ivraPuzzleConfig.puzzlesPerPhase === 1;
  if (state === BonusUnlocked) return isNew && event.currentBonusPuzzleNumber % numBonusPuzzlesPerSet === 1;
  return state === UnlockForSale || state === BonusForSale;
}

const wrap = (button: ReactElement) => (
  <PulseAnimationWrapper
    eventKey={kEvent}
    pulseColor={PrimaryColors.denim}
    pulseStyle={styles.wave}
    pulseDistanceScaleX={1.1}
    pulseDistanceScaleY={1.5}
  >
    {button}
  </PulseAnimationWrapper>
);

/** Answers what to wrap the button into. It pulses once the dialog is there. */
export function usePulse(event: CasualGameEvent, state: CasualGameEventState, isResting: boolean) {
  const controller = useDialogController();
  const isWanted = !isResting && !isMotionReduced() && shouldShowPulseAnimation(event, state);
  // An effect event sees the latest controller and isWanted without making the effect depend on
  // them.
  const pulse = useEffectEvent(() => {
    const tell = (shouldStartAnimation: boolean) =>
      DependencyContainer.get(ServiceTypes.EventEmitter).emit(kEvent, { shouldStartAnimation });
    if (!isWanted) return tell(false);
    // The disposer goes back to the effect as its cleanup, so a dialog that closes before it
    // became active stops waiting.
    return when(
      () => controller?.isActive === true,
      () => tell(true),
    );
  });
  // Runs again only when the wish changes, for instance after the player has continued, and not at
  // each render.
  useEffect(() => pulse(), [isWanted]);
  // The same function each time, also without a pulse, so the button keeps its place in the tree
  // when the pulse starts.
  return wrap;
}

/** As wide as the button, which keeps away from the card's edges. */
const styles = StyleSheet.create({ wave: { left: 38, right: 38 } });
