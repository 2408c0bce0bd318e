import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { spokenPrice } from '@/features/economy';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { LoadingSpinner } from '@/ui/loading/LoadingSpinner';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import '../texts/powerUpTexts';

interface BuyUpgradeButtonProps {
  /** What it is called. */
  name: string;
  /** In coins. */
  price: number;
  isBusy?: boolean;
  onPress: () => void;
}

/** What an upgrade costs; while it is being paid a press does nothing. */
export const BuyUpgradeButton = observer(function BuyUpgradeButton(props: BuyUpgradeButtonProps) {
  const { name, price, isBusy = false, onPress } = props;
  return (
    <StandardPrimaryButton
      accessibilityLabel={spokenPrice(name, price)}
      buttonSize="small"
      disableUpperCasing
      onPress={isBusy ? undefined : onPress}
    >
      <View style={styles.content}>
        {isBusy ? (
          <LoadingSpinner style={styles.coin} />
        ) : (
          <>
            <Text style={styles.text}>{loc('store_screen_buy_cta')}</Text>
            <Image source={Images.icon_coin_small} resizeMode="contain" style={styles.coin} />
            <Text style={styles.text}>{price}</Text>
          </>
        )}
      </View>
    </StandardPrimaryButton>
  );
});

const styles = StyleSheet.create({
  content: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  coin: { width: 19, height: 20 },
  text: { fontFamily: FontNames.museo700, fontSize: 16, color: NeutralColors.white },
});
