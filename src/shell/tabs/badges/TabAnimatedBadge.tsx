import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { NotificationBadgeKey } from './NotificationBadgeKey';
import { TabCount } from './TabCount';
import { TabTextBadge } from './TabTextBadge';
import { TabBadgeAnimation } from './TabBadgeAnimation';

interface TabAnimatedBadgeProps {
  badgeCount: number;
  badgeText: string;
  badgeKey: NotificationBadgeKey;
  shouldAnimate: boolean;
  onAnimationComplete: () => void;
}

/** Says in a word what is new before it shows how much. */
export const TabAnimatedBadge = observer(function TabAnimatedBadge({
  badgeCount,
  badgeText,
  badgeKey,
  shouldAnimate,
  onAnimationComplete,
}: TabAnimatedBadgeProps) {
  const { isColdLaunching } = DependencyContainer.get(DomainStoreTypes.AppLifeCycle);
  const [animation] = useState(() => new TabBadgeAnimation());
  const [isShowingText, setShowingText] = useState(shouldAnimate);

  // Only a new request begins it: after the end the badge may be drawn once more before both changes have arrived.
  useEffect(() => {
    if (!shouldAnimate || isColdLaunching || animation.isAnimating) return;
    setShowingText(true);
    void animation.start(() => setShowingText(false)).then(hasFinished => hasFinished && onAnimationComplete());
  }, [shouldAnimate, isColdLaunching]);
  useEffect(() => () => animation.stop(), [animation]);

  return (
    <Animated.View pointerEvents="none" style={[styles.box, isShowingText && animation.animatedStyle]}>
      {isShowingText ? (
        <TabTextBadge badgeKey={badgeKey} displayText={badgeText} />
      ) : (
        <TabCount badgeKey={badgeKey} value={badgeCount} />
      )}
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  box: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
