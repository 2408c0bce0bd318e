/*
 * Draws a full-screen dialog that repeats home's event button at its measured place, with a text
 * bubble above it and a hand on it. The caller measures the place beforehand and passes it in, and
 * the positions here are derived from it and from the window's size. Pressing the repeated button
 * sets the dialog's result to true and dismisses it; closing the dialog otherwise sets no result
 * here.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { DialogBackButtonHandler } from '@/ui/dialog/standard/DialogBackButtonHandler';
import { DialogTapToClose } from '@/ui/dialog/standard/DialogTapToClose';
import { StandardDialogAnimation } from '@/ui/dialog/standard/StandardDialogAnimation';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, NeutralColors, ShadowStyles } from '@/ui/theme/tokens';
import { AnimatedFTUEHand } from '@/ui/tour/AnimatedFTUEHand';
import { HudButton } from '../../event/home/MinigameEventsHudButton';
import { HudPulse } from '../../event/home/HudPulse';
import type { MinigameEvent } from '../../models/MinigameEvent';
import '../texts/minigameTourTexts';

interface MinigameEventsHudFTUEProps {
  minigameEvent: MinigameEvent;
  /** The place of home's button, in the window. */
  place: { readonly x: number; readonly y: number; readonly width: number; readonly height: number };
}

const kHand = 48;

/** Points at home's button: from now on the event is found there. Its result is true when the player presses it. */
export const MinigameEventsHudFTUE = observer(function MinigameEventsHudFTUE({
  minigameEvent,
  place,
}: MinigameEventsHudFTUEProps) {
  const controller = useDialogController();
  const store = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  const window = useWindowDimensions();
  // The initializer form creates one pulse for the life of the dialog; a plain `new` in the body
  // would make another at each render.
  const [pulse] = useState(() => new HudPulse(store));
  const enter = () => {
    // The result goes in before the dismissal, because `showHudTour` reads it as soon as the
    // dialog has gone.
    controller?.setResult(true);
    void controller?.dismiss();
  };
  // Measured from the right and bottom edges, so the bubble can grow to the left and upwards with
  // its text. In a window of 400 by 800 with an 80 by 80 button at (300, 700), right is 20 and
  // bottom is 116: the right edges line up, and the bubble ends 16 above the button.
  const above = { right: window.width - place.x - place.width, bottom: window.height - place.y + 16 };
  // The hand's top left corner, a little below the button's centre: for that same button, (340,
  // 744).
  const hand = { left: place.x + place.width * 0.5, top: place.y + place.height * 0.55 };
  return (
    <View style={styles.screen}>
      <DialogBackButtonHandler />
      <DialogTapToClose>
        <StandardDialogAnimation style={[styles.bubble, above]}>
          <FittingText numberOfLines={2} style={styles.text}>
            {loc('minigame_events_hud_ftue')}
          </FittingText>
        </StandardDialogAnimation>
      </DialogTapToClose>
      <View style={[styles.floating, { left: place.x, top: place.y }]}>
        <HudButton event={minigameEvent} pulse={pulse} onPress={enter} />
      </View>
      <AnimatedFTUEHand autoPlay size={kHand} style={[styles.floating, hand]} />
    </View>
  );
});

/**
 * The absolute positions count from `screen`, which must fill the window for the measured
 * coordinates to fit.
 */
const styles = StyleSheet.create({
  screen: { width: '100%', height: '100%' },
  floating: { position: 'absolute' },
  bubble: {
    ...ShadowStyles.tooltip,
    position: 'absolute',
    maxWidth: 250,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: 14,
    backgroundColor: NeutralColors.white,
  },
  text: { ...Fonts.body, color: NeutralColors.quillInk, textAlign: 'center' },
});
