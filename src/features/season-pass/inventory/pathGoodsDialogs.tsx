import { StyleSheet, View } from 'react-native';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { SeasonReward } from '@/features/challenges';
import { CoinProductType, InventoryTaxonomy } from '@/features/economy';
import { kDialogPictureSize } from '@/features/inventory';
import SeasonPassRewardThumbnail from '../path/SeasonPassRewardThumbnail';
import { SeasonGoodsDialog, showGoodsToEarn } from './seasonGoodsDialogs';

/** Beside the pictures on the path. */
const kScale = 1.4;

const pictureOf = (reward: SeasonReward) => (
  <View style={styles.picture}>
    <SeasonPassRewardThumbnail reward={reward} hideAdditionalRewards rawImageScale={kScale} />
  </View>
);

export const showGoodsOfPath = (reward: SeasonReward, isFromRewardsTrack: boolean): Promise<void> =>
  showGoodsToEarn(reward, pictureOf(reward), { isFromRewardsTrack });

/** Stickers have no use but in chats. */
function putToUse(type: CoinProductType | undefined, productId: string): void {
  if (type === CoinProductType.ProfileFrame) {
    void DependencyContainer.get(ScreenStoreTypes.ProfileFrames).toggleProfileFrame(productId, Taxonomy.seasonPass);
  } else if (type === CoinProductType.Tileset) {
    const tiles = DependencyContainer.get(ScreenStoreTypes.CustomTiles);
    tiles.onTurnOnPressed(productId, InventoryTaxonomy.inventoryIconDialog);
  }
}

export function showOwnedGoodsOfPath(reward: SeasonReward): void {
  const product = reward.packageModel!.firstProduct!;
  const onPress = () => putToUse(product.product_type, product.product_identifier);
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <SeasonGoodsDialog product={product} picture={pictureOf(reward)} onPress={onPress} />
  ));
}

const styles = StyleSheet.create({
  picture: { alignItems: 'center', justifyContent: 'center', width: kDialogPictureSize, height: kDialogPictureSize },
});
