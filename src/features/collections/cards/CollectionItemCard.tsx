/*
 * Draws one card of a collection and handles taps on it. The item's known state, a running unlock
 * phase and whether the collection is active are folded into one shown state, and the ground, the
 * lock, the ink and the foot all follow from that. A tap is tracked first, then the item dialog is
 * loaded and shown; confirming there goes back to the screen store, whose phases drive the card
 * while its lock opens. The foot lies beside the large touchable, not within it, so that it can
 * offer equipping as an action of its own.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { loadedWithTexts } from '@/core/text/translations';
import { FadeOutView } from '@/ui/animation/fadeViews';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { LockIcon } from '@/ui/controls/LockIcon';
import { Piece } from '@/ui/controls/Piece';
import { useComputed } from '@/ui/hooks/useComputed';
import { LoadingSpinner } from '@/ui/loading/LoadingSpinner';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, semantic } from '@/ui/theme/tokens';
import { CollectionColors, inkOn } from '../featureColours';
import type { CollectionItemModel } from '../models/CollectionItemModel';
import type { CollectionModel } from '../models/CollectionModel';
import { CollectionTheme, type CollectionThemeConfig } from '../models/collectionTheme';
import { CollectionItemState } from '../stores/ItemStates';
import { UnlockPhase } from '../stores/UnlockMoments';
import { CollectionsTaxonomy } from '../taxonomy/CollectionsTaxonomy';
import { type CollectionsUnlockAvailableOverlayActionSource, FeatureTaxonomy } from '../taxonomy/words';
import { CardFoot } from './CardFoot';

export const kDefaultItemCardWidth = 116;
export const kDefaultItemCardHeight = 160;

const { Locked, Unlockable } = CollectionItemState;
/**
 * The box for the picture has a fixed height, so the name below stands at the same place for a
 * tile of 62 and for other pictures of 80. The latter are 4 points higher than the box and, being
 * centred, reach 2 points beyond it above and below.
 */
const kPictureHeight = 76;
const kTile = 62;
const kPicture = 80;

interface CollectionItemCardProps {
  collectionItem: CollectionItemModel;
  collectionModel: CollectionModel;
  colors: CollectionThemeConfig;
  coinIconSource: ImageSourcePropType;
  isCollectionActive: boolean;
  width?: number | undefined;
  height?: number | undefined;
  disableTap?: boolean | undefined;
  /** In place of what the player has. */
  forceUnlockState?: { readonly unlocked: boolean } | undefined;
  /** Given by an overlay around the card: closes it, says how many cards it has and what has opened it. */
  dismissCollectionOverlay?: (() => void) | undefined;
  itemsShownInUnlockAvailableOverlay?: number | undefined;
  actionSource?: CollectionsUnlockAvailableOverlayActionSource | undefined;
}

/**
 * Asks the container at each call instead of once at import, so that loading this module does not
 * need the store to exist.
 */
const screens = () => DependencyContainer.get(ScreenStoreTypes.Collections);

/**
 * Reports a tap under one of five words: the capstone has its own whatever its state, other items
 * get one of four by whether they are owned and whether the collection is active. A locked item of
 * a collection that is over, for example, counts as lockedExpired.
 */
function trackItemCardClicked(props: CollectionItemCardProps, isOwned: boolean): void {
  const { actionSource, collectionItem, collectionModel, itemsShownInUnlockAvailableOverlay = 0 } = props;
  const { capstone, id, isActive } = collectionModel;
  const { product_identifier: productId, product_type } = collectionItem;
  const { lockedActive, lockedExpired, unlockedActive, unlockedExpired, view_item } = FeatureTaxonomy;
  const owned = isActive ? unlockedActive : unlockedExpired;
  const state = isOwned ? owned : isActive ? lockedActive : lockedExpired;
  const isCapstone = productId === capstone?.product_identifier;
  CollectionsTaxonomy.trackItemCardClick(id, isCapstone ? FeatureTaxonomy.capstone : state, product_type, productId);
  // The second event is for cards within an overlay, which pass an actionSource; elsewhere the
  // click above is the whole report.
  if (!actionSource) return;
  const count = itemsShownInUnlockAvailableOverlay;
  CollectionsTaxonomy.trackCollectionUnlockAvailableOverlay(id, view_item, count, null, actionSource, productId);
}

/**
 * Loads the dialog's module and texts on the first need, so the card does not carry them. The
 * callback keeps the collection and item of this card, and the store starts the unlock only when
 * the dialog calls it.
 */
