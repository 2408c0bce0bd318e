import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { type CoinProductModel, CoinProductType, CustomizationSection, InventoryTaxonomy } from '@/features/economy';
import {
  DetailedInventoryScreen,
  DetailedInventorySection,
  EarnableSectionList,
  hasEarnable,
  itemRowHeight,
} from '@/features/inventory';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { Sticker } from '../controls/Sticker';
import '../texts/stickerTexts';
import { OwnedStickersCell } from './OwnedStickersCell';

const { Earnable, Owned } = CustomizationSection;

const OwnedStickersSection = observer(function OwnedStickersSection() {
  const { newestStickers } = DependencyContainer.get(ScreenStoreTypes.Stickers);
  return (
    <DetailedInventorySection
      section={Owned}
      title={loc('stickers_owned_section')}
      data={newestStickers}
      rowHeight={itemRowHeight({ hasButton: false })}
      renderItem={sticker => <OwnedStickersCell sticker={sticker} />}
      keyExtractor={({ stickerId }) => stickerId}
      emptyText={loc('inventory_stickers_none')}
    />
  );
});

const modelOf = (product: CoinProductModel) =>
  DependencyContainer.get(DomainStoreTypes.Stickers).getStickerModel(product);

const EarnableStickersSection = () => (
  <EarnableSectionList
    type={CoinProductType.Sticker}
    kingdom={InventoryTaxonomy.inventoryStickers}
    isOwned={DependencyContainer.get(ScreenStoreTypes.Stickers).isOwned}
    nameOf={product => product.localizedProductName}
    renderPicture={(product, size = styles.sticker.width) => (
      <Sticker sticker={modelOf(product)} style={{ width: size, height: size }} />
    )}
  />
);

/** All stickers of the player, and those to come. When the player leaves, all of them count as seen. */
export default observer(function StickersScreen() {
  const { isOwned } = DependencyContainer.get(ScreenStoreTypes.Stickers);
  useMountEffect(() => InventoryTaxonomy.trackStickersScreenViewed());
  const canEarn = hasEarnable({ type: CoinProductType.Sticker, isOwned });
  return (
    <DetailedInventoryScreen
      items={{
        ...(canEarn && { [Earnable]: () => <EarnableStickersSection /> }),
        [Owned]: () => <OwnedStickersSection />,
      }}
      onWillBlur={acknowledge}
    />
  );
});

const acknowledge = () => DependencyContainer.get(ScreenStoreTypes.Stickers).updateInventoryStickersStatus(true);

const styles = StyleSheet.create({ sticker: { width: 84 } });
