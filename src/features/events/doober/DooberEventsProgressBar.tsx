import { observer } from 'mobx-react-lite';
import type { StyleProp, ViewStyle } from 'react-native';
import type { DooberEventChallenge } from '@/features/rewards';
import { ProgressBarWithReward } from '@/ui/progress/ProgressBarWithReward';

interface DooberEventsProgressBarProps {
  challenge: DooberEventChallenge;
  style?: StyleProp<ViewStyle>;
}

/** How much of an event's items the player has collected, in the event's colours. */
export const DooberEventsProgressBar = observer(function DooberEventsProgressBar({
  challenge,
  style,
}: DooberEventsProgressBarProps) {
  const { widgetProgressBarBackgroundColor: backgroundColor, widgetProgressBarFillColor: fill } = challenge;
  return (
    <ProgressBarWithReward
      progress={challenge.progress}
      goal={challenge.goal}
      progressBarFillColor={fill || undefined}
      style={[backgroundColor ? { backgroundColor } : undefined, style]}
    />
  );
});