async function showItem(props: CollectionItemCardProps): Promise<void> {
  const { collectionItem, collectionModel, dismissCollectionOverlay } = props;
  const { showItemDialog } = await loadedWithTexts(import('../dialogs/CollectionItemDialog'));
  const unlockCallback = () => screens().onItemUnlockConfirmed(collectionModel, collectionItem);
  showItemDialog({ collection: collectionModel, collectionItem, dismissCollectionOverlay, unlockCallback });
}

function equip({ collectionItem, collectionModel: { capstone, id } }: CollectionItemCardProps): void {
  const { product_identifier: productId, product_type } = collectionItem;
  const isCapstone = productId === capstone?.product_identifier;
  CollectionsTaxonomy.trackEquipItem(id, product_type, productId, FeatureTaxonomy.collectionPage, isCapstone);
  screens().equipCollectionItem(collectionItem);
}

/** One thing of a collection: lit when the coins suffice for it, white once it is the player's. */
export const CollectionItemCard = observer(function CollectionItemCard(props: CollectionItemCardProps) {
  const { coinIconSource, collectionItem: item, colors, disableTap = false, forceUnlockState } = props;
  const { height = kDefaultItemCardHeight, isCollectionActive, width = kDefaultItemCardWidth } = props;
  // These functions are taken off the store and called without it, so they have to stay bound to
  // it there.
  const { getLocalizedNameForItem, itemStateFromItem, moments } = DependencyContainer.get(ScreenStoreTypes.Collections);
  const phase = moments.phaseOf(item);
  // Counts only when no phase runs and forceUnlockState does not have unlocked as false. Either of
  // these shows the card as Unlockable, whatever is known by then.
  const known = useComputed(item, itemStateFromItem);
  // What was just paid for stays as it was until its lock has opened.
  const state = phase || forceUnlockState?.unlocked === false ? Unlockable : known;
  // Coins can no longer buy anything once the collection is over, so an Unlockable item is then
  // drawn as Locked. A running phase is exempt: an item already paid for keeps its lit card until
  // the lock has opened, even if the collection ends meanwhile.
  const isLocked = state === Locked || (!isCollectionActive && state === Unlockable && !phase);
  const shown = isLocked ? Locked : state;
  const isOwned = shown !== Locked && shown !== Unlockable;
  const name = getLocalizedNameForItem(item);
  // Undefined for a collection that is over and for an item with no cost or a cost of 0; the
  // spoken label is then the bare name.
  const price = isCollectionActive && item.cost?.cost ? item.cost.cost : undefined;
  const ink = isLocked
    ? colors.theme === CollectionTheme.Light
      ? semantic.text
      : CollectionColors.lockedText
    : semantic.text;
  // isOwned is the value of the last render, so the report matches what the player saw. Tracking
  // comes before the dialog is loaded and thus does not depend on that load.
  const open = () => {
    trackItemCardClicked(props, isOwned);
    void showItem(props);
  };
  // One undefined switches off both the card and the opening from its foot. During a phase this
  // keeps a second tap from bringing up the dialog for an item that is just being unlocked;
  // equipping depends on disableTap alone.
  const onOpen = disableTap || phase ? undefined : open;
  return (
    <View style={{ width, height }}>
      <BetterTouchableOpacity
        activeOpacity={1}
        accessibilityRole="button"
        accessibilityLabel={isLocked && price ? sprintf(loc('collection_card_locked'), name, price) : name}
        disabled={!onOpen}
        onPress={onOpen}
        style={styles.whole}
      >
        <CardGround state={shown} colors={colors}>
          <View style={styles.picture}>
            <CardPicture item={item} isFaint={isLocked} />
            {(isLocked || phase === UnlockPhase.Opening) && (
              <View style={isLocked ? styles.lock : styles.openingLock}>
                <LockIcon unlock={phase === UnlockPhase.Opening} />
              </View>
            )}
          </View>
          <FittingText numberOfLines={1} style={[styles.name, { color: ink }]}>
            {name}
          </FittingText>
        </CardGround>
      </BetterTouchableOpacity>
      <View style={styles.foot}>
        <CardFoot
          state={shown}
          name={name}
          price={phase === UnlockPhase.Opening ? undefined : price}
          coin={coinIconSource}
          color={inkOn(colors.theme)}
          onOpen={onOpen}
          onEquip={disableTap ? undefined : () => equip(props)}
        />
      </View>
    </View>
  );
});

