/*
 * Shows a drawer that offers stickers for a word and closes by itself when its countdown is left
 * to run. On mount it sets an empty result, counts the view, tells the store that the prompt was
 * shown and waits for the dismissal to count the outcome. Touching the background or the list
 * stops the countdown and notes this in the result for the opener. The countdown and the button
 * share one close function.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { BottomGameboardDrawer } from '@/ui/dialog/gameboard/BottomGameboardDrawer';
import type { ContentSurfacingController } from '@/ui/dialog/stack/ContentSurfacingController';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { usePressThenDismiss } from '@/ui/dialog/standard/usePressThenDismiss';
import { useLatest } from '@/ui/hooks/useLatest';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { StickersTaxonomy } from '../StickersTaxonomy';
import '../texts/stickerTexts';
import { StickersConstants } from './StickersConstants';
import type { StickersDrawerResult } from './StickersDrawer';
import { StickersReminderCountdownClock } from './StickersReminderCountdownClock';
import { StickersReminderDrawerList } from './StickersReminderDrawerList';
import { StickerWordHighlight, type StickerWordHighlightProps } from './StickerWordHighlight';
import { useCountdown } from './useCountdown';

type Controller = ContentSurfacingController<StickersDrawerResult>;

/**
 * A chosen sticker outweighs the time. Without one, 4 seconds left are reported as close with "4",
 * while 0 is reported as timedOut and reaches the analytics as "false".
 */
function countOutcome({ result }: Controller, secondsLeft: number): void {
  if (result?.selectedStickerId) return StickersTaxonomy.trackReminderPromptStickerSent(result.selectedStickerId);
  const ofClass = secondsLeft > 0 ? Taxonomy.close : Taxonomy.timedOut;
  return StickersTaxonomy.trackReminderPromptDismissed(ofClass, secondsLeft);
}

/**
 * An undefined value hides the clock, whereas 0 is still drawn; a plain truth test would mix up
 * the two.
 */
const StickersReminderDrawerHeader = ({ secondsLeft }: { secondsLeft: number | undefined }) => (
  <View pointerEvents="none" style={styles.header}>
    <FittingText numberOfLines={1} minimumFontScale={0.9} style={styles.title}>
      {loc('gameboard_stickers_reminder_drawer_title')}
    </FittingText>
    {secondsLeft !== undefined && <StickersReminderCountdownClock seconds={secondsLeft} />}
  </View>
);

/** Offers some stickers for the word that is about to go out. Untouched, it closes by itself. */
export default observer(function StickersReminderDrawer({
  wordHighlightProps,
}: {
  wordHighlightProps?: StickerWordHighlightProps;
}) {
  const store = DependencyContainer.get(DomainStoreTypes.Stickers);
  const controller = useDialogController() as Controller | undefined;
  const close = usePressThenDismiss();
  const countdown = useCountdown(store.reminderTimerSeconds, close);
  // The dismissal handler is made once, on mount, and would otherwise keep the seconds of the
  // first render. Through this ref it reads the latest ones.
  const secondsLeft = useLatest(countdown.left);
  useMountEffect(() => {
    controller?.setResult({});
    // Reports the full time granted, not what is left of it.
    StickersTaxonomy.trackReminderPromptView(store.reminderTimerSeconds);
    store.reminderPromptShowed();
    // Without a controller the whole chain is skipped and no outcome is counted.
    void controller?.whenDismissed.then(() => countOutcome(controller, secondsLeft.current));
  });
  // Runs when the finger goes down, before a press is complete. The spread keeps what the result
  // already holds.
  const stopCountdown = () => {
    controller?.setResult({ ...controller.result, disabledCountdown: true });
    countdown.stop();
  };
  // The touch layer comes first and fills the drawer, so the list and the button lie above it and
  // get their own touches. The header takes none, which lets a touch on it fall through to the
  // layer and stop the countdown.
  return (
    <>
      {wordHighlightProps && <StickerWordHighlight {...wordHighlightProps} />}
      <BottomGameboardDrawer hideCloseButton slideFromBottomHeight={StickersConstants.drawerSlideFromBottomHeight}>
        <View style={styles.drawer}>
          <BetterTouchableOpacity
            accessible={false}
            accessibilityRole="none"
            activeOpacity={1}
            onPressIn={stopCountdown}
            style={StyleSheet.absoluteFill}
          />
          <StickersReminderDrawerHeader secondsLeft={countdown.isRunning ? countdown.left : undefined} />
          <StickersReminderDrawerList onPressIn={stopCountdown} />
          <CapsuleButton
            title={loc('gameboard_stickers_reminder_drawer_button')}
            borderRadius={17}
            onPress={() => close()}
            style={styles.button}
          />
        </View>
      </BottomGameboardDrawer>
    </>
  );
});

/**
 * The title ends 16 + 45 = 61 from the right edge and the clock reaches 14 + 28 = 42 inwards, so
 * they stay 19 apart. The margin remains when the clock goes, so the title does not jump.
 */
const styles = StyleSheet.create({
  drawer: {
    width: '100%',
    height: StickersConstants.drawerHeaderHeight + StickersConstants.drawerListHeight,
    backgroundColor: NeutralColors.white,
  },
  header: { flexDirection: 'row', padding: 16 },
  title: { flex: 1, marginRight: 45, fontFamily: FontNames.museo500, fontSize: 15, color: NeutralColors.slate },
  button: { position: 'relative', alignSelf: 'center', width: 100, height: 34, marginTop: 13, marginBottom: 10 },
});
