import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { kLargestInRow } from '../platform/commonFontSize';
import { FittingText } from '../platform/FittingText';
import { FontNames, NeutralColors, PrimaryColors } from '../theme/tokens';
import { NewsBubble } from './BadgeBubble';
import { Dot } from './Dot';
import type { MultiToggleButtonProps } from './MultiToggleSelector';

interface MultiToggleOptionButtonProps extends MultiToggleButtonProps {
  /** What waits behind the option. A corner badge stands over the title's end, an inline one after it. */
  badgeCount?: number | undefined;
  badgeText?: string | number | undefined;
  badgeType?: 'corner' | 'inline' | undefined;
  badgeKey?: string | undefined;
  /** A dot without a count. */
  showBlankBadge?: boolean | undefined;
  /** The style of the bar under the chosen option. */
  selectedBarStyle?: StyleProp<ViewStyle>;
}

/** A tab of a `MultiToggleSelector`. */
export function MultiToggleOptionButton({
  title,
  onPress,
  isSelected,
  style,
  badgeCount = 0,
  badgeText = badgeCount,
  badgeType = 'corner',
  badgeKey,
  showBlankBadge = false,
  selectedBarStyle,
}: MultiToggleOptionButtonProps) {
  const badgeStyle = badgeType === 'corner' && styles.corner;
  return (
    <Pressable
      accessibilityRole="tab"
      accessibilityState={{ selected: isSelected }}
      onPress={onPress}
      style={[styles.option, style]}
    >
      <View style={styles.row}>
        <FittingText
          numberOfLines={1}
          maxFontSizeMultiplier={kLargestInRow}
          style={[styles.title, isSelected && styles.chosen]}
        >
          {title}
        </FittingText>
        <NewsBubble value={badgeText} fontSize={11} badgeKey={badgeKey ?? null} style={badgeStyle} />
        {showBlankBadge && !badgeText && <Dot style={styles.dot} />}
      </View>
      {isSelected && <View style={[styles.bar, selectedBarStyle]} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  option: { flexGrow: 1, flexShrink: 1, justifyContent: 'center', paddingHorizontal: 6 },
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: 6, maxWidth: '100%' },
  title: { flexShrink: 1, fontFamily: FontNames.museo500, fontSize: 14, color: NeutralColors.slate },
  chosen: { fontFamily: FontNames.museo700, color: NeutralColors.quillInk },
  corner: { position: 'absolute', top: -8, left: '100%', marginLeft: -4 },
  dot: { top: -3, right: -9, width: 10, height: 10 },
  bar: {
    position: 'absolute',
    right: 10,
    bottom: 0,
    left: 10,
    height: 4,
    borderTopLeftRadius: 4,
    borderTopRightRadius: 4,
    backgroundColor: PrimaryColors.denim,
  },
});
