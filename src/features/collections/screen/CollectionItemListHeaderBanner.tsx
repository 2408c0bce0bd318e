import { type IObservableValue, runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import type { Ref } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { loadedWithTexts } from '@/core/text/translations';
import { FadeOutView } from '@/ui/animation/fadeViews';
import { ImageButton } from '@/ui/controls/ImageButton';
import { Images } from '@/assets/images';
import { FittingText } from '@/ui/platform/FittingText';
import { Tooltip } from '@/ui/tooltip/bubbles/Tooltip';
import { boxShadows, Fonts, FontNames, NeutralColors, semantic } from '@/ui/theme/tokens';
import { CollectionCoinWallet } from '../cards/CollectionCoinWallet';
import { CollectionPicture } from '../cards/CollectionPicture';
import { inkOn } from '../featureColours';
import type { CollectionModel } from '../models/CollectionModel';
import { CapstoneAnimationState, kCapstoneAnimationDelay, kCapstoneAnimationDuration } from '../stores/UnlockMoments';
import { CollectionsTaxonomy } from '../taxonomy/CollectionsTaxonomy';
import { itemsLeft } from '../models/countWords';

interface CollectionItemListHeaderBannerProps {
  collection: CollectionModel;
  state: CapstoneAnimationState;
  /** Whether the coins are explained. A touch anywhere on the screen ends that. */
  isExplained: IObservableValue<boolean>;
  /** The tour points at it. */
  walletRef: Ref<HostInstance>;
}

const { Animating, Unlocked } = CapstoneAnimationState;

/** Heads the cards: how many are missing, and the coins that pay for them. */
export const CollectionItemListHeaderBanner = observer(function CollectionItemListHeaderBanner({
  collection,
  isExplained,
  state,
  walletRef,
}: CollectionItemListHeaderBannerProps) {
  const { moments } = DependencyContainer.get(ScreenStoreTypes.Collections);
  const missing = collection.capstoneUnlockGoal - moments.shownProgress(collection);
  const over = loc('collection_items_of_past');
  const title = missing === 0 ? loc('collection_items_all') : collection.isActive ? itemsLeft(missing) : over;
  return (
    <View style={styles.row}>
      <CollectionPicture
        collection={collection}
        name="banner_collection_items_section"
        resizeMode="cover"
        style={StyleSheet.absoluteFill}
      />
      <FittingText
        role="heading"
        numberOfLines={1}
        style={[styles.title, { color: inkOn(collection.collectionThemeConfig.theme) }]}
      >
        {title}
      </FittingText>
      {collection.isActive && state !== Unlocked && (
        <FadeOutView
          isActive={state === Animating}
          animationConfig={{ delay: kCapstoneAnimationDelay, duration: kCapstoneAnimationDuration }}
          style={styles.purse}
        >
          <Purse collection={collection} isExplained={isExplained} walletRef={walletRef} />
        </FadeOutView>
      )}
    </View>
  );
});

/** A press says what the coins are for; the plus, where there are more. */
const Purse = observer(function Purse({
  collection,
  isExplained,
  walletRef,
}: Omit<CollectionItemListHeaderBannerProps, 'state'>) {
  const { coinWalletBackground, theme } = collection.collectionThemeConfig;
  const explain = () => {
    if (!isExplained.get()) CollectionsTaxonomy.trackCollectionCoinWalletToolTipClick(collection.id);
    runInAction(() => isExplained.set(!isExplained.get()));
  };
  const showSources = async () => {
    if (DependencyContainer.get(ScreenStoreTypes.Collections).shouldBlockCollectionScreenInteractions) return;
    const { showNeedMoreCoins } = await loadedWithTexts(import('../dialogs/CollectionsNeedMoreCoinsDialog'));
    showNeedMoreCoins({ collection, generic: true });
  };
  return (
    <>
      <View ref={walletRef} collapsable={false}>
        <CollectionCoinWallet
          collectionCoin={collection.collection_coins[0]}
          backgroundColor={coinWalletBackground}
          onPress={explain}
          textStyle={{ color: inkOn(theme) }}
          style={styles.wallet}
        />
      </View>
      <ImageButton
        normal={Images.icon_add_pgl}
        pressed={Images.icon_add_pgl}
        accessibilityLabel={loc('collection_more_coins')}
        hitSlop={kSlop}
        onPress={() => void showSources()}
        style={styles.plus}
        imageStyle={styles.plusPicture}
      />
      {isExplained.get() && (
        <View style={styles.tooltip}>
          <Tooltip
            arrowPosition="top"
            arrowAlignment="right"
            tooltipText={sprintf(loc('collection_screen_wallet_tooltip'), collection.localizedCollectionName)}
            tooltipTextStyle={styles.tooltipText}
            backgroundStyle={styles.bubble}
          />
        </View>
      )}
    </>
  );
});

const kSlop = 10;

const styles = StyleSheet.create({
  row: {
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    height: 50,
    marginTop: 8,
    paddingRight: 14,
    paddingLeft: 16,
  },
  title: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 18, lineHeight: 24 },
  purse: { flexDirection: 'row', alignItems: 'center' },
  wallet: { paddingRight: 26 },
  plus: { marginLeft: -29 },
  plusPicture: { width: 25, height: 25 },
  tooltip: { position: 'absolute', top: 38, right: 0, width: 240, alignItems: 'flex-end' },
  bubble: {
    paddingVertical: 9,
    paddingHorizontal: 14,
    borderRadius: 14,
    backgroundColor: NeutralColors.white,
    boxShadow: boxShadows.floating,
  },
  tooltipText: { ...Fonts.label2, color: semantic.text },
});
