/*
 * Counts down from `duration` in a ring and calls `onTimeout` at the end. On mount, an interval
 * keeps redrawing the time left and a timeout ends the run. Both write `timeLeft`, from which the
 * number, the colour and the filled share of the ring are derived.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { useLatest } from '@/ui/hooks/useLatest';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { ProgressRing } from '@/ui/progress/ProgressRing';
import { HexOpacity } from '@/ui/theme/colourHelpers';
import { AccentColors, FontNames } from '@/ui/theme/tokens';
import { DraftingColors, WordRivalColors } from '../featureColours';

interface WordRivalsDraftingTimerProps {
  /** In milliseconds. */
  duration: number;
  /** Called once. */
  onTimeout: () => unknown;
}

const kTick = 100;
const kLastSeconds = 5 * kSecondInMillis;

/** A ring that empties, with the seconds in it. It alone is drawn anew while it runs. */
export const WordRivalsDraftingTimer = ({ duration, onTimeout }: WordRivalsDraftingTimerProps) => {
  const [timeLeft, setTimeLeft] = useState(Math.max(0, duration));
  const end = useLatest(onTimeout);
  useMountEffect(() => {
    // A fixed end keeps late or skipped ticks from adding up, since each tick measures anew
    // against the clock.
    const endsAt = Date.now() + duration;
    const ticking = setInterval(() => setTimeLeft(Math.max(0, endsAt - Date.now())), kTick);
    const ending = setTimeout(() => {
      clearInterval(ticking);
      // The last tick may have left a few milliseconds, which would still show as 1, so zero is
      // set outright.
      setTimeLeft(0);
      end.current();
    }, duration);
    return () => {
      clearInterval(ticking);
      clearTimeout(ending);
    };
  });
  // Rounded up, so 4200 ms shows 5, and 0 appears only when the time is up. The colour changes at
  // 5000 ms, just as the number turns to 5.
  const seconds = Math.ceil(timeLeft / kSecondInMillis);
  const color = timeLeft <= kLastSeconds ? AccentColors.scarlet : DraftingColors.ring;
  return (
    <ProgressRing
      size={kSize}
      width={9}
      share={duration > 0 ? timeLeft / duration : 0}
      colors={[color, color]}
      trackColor={WordRivalColors.timer.backgroundCircle + HexOpacity(0.2)}
      style={styles.clock}
    >
      <Text
        allowFontScaling={false}
        accessibilityLabel={sprintf(loc('word_rivals_time_left', { count: seconds }), seconds)}
        style={styles.text}
      >
        {numberText(seconds)}
      </Text>
    </ProgressRing>
  );
};

/**
 * Must stand above `styles`, which reads it while the module loads. The component reads it only
 * when it renders.
 */
const kSize = 58;

const styles = StyleSheet.create({
  clock: {
    borderRadius: kSize / 2,
    backgroundColor: DraftingColors.card[0],
    boxShadow: `0 0 0 4px ${DraftingColors.card[0]}, 0 4px 0 4px ${DraftingColors.cardBack}`,
  },
  text: { fontFamily: FontNames.museo900, fontSize: 23, color: WordRivalColors.timer.text },
});
