/*
 * Asks the player to confirm the price of the next puzzles, in coins or by watching a film, and
 * gives the answer back as the dialog's result. Whether this is an advance purchase or a bonus set
 * is settled when the dialog opens and picks the texts. If coins are short, the coin store opens
 * while the question stays, so the player can confirm again afterwards. No coins are taken here;
 * that is left to whoever reads the result.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { FilmLabel } from '@/ui/buttons/FilmLabel';
import { PriceLabel } from '@/ui/buttons/PriceLabel';
import { HighlightText } from '@/ui/controls/HighlightText';
import type { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { EventLogo } from '../../EventLogo';
import { CasualGameEventFeatureTaxonomy, CasualGameEventTaxonomy } from '../CasualGameEventTaxonomy';
import type { CasualGameEvent } from '../models/CasualGameEvent';
import { CasualGameEventState } from '../models/CasualGameEventState';
import { PuzzlePaymentType, type PricingInfo } from '../stores/puzzlePrices';

interface CasualGameEventPurchaseConfirmationDialogProps {
  readonly challenge: CasualGameEvent;
  readonly pricingInfo: PricingInfo;
  readonly inventoryBarType: InventoryBarType;
}

/** Over the question: its button buys once there are coins enough. */
function openCoinStore(event: CasualGameEvent, isAdvance: boolean, price: number): void {
  CasualGameEventTaxonomy.trackNotEnoughCoins(event);
  const { wordWheelAdvancing, wordWheelBonus } = CasualGameEventFeatureTaxonomy;
  // Tells the store which kind of purchase lacked the coins.
  const context = isAdvance ? wordWheelAdvancing : wordWheelBonus;
  DependencyContainer.get(ScreenStoreTypes.Store).showCoinsFor({ coin_cost: price }, context);
}

/** Asks whether the next puzzles are worth their price. Answers true. */
export const CasualGameEventPurchaseConfirmationDialog = observer(function CasualGameEventPurchaseConfirmationDialog({
  challenge,
  pricingInfo,
  inventoryBarType,
}: CasualGameEventPurchaseConfirmationDialogProps) {
  const controller = useDialogController();
  const store = DependencyContainer.get(DomainStoreTypes.CasualGameEvent);
  const { numBonusPuzzlesPerSet: count } = store;
  // The question stays the same, also when the puzzles open by themselves meanwhile.
  const [isAdvance] = useState(() => store.casualGameEventState(challenge) === CasualGameEventState.UnlockForSale);
  const { localizedData: texts, logoImageSource, tileStandImageSource } = challenge;
  // A film costs 0 coins, so the check of the balance in confirm lets it through. A package
  // without a coin cost is treated the same way.
  const price = pricingInfo.type === PuzzlePaymentType.Coin ? (pricingInfo.package.coin_cost ?? 0) : 0;

  // Serves both the secondary button and the close button, so each way out counts as a close and
  // answers false.
  const decline = () => {
    CasualGameEventTaxonomy.trackPurchaseDialog(challenge, false);
    controller?.setResult(false);
  };
  // Each press is counted, also one that ends in the coin store: a player who then buys coins and
  // confirms again is counted twice.
  const confirm = () => {
    CasualGameEventTaxonomy.trackPurchaseDialog(challenge, true);
    // The balance is read at the press, not at render, so freshly bought coins count at once. At a
    // price of 20, a balance of 15 opens the store, while 20 is enough and answers true.
    if (DependencyContainer.get(DomainStoreTypes.Economy).coinBalance < price)
      openCoinStore(challenge, isAdvance, price);
    else void controller?.dismiss(true);
  };
  // Only the main button is kept from closing the dialog, because with too few coins the question
  // must remain below the store.
  return (
    <StandardDialog
      debugBreadcrumbName="CasualGameEventPurchaseConfirmationDialog"
      topOverflowContent={logoImageSource && <EventLogo logo={logoImageSource} tileStand={tileStandImageSource} />}
      title={isAdvance ? challenge.advancePurchaseTitleText : challenge.bonusPurchaseTitleText(count)}
      message={
        <HighlightText baseTextStyle={styles.message} highlightTextStyle={styles.highlight}>
          {isAdvance ? challenge.advancePurchaseMessageText : challenge.bonusPurchaseMessageText(count)}
        </HighlightText>
      }
      buttonText={
        pricingInfo.type === PuzzlePaymentType.Coin ? (
          <PriceLabel text={texts.confirmation_dialog_cta_confirm} price={price} />
        ) : (
          <FilmLabel text={texts.confirmation_dialog_cta_watch ?? ''} />
        )
      }
      buttonProps={{ keepOpenOnPress: true }}
      onPress={confirm}
      secondaryButtonText={
        isAdvance ? texts.confirmation_dialog_cancel_advance : texts.confirmation_dialog_cancel_bonus
      }
      onPressSecondary={decline}
      onClosePress={decline}
      inventoryBarType={inventoryBarType}
    />
  );
});

const styles = StyleSheet.create({
  message: {
    margin: 20,
    fontFamily: FontNames.museo300,
    fontSize: 19,
    textAlign: 'center',
    color: NeutralColors.quillInk,
  },
  highlight: { fontFamily: FontNames.museo700, fontSize: 19 },
});
