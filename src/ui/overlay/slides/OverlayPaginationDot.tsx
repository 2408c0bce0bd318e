/*
 * Draws one page's dot, which fades to full strength while its page is open and to 0.4 otherwise.
 */
import { StyleSheet } from 'react-native';
import { NeutralColors } from '../../theme/tokens';
import {
  OverlayPaginatedFadingContent,
  type OverlayPaginatedFadingContentProps,
} from './OverlayPaginatedFadingContent';

type OverlayPaginationDotProps = Omit<OverlayPaginatedFadingContentProps, 'isActiveFilter'> & {
  /** The place of its page. */
  index: number;
};

/**
 * The filter follows the spread so that passed properties cannot replace it, whereas the opacity
 * before it can be overridden.
 */
export const OverlayPaginationDot = ({ index, style, ...props }: OverlayPaginationDotProps) => (
  <OverlayPaginatedFadingContent
    pointerEvents="none"
    inactiveOpacity={0.4}
    {...props}
    isActiveFilter={current => current === index}
    style={[styles.dot, style]}
  />
);

const styles = StyleSheet.create({
  dot: { width: 7, height: 7, marginHorizontal: 2, borderRadius: 4, backgroundColor: NeutralColors.white },
});
