import type { ReactElement } from 'react';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { SeasonReward } from '@/features/challenges';
import {
  BasicInventoryDialog,
  type GoodsDialog,
  LockedPicture,
  nameOfGoods,
  OwnedGoodsDialog,
} from '@/features/inventory';
import { SeasonPassUnsupportedVersionUpdateDialogContext } from '../models/UpdateDialogContext';
import { SeasonPassTaxonomy } from '../taxonomy/SeasonPassTaxonomy';
import './texts/goodsTexts';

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
    SeasonPassTaxonomy.trackSeasonPassTabDeeplink(product.product_identifier);
    const screens = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
    return season.isMinimumVersionSupported()
      ? screens.showScreenWithSeasonPassTab({ scrollToCoinProduct: product.product_identifier })
      : screens.showUnsupportedVersionDialog(SeasonPassUnsupportedVersionUpdateDialogContext.Inventory);
  };
  const dialog = DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <BasicInventoryDialog
      title={nameOfGoods(product)}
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
export const SeasonGoodsDialog = (props: Parameters<GoodsDialog['draw']>[0]) => (
  <OwnedGoodsDialog {...props} subtitle={loc('season_pass_goods_owned')} />
);
export default SeasonGoodsDialog;
