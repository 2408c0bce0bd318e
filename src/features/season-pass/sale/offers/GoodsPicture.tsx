/*
 * Picks a picture for a kind of reward. Frames, tile styles, stickers and badges are drawn from
 * the product itself, while the other kinds share a bundled image each.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { FramedPlayer } from '@/features/profile-frames';
import { TileWord } from '@/ui/controls/TileWord';
import { AvatarSize } from '@/ui/theme/tokens';
import { DynamicThumbnail } from '@/ui/tooltip/anchors/DynamicWrappedThumbnail';
import { SeasonPassDynamicRewardType as Kind, type SeasonPassPreviewReward } from '../levelGoods';

/**
 * Holds just the kinds that `GoodsPicture` doesn't handle in a branch of its own. A new kind needs
 * an entry here or a branch there, or the lookup at the end fails the type check.
 */
const pictures = {
  [Kind.AdsFree]: Images.image_ads_free,
  [Kind.Coin]: Images.pack_coins_medium,
  [Kind.EnergyRefill]: Images.sc_ticket_large,
  [Kind.MysteryBox]: Images.mystery_box_gold_06,
  [Kind.PowerUp]: Images.pack_hs_medium,
  [Kind.SoloChallengeToken]: Images.icon_sc_token,
} as const;

/** Any letter: it shows the tiles of a style. */
const kLetter = 'S';

/** All goods of a kind as one of them. */
export const GoodsPicture = observer(function GoodsPicture({ reward }: { reward: SeasonPassPreviewReward }) {
  const { rewardData, type } = reward;
  // The nearest one.
  const packageModel = rewardData.at(-1)?.packageModel;
  // Undefined when the reward has no data or its package no product. The branches below then draw
  // nothing instead of failing.
  const product = packageModel?.firstProduct;
  if (type === Kind.ProfileFrame) {
    return packageModel && <FramedPlayer goods={packageModel} size={AvatarSize.Small} />;
  }
  if (type === Kind.TileStyle) {
    return product && <TileWord word={kLetter} tileSize={42} tilesetId={product.product_identifier} />;
  }
  // For these kinds the product identifier serves as the address of the image.
  if (type === Kind.Sticker || type === Kind.Badge) {
    return product && <DynamicThumbnail assetUrl={product.product_identifier} style={styles.picture} />;
  }
  return <Image source={pictures[type]} resizeMode="contain" style={styles.picture} />;
});

const styles = StyleSheet.create({ picture: { width: 54, height: 46 } });
