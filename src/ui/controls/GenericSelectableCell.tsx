/*
 * Draws a list row that is pressed as a whole: picture, texts and a caret at the end. The texts
 * take the width that the picture and the caret leave, and the badge shares a wrapping line with
 * the title. The row holds no state, so marking a chosen one is up to its owner.
 */
import { Image, StyleSheet, View, type ImageSourcePropType, type StyleProp, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { FittingText } from '../platform/FittingText';
import { FontNames, MainColors, NeutralColors } from '../theme/tokens';
import { BetterTouchableOpacity } from './BetterTouchableOpacity';
import { Bubble } from './Bubble';
import type { PressHandler } from './TouchableHandle';

interface GenericSelectableCellProps {
  /**
   * After a press the row refuses others for 250 milliseconds, not for the touchable's usual
   * second. The caret is drawn even when no handler is given.
   */
  onPress?: PressHandler | undefined;
  image: ImageSourcePropType;
  /**
   * Up to two lines, then cut off at the end with an ellipsis.
   */
  title: string;
  /** After the title. */
  badge?: string | undefined;
  subtitle: string;
  /**
   * Comes last and so wins over the row's own look, divider included. An opacity given here is
   * kept in the press fade: 0.8 goes down to 0.8 × 0.5 = 0.4.
   */
  style?: StyleProp<ViewStyle>;
  /** The line below, where another cell follows. */
  includeDivider?: boolean;
}

/** A row of a list that can be chosen: a picture, a title and what there is to say about it. */
export const GenericSelectableCell = ({
  onPress,
  image,
  title,
  badge,
  subtitle,
  style,
  includeDivider = true,
}: GenericSelectableCellProps) => (
  <BetterTouchableOpacity
    accessibilityRole="button"
    activeOpacity={0.5}
    debounceDuration={250}
    onPress={onPress}
    style={[styles.row, includeDivider && styles.divider, style]}
  >
    <Image source={image} resizeMode="contain" style={styles.picture} />
    <View style={styles.texts}>
      <View style={styles.line}>
        <FittingText numberOfLines={2} ellipsizeMode="tail" style={styles.title}>
          {title}
        </FittingText>
        {badge && <Bubble value={badge} fontSize={13} style={styles.badge} />}
      </View>
      <FittingText numberOfLines={2} style={styles.subtitle}>
        {subtitle}
      </FittingText>
    </View>
    <Image source={Images.icon_caret_right} />
  </BetterTouchableOpacity>
);

/**
 * The picture and the padding need 56 + 16 = 72 points, so the minimum of 92 sets the height of
 * rows with short texts, while longer ones can make the row grow. The title may shrink and the
 * badge may not, which makes a long title wrap while the badge keeps its full width. The badge's
 * padding and missing border replace those that `Bubble` sets.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 13,
    minHeight: 92,
    paddingHorizontal: 13,
    paddingVertical: 8,
    backgroundColor: MainColors.cardBackground,
  },
  divider: { borderBottomWidth: 1, borderBottomColor: MainColors.cellDivider },
  picture: { width: 56, height: 56 },
  texts: { flex: 1, gap: 3 },
  /** Where a long title leaves no room, the badge stands below it. */
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, rowGap: 2 },
  title: {
    flexShrink: 1,
    fontFamily: FontNames.museo700,
    fontSize: 19,
    color: NeutralColors.quillInk,
    textAlign: 'left',
  },
  badge: { flexShrink: 0, paddingHorizontal: 7, borderWidth: 0 },
  subtitle: { fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 19, color: NeutralColors.slate },
});
