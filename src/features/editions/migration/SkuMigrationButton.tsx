import { observer } from 'mobx-react-lite';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { FontNames, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';

interface SkuMigrationButtonProps {
  onPress: () => unknown;
  nonIncentivizedButtonStyle?: StyleProp<ViewStyle>;
}

/** Leads to the current edition; a coin stands before it where the way there is rewarded. */
export const SkuMigrationButton = observer(({ onPress, nonIncentivizedButtonStyle }: SkuMigrationButtonProps) => {
  const { cellButtonText, isLatestSKUInstalled, shouldIncentivize } = DependencyContainer.get(
    ScreenStoreTypes.SkuMigration,
  );
  const button = { title: cellButtonText, onPress, titleStyle: styles.title };
  if (isLatestSKUInstalled || !shouldIncentivize) {
    return <CapsuleButton {...button} style={[styles.button, styles.wide, nonIncentivizedButtonStyle]} />;
  }
  return (
    <View style={styles.row}>
      <CapsuleButton {...button} style={[styles.button, styles.rewarded]} />
      <Image source={Images.image_incentivized_pn_coins_cta} resizeMode="contain" style={styles.coins} />
    </View>
  );
});

const styles = StyleSheet.create({
  button: { position: 'relative', borderColor: NeutralColors.white, backgroundColor: NeutralColors.white },
  wide: { width: 170 },
  title: { fontFamily: FontNames.museo500, fontSize: 16, color: PrimaryColors.denim },
  row: { flexDirection: 'row', alignItems: 'center', height: 27 },
  rewarded: { height: 27, marginLeft: 17, paddingHorizontal: 27, borderWidth: 0 },
  coins: { position: 'absolute', left: -12, width: 55, height: 40, pointerEvents: 'none' },
});
