import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { type PackageModel, spokenPrice } from '@/features/economy';
import { StandardButtonText } from '@/ui/buttons/StandardButtonText';
import { StandardGradientButton } from '@/ui/buttons/StandardGradientButton';
import { kStandardButtonHeights, kStandardButtonShadowHeights } from '@/ui/buttons/standardButtonTables';
import { FontNames, NeutralColors, semantic } from '@/ui/theme/tokens';
import { countedGoods } from '../stores/countedGoods';

/** One for all prices, so that they stand in line. */
const kWidth = 88;

interface PriceButtonProps {
  packageModel: PackageModel;
  /** In place of the price. */
  text?: string | null | undefined;
  onPress: () => unknown;
}

/** What a package costs; a press buys it. */
export const PriceButton = observer(({ packageModel, text, onPress }: PriceButtonProps) => {
  const { localizedCost, coin_cost = 0 } = packageModel;
  const price = text ?? localizedCost;
  const storeScreenStore = DependencyContainer.get(ScreenStoreTypes.Store);
  if (storeScreenStore.isPackageOwned(packageModel)) return <Owned />;
  const coins = numberText(coin_cost);
  const [first, ...others] = packageModel.package_products;
  const thing = first && others.length === 0 ? countedGoods(first) : storeScreenStore.nameForPackage(packageModel);
  return (
    <StandardGradientButton
      accessibilityLabel={spokenPrice(thing, price || coin_cost)}
      height={kStandardButtonHeights.small}
      shadowHeight={kStandardButtonShadowHeights.small}
      fixedWidth={kWidth}
      paddingHorizontal={8}
      onPress={() => void onPress()}
    >
      <View style={styles.price}>
        {!price && <Image source={Images.icon_coin_small} resizeMode="contain" style={styles.coin} />}
        <StandardButtonText style={styles.amount}>{price || coins}</StandardButtonText>
      </View>
    </StandardGradientButton>
  );
});

const Owned = () => (
  <View style={styles.owned}>
    <Image source={Images.icon_checkmark_without_container} resizeMode="contain" style={styles.check} />
    <Text style={styles.yours}>{loc('store_owned')}</Text>
  </View>
);

const styles = StyleSheet.create({
  owned: { flexDirection: 'row', alignItems: 'center', gap: 5, height: kStandardButtonHeights.small },
  check: { width: 16, height: 14, tintColor: semantic.good },
  yours: { fontFamily: FontNames.museo700, fontSize: 16, color: semantic.good },
  price: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 5 },
  coin: { width: 19, height: 20 },
  amount: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 16, color: NeutralColors.white },
});
