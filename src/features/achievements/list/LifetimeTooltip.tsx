/*
 * Fades a tooltip in and out beneath a card's clock. isShown says what is wanted, and isMounted
 * follows it: at once when showing, but only after the fade when hiding, so that the bubble can
 * still be seen as it goes.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { easings } from '@/ui/animation/easings';
import { PillTooltip } from '@/ui/tooltip/bubbles/PillTooltip';
import { AccentColors } from '@/ui/theme/tokens';
import '../texts/achievementTexts';

const kFade = 300;

interface LifetimeTooltipProps {
  isShown: boolean;
  /** The list’s left edge and its width, from the cell. */
  left: number;
  width: number;
  /** The clock is in the right half of the list. */
  isOnRight: boolean;
}

/** Says what the clock of a card means, from the list’s edge across its width. */
export const LifetimeTooltip = observer(function LifetimeTooltip({
  isOnRight,
  isShown,
  left,
  width,
}: LifetimeTooltipProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  const [isMounted, setMounted] = useState(isShown);
  // Set while rendering, so the bubble is already there when the effect starts to fade it in. The
  // check on isMounted keeps this from looping.
  if (isShown && !isMounted) setMounted(true);
  useEffect(() => {
    const fade = Animated.timing(opacity, {
      toValue: Number(isShown),
      duration: kFade,
      easing: easings.outCubic,
      useNativeDriver: true,
    });
    // A fade that is stopped reports finished as false. A tooltip shown again halfway through its
    // fade-out therefore stays mounted.
    fade.start(({ finished }) => finished && !isShown && setMounted(false));
    return () => fade.stop();
  }, [isShown, opacity]);
  if (!isMounted) return null;
  // Undoes the shift to the list's edge, so that the arrow stands 16 points into the cell. With
  // left at -186 it comes to 10 + 186 + 6 = 202.
  const arrowLeft = 10 - left + 6;
  return (
    <Animated.View pointerEvents="none" style={[styles.place, { left, width, opacity }]}>
      <View style={[styles.arrow, { marginLeft: arrowLeft }]} />
      <PillTooltip rounding={isOnRight ? 'left' : 'right'} style={isOnRight ? styles.onRight : styles.onLeft}>
        {loc('lrm3_achievement_lifetime_tutorial_tooltip')}
      </PillTooltip>
    </Animated.View>
  );
});

/**
 * Left open at the end of the row away from the clock.
 */
const kFree = 30;

/**
 * The arrow has no size of its own: its borders, clear at both sides, form a triangle 16 wide and
 * 9 high that points up.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', top: 36 },
  arrow: {
    width: 0,
    height: 0,
    borderRightWidth: 8,
    borderBottomWidth: 9,
    borderLeftWidth: 8,
    borderRightColor: 'transparent',
    borderBottomColor: AccentColors.merlot,
    borderLeftColor: 'transparent',
  },
  onLeft: { minHeight: 44, marginRight: kFree, paddingVertical: 8 },
  onRight: { minHeight: 44, marginLeft: kFree, paddingVertical: 8 },
});
