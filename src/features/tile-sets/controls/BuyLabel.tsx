import { observer } from 'mobx-react-lite';
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import '../dialogs/texts/tileDialogTexts';

/** "Buy" and the price in coins, for the text of a button. */
export const BuyLabel = observer(function BuyLabel({ price }: { price: number }) {
  return (
    <>
      {loc('store_buy')} <Image source={Images.icon_coin_small} style={styles.coin} /> {price}
    </>
  );
});

/** Pictures stand on the line of the text. */
const styles = StyleSheet.create({ coin: { width: 24, height: 24, transform: [{ translateY: 6 }] } });
