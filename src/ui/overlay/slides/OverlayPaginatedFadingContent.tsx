import { Animated, type ViewProps } from 'react-native';
import { between } from '../../animation/between';
import { useAnimatedToggle } from '../../animation/useAnimatedToggle';

export interface OverlayPaginatedFadingContentProps extends ViewProps {
  currentIndex: number;
  /** Whether the content is shown in full on a page. */
  isActiveFilter: (index: number) => boolean;
  /** How much of it shows on the others. */
  inactiveOpacity?: number;
}

/** Content of a slide show that belongs to some of its pages. */
export const OverlayPaginatedFadingContent = ({
  currentIndex,
  isActiveFilter,
  inactiveOpacity = 0,
  style,
  ...viewProps
}: OverlayPaginatedFadingContentProps) => {
  const shown = useAnimatedToggle(isActiveFilter(currentIndex));
  const opacity = between(shown, inactiveOpacity, 1);
  return <Animated.View {...viewProps} style={[style, { opacity }]} />;
};
