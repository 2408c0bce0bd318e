/*
 * Shows a count that rests at its starting value for kRewardsFlowBarAnimationDelay and then climbs
 * to progress plus rollUpCount, held to goal. A timeout starts the interval, which clears itself
 * at the target. The state takes progress from the first render alone, so a later value does not
 * move the number.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { kRewardsFlowBarAnimationDelay } from '../animation/rewardTimings';
import { useMountEffect } from '../hooks/useMountEffect';
import { Fonts, NeutralColors } from '../theme/tokens';

interface ProgressBarRollUpTextProps {
  /** Before the grant. */
  progress: number;
  /** How much was granted. */
  rollUpCount: number;
  goal: number;
  textColor?: string | undefined;
}

const kMostSteps = 10;
const kStepsDuration = 300;

/** "3/10", which counts up by what was granted when the bar beside it begins to move. */
export function ProgressBarRollUpText({ progress, rollUpCount, goal, textColor }: ProgressBarRollUpTextProps) {
  const [currentProgress, setCurrentProgress] = useState(progress);
  useMountEffect(() => {
    if (rollUpCount <= 0) return undefined;
    let counting: ReturnType<typeof setInterval> | undefined;
    const waiting = setTimeout(() => {
      const target = Math.min(progress + rollUpCount, goal);
      const steps = Math.min(rollUpCount, kMostSteps);
      // For 15 granted, ten steps of 30 ms give round(1.5) = 2. For 14 it is 1, so the count needs
      // 14 ticks: reaching the target ends it, not the number of steps.
      const increment = Math.round(rollUpCount / steps);
      let current = progress;
      counting = setInterval(() => {
        current = Math.min(current + increment, target);
        setCurrentProgress(current);
        if (current === target) clearInterval(counting);
      }, kStepsDuration / steps);
    }, kRewardsFlowBarAnimationDelay);
    return () => {
      clearTimeout(waiting);
      clearInterval(counting);
    };
  });
  return (
    <Text style={[styles.text, textColor !== undefined && { color: textColor }]}>
      {currentProgress}/{goal}
    </Text>
  );
}

const styles = StyleSheet.create({ text: { ...Fonts.smallCta, color: NeutralColors.white } });
