import { useRef } from 'react';
import type { LayoutChangeEvent, ScrollViewInstance } from 'react-native';

/**
 * Shows one part of a scroll view, also when those above come later and push it down, until the player scrolls. Spread
 * `list` on the scroll view; `keepInView` is the part's `onLayout`.
 */
export function useKeepInView() {
  const ref = useRef<ScrollViewInstance>(null);
  const hasScrolled = useRef(false);
  const onScrollBeginDrag = () => void (hasScrolled.current = true);
  const keepInView = ({ nativeEvent }: LayoutChangeEvent) => {
    if (!hasScrolled.current) ref.current?.scrollTo({ y: nativeEvent.layout.y, animated: false });
  };
  return { list: { ref, onScrollBeginDrag }, keepInView };
}
