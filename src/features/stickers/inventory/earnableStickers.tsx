import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { CoinProductType, FeatureSource } from '@/features/economy';
import {
  BasicInventoryDialog,
  EarnableCategory,
  type EarnableGoods,
  type EarnableSource,
  LockedPicture,
} from '@/features/inventory';
import type { StickerModel } from '../models/StickerModel';

const earnable = (sticker: StickerModel): EarnableGoods => ({
  product: sticker.coinProduct,
  show: picture => {
    const dialog = DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
      <BasicInventoryDialog
        title={sticker.displayName}
        subtitle={DependencyContainer.get(ScreenStoreTypes.Stickers).getSetName(sticker.stickerId)}
        message={loc('sticker_how_to_earn')}
        middleContent={<LockedPicture>{picture}</LockedPicture>}
        buttonText={loc('dialog_ok')}
      />
    ));
    return dialog.whenDismissed;
  },
});

/** Stickers that belong to no feature: boxes and prizes bring them. The others are told by their features. */
export const earnableStickers: EarnableSource = {
  name: 'stickers',
  category: EarnableCategory.Permanent,
  goods: type => {
    if (type !== CoinProductType.Sticker) return [];
    const { allStickersFromSetOrdering } = DependencyContainer.get(DomainStoreTypes.Stickers);
    const free = allStickersFromSetOrdering.filter(({ featureSource }) => featureSource === FeatureSource.None);
    return [...new Set(free)].map(earnable);
  },
};
