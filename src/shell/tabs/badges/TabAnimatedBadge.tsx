import { observer } from 'mobx-react-lite';
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { TabCount } from './TabCount';
import type { TabNews } from './tabNews';
import { TabTextBadge } from './TabTextBadge';
import { TabBadgeAnimation } from './TabBadgeAnimation';

interface TabAnimatedBadgeProps {
  news: TabNews;
  badgeText: string;
  shouldAnimate: boolean;
  onAnimationComplete: () => void;
}

/** Says in a word what is new before it shows how much. */
export const TabAnimatedBadge = observer(function TabAnimatedBadge({
  news,
  badgeText,
  shouldAnimate,
  onAnimationComplete,
}: TabAnimatedBadgeProps) {
  const { isColdLaunching } = DependencyContainer.get(DomainStoreTypes.AppLifeCycle);
  const [animation] = useState(() => new TabBadgeAnimation());
  const [isShowingText, setShowingText] = useState(shouldAnimate);

  // Only a new request begins it: after the end the badge may be drawn once more before both changes have arrived.
  const animate = useEffectEvent(() => {
    if (!shouldAnimate || isColdLaunching || animation.isAnimating) return;
    setShowingText(true);
    void animation.start(() => setShowingText(false)).then(hasFinished => hasFinished && onAnimationComplete());
  });
  useEffect(() => animate(), [shouldAnimate, isColdLaunching]);
  useEffect(() => () => animation.stop(), [animation]);

  return (
    <Animated.View pointerEvents="none" style={[styles.box, isShowingText && animation.animatedStyle]}>
      {isShowingText ? <TabTextBadge badgeKey={news.badgeKey} displayText={badgeText} /> : <TabCount {...news} />}
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  box: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
