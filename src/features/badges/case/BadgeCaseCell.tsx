/*
 * Draws one place of the badge case: a bare picture when there is no badge to show, otherwise a
 * pressable badge with its name. The list supplies the item, while the case's store says whether
 * it is new.
 */
import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { NewBadge } from '@/ui/controls/NewBadge';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, NeutralColors } from '@/ui/theme/tokens';
import { BadgePicture } from '../BadgePicture';
import type { AwardedBadgeModel } from './BadgeCaseScreenStore';
import { BadgeCaseTaxonomy } from './BadgeCaseTaxonomy';

interface BadgeCaseCellProps {
  /** Without one the place is free. */
  item: AwardedBadgeModel | null;
  index: number;
  onPress?: (index: number) => unknown;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
}

/** A badge in its place. */
export const BadgeCaseCell = observer(function BadgeCaseCell({
  index,
  item,
  onPress,
  style,
  titleStyle,
}: BadgeCaseCellProps) {
  const store = DependencyContainer.get(ScreenStoreTypes.BadgeCase);
  // An award whose badge is not known yet also looks like a free place, although the header counts
  // it.
  const badge = item?.badge;
  if (!badge) {
    return (
      <View style={[styles.cell, style]}>
        <BadgePicture badge={null} style={styles.picture} />
      </View>
    );
  }
  const press = () => {
    BadgeCaseTaxonomy.trackBadgeCaseBadgeClicked(badge.name);
    onPress?.(index);
  };
  // isNew compares with the date before this visit, so the mark stays although opening the case
  // already records the badges as seen.
  return (
    <BetterTouchableOpacity activeOpacity={0.5} onPress={press} style={[styles.cell, style]}>
      <BadgePicture badge={badge} style={styles.picture} />
      {store.isNew(item) && <NewBadge style={styles.new} />}
      <FittingText numberOfLines={2} style={[styles.name, titleStyle]}>
        {badge.name}
      </FittingText>
    </BetterTouchableOpacity>
  );
});

/**
 * flex shares a row evenly, so the last row must be filled up with null items for its badges to
 * stay a third wide.
 */
const styles = StyleSheet.create({
  cell: { flex: 1, alignItems: 'center', minHeight: 145, paddingHorizontal: 2 },
  picture: { width: '100%', maxWidth: 99, height: 102 },
  new: { position: 'absolute', top: -3, left: 6, minWidth: 40 },
  name: { ...Fonts.header2, marginTop: 5, color: NeutralColors.white, textAlign: 'center' },
});
