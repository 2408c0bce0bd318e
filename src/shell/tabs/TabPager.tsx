import { useEffect, useLayoutEffect, useReducer, useState, type ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { motionTiming } from '@/ui/animation/easings';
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
  useEffect(() => swipe.follow({ index, count: children.length, width, onSwipe }));
  const fade = useFadeIn(index, swipe);
  return (
    <View
      {...swipe.panHandlers}
      style={styles.frame}
      onLayout={({ nativeEvent }) => nativeEvent.layout.width > 0 && setWidth(nativeEvent.layout.width)}
    >
      {children.map((page, place) => {
        const isShown = place === index;
        const isArriving = isShown && swipe.middle !== index;
        const range = { inputRange: [place - 1, place + 1], outputRange: [width, -width] };
        // Both are always given: an animation by the native part would otherwise leave its last value behind.
        const move = {
          opacity: isArriving ? fade : 1,
          transform: [{ translateX: isArriving ? 0 : swipe.position.interpolate(range) }],
        };
        return (
          <Animated.View
            key={place}
            aria-hidden={!isShown}
            pointerEvents={isShown ? 'auto' : 'none'}
            style={[styles.page, isShown && styles.shown, move]}
          >
            {page}
          </Animated.View>
        );
      })}
    </View>
  );
}

/** A page that was not swiped in goes from 0 to 1 in the last one's place. */
function useFadeIn(index: number, swipe: PageSwipe): Animated.Value {
  const [, drawAgain] = useReducer((times: number) => times + 1, 0);
  const [fade] = useState(() => new Animated.Value(0));
  // Before anything is painted, or the page would flash up first.
  useLayoutEffect(() => {
    if (swipe.middle === index) return undefined;
    fade.setValue(0);
    const movement = Animated.timing(fade, { toValue: 1, ...motionTiming('fade') });
    movement.start(({ finished }) => {
      if (!finished) return;
      swipe.show(index);
      drawAgain();
    });
    return () => movement.stop();
  }, [index, swipe, fade]);
  return fade;
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  page: { ...StyleSheet.absoluteFill },
  shown: { zIndex: 1 },
});