/** The picture fades in with the first of its pixels; a spinner stands in for it. */
const CardPicture = observer(function CardPicture({ isFaint, item }: { isFaint: boolean; item: CollectionItemModel }) {
  const { arePreviewItemsLoaded, collectionItemPreview } = DependencyContainer.get(ScreenStoreTypes.Collections);
  // The picture is mounted from the start at opacity 0, not left out, because it has to be there
  // in order to load. Once loaded it shows at 1, or at 0.7 on a locked card.
  const isLoaded = arePreviewItemsLoaded([item.product_identifier]);
  const size = item.product_type === 'tileset' ? kTile : kPicture;
  return (
    <>
      <View style={[styles.shownPicture, { opacity: isLoaded ? (isFaint ? 0.7 : 1) : 0 }]}>
        {collectionItemPreview(item, size)}
      </View>
      {!isLoaded && (
        <View style={styles.spinner}>
          <LoadingSpinner />
        </View>
      )}
    </>
  );
});

interface CardGroundProps {
  /**
   * The state as drawn: an Unlockable item of an ended collection arrives here as Locked.
   */
  state: CollectionItemState;
  colors: CollectionThemeConfig;
  children: ReactNode;
}

/** One piece whatever the state, so that pictures on it stay: once its lock is open, the card turns white below them. */
function CardGround({ children, colors, state }: CardGroundProps) {
  // Keeps the state of the first render and is not updated later. A card that started as
  // Unlockable and is now owned lays the lit picture over its new ground and fades it out in 200
  // ms; a card that was owned from the start has nothing to fade.
  const [first] = useState(state);
  const { itemCardBorder, itemCardLockedBackground: locked, itemCardUnlockedBackground: owned } = colors;
  const isLit = state === Unlockable;
  const isFlat = state === Locked;
  const isEquipped = state === CollectionItemState.UnlockedEquipped;
  const face = isEquipped ? [NeutralColors.white] : [owned.start, owned.middle, owned.end];
  // Three looks come out of this: Locked is flat, with a clear back and no light; Unlockable has
  // the lit colours; owned items take the theme's gradient, or plain white when equipped.
  const look = isFlat
    ? { face: [locked.start, locked.end], back: kClear, light: 0 }
    : {
        face: isLit ? CollectionColors.lit : face,
        back: isLit ? CollectionColors.litBack : itemCardBorder.end,
        light: 1,
      };
  return (
    <Piece
      {...look}
      radius={kRadius}
      style={styles.whole}
      faceStyle={[styles.face, isFlat && [styles.flat, { borderColor: itemCardBorder.start }]]}
    >
      {isLit && <Image source={Images.bg_collection_card_lit} resizeMode="stretch" style={styles.ground} />}
      {first === Unlockable && !isLit && !isFlat && (
        <FadeOutView animationConfig={{ duration: 200 }} pointerEvents="none" style={styles.litBefore}>
          <Image source={Images.bg_collection_card_lit} resizeMode="stretch" style={styles.ground} />
        </FadeOutView>
      )}
      {children}
    </Piece>
  );
}

/**
 * Both constants stand below the component that uses them. That works because they are read when
 * it renders, after the whole module has run.
 */
const kClear = '#00000000';
const kRadius = 16;

/**
 * A flat face has 10.5 of padding and 1.5 of border, together the 12 that other faces have as
 * padding, so nothing shifts when a card changes between them. The foot lets touches pass through
 * its own empty area, so a tap beside its controls still reaches the card below.
 */
const styles = StyleSheet.create({
  whole: { width: '100%', height: '100%' },
  face: { justifyContent: 'flex-start', paddingTop: 12, paddingHorizontal: 4, overflow: 'hidden' },
  flat: { paddingTop: 10.5, borderWidth: 1.5 },
  litBefore: { ...StyleSheet.absoluteFill },
  ground: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  picture: { height: kPictureHeight, alignItems: 'center', justifyContent: 'center' },
  /** Without its own layer, browsers draw the card's ground a second time below what is see-through. */
  shownPicture: { backfaceVisibility: 'hidden' },
  lock: { position: 'absolute', right: -14, bottom: -3, width: 37, height: 39, transform: [{ scale: 0.8 }] },
  openingLock: { position: 'absolute', width: 37, height: 39, transform: [{ scale: 1.2 }] },
  spinner: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  name: { maxWidth: '100%', marginTop: 4, fontFamily: FontNames.museo700, fontSize: 15, lineHeight: 20 },
  foot: {
    position: 'absolute',
    right: 4,
    bottom: 9,
    left: 4,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
});
