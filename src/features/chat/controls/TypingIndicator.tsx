import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { NeutralColors } from '@/ui/theme/tokens';
import '../texts/chatTexts';
import { chatColours } from './chatColours';

const kRise = 500;
/** When each dot begins to shine, in milliseconds. */
const kDelays = [0, 500, 750] as const;
const kRest = 0.5;

const shine = (dot: Animated.Value, delay: number) => {
  const to = (toValue: number) => Animated.timing(dot, { toValue, duration: kRise, useNativeDriver: true });
  return Animated.sequence([Animated.delay(delay), to(1), to(kRest)]);
};

/** Three dots that shine in turn as long as the other one types. */
export function TypingIndicator({ name }: { name: string }) {
  const [dots] = useState(() => kDelays.map(() => new Animated.Value(kRest)));
  useMountEffect(() => {
    if (isMotionReduced()) return undefined;
    const cycle = Animated.loop(Animated.parallel(dots.map((dot, place) => shine(dot, kDelays[place]!))));
    cycle.start();
    return () => cycle.stop();
  });
  return (
    <View
      accessible
      role="img"
      aria-label={sprintf(loc('chat_spoken_typing'), name)}
      style={styles.bubble}
      testID="typing"
    >
      {dots.map((opacity, place) => (
        <Animated.View key={place} style={[styles.dot, { opacity }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bubble: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 5,
    height: 34,
    marginTop: 9,
    paddingHorizontal: 14,
    borderRadius: 17,
    borderBottomLeftRadius: 5,
    backgroundColor: chatColours.typing,
  },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: NeutralColors.white },
});
