/*
 * Draws one action of the menu as a row with texts on the left and a picture on the right. The
 * model supplies the labels, the picture and what a press does, while the surrounding menu
 * supplies the way to close itself through a context. The optional labels leave no gap when they
 * are undefined.
 */
import { use } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { FabActionModel } from '@/features/games';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Bubble } from '@/ui/controls/Bubble';
import { FittingText } from '@/ui/platform/FittingText';
import { AccentColors, FontNames, GameListColors, NeutralColors, semantic } from '@/ui/theme/tokens';
import { CloseMenuContext, kFABHorizontalPadding, kFABItemHeight } from './ActionButtonWithItems';

/** A row of the menu. */
export function FabAction({ model }: { model: FabActionModel }) {
  const { primaryLabel, secondaryLabel, newBannerLabel, tryFreeBannerLabel } = model;
  // Outside a menu the context's default does nothing, so a press still runs the action.
  const closeMenu = use(CloseMenuContext);
  // The menu is told to close before the action runs, so it closes even if the action throws.
  const press = () => {
    closeMenu();
    model.onPress();
  };
  // The accessibility label takes the place of the texts inside, so a screen reader announces
  // primaryLabel without the banners or the second line.
  return (
    <BetterTouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={primaryLabel}
      onPress={press}
      style={styles.row}
    >
      <View style={styles.texts}>
        <View style={styles.title}>
          {newBannerLabel && <Bubble value={newBannerLabel} fontSize={14} style={[styles.bubble, styles.new]} />}
          <FittingText numberOfLines={1} style={[styles.primary, model.primaryTextStyle]}>
            {primaryLabel}
          </FittingText>
        </View>
        {tryFreeBannerLabel && <Bubble value={tryFreeBannerLabel} fontSize={14} style={[styles.bubble, styles.free]} />}
        {secondaryLabel && (
          <FittingText numberOfLines={1} style={styles.secondary}>
            {secondaryLabel}
          </FittingText>
        )}
      </View>
      <Image source={model.image} resizeMode="contain" style={styles.picture} />
    </BetterTouchableOpacity>
  );
}

/**
 * The texts may shrink and the picture may not, so a long label gives way before the picture does.
 * The picture's width must stay kFABItemHeight: ActionButtonWithItems takes half of it, 28 of 56,
 * off the rows' right margin to line the pictures up with the button.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  texts: { flexShrink: 1, alignItems: 'flex-end', marginRight: kFABHorizontalPadding },
  title: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  bubble: { borderWidth: 0, paddingHorizontal: 8 },
  new: { marginRight: 7, backgroundColor: GameListColors.newInFab },
  free: { marginVertical: 2, backgroundColor: AccentColors.powder },
  primary: {
    flexShrink: 1,
    fontFamily: FontNames.museo700,
    fontSize: 22,
    color: NeutralColors.white,
    textAlign: 'right',
  },
  secondary: { fontFamily: FontNames.museo300, fontSize: 16, color: semantic.actOnDark, textAlign: 'right' },
  picture: { width: kFABItemHeight, height: kFABItemHeight },
});
