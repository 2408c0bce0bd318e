/*
 * Shows one thing of a collection in a dialog whose button depends on the state of that thing. The
 * component asks the collections store for the state while rendering, and buttonFor turns it into
 * a label and a handler, which either equips the thing, starts the unlocking or leads to the
 * dialog about missing coins. As an observer it renders again when the observable data it read
 * changes, so the button and the text follow a purchase or the end of the collection. The props
 * given at opening are passed whole to the helpers, and analytics are sent before the store is
 * asked to act.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { LocUtils } from '@/core/text/LocUtils';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, FontNames, semantic } from '@/ui/theme/tokens';
import { CoinPrice } from '../cards/CoinPrice';
import type { CollectionItemModel } from '../models/CollectionItemModel';
import type { CollectionModel } from '../models/CollectionModel';
import { CollectionItemState } from '../stores/ItemStates';
import { CollectionsTaxonomy } from '../taxonomy/CollectionsTaxonomy';
import { FeatureTaxonomy } from '../taxonomy/words';
import {
  type CollectionsBaseDialogProps,
  CollectionsBaseDialogWithBackgroundImage,
} from './CollectionsBaseDialogWithBackgroundImage';
import { showNeedMoreCoins } from './CollectionsNeedMoreCoinsDialog';
import { ItemPurpose, ItemStage, stageHeightOf } from './ItemStage';

interface CollectionItemDialogProps {
  collection: CollectionModel;
  collectionItem: CollectionItemModel;
  /** Runs once the thing is unlocked. */
  unlockCallback: () => void;
  /** Closes the overlay in which the card stood. */
  dismissCollectionOverlay?: (() => void) | undefined;
}

/**
 * Resolved on each call, so that importing this module does not require the store to be registered
 * yet.
 */
const screens = () => DependencyContainer.get(ScreenStoreTypes.Collections);

/**
 * Compares product ids and not objects. A collection without a prize gives undefined on the left,
 * which matches no real id.
 */
const isPrize = ({ collection, collectionItem }: CollectionItemDialogProps): boolean =>
  collection.capstone?.product_identifier === collectionItem.product_identifier;

function equip(props: CollectionItemDialogProps): void {
  const { collection, collectionItem } = props;
  const { product_identifier: productId, product_type } = collectionItem;
  const { cosmeticOverlay } = FeatureTaxonomy;
  CollectionsTaxonomy.trackEquipItem(collection.id, product_type, productId, cosmeticOverlay, isPrize(props));
  screens().equipCollectionItem(collectionItem);
}

/**
 * isUnlockable is the state as the button was drawn. When it is false the player lacks the coins:
 * the click is still tracked, but the overlay stays open and unlockCallback is not handed on.
 */
function unlock(props: CollectionItemDialogProps, isUnlockable: boolean): void {
  const { collection, collectionItem, dismissCollectionOverlay, unlockCallback } = props;
  const { product_identifier: productId, product_type } = collectionItem;
  // The overlay goes before the purchase starts, so that what the store shows next does not
  // compete with it.
  if (isUnlockable) dismissCollectionOverlay?.();
  CollectionsTaxonomy.trackItemOverlayCTAClick(collection.id, product_type, productId, isUnlockable);
  // Not awaited, as a press handler has no use for the promise; what must follow the unlocking
  // belongs in unlockCallback.
  if (isUnlockable) void screens().onUnlockConfirmPress(collection.id, collectionItem, unlockCallback);
  else showNeedMoreCoins({ collection, collectionItem });
}

/**
 * The part of the base dialog's props that depends on the state. Leaving out buttonText gives that
 * dialog's default label, and leaving out onPress disables the button.
 */
type Button = Pick<CollectionsBaseDialogProps, 'buttonProps' | 'buttonText' | 'onPress'>;

/**
 * The order of the checks matters: the owned states and the unknown ones return early, so the code
 * after them deals with Locked and Unlockable alone.
 */
