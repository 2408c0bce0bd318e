import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { getProductImage } from '@/features/economy';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FittingText } from '@/ui/platform/FittingText';
import { DividerColors, Fonts, FontNames, NeutralColors } from '@/ui/theme/tokens';
import '../texts/powerUpTexts';
import { BuyUpgradeButton } from './BuyUpgradeButton';
import { GameboardPillTooltip } from './GameboardPillTooltip';
import type { UpgradeTooltipProps } from './UpgradeTooltipProps';
import { usePurchase } from './usePurchase';

/** For a power-up that the move is paid for: hides it or shows it again, and sells the upgrade. */
export const SelectorTooltip = observer(function SelectorTooltip({
  positionableProps,
  store,
  onBuyPressed,
}: UpgradeTooltipProps) {
  const { productId, taxonomy, texts, superCharge } = store.names;
  const dialogController = useDialogController();
  const { isBusy, buy } = usePurchase(onBuyPressed, taxonomy.trackPlusDialogUpgrade);
  useMountEffect(taxonomy.trackPlusDialogView);
  const toggle = () => {
    store.toggleVisibility();
    taxonomy.trackPlusDialogToggle();
    void dialogController?.dismiss(true);
  };
  const content = (
    <>
      <View style={styles.row}>
        <Image source={getProductImage(productId)} resizeMode="contain" style={styles.icon} />
        <FittingText numberOfLines={1} style={styles.title}>
          {loc(productId)}
        </FittingText>
        <StandardSecondaryButton buttonSize="small" disableUpperCasing onPress={() => isBusy || toggle()}>
          {loc(`${texts}_toggle_${store.isVisible ? 'off' : 'on'}`)}
        </StandardSecondaryButton>
      </View>
      <View style={styles.separator} />
      <View style={styles.row}>
        <Image source={Images[superCharge.image]} resizeMode="contain" style={styles.icon} />
        <FittingText numberOfLines={1} style={[styles.title, { color: superCharge.colour }]}>
          {loc(`${texts}_super_charge`)}
        </FittingText>
        <BuyUpgradeButton
          name={loc(`${texts}_super_charge`)}
          price={store.plusPackage?.coin_cost ?? 0}
          isBusy={isBusy}
          onPress={buy}
        />
      </View>
    </>
  );
  return <GameboardPillTooltip positionableProps={positionableProps} content={content} isBusy={isBusy} />;
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  icon: { width: 32, height: 34 },
  title: { ...Fonts.label2, flex: 1, fontFamily: FontNames.museo700, color: NeutralColors.quillInk },
  separator: { height: 1, marginVertical: 11, backgroundColor: DividerColors.grey },
});
