import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { CustomizationSection, FeatureSource, InventoryTaxonomy } from '@/features/economy';
import { BasicInventoryDialog, findGoodsDialog, InventoryItemCell, kDialogPictureSize } from '@/features/inventory';
import { Sticker } from '../controls/Sticker';
import type { StickerModel } from '../models/StickerModel';

const ownSources: readonly FeatureSource[] = [FeatureSource.SeasonPass, FeatureSource.Clubs];

/** A sticker in a dialog. */
const picture = (sticker: StickerModel) => (
  <Sticker sticker={sticker} style={{ width: kDialogPictureSize, height: kDialogPictureSize }} />
);

const StickersDialogBasic = ({ sticker, onPress }: { sticker: StickerModel; onPress: () => void }) => (
  <BasicInventoryDialog
    title={sticker.displayName}
    subtitle={DependencyContainer.get(ScreenStoreTypes.Stickers).getSetName(sticker.stickerId)}
    ownedSince={DependencyContainer.get(DomainStoreTypes.Economy).inventoryItemMap.get(sticker.stickerId)?.created_at}
    middleContent={picture(sticker)}
    buttonText={loc('dialog_ok')}
    onPress={onPress}
  />
);

/** Tells about a sticker; the feature that it is from may have a dialog of its own. */
async function showSticker(sticker: StickerModel): Promise<void> {
  const { featureSource, stickerId } = sticker;
  const source = ownSources.includes(featureSource) ? featureSource : InventoryTaxonomy.core;
  const what = [stickerId, Taxonomy.owned, InventoryTaxonomy.inventoryStickers, source] as const;
  InventoryTaxonomy.trackInventoryItemClicked(...what);
  const onPress = () => InventoryTaxonomy.trackInventoryDialogCTAClicked(...what);
  const draw = findGoodsDialog(featureSource);
  const controller = DependencyContainer.get(ScreenStoreTypes.Dialog).show(
    () =>
      draw?.({ product: sticker.coinProduct, picture: picture(sticker), onPress }) ?? (
        <StickersDialogBasic sticker={sticker} onPress={onPress} />
      ),
  );
  InventoryTaxonomy.trackInventoryDialogView(...what);
  await controller.whenDismissed;
  sticker.markViewed(CustomizationSection.Owned);
}

/** A sticker that the player has. */
export const OwnedStickersCell = observer(function OwnedStickersCell({ sticker }: { sticker: StickerModel }) {
  return (
    <InventoryItemCell
      name={sticker.displayName}
      showNewBadge={DependencyContainer.get(ScreenStoreTypes.Stickers).isMarkedNew(sticker)}
      onImagePress={() => void showSticker(sticker)}
    >
      <Sticker sticker={sticker} style={styles.sticker} />
    </InventoryItemCell>
  );
});

const styles = StyleSheet.create({ sticker: { width: 84, height: 84 } });
