/*
 * Dims the window and points two bubbles at the energy wallet and, a little later, at the play
 * button. The caller measures both places in points, and the component turns them into fractions
 * of the window for the bubbles. One timer, started on mount, lets taps and the back button close
 * the layer only after both bubbles have had their time. The places are measured once, so a new
 * window width dismisses the dialog instead of moving the bubbles.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { EnergyType } from '@/features/energy';
import { FadeInView } from '@/ui/animation/fadeViews';
import { GameboardTooltipBubble } from '@/ui/dialog/gameboard/GameboardRectangularTooltip';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { DialogBackButtonHandler } from '@/ui/dialog/standard/DialogBackButtonHandler';
import { DialogTapToClose } from '@/ui/dialog/standard/DialogTapToClose';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { HexOpacity } from '@/ui/theme/colourHelpers';
import { NeutralColors } from '@/ui/theme/tokens';
import { SoloChallengeTaxonomy } from '../SoloChallengeTaxonomy';
import '../mastery/texts/masteryTexts';

/** The place of a view in the app's window, in points. */
export interface PlaceInWindow {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

/**
 * Both places are required: showTicketTimerFTUEOverlay measures them first and opens nothing when
 * either is missing.
 */
interface SoloChallengeTicketTimerFTUEOverlayProps {
  energyWallet: PlaceInWindow;
  playButton: PlaceInWindow;
}

const { SoloSeriesEnergy } = EnergyType;

/** In milliseconds: one word after the other, and time to read both. */
const kSecondWord = 1200;
const kReadingTime = kSecondInMillis;
const kBubbleWidth = 240;

/** Shows a newcomer the tickets above the ladder, and what a game costs. */
export const SoloChallengeTicketTimerFTUEOverlay = observer(
  ({ energyWallet, playButton }: SoloChallengeTicketTimerFTUEOverlayProps) => {
    const energyStore = DependencyContainer.get(DomainStoreTypes.Energy);
    const [closeEnabled, setCloseEnabled] = useState(false);
    // Tracking sits in the mount effect because an observer can render many times, and one showing
    // should count once.
    useMountEffect(() => {
      SoloChallengeTaxonomy.trackMiniLaddersFTUEOverlay();
      // With a second of 1000 ms this fires 2200 ms after mount: the second bubble starts to fade
      // in at 1200 and then has one more second. The cleanup stops it from setting state after
      // unmounting.
      const timer = setTimeout(() => setCloseEnabled(true), kSecondWord + kReadingTime);
      return () => clearTimeout(timer);
    });
    const area = useWindowDimensions();
    useCloseOnRotation(area.width);
    // In a window 400 wide and 800 high, a view at x 100 and y 600 that is 200 by 40 becomes left
    // 0.25, top 0.75, width 0.5 and height 0.05.
    const placeOf = ({ height, width, x, y }: PlaceInWindow) => ({
      left: x / area.width,
      top: y / area.height,
      width: width / area.width,
      height: height / area.height,
    });
    const { regenerationRate } = energyStore.getOrAddModel(SoloSeriesEnergy);
    return (
      <View style={styles.layer}>
        {closeEnabled && <DialogBackButtonHandler />}
        <DialogTapToClose interactionsEnabled={closeEnabled}>
          <FadeInView style={[styles.layer, styles.dim]} />
          <FadeInView style={styles.layer}>
            <GameboardTooltipBubble
              area={area}
              positionableProps={placeOf(energyWallet)}
              content={sprintf(
                loc('solo_challenge_tickets_ftue_energy'),
                energyStore.rechargeAmount(SoloSeriesEnergy),
                TimeUtils.getLocalizedLongTimeIntervalText(regenerationRate),
              )}
              textProps={textProps}
              tooltipBodyWidth={kBubbleWidth}
            />
          </FadeInView>
          <FadeInView animationConfig={{ delay: kSecondWord }} style={styles.layer}>
            <GameboardTooltipBubble
              area={area}
              arrowPosition="bottom"
              positionableProps={placeOf(playButton)}
              content={loc('solo_challenge_tickets_ftue_play_button')}
              textProps={textProps}
              tooltipBodyWidth={kBubbleWidth}
            />
          </FadeInView>
        </DialogTapToClose>
      </View>
    );
  },
);

/** What it points at lies elsewhere then. */
function useCloseOnRotation(width: number): void {
  const controller = useDialogController();
  // Keeps the width of the first render; the values passed later do not change it.
  const first = useRef(width);
  useEffect(() => {
    // On the first run both widths are equal, so opening never closes the dialog by itself. Going
    // from 400 to 800 dismisses it, which also settles the caller's whenDismissed.
    if (width !== first.current) void controller?.dismiss();
  }, [controller, width]);
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill },
  dim: { backgroundColor: NeutralColors.black + HexOpacity(0.4) },
  text: { fontSize: 16, lineHeight: 21 },
});
/**
 * Stands after `styles` because it reads `styles.text` while the module loads. Outside the
 * component it stays the same object for each render.
 */
const textProps = { numberOfLines: 4, style: styles.text };
