/*
 * Shows pages side by side in a horizontal scroll view and keeps track of the one in view.
 * `usePaging` holds the state; swipes, button steps and the autoplay timer all move the scroll
 * view, and the new page counts only once `restIn` hears that it has come to rest. A loop is made
 * with a copied page at either end, from which the view jumps unseen to the real one. Page numbers
 * (`index`) leave the copies out, slot numbers include them, and `firstSlot` turns one into the
 * other.
 */
import { Children, type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  ScrollView,
  StyleSheet,
  Text,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollViewInstance,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { loc } from '@/core/text/loc';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { isMotionReduced } from '../animation/reducedMotion';
import { BetterTouchableOpacity } from '../controls/BetterTouchableOpacity';
import '../texts/uiTexts';
import { StyleCache } from '../theme/StyleCache';
import { Fonts, MainColors, NeutralColors, spacing } from '../theme/tokens';
import type { AutoplayPauses } from './AutoplayPauses';

export interface PagingSwiperProps {
  children?: ReactNode;
  /** As wide as its place unless given. */
  width?: number | undefined;
  height?: number | undefined;
  /** The first page shown. */
  index?: number | undefined;
  /** After the last page comes the first. */
  loop?: boolean | undefined;
  /** Goes on by itself, every `autoplayTimeout` seconds but for these pauses. */
  autoplay?: AutoplayPauses | undefined;
  autoplayTimeout?: number | undefined;
  onIndexChanged?: ((index: number) => unknown) | undefined;
  /** Below the pages, unless there is no room for them. */
  showsDots?: boolean | undefined;
  showsButtons?: boolean | undefined;
  prevButton?: ReactNode;
  nextButton?: ReactNode;
  dotColor?: string | undefined;
  activeDotColor?: string | undefined;
  dotStyle?: StyleProp<ViewStyle>;
  activeDotStyle?: StyleProp<ViewStyle>;
  paginationStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
}

/** Scroll events matter only when a page has come to rest. */
const kAtTheEndOnly = Number.MAX_SAFE_INTEGER;

/** Which page shows, and how to others: by the finger, by a step or by itself. */
function usePaging(pages: readonly ReactNode[], width: number, props: PagingSwiperProps) {
  const { index: firstIndex = 0, loop = true, autoplay, autoplayTimeout = 10, onIndexChanged } = props;
  const isLooping = loop && pages.length > 1;
  /** A copy of the last page stands before the first, and one of the first after the last. */
  const slots = isLooping ? [pages.at(-1), ...pages, pages[0]] : pages;
  // With pages A, B and C the slots are C, A, B, C, A, so page 0 stands in slot 1. Without a loop
  // both numbers are the same.
  const firstSlot = isLooping ? 1 : 0;

  // `firstIndex` counts on the first render alone; a later change of the prop moves nothing.
  const [lastShown, setLastShown] = useState(firstIndex);
  /** That page may be gone. */
  const index = Math.min(lastShown, Math.max(pages.length - 1, 0));
  const scrollView = useRef<ScrollViewInstance>(null);
  const isTouched = useRef(false);
  /** Where the pages are going: a second press need not wait until they have come to rest. */
  const heading = useRef(0);

  const showSlot = (slot: number, animated: boolean) => {
    heading.current = Math.max(0, Math.min(slot, slots.length - 1));
    scrollView.current?.scrollTo({ x: heading.current * width, animated: animated && !isMotionReduced() });
  };
  // With three looping pages slot 4, the copy of the first, gives (4 - 1 + 3) % 3 = 0 and a jump
  // to slot 1; slot 0 gives 2 and a jump to slot 3. The comparison is with `lastShown`, not
  // `index`: when the last page was removed, `index` has already dropped, and the owner would
  // otherwise not hear of the new page.
  const restIn = (slot: number) => {
    const next = (slot - firstSlot + pages.length) % pages.length;
    if (next + firstSlot !== slot) showSlot(next + firstSlot, false);
    if (next === lastShown) return;
    heading.current = next + firstSlot;
    setLastShown(next);
    onIndexChanged?.(next);
  };
  // Events in mid-swipe are dropped: at a width of 300 an offset of 450 rounds to slot 2 but lies
  // 150 away from it, while 601 is near enough. A width of 0 gives NaN, which fails the test as
  // well.
  const rest = ({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const slot = Math.round(contentOffset.x / width);
    if (Math.abs(contentOffset.x - slot * width) <= 1) restIn(slot);
  };
  // Counts from `heading`, so two quick presses from slot 1 lead to slot 2 and then slot 3.
  const step = (by: number) => {
    showSlot(heading.current + by, true);
    // Android tells of movements alone, not of a jump.
    if (isMotionReduced()) restIn(heading.current);
  };

  // Reads the newest `index` without depending on it. Otherwise each new page would set off a
  // second scroll, to a place already reached.
  const showPage = useEffectEvent(() => {
    if (width > 0) showSlot(index + firstSlot, false);
  });
  useEffect(() => showPage(), [width, pages.length]);
  const goOn = useEffectEvent(() => !isTouched.current && step(1));
  // `index` is a dependency so that every page, however it was reached, gets its full time: a
  // change ends the old timer and starts another.
  useEffect(() => {
    if (pages.length < 2) return undefined;
    return autoplay?.repeatBetween(() => goOn(), autoplayTimeout * kSecondInMillis);
  }, [autoplay, autoplayTimeout, index, width, pages.length]);

  // The finger takes over from a step still under way, so the next step counts from the shown
  // page.
  const touch = () => {
    isTouched.current = true;
    heading.current = index + firstSlot;
  };
  const release = () => {
    isTouched.current = false;
  };
  const scrolling = {
    ref: scrollView,
    onScroll: rest,
    onMomentumScrollEnd: rest,
    onTouchStart: touch,
    onTouchEnd: release,
    onTouchCancel: release,
  };
  return {
    index,
    slots,
    isCopy: (slot: number) => isLooping && (slot === 0 || slot > pages.length),
    step,
    scrolling,
    hasPrevious: isLooping || index > 0,
    hasNext: isLooping || index < pages.length - 1,
  };
}

/** Pages side by side, to swipe through. */
export function PagingSwiper(props: PagingSwiperProps) {
  const { width: givenWidth, height, showsButtons = false, showsDots = true, style } = props;
  const { prevButton = <Text style={styles.arrow}>‹</Text>, nextButton = <Text style={styles.arrow}>›</Text> } = props;
  // `toArray` drops null, undefined and booleans, so a page left out by a condition takes no slot
  // and no dot.
  const pages = Children.toArray(props.children);
  // Stays 0 until the layout is known; `showPage` waits for that before it scrolls to the first
  // page.
  const [measuredWidth, setMeasuredWidth] = useState(0);
  const width = givenWidth ?? measuredWidth;
  const { index, slots, isCopy, step, scrolling, hasPrevious, hasNext } = usePaging(pages, width, props);
  const { page } = styleCache.getOrCreateStyle(width, height);
  return (
    <View
      onLayout={({ nativeEvent }) => givenWidth === undefined && setMeasuredWidth(nativeEvent.layout.width)}
      style={[{ width: givenWidth, height }, style]}
    >
      <ScrollView
        {...scrolling}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        removeClippedSubviews={false}
        scrollEventThrottle={kAtTheEndOnly}
      >
        {slots.map((content, slot) => (
          <View key={slot} {...(isCopy(slot) && hidden)} style={page}>
            {content}
          </View>
        ))}
      </ScrollView>
      {showsDots && pages.length > 1 && <Dots {...props} count={pages.length} index={index} />}
      {showsButtons && (
        <View style={styles.buttons}>
          <PageButton name="overlay_previous_page" isShown={hasPrevious} onPress={() => step(-1)}>
            {prevButton}
          </PageButton>
          <PageButton name="overlay_next_page" isShown={hasNext} onPress={() => step(1)}>
            {nextButton}
          </PageButton>
        </View>
      )}
    </View>
  );
}

/** The copies are there for the eye alone. */
const hidden = { 'aria-hidden': true, importantForAccessibility: 'no-hide-descendants' } as const;

interface DotsProps extends Pick<
  PagingSwiperProps,
  'dotColor' | 'activeDotColor' | 'dotStyle' | 'activeDotStyle' | 'paginationStyle'
> {
  count: number;
  index: number;
}

const Dots = ({
  count,
  index,
  dotColor = MainColors.dotColor,
  activeDotColor = NeutralColors.white,
  dotStyle,
  activeDotStyle,
  paginationStyle,
}: DotsProps) => (
  <View style={[styles.pagination, paginationStyle]}>
    {Array.from({ length: count }, (_, place) => (
      <View
        key={place}
        style={[
          styles.dot,
          { backgroundColor: place === index ? activeDotColor : dotColor },
          place === index ? activeDotStyle : dotStyle,
        ]}
      />
    ))}
  </View>
);

interface PageButtonProps {
  /** The key of a text, for those who hear the screen. */
  name: string;
  isShown: boolean;
  onPress: () => void;
  children: ReactNode;
}

/**
 * The empty view holds the place of a missing button: with `space-between`, a lone next button
 * would slide over to the left side.
 */
const PageButton = ({ children, isShown, name, onPress }: PageButtonProps) =>
  isShown ? (
    <BetterTouchableOpacity
      accessibilityLabel={loc(name)}
      debounceDuration={300}
      onPress={onPress}
      style={styles.button}
    >
      {children}
    </BetterTouchableOpacity>
  ) : (
    <View />
  );

/**
 * The dots let every touch through, and the layer of buttons takes touches only on the buttons, so
 * that swipes reach the pages below.
 */
const styles = StyleSheet.create({
  pagination: {
    position: 'absolute',
    right: 0,
    bottom: 10,
    left: 0,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 6,
    pointerEvents: 'none',
  },
  dot: { width: 7, height: 7, borderRadius: 3.5 },
  buttons: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  button: { alignItems: 'center', justifyContent: 'center', minWidth: 32, height: spacing.touchTarget },
  arrow: { ...Fonts.label5, color: NeutralColors.white },
});

const styleCache = new StyleCache((width: number, height: number | undefined) =>
  StyleSheet.create({ page: { width, height } }),
);