function buttonFor(props: CollectionItemDialogProps, state: CollectionItemState): Button {
  const { Locked, Unlockable, UnlockedEquipped, UnlockedUnequipped } = CollectionItemState;
  const { collection, collectionItem } = props;
  // Without onPress the base dialog draws the button disabled, which is right for something
  // already in use.
  if (state === UnlockedEquipped) return { buttonText: loc('collection_dialog_equipped') };
  if (state === UnlockedUnequipped) return { buttonText: loc('collection_dialog_equip'), onPress: () => equip(props) };
  // States other than the four named ones keep the default label but still equip.
  if (state !== Locked && state !== Unlockable) return { onPress: () => equip(props) };
  // It ended while the player read this.
  if (!collection.isActive || isPrize(props)) return { onPress: () => {} };
  // A thing without a price counts as 0, both in the coin label and in what a screen reader says.
  const price = collectionItem.cost?.cost ?? 0;
  // The button shows a word, a coin and a number, which read badly aloud. The two texts are joined
  // into one sentence, and sprintf puts the price into it for the accessibility label.
  const message = [loc('collection_dialog_unlock_message'), loc('collection_dialog_unlock_message_suffix')].join(' ');
  return {
    buttonText: (
      <View style={styles.unlock}>
        <Text allowFontScaling={false} style={styles.unlockText}>
          {loc('collection_item_purchase_confirmation_unlock_text')}
        </Text>
        <View style={styles.price}>
          <CoinPrice source={{ uri: collectionItem.collectionCoinImageSource }} price={price} />
        </View>
      </View>
    ),
    buttonProps: { accessibilityLabel: sprintf(message, price) },
    // Locked gets a handler too, so the button stays enabled without enough coins and can explain
    // where to get them.
    onPress: () => unlock(props, state === Unlockable),
  };
}

/** One thing of a collection: what it is, and what the player can do about it. */
export const CollectionItemDialog = observer(function CollectionItemDialog(props: CollectionItemDialogProps) {
  const { collection, collectionItem: item } = props;
  // These are taken off the store and called without it, so they must stay bound functions there.
  const { getLocalizedNameForItem, itemDescription, itemStateFromItem } = DependencyContainer.get(
    ScreenStoreTypes.Collections,
  );
  const state = itemStateFromItem(item);
  // The coin balance matters only while the thing can still be bought, so it is hidden for owned
  // things and for collections that have ended.
  const isForSale = !item.unlocked && collection.isActive;
  // Below the purpose stands one of three things: the origin if the thing is owned, a note if the
  // collection ended without it, or nothing while it can still be had. The props from buttonFor
  // are spread last.
  return (
    <CollectionsBaseDialogWithBackgroundImage
      collection={collection}
      topOverflowContent={<ItemStage item={item} />}
      topOverflowContentHeight={stageHeightOf(item)}
      subtitle={itemDescription(item)}
      title={getLocalizedNameForItem(item)}
      renderContent={
        <View style={styles.content}>
          <ItemPurpose item={item} />
          {item.unlocked ? (
            <Origin {...props} />
          ) : (
            !collection.isActive && <FittingText style={styles.line}>{loc('collection_dialog_ended')}</FittingText>
          )}
        </View>
      }
      displayCoinInventoryBar={isForSale}
      {...buttonFor(props, state)}
    />
  );
});

/** Where the player has it from, and since when. */
function Origin(props: CollectionItemDialogProps) {
  const { collection, collectionItem: item } = props;
  // The source goes into the emphasised sentence with the collection's name, the suffix follows it
  // in the quiet style. A prize was earned by completing the collection and not paid for, hence
  // the separate pair.
  const [source, suffix] = isPrize(props)
    ? [loc('collection_dialog_capstone_source'), loc('collection_dialog_capstone_source_suffix')]
    : [loc('collection_dialog_coin_source'), loc('collection_dialog_coin_source_suffix')];
  // owned_since is in seconds and the formatter takes milliseconds: 86,400 becomes 86,400,000. The
  // test ends in null and not in &&, because a 0 would otherwise be rendered as bare text outside
  // a Text, which React Native does not allow.
  return (
    <>
      <FittingText numberOfLines={2} style={styles.line}>
        <Text style={styles.source}>
          {sprintf(loc('collection_dialog_name_and_source'), collection.localizedCollectionName, source)}
        </Text>{' '}
        {suffix}
      </FittingText>
      {item.owned_since ? (
        <FittingText numberOfLines={1} style={styles.line}>
          {sprintf(loc('inventory_owned_since'), LocUtils.getFormattedDate(item.owned_since * kSecondInMillis))}
        </FittingText>
      ) : null}
    </>
  );
}

/**
 * The props are captured once here; later changes reach the dialog only through the models inside
 * them.
 */
export function showItemDialog(props: CollectionItemDialogProps): void {
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <CollectionItemDialog {...props} />);
}

/**
 * The price sits in a pill, its radius being half its height of 32. The last two hex digits of its
 * colour are alpha: 6B is 107 of 255, about 42 per cent, so the button shows through.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 8 },
  line: { ...Fonts.label2, color: semantic.quietText, textAlign: 'center' },
  source: { fontFamily: FontNames.museo700, color: semantic.text },
  unlock: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  unlockText: { fontFamily: FontNames.museo700, fontSize: 20, color: semantic.textOnVelvet },
  price: {
    height: 32,
    justifyContent: 'center',
    marginRight: -14,
    paddingRight: 12,
    paddingLeft: 6,
    borderRadius: 16,
    backgroundColor: '#08244A6B',
  },
});
