import { observer } from 'mobx-react-lite';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import '../texts/powerUpTexts';
import { BuyUpgradeButton } from './BuyUpgradeButton';
import { UpgradeOffer } from './UpgradeOffer';
import type { UpgradeTooltipProps } from './UpgradeTooltipProps';
import { usePurchase } from './usePurchase';

/** Offers the upgrade of the heat map or the word finder for this move. */
export const AutoPromptTooltip = observer(function AutoPromptTooltip({
  positionableProps,
  store,
  onBuyPressed,
}: UpgradeTooltipProps) {
  const { texts, superCharge } = store.names;
  const { isBusy, buy } = usePurchase(onBuyPressed);
  return (
    <UpgradeOffer
      positionableProps={positionableProps}
      image={Images[superCharge.image]}
      colour={superCharge.colour}
      title={loc(`${texts}_offer_title`)}
      message={loc(`${texts}_offer_message`)}
      isBusy={isBusy}
    >
      <BuyUpgradeButton
        name={loc(`${texts}_super_charge`)}
        price={store.plusPackage?.coin_cost ?? 0}
        isBusy={isBusy}
        onPress={buy}
      />
    </UpgradeOffer>
  );
});
