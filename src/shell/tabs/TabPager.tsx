import { useEffect, useLayoutEffect, useState, type ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { motionTiming } from '@/ui/animation/motionTiming';
import { PageSwipe } from './PageSwipe';

interface TabPagerProps {
  /** The page on screen. */
  index: number;
  /** Its width until it is measured. */
  initialWidth: number;
  /** The player has swiped to another page. */
  onSwipe: (index: number) => void;
  children: readonly ReactNode[];
}

/** Pages side by side. They follow the finger; a page that was chosen elsewhere fades in. */
export function TabPager({ index, initialWidth, onSwipe, children }: TabPagerProps) {
  const [width, setWidth] = useState(initialWidth);
  const [swipe] = useState(() => new PageSwipe(index));
  /** The page that stands in the middle, or is swiped there. */
  const [middle, setMiddle] = useState(index);
  useEffect(() => {
    const swipeTo = (next: number) => {
      setMiddle(next);
      onSwipe(next);
    };
    swipe.follow({ index, count: children.length, width, onSwipe: swipeTo });
  });

  const isFading = middle !== index;
  const fade = useFadeIn(isFading, index, () => {
    swipe.position.setValue(index);
    setMiddle(index);
  });
  return (
    <View
      {...swipe.panHandlers}
      style={styles.frame}
      onLayout={({ nativeEvent }) => nativeEvent.layout.width > 0 && setWidth(nativeEvent.layout.width)}
    >
      {children.map((page, place) => {
        const isShown = place === index;
        const range = { inputRange: [place - 1, place + 1], outputRange: [width, -width] };
        const move = { transform: [{ translateX: swipe.position.interpolate(range) }] };
        return (
          <Animated.View
            key={place}
            aria-hidden={!isShown}
            pointerEvents={isShown ? 'auto' : 'none'}
            style={[styles.page, isShown && styles.shown, isShown && isFading ? { opacity: fade } : move]}
          >
            {page}
          </Animated.View>
        );
      })}
    </View>
  );
}

/** Goes from 0 to 1 each time another page is to fade in. */
function useFadeIn(isFading: boolean, index: number, onEnd: () => void): Animated.Value {
  const [fade] = useState(() => new Animated.Value(0));
  // Before the page is painted, or it would flash up first.
  useLayoutEffect(() => {
    if (!isFading) return undefined;
    fade.setValue(0);
    const movement = Animated.timing(fade, { toValue: 1, ...motionTiming('fade') });
    movement.start(({ finished }) => finished && onEnd());
    return () => movement.stop();
  }, [index, isFading]);
  return fade;
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  page: { ...StyleSheet.absoluteFill },
  shown: { zIndex: 1 },
});
