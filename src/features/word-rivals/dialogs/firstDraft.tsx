/*
 * Gives the two tiles of a draft a highlight that plays once, and an explanation in a tooltip. A
 * single animated value runs from 0 to 1, and `mappings` turns it into scale and opacity for each
 * tile, so the two cannot drift apart.
 */
import { useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { loc } from '@/core/text/loc';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { easings } from '@/ui/animation/easings';
import { DialogFadeAndScalingAnimation } from '@/ui/dialog/animations/dialogAnimations';
import { NeutralColors } from '@/ui/theme/tokens';
import { Tooltip } from '@/ui/tooltip/bubbles/Tooltip';

const kHighlight = { delay: 2000, duration: 2000 };

/** One tile after the other steps forward, while the other one pales. */
const mappings = [
  { scale: [1, 1.15, 1, 1, 1], opacity: [1, 1, 1, 0.5, 1] },
  { scale: [1, 1, 1, 1.15, 1], opacity: [1, 0.5, 1, 1, 1] },
] as const;
/**
 * Needs as many points as each list in `mappings`. At 0.25, which is 2000 + 500 = 2500 ms after
 * mounting, the first tile is at 1.15 and the second at half opacity; at 0.75 it is the other way
 * round.
 */
const inputRange = [0, 0.25, 0.5, 0.75, 1];

/** Styles for both tiles, which show once that there is a choice. */
export function useHighlight(isWanted: boolean) {
  const [value] = useState(() => new Animated.Value(0));
  useMountEffect(() => {
    // The value then stays at 0, where both tiles have scale 1 and opacity 1.
    if (!isWanted || isMotionReduced()) return undefined;
    const highlight = Animated.timing(value, {
      toValue: 1,
      easing: easings.linear,
      useNativeDriver: true,
      ...kHighlight,
    });
    highlight.start();
    return () => highlight.stop();
  });
  // In the order of the tiles. The lists are copied because `as const` makes them readonly.
  return mappings.map(({ opacity, scale }) => ({
    opacity: value.interpolate({ inputRange, outputRange: [...opacity] }),
    transform: [{ scale: value.interpolate({ inputRange, outputRange: [...scale] }) }],
  }));
}

export const DraftingExplanation = () => (
  <DialogFadeAndScalingAnimation entryDelay={1500} entryDuration={1000} style={styles.place}>
    <Tooltip
      arrowPosition="bottom"
      arrowAlignment="center"
      tooltipText={loc('lrm3_word_rivals_drafting_dialog_ftue')}
      backgroundStyle={styles.bubble}
      tooltipTextStyle={styles.text}
    />
  </DialogFadeAndScalingAnimation>
);

const styles = StyleSheet.create({
  place: { marginTop: 14, marginHorizontal: 16 },
  bubble: { backgroundColor: NeutralColors.quillInk },
  text: { textAlign: 'center', color: NeutralColors.white },
});
