import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { LocUtils } from '@/core/text/LocUtils';
import type { PackageModel } from '@/features/economy';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';

interface PriceButtonProps {
  packageModel: PackageModel;
  /** In place of the price. */
  text?: string | null | undefined;
  onPress: () => unknown;
}

/** What a package costs; a press buys it. */
export const PriceButton = observer(({ packageModel, text, onPress }: PriceButtonProps) => {
  const { localizedCost, coin_cost = 0 } = packageModel;
  const coins = coin_cost.toLocaleString(LocUtils.getCurrentLocaleCode());
  return (
    <StandardPrimaryButton buttonSize="small" disableUpperCasing onPress={() => void onPress()}>
      {(text ?? localizedCost) || (
        <View style={styles.price}>
          <Image source={Images.icon_coin_small} resizeMode="contain" style={styles.coin} />
          <Text style={styles.amount}>{coins}</Text>
        </View>
      )}
    </StandardPrimaryButton>
  );
});

const styles = StyleSheet.create({
  price: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  coin: { width: 19, height: 20 },
  amount: { fontFamily: FontNames.museo700, fontSize: 16, color: NeutralColors.white },
});
