/*
 * Lays out the top row of a carousel cell: a title or the caller's own content on the left, and
 * optional content on the right.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';

export interface CarouselCellHeaderProps {
  headerTitle?: string | undefined;
  /** Takes the title's place. */
  renderLeft?: (() => ReactNode) | undefined;
  renderRight?: (() => ReactNode) | undefined;
}

export const CarouselCellHeader = ({ headerTitle, renderLeft, renderRight }: CarouselCellHeaderProps) => (
  <View style={styles.header}>
    {renderLeft ? (
      <View style={styles.left}>{renderLeft()}</View>
    ) : (
      <Text numberOfLines={1} style={styles.title}>
        {headerTitle}
      </Text>
    )}
    {renderRight?.()}
  </View>
);

/**
 * Both left variants have `flex: 1`, so they take the free width and push the right part to the
 * edge. The title gives way first: it is cut to one line.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', height: 35 },
  left: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  title: {
    flex: 1,
    alignSelf: 'flex-end',
    fontFamily: FontNames.museo700,
    fontSize: 15,
    lineHeight: 19,
    color: NeutralColors.white,
  },
});
