import { observer } from 'mobx-react-lite';
import type { ReactElement } from 'react';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { SeasonReward } from '@/features/challenges';
import { type CoinProductModel, CoinProductType } from '@/features/economy';
import { BasicInventoryDialog, type GoodsDialog, LockedPicture } from '@/features/inventory';
import { useDependency } from '@/ui/hooks/useDependency';
import { SeasonPassUnsupportedVersionUpdateDialogContext } from '../models/UpdateDialogContext';
import './texts/goodsTexts';

function nameOf({ localizedProductName, product_identifier, product_type }: CoinProductModel): string {
  if (product_type !== CoinProductType.Tileset) return localizedProductName;
  const tilesets = DependencyContainer.get(DomainStoreTypes.CustomTiles);
  return tilesets.getNameForTileset(tilesets.getStaticDataForTileset(product_identifier));
}

interface GoodsToEarn {
  /** The player has pressed them on the path, and needs no way there. */
  readonly isFromRewardsTrack?: boolean;
}

/** Says on which level the goods wait, and leads there. Settles when the player has read that. */
export async function showGoodsToEarn(
  reward: SeasonReward,
  picture: ReactElement,
  { isFromRewardsTrack = false }: GoodsToEarn = {},
): Promise<void> {
  const product = reward.packageModel!.firstProduct!;
  const season = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  const needsVip = reward.isVip && !season.hasVIPForCurrentSeason;
  const showLevel = () => {
    const screens = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
    return season.isMinimumVersionSupported()
      ? screens.showScreenWithSeasonPassTab({ scrollToCoinProduct: product.product_identifier })
      : screens.showUnsupportedVersionDialog(SeasonPassUnsupportedVersionUpdateDialogContext.Inventory);
  };
  const dialog = DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <BasicInventoryDialog
      title={nameOf(product)}
      subtitle={season.currentSeasonPassChallenge?.localizedSeasonName}
      message={sprintf(
        loc(needsVip ? 'season_pass_goods_of_vip_level' : 'season_pass_goods_of_level'),
        reward.displayLevel,
      )}
      middleContent={
        <LockedPicture isClaimable={!needsVip && season.isRewardClaimable(reward)}>{picture}</LockedPicture>
      }
      buttonText={loc(isFromRewardsTrack ? 'dialog_ok' : 'season_pass_goods_show_level')}
      onPress={() => void (isFromRewardsTrack || showLevel())}
    />
  ));
  await dialog.whenDismissed;
}

/** Goods that the player has from a season. */
export const SeasonGoodsDialog = observer(function SeasonGoodsDialog({
  onPress,
  picture,
  product,
}: Parameters<GoodsDialog['draw']>[0]) {
  const { product_identifier: id, product_type } = product;
  const { inventoryItemMap } = useDependency(DomainStoreTypes.Economy);
  const isInUse =
    (product_type === CoinProductType.ProfileFrame &&
      DependencyContainer.get(ScreenStoreTypes.ProfileFrames).isWorn(id)) ||
    (product_type === CoinProductType.Tileset &&
      DependencyContainer.get(DomainStoreTypes.CustomTiles).equippedTilesetId === id);
  return (
    <BasicInventoryDialog
      title={nameOf(product)}
      subtitle={loc('season_pass_goods_owned')}
      ownedSince={inventoryItemMap.get(id)?.created_at}
      middleContent={picture}
      isEquipped={isInUse}
      buttonText={product_type === CoinProductType.Sticker ? loc('dialog_ok') : undefined}
      onPress={onPress}
    />
  );
});
export default SeasonGoodsDialog;
