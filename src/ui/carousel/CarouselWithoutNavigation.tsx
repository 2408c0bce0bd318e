/*
 * Wraps `PagingSwiper` with the reasons to hold its autoplay. One `AutoplayPauses` per mounted
 * carousel collects them from two app-wide events, a button press and a change of route, and the
 * swiper's timer runs only while none is left. The pages themselves take no part in this, so a
 * pause draws nothing anew.
 */
import { Children, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavigationEvent } from '@/core/events/NavigationEvent';
import { BetterTouchableHighlightEvent } from '../controls/BetterTouchableHighlight';
import { useEventListener } from '../hooks/useEventListener';
import { useMountEffect } from '../hooks/useMountEffect';
import { AutoplayPauses, CarouselDisableReason } from './AutoplayPauses';
import { PagingSwiper, type PagingSwiperProps } from './PagingSwiper';

export interface CarouselProps extends Pick<
  PagingSwiperProps,
  'children' | 'autoplayTimeout' | 'index' | 'showsDots' | 'width' | 'height' | 'style'
> {
  autoPlay?: boolean | undefined;
  /** Also told of the first page, as 0, when the carousel appears. */
  onIndexChanged?: ((index: number) => unknown) | undefined;
  /** The carousel's own screen; it rests while another one is current. */
  routeName?: string | undefined;
}

/** A carousel for places that no navigator knows, such as dialogs. */
export function CarouselWithoutNavigation({
  autoPlay = true,
  onIndexChanged,
  routeName,
  style,
  children,
  ...props
}: CarouselProps) {
  // Made once and kept, as the swiper's timer and both listeners must share the same object.
  const [pauses] = useState(() => new AutoplayPauses());

  useMountEffect(() => {
    if (Children.count(children) > 0) onIndexChanged?.(0);
  });
  // Lifts only its own reason: after a release the carousel still rests if its screen is not
  // current.
  useEventListener(BetterTouchableHighlightEvent.ButtonPressStateChange, ({ pressed }: { pressed: boolean }) =>
    pauses.setAutoplayEnabled(!pressed, CarouselDisableReason.BetterTouchableHighlight),
  );
  // Until the first such event the carousel counts as on screen.
  useEventListener(NavigationEvent.Navigate, (currentRoute: string) => {
    if (routeName === undefined) return;
    pauses.setAutoplayEnabled(currentRoute === routeName, CarouselDisableReason.NotOnScreen);
  });

  return (
    <View style={style}>
      <PagingSwiper
        {...props}
        autoplay={autoPlay ? pauses : undefined}
        onIndexChanged={onIndexChanged}
        dotStyle={styles.dot}
        activeDotStyle={styles.dot}
        paginationStyle={styles.pagination}
      >
        {children}
      </PagingSwiper>
    </View>
  );
}

const styles = StyleSheet.create({
  dot: { width: 7, height: 7, marginBottom: 7 },
  pagination: { bottom: 0 },
});
