/*
 * Shows the coin balance in a pill that gives up room on narrow screens: a smaller minimum width,
 * no plus sign, and a number that does not grow with the type. `Hud` uses the same `kNarrow`, so
 * both change at the same width.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, type StyleProp, useWindowDimensions, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { Wallet } from '@/ui/controls/Wallet';
import { boxedGrowth } from '@/ui/platform/boxedText';
import { boxShadows, FontNames, semantic } from '@/ui/theme/tokens';

interface CoinBalanceProps {
  onPress?: (() => void) | undefined;
  style?: StyleProp<ViewStyle>;
}

/** The player's coins. */
export const CoinBalance = observer(function CoinBalance({ onPress, style }: CoinBalanceProps) {
  const { width } = useWindowDimensions();
  // The store may be absent. Without it, or before the balance is known, the text stays empty, so
  // that nobody reads a 0 that is not their balance.
  const economyStore = DependencyContainer.find(DomainStoreTypes.Economy);
  // Dividing by the growth cancels it: if `boxedGrowth` gives 1.25, the size becomes 16 / 1.25 =
  // 12.8 and is drawn at 16 again. The caller's `style` comes last and wins over the narrow one.
  return (
    <Wallet
      iconSource={Images.icon_coin_small}
      name={loc('word_coins', { count: 2 })}
      text={economyStore?.isBalanceKnown ? numberText(economyStore.coinBalance) : ''}
      onPress={onPress}
      style={[styles.pill, width < kNarrow && styles.narrow, style]}
      iconStyle={styles.coin}
      textStyle={[styles.amount, width < kNarrow && { fontSize: kAmount / boxedGrowth() }]}
      ctaStyle={width < kNarrow ? styles.noPlus : styles.plus}
    />
  );
});

/** On screens below this width the player's name needs the room of the plus sign. */
export const kNarrow = 350;

/** In large type the name needs the room by which the number would grow. */
const kAmount = 16;

/**
 * Has to stay below `kAmount`, which is read here while the module loads. The component reads it
 * only when it renders.
 */
const styles = StyleSheet.create({
  pill: {
    width: 'auto',
    minWidth: 96,
    height: 32,
    borderRadius: 16,
    paddingRight: 4,
    backgroundColor: semantic.trayOnVelvet,
    boxShadow: boxShadows.tray,
  },
  coin: { width: 34, height: 36, marginLeft: -5 },
  amount: { paddingHorizontal: 6, fontFamily: FontNames.museo700, fontSize: kAmount },
  plus: { width: 24, height: 25 },
  narrow: { minWidth: 72 },
  noPlus: { width: 0 },
});
