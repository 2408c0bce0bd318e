import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { kRewardsFlowBarAnimationDelay } from '@/ui/animation/rewardTimings';
import { FittingText } from '@/ui/platform/FittingText';
import { GoalFill } from '@/ui/progress/GoalFill';
import { ProgressBar } from '@/ui/progress/ProgressBar';
import { ProgressBarRollUpText } from '@/ui/progress/ProgressBarRollUpText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';

interface DooberEventsProgressBarRewardsFlowProps {
  /** How many items have just come. */
  grantedCount: number;
  /** What the player had before. */
  progress: number;
}

/** Where items from a box bring the player in the event of the moment. */
export default observer(function DooberEventsProgressBarRewardsFlow({
  grantedCount,
  progress,
}: DooberEventsProgressBarRewardsFlowProps) {
  const event = DependencyContainer.get(DomainStoreTypes.DooberEventsChallenge).currentChallenge;
  const [isMoving, setMoving] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setMoving(true), kRewardsFlowBarAnimationDelay);
    return () => clearTimeout(timer);
  }, []);
  if (!event) return null;
  const { dooberImageSource, goal, title } = event;
  return (
    <View style={styles.whole}>
      <FittingText numberOfLines={1} style={styles.title}>
        {title}
      </FittingText>
      <ProgressBar
        enableAnimation
        progress={Math.min(isMoving ? progress + grantedCount : progress, goal)}
        goal={goal}
        renderBar={() => <GoalFill />}
        style={styles.bar}
      />
      <View style={styles.count}>
        <Image source={dooberImageSource} style={styles.item} />
        <ProgressBarRollUpText
          progress={progress}
          rollUpCount={grantedCount}
          goal={goal}
          textColor={NeutralColors.white}
        />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  whole: { alignSelf: 'center', width: 290, maxWidth: '100%' },
  title: { marginBottom: 6, fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 21, color: NeutralColors.white },
  bar: { height: 16 },
  count: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6, marginTop: 8 },
  item: { width: 20, height: 20, resizeMode: 'contain' },
});
