import type { Ref } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { numberText } from '@/core/text/numberText';
import { isMotionReduced } from '../animation/reducedMotion';
import { motion } from '../theme/tokens';
import { CountingText, type CountingTextHandle } from './CountingText';

interface CountingBalanceProps {
  balance: number;
  textStyle: StyleProp<TextStyle>;
  maxFontSizeMultiplier?: number;
  ref: Ref<CountingTextHandle>;
}

/** What a player has of a currency. It counts when told, as long as coins fly. */
export const CountingBalance = ({ balance, maxFontSizeMultiplier, textStyle, ref }: CountingBalanceProps) => (
  <CountingText
    ref={ref}
    from={balance}
    autoPlay={false}
    duration={isMotionReduced() ? 0 : motion.coinFlight.duration}
    format={amount => numberText(amount)}
    textStyle={textStyle}
    maxFontSizeMultiplier={maxFontSizeMultiplier}
  />
);
