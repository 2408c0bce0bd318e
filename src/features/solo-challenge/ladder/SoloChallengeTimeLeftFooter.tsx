/*
 * Shows a bar at the bottom of the screen with a clock that counts down the scene's global
 * cooldown. The time is read from the scene during rendering, so the observer follows it. On top
 * of that runs one transition, which moves the whole bar, spacer included, from kHidden to its
 * resting place.
 */
import { observer } from 'mobx-react-lite';
import { Animated, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { between } from '@/ui/animation/between';
import { useTransition } from '@/ui/animation/useTransition';
import { BottomSafeAreaSpacerView } from '@/ui/layout/BottomSafeAreaSpacerView';
import { CountdownClock } from '@/ui/progress/CountdownClock';
import { AccentColors, FontNames, NeutralColors } from '@/ui/theme/tokens';
import type { LadderScene } from './LadderScene';
import './texts/ladderTexts';

/** Without the room for the system's bar, in points. */
export const kSoloTimeLeftFooterHeight = 50;

/**
 * Starts slowly and ends fast: half of the time gives 0.125 of the way.
 */
const cubic = (t: number) => t ** 3;

/** When the next replay is free. It slides up from below the screen. */
export const SoloChallengeTimeLeftFooter = observer(function SoloChallengeTimeLeftFooter({
  scene,
}: {
  scene: LadderScene;
}) {
  // The bar starts kHidden lower, 50 + 50 = 100 points, and ends at 0. After 350 of the 700
  // milliseconds it still has 87.5 to go. kHidden is declared further down, which works because it
  // is read when the component renders, after the module has loaded.
  const progress = useTransition({}, { duration: 700, easing: cubic });
  return (
    <Animated.View style={[styles.footer, { transform: [{ translateY: between(progress, kHidden, 0) }] }]}>
      <CountdownClock
        timeRemaining={scene.globalCooldownMilliseconds}
        stringFormat={loc('lrm3_solo_series_replay_mastery_v2_bottom_footer_bot_timer_text')}
        adjustsFontSizeToFit
        imageSource={Images.icon_clock_normal}
        imageStyle={styles.clock}
        textStyle={styles.text}
        style={styles.row}
      />
      <BottomSafeAreaSpacerView />
    </Animated.View>
  );
});

/** Below any screen's edge. */
const kHidden = kSoloTimeLeftFooterHeight + 50;

/**
 * The footer lies over the content and takes no room in the layout. The row uses the exported
 * height, so whoever leaves room by that constant matches what is drawn.
 */
const styles = StyleSheet.create({
  footer: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    backgroundColor: AccentColors.merlot,
    boxShadow: 'inset 0 2px 0 rgba(255,255,255,0.2), 0 -3px 10px rgba(44,33,70,0.24)',
  },
  row: { height: kSoloTimeLeftFooterHeight, paddingHorizontal: 16, gap: 6 },
  clock: { width: 19, height: 19, tintColor: NeutralColors.white },
  text: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 20, color: NeutralColors.white },
});
