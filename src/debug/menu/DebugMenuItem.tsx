import { createContext, useContext, type ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { BetterTouchableHighlight } from '@/ui/controls/BetterTouchableHighlight';
import { CardTop } from '@/ui/controls/cards';
import { boxShadows, PrimaryColors, radii } from '@/ui/theme/tokens';
import { debugMenuStyles, kDebugMenuCellHeight } from './debugMenuStyles';

/** Whether the entry that a header belongs to shows its cells. */
export const OpenEntryContext = createContext(false);

interface DebugMenuItemProps {
  title: string;
  onPress: () => unknown;
  /** A short value at the right end: a size, a variant. */
  renderRightContent?: (() => ReactNode) | undefined;
  /** How deep the entry lies in others; 0 for a section of the menu. */
  depth?: number | undefined;
}

/** The row that opens a section, or an entry of a list inside one. */
export const DebugMenuItem = ({ title, onPress, renderRightContent, depth = 0 }: DebugMenuItemProps) => {
  const isOpen = useContext(OpenEntryContext);
  const isNested = depth > 0;
  return (
    <BetterTouchableHighlight
      accessibilityLabel={title}
      aria-expanded={isOpen}
      activeOpacity={0.8}
      underlayColor={PrimaryColors.denim}
      debounceDuration={0}
      onPress={onPress}
      style={[styles.touchable, { marginTop: isNested ? 1 : 10 }, !isOpen && !isNested && styles.closed]}
    >
      <CardTop style={[styles.row, isNested ? styles.nested : !isOpen && styles.closed]}>
        <Image
          source={Images.icon_pagination_arrow_right}
          tintColor={PrimaryColors.denim}
          style={[styles.arrow, { marginLeft: 9 * depth }, isOpen && styles.down]}
        />
        <Text
          style={[isNested ? debugMenuStyles.subSectionHeaderText : debugMenuStyles.sectionHeaderText, styles.title]}
        >
          {title.toUpperCase()}
        </Text>
        {renderRightContent && (
          <View pointerEvents="none" style={styles.right}>
            {renderRightContent()}
          </View>
        )}
      </CardTop>
    </BetterTouchableHighlight>
  );
};

/** The heading of a group of sections. */
export const DebugMenuSectionHeader = ({ title }: { title: string }) => (
  <Text accessibilityRole="header" style={debugMenuStyles.sectionGroupHeaderText}>
    {title}
  </Text>
);

const styles = StyleSheet.create({
  touchable: { borderTopLeftRadius: radii.card, borderTopRightRadius: radii.card },
  closed: { borderBottomLeftRadius: radii.card, borderBottomRightRadius: radii.card, boxShadow: boxShadows.card },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: kDebugMenuCellHeight,
    marginTop: 0,
    padding: 5,
    paddingLeft: 12,
  },
  nested: { borderTopLeftRadius: 0, borderTopRightRadius: 0, boxShadow: 'none' },
  arrow: { width: 8, height: 13 },
  down: { transform: [{ rotate: '90deg' }] },
  title: { flexShrink: 1 },
  right: { position: 'absolute', top: 0, right: 5, bottom: 0, justifyContent: 'center' },
});
