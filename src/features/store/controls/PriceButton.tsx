import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { loc } from '@/core/text/loc';
import { LocUtils } from '@/core/text/LocUtils';
import type { PackageModel } from '@/features/economy';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { useDependency } from '@/ui/hooks/useDependency';
import { FontNames, NeutralColors, semantic } from '@/ui/theme/tokens';

interface PriceButtonProps {
  packageModel: PackageModel;
  /** In place of the price. */
  text?: string | null | undefined;
  onPress: () => unknown;
}

/** What a package costs; a press buys it. */
export const PriceButton = observer(({ packageModel, text, onPress }: PriceButtonProps) => {
  const { localizedCost, coin_cost = 0 } = packageModel;
  if (useDependency(ScreenStoreTypes.Store).isPackageOwned(packageModel)) return <Owned />;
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

const Owned = () => (
  <View style={styles.owned}>
    <Image source={Images.icon_checkmark_without_container} resizeMode="contain" style={styles.check} />
    <Text style={styles.yours}>{loc('store_owned')}</Text>
  </View>
);

const styles = StyleSheet.create({
  owned: { flexDirection: 'row', alignItems: 'center', gap: 5, height: 35 },
  check: { width: 16, height: 14, tintColor: semantic.good },
  yours: { fontFamily: FontNames.museo700, fontSize: 16, color: semantic.good },
  price: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  coin: { width: 19, height: 20 },
  amount: { fontFamily: FontNames.museo700, fontSize: 16, color: NeutralColors.white },
});
