import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import type { StandardOverlayProps } from '@/ui/overlay/standard/StandardOverlayProps';
import { CollectionCoinWallet } from '../cards/CollectionCoinWallet';
import { CollectionItemCard } from '../cards/CollectionItemCard';
import { CollectionLogoWithBanner } from '../cards/CollectionLogoWithBanner';
import { inkOn } from '../featureColours';
import type { CollectionItemModel } from '../models/CollectionItemModel';
import type { CollectionModel } from '../models/CollectionModel';
import type { CollectionsUnlockAvailableOverlayActionSource } from '../taxonomy/words';
import '../texts/collectionTexts';

interface OfferOverlayProps extends Pick<StandardOverlayProps, 'bannerLottie' | 'bannerText' | 'onClosePress'> {
  collection: CollectionModel;
  items: readonly CollectionItemModel[];
  actionSource?: CollectionsUnlockAvailableOverlayActionSource;
  /** The player wants to see the collection. */
  onPress: () => void;
}

/** Things for which the coins now suffice. They can be unlocked here, or in their collection. */
export const OfferOverlay = observer(function OfferOverlay({
  actionSource,
  collection,
  items,
  ...props
}: OfferOverlayProps) {
  const controller = useDialogController();
  const { collection_coins, collectionThemeConfig: colors, isActive } = collection;
  return (
    <StandardOverlay
      {...props}
      logoContent={<CollectionLogoWithBanner collection={collection} />}
      title={loc('collections_unlock_available_overlay_title')}
      subtext={loc('collections_unlock_available_overlay_subtext')}
      middleContent={
        <View style={styles.middle}>
          <CollectionCoinWallet
            collectionCoin={collection_coins[0]}
            backgroundColor={colors.coinWalletBackground}
            textStyle={{ color: inkOn(colors.theme) }}
          />
          <View style={styles.cards}>
            {items.map(item => (
              <CollectionItemCard
                key={item.product_identifier}
                collectionItem={item}
                collectionModel={collection}
                colors={colors}
                coinIconSource={{ uri: item.collectionCoinImageSource }}
                isCollectionActive={isActive}
                width={kCardWidth}
                dismissCollectionOverlay={() => void controller?.dismiss()}
                itemsShownInUnlockAvailableOverlay={items.length}
                actionSource={actionSource}
              />
            ))}
          </View>
        </View>
      }
      buttonText={loc('collections_unlock_available_overlay_cta_text')}
    />
  );
});

const kCardWidth = 110;

const styles = StyleSheet.create({
  middle: { alignItems: 'center', gap: 18 },
  cards: { flexDirection: 'row', gap: 9 },
});
