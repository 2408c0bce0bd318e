/*
 * Draws a pill with a collection coin's picture and the amount that the collections screen store
 * gives for it. The component is an observer, so observable values read while it renders bring it
 * up to date without a prop changing.
 */
import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { CoinProductModel } from '@/features/economy';
import { Wallet } from '@/ui/controls/Wallet';

/** Above it the amount stands as "9999+". */
const kMostShown = 9999;

interface CollectionCoinWalletProps {
  collectionCoin: CoinProductModel | undefined;
  backgroundColor: string;
  /**
   * Left out, the wallet is disabled and serves as a mere display.
   */
  onPress?: (() => void) | undefined;
  /** There is more to be had. */
  showPlusButton?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** The player's coins of a collection. */
export const CollectionCoinWallet = observer(function CollectionCoinWallet({
  backgroundColor,
  collectionCoin,
  onPress,
  showPlusButton = false,
  style,
  textStyle,
}: CollectionCoinWalletProps) {
  // An undefined coin goes to the store as it is, and its picture and name below become empty
  // strings. A balance of 9999 is still written in full; from 10000 on the text no longer changes.
  const balance = DependencyContainer.get(ScreenStoreTypes.Collections).collectionCoinBalance(collectionCoin);
  return (
    <Wallet
      iconSource={{ uri: collectionCoin?.imageSource ?? '' }}
      name={collectionCoin?.localizedProductName ?? ''}
      text={balance > kMostShown ? `${kMostShown}+` : String(balance)}
      onPress={onPress}
      disabled={!onPress}
      style={[styles.wallet, { backgroundColor }, style]}
      iconStyle={styles.icon}
      textStyle={[styles.amount, textStyle]}
      isPlain={!showPlusButton}
    />
  );
});

const styles = StyleSheet.create({
  wallet: { width: 'auto', minWidth: 84, height: 32, borderRadius: 16 },
  icon: { width: 37, height: 38, marginLeft: -6 },
  amount: { flex: undefined, minWidth: 22, marginHorizontal: 7, fontSize: 17, lineHeight: 22 },
});
