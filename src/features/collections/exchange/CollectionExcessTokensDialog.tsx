/*
 * Shows the coins left in a collection with at most two rewards for them, and lets the player
 * exchange them or give them up. All that is drawn comes from one snapshot of balance, state and
 * offers: live from the stores, or frozen in `sent` while a request runs. While no exchange is
 * possible the same dialog only displays the offers, and its secondary button leads to ways of
 * getting more coins. The exchange itself runs in exchangeCoins, which also closes the dialog with
 * its result on success.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { ButtonType } from '@/ui/dialog/standard/DialogButtonSection';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { FittingText } from '@/ui/platform/FittingText';
import { CountdownClock } from '@/ui/progress/CountdownClock';
import { Fonts, FontNames, NeutralColors, semantic } from '@/ui/theme/tokens';
import { CoinPrice } from '../cards/CoinPrice';
import { CollectionsBaseDialogWithBackgroundImage } from '../dialogs/CollectionsBaseDialogWithBackgroundImage';
import { showNeedMoreCoins } from '../dialogs/CollectionsNeedMoreCoinsDialog';
import { CollectionColors } from '../featureColours';
import type { CollectionModel } from '../models/CollectionModel';
import type { CollectionExcessTokensRewardModel, CollectionExcessTokensRewardType } from '../models/excessTokens';
import type { CollectionExcessTokensDialogTrigger } from '../taxonomy/words';
import { CollectionExcessTokensConfirmDismiss } from './CollectionExcessTokensConfirmDismiss';
import { exchangeCoins } from './exchangeCoins';
import { ExchangeOffer, nameOfOffer, OfferRow } from './ExchangeOffer';

export interface CollectionExcessTokensDialogProps {
  collection: CollectionModel;
  dialogTrigger: CollectionExcessTokensDialogTrigger;
}

/** Inactive while the collection still runs: then there are the offers to look at. */
type ExchangeState = 'ACTIVE' | 'INACTIVE';

/**
 * The list is cut before anything else looks at it. A third offer can be neither seen nor chosen,
 * and the test for a single reward counts what remains after the cut.
 */
const kMostOffers = 2;

/**
 * Chooses among four texts by two questions: can the coins be exchanged now, and is there exactly
 * one offer. Only the texts for one offer have its name put in; with two offers or none `single`
 * is undefined and the text is used as it is.
 */
function messageOf(state: ExchangeState, single: CollectionExcessTokensRewardModel | undefined): string {
  const isActive = state === 'ACTIVE';
  if (single) {
    const text = loc(
      isActive
        ? 'collection_excess_tokens_dialog_body_single_reward'
        : 'collection_excess_tokens_dialog_body_inactive_single_reward',
    );
    return sprintf(text, nameOfOffer(single));
  }
  return loc(isActive ? 'collection_excess_tokens_dialog_body' : 'collection_excess_tokens_dialog_body_inactive');
}

function useOffers(collection: CollectionModel) {
  // Both functions are called without their store in front, so they must not rely on `this` being
  // set by the call.
  const { collectionCoinBalance, getExcessTokenRewards } = DependencyContainer.get(DomainStoreTypes.Collections);
  const { leftovers } = DependencyContainer.get(ScreenStoreTypes.Collections);
  const exchangeState: ExchangeState = leftovers.canExchangeExcessTokens(collection) ? 'ACTIVE' : 'INACTIVE';
  const balance = collectionCoinBalance(collection.collection_coins[0]);
  return { balance, exchangeState, rewards: getExcessTokenRewards(collection).slice(0, kMostOffers) };
}

/** Closes the dialog where another device has exchanged the coins, or an answer that got lost here. */
function useEndElsewhere(isActive: boolean): void {
  const controller = useDialogController();
  // useState keeps the value of the first render. A dialog opened as inactive therefore never
  // closes itself here, while one opened as active closes as soon as that ends.
  const [wasActive] = useState(isActive);
  const isOver = wasActive && !isActive;
  useEffect(() => {
    if (isOver) void controller?.dismiss();
  }, [controller, isOver]);
}

