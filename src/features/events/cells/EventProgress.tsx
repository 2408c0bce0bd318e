import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { ProgressBarWithReward } from '@/ui/progress/ProgressBarWithReward';
import { semantic } from '@/ui/theme/tokens';
import type { EventProgressProps } from '../slots';

/** How far the player is in an event. */
export default observer(function EventProgress({ progress, goal, noun }: EventProgressProps) {
  return (
    <ProgressBarWithReward
      progress={progress}
      goal={goal}
      progressNoun={noun}
      containerStyle={styles.place}
      style={styles.bar}
    />
  );
});

const styles = StyleSheet.create({ place: { marginTop: 8 }, bar: { backgroundColor: semantic.tray } });
