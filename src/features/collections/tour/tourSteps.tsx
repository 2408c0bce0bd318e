/*
 * Builds the dialogs of the collections tour and tells the caller how each one ended. The steps
 * are laid over the screen: each asks for a place on it, draws a copy of what stands there and
 * adds a text. show() opens a step, waits until it is dismissed and turns its result into yes or
 * no, on which the next step depends. The introduction goes another way: its promise only says
 * that it has closed.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import { SpotlightStep } from '@/ui/tour/SpotlightStep';
import { kGoOn, useGoOn } from '@/ui/tour/TourStep';
import { CollectionCapstone } from '../cards/CollectionCapstone';
import { CollectionCoinWallet } from '../cards/CollectionCoinWallet';
import { CollectionItemCard } from '../cards/CollectionItemCard';
import { inkOn } from '../featureColours';
import type { CollectionModel } from '../models/CollectionModel';
import { kCardsInRow } from '../screen/gridLayout';
import type { TourPlaces } from '../stores/CollectionTour';
import '../texts/collectionTexts';
import { CollectionsIntroFTUE } from './CollectionsIntroFTUE';

interface StepProps {
  collection: CollectionModel;
  /**
   * These are read through `.current` inside each `request`, when the spotlight asks for them, not
   * when the step is created. The elements therefore have to be mounted by then.
   */
  places: TourPlaces;
}

/** Any press leads on. Those who hear the screen find a button. */
function PressAnywhere() {
  // Taken while rendering, since a hook may not be called from within the press handler.
  const goOn = useGoOn();
  // Fills its whole parent, and the steps render it after their spotlight, so it lies on top and
  // receives the presses. The cards beneath have disableTap as well. The label is what a screen
  // reader speaks, as there is nothing to see.
  return <Pressable role="button" aria-label={loc('dialog_ok')} onPress={goOn} style={StyleSheet.absoluteFill} />;
}

/** Says what the prize is. */
export const CollectionsLobbyCapstoneToolTipFTUE = ({ collection, places }: StepProps) => (
  <>
    <SpotlightStep
      side="below"
      pointAt={0.2}
      request={take => take(places.capstone.current)}
      text={loc('collection_ftue_capstone_tooltip_text')}
    >
      {() => <CollectionCapstone disableTap collection={collection} />}
    </SpotlightStep>
    <PressAnywhere />
  </>
);

/** Says what there is to unlock. */
export const CollectionsLobbyItemToolTipFTUE = ({ collection, places }: StepProps) => {
  // Only the first kCardsInRow of sortedItems are drawn, fewer if the collection has fewer. A card
  // takes its share of the width less two gaps, but never more than kWidestCard. With three in a
  // row, a width of 340 gives (340 - 16) / 3 = 108; a width of 400 would give 128, so the cards
  // stay at 116 and space-between spreads the 52 left over as two gaps of 26.
  const { collectionThemeConfig: colors, isActive, sortedItems } = collection;
  return (
    <>
      <SpotlightStep
        side="below"
        request={take => take(places.items.current)}
        text={loc('collection_ftue_collection_item_tooltip_text')}
      >
        {({ width }) => (
          <View style={styles.cards}>
            {sortedItems.slice(0, kCardsInRow).map(item => (
              <CollectionItemCard
                key={item.product_identifier}
                disableTap
                collectionItem={item}
                collectionModel={collection}
                colors={colors}
                coinIconSource={{ uri: item.collectionCoinImageSource }}
                isCollectionActive={isActive}
                width={Math.min(kWidestCard, (width - 2 * kLeastGap) / kCardsInRow)}
              />
            ))}
          </View>
        )}
      </SpotlightStep>
      <PressAnywhere />
    </>
  );
};

/** Says what pays for it. The last step. */
const WalletStep = ({ collection, places }: StepProps) => (
  <SpotlightStep
    side="below"
    request={take => take(places.wallet.current)}
    text={loc('collection_ftue_collection_coin_tooltip_text')}
    buttonText={loc('collection_lobby_ftue_button_text')}
  >
    {() => (
      <CollectionCoinWallet
        collectionCoin={collection.collection_coins[0]}
        backgroundColor={collection.collectionThemeConfig.coinWalletBackground}
        textStyle={{ color: inkOn(collection.collectionThemeConfig.theme) }}
        style={styles.wallet}
      />
    )}
  </SpotlightStep>
);

/** Answers whether the player goes on. */
async function show(step: () => ReactNode): Promise<boolean> {
  const dialog = DependencyContainer.get(ScreenStoreTypes.Dialog).show(step, { blockerType: BlockerType.None });
  // The result is read only after this wait; before it the player has not answered yet.
  await dialog.whenDismissed;
  // Any result other than kGoOn, undefined included, means that the tour stops here.
  return dialog.result === kGoOn;
}

/** Settles when the player has closed it. */
export const showIntroduction = (collection: CollectionModel, places?: TourPlaces): Promise<void> =>
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <CollectionsIntroFTUE collection={collection} places={places} />
  )).whenDismissed;

/**
 * Resolves to true only if the player pressed on, so the caller can tell whether to continue.
 */
export const showCapstoneTooltip = (collection: CollectionModel, places: TourPlaces): Promise<boolean> =>
  show(() => <CollectionsLobbyCapstoneToolTipFTUE collection={collection} places={places} />);

/** First the things, then the coins. */
export async function showItemTooltips(
  collection: CollectionModel,
  places: TourPlaces,
  isWanted: () => boolean,
): Promise<void> {
  const goesOn = await show(() => <CollectionsLobbyItemToolTipFTUE collection={collection} places={places} />);
  // isWanted is asked after the first step has closed, not before it opened, because things may
  // change while the player reads. If either condition fails the wallet is not shown. The answer
  // to the wallet step is dropped, as nothing follows it.
  if (goesOn && isWanted()) await show(() => <WalletStep collection={collection} places={places} />);
}

const kWidestCard = 116;
/**
 * Counted twice in the width of a card, once for each space between three cards. Changing
 * kCardsInRow means looking at that sum too.
 */
const kLeastGap = 8;

const styles = StyleSheet.create({
  cards: { flexDirection: 'row', justifyContent: 'space-between' },
  /** Where the wallet below has its plus. */
  wallet: { paddingRight: 26 },
});