/** What the coins of a complete collection become: to choose once it is over, to look forward to before. */
export const CollectionExcessTokensDialog = observer(function CollectionExcessTokensDialog({
  collection,
  dialogTrigger,
}: CollectionExcessTokensDialogProps) {
  const controller = useDialogController();
  // Offers are made anew whenever the balance changes: their kind stays.
  const [chosen, choose] = useState<CollectionExcessTokensRewardType>();
  // Goes to true and never back: after the first failure forceFlow stays off for as long as this
  // dialog lives.
  const [hasFailed, setFailed] = useState(false);
  const current = useOffers(collection);
  // The coins are gone before the answer is here: until then all stays as it was.
  const [sent, setSent] = useState<typeof current>();
  // While `sent` is set it hides the live values, so a balance that drops during the request does
  // not show.
  const { balance, exchangeState, rewards } = sent ?? current;
  const { leftovers } = DependencyContainer.get(ScreenStoreTypes.Collections);
  const singleReward = rewards.length === 1 ? rewards[0] : undefined;
  // Looks the choice up by its type, since a kept object would no longer be found among offers
  // that were made anew. A single offer counts as chosen without a press; with two, nothing is
  // selected until the player presses one.
  const selectedReward = singleReward ?? rewards.find(({ rewardType }) => rewardType === chosen);
  const isActive = exchangeState === 'ACTIVE';
  // Gets the state of the snapshot, not the live one, so the player's own request does not look
  // like an exchange made elsewhere. After a failure clears `sent`, the live state counts again,
  // and the dialog closes if it no longer allows an exchange.
  useEndElsewhere(isActive);

  const exchange = async (offer: CollectionExcessTokensRewardModel) => {
    // Besides freezing the view this takes the handler off the main button at the next render, so
    // the offer cannot be sent again while the answer is awaited.
    setSent(current);
    if (await exchangeCoins({ collection, offer, dialogTrigger, controller })) return;
    // Reached only when the exchange returned false. After a success the snapshot stays, because
    // the dialog is already on its way out.
    setSent(undefined);
    setFailed(true);
  };
  const trackDismiss = () => leftovers.trackExcessTokensDialogClose(collection, dialogTrigger);
  const confirmLoseTokens = () => {
    trackDismiss();
    // Must come before the coins expire: otherwise the closing dialog could show the new balance,
    // and a change to inactive would make useEndElsewhere dismiss it a second time.
    setSent(current);
    void controller?.dismiss();
    void DependencyContainer.get(DomainStoreTypes.Collections).expireTokens(collection.id);
  };
  // Nothing is tracked or expired until the player confirms in this second dialog.
  const askToLose = () =>
    DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
      <CollectionExcessTokensConfirmDismiss collection={collection} onConfirmLose={confirmLoseTokens} />
    ));
  // The main button has a handler only if the exchange is active, an offer is selected and nothing
  // has been sent. Offers can be pressed only where there is a choice: a single one gets no
  // onChoose, though it is still marked as chosen.
  return (
    <CollectionsBaseDialogWithBackgroundImage
      collection={collection}
      topOverflowContent={<Head collection={collection} />}
      topOverflowContentHeight={kHead}
      title={loc('collection_excess_tokens_dialog_title')}
      renderContent={
        <Offers
          {...{ balance, collection, rewards }}
          message={messageOf(exchangeState, singleReward)}
          chosen={isActive ? selectedReward : undefined}
          onChoose={isActive && !singleReward ? choose : undefined}
        />
      }
      buttonText={loc('collection_excess_tokens_dialog_button')}
      onPress={isActive && selectedReward && !sent ? () => exchange(selectedReward) : undefined}
      buttonProps={{ keepOpenOnPress: true }}
      secondaryButtonType={ButtonType.Text}
      secondaryButtonText={loc(
        isActive ? 'collection_excess_tokens_dialog_dismiss' : 'collection_excess_tokens_dialog_get_more_tokens',
      )}
      secondaryButtonProps={{ keepOpenOnPress: true }}
      onPressSecondary={isActive ? askToLose : () => showNeedMoreCoins({ collection, generic: true })}
      forceFlow={isActive && !hasFailed}
      onClosePress={trackDismiss}
    />
  );
});

interface OffersProps {
  readonly collection: CollectionModel;
  /**
   * The price is left out at 0, and the offers remain.
   */
  readonly balance: number;
  readonly message: string;
  readonly rewards: readonly CollectionExcessTokensRewardModel[];
  /**
   * Has to be one of the objects in `rewards`, since the tiles compare by identity and not by
   * type.
   */
  readonly chosen: CollectionExcessTokensRewardModel | undefined;
  /**
   * Undefined makes all tiles inert.
   */
  readonly onChoose: ((rewardType: CollectionExcessTokensRewardType) => void) | undefined;
}

/** The coins that are left, and what there is for them. */
const Offers = observer(({ collection, balance, message, rewards, chosen, onChoose }: OffersProps) => (
  <View style={styles.content}>
    {balance > 0 && (
      <CoinPrice
        source={{ uri: collection.collection_coins[0]?.imageSource ?? '' }}
        price={balance}
        color={semantic.text}
      />
    )}
    <FittingText style={styles.message}>{message}</FittingText>
    <OfferRow>
      {rewards.map(offer => (
        <ExchangeOffer
          key={offer.rewardType}
          offer={offer}
          isChosen={offer === chosen}
          onPress={onChoose && (() => onChoose(offer.rewardType))}
        />
      ))}
    </OfferRow>
  </View>
));

/**
 * Leaves the picture out if the collection has none under this key; the clock is there in either
 * case. As an observer of its own it can follow the remaining time without a render of the whole
 * dialog.
 */
const Head = observer(function Head({ collection }: { collection: CollectionModel }) {
  const pack = collection.getAssetSourceByKey('icon_collection_coin_pack');
  return (
    <View style={styles.head}>
      {pack && <Image source={pack} resizeMode="contain" style={styles.pack} />}
      <CountdownClock
        timeRemaining={collection.timeRemainingInMillis}
        stringFormat={loc('collections_time_left')}
        expiredString={loc('collection_excess_tokens_dialog_season_ended')}
        imageStyle={styles.clock}
        textStyle={styles.time}
        style={styles.pill}
      />
    </View>
  );
});

/**
 * The sum of what Head stacks up: 92 for the picture, 6 for the gap and 26 for the pill make 124.
 * It is handed to the base dialog as a fixed number, so it has to change along with those styles.
 */
const kHead = 124;

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: 6 },
  pack: { width: 120, height: 92 },
  pill: { height: 26, paddingHorizontal: 10, borderRadius: 13, backgroundColor: CollectionColors.pill },
  clock: { width: 13, height: 13, marginRight: 2, tintColor: NeutralColors.white },
  time: { fontFamily: FontNames.museo500, fontSize: 14, color: NeutralColors.white },
  content: { width: '100%', alignItems: 'center', gap: 10 },
  message: { ...Fonts.label2, paddingHorizontal: 20, color: semantic.quietText, textAlign: 'center' },
});
