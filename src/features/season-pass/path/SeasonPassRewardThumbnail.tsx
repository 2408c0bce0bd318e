import { observer } from 'mobx-react-lite';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import type { SeasonReward } from '@/features/challenges';
import { CoinProductType, getPackageImage, getProductImage, type PackageModel } from '@/features/economy';
import { FramedPlayer } from '@/features/profile-frames';
import { Bubble } from '@/ui/controls/Bubble';
import { TileWord } from '@/ui/controls/TileWord';
import { AccentColors, AvatarSize, FontNames } from '@/ui/theme/tokens';
import { DynamicThumbnail } from '@/ui/tooltip/anchors/DynamicWrappedThumbnail';

interface SeasonPassRewardThumbnailProps {
  reward: object;
  /** Leaves out that there is more in the reward than its picture shows. */
  hideAdditionalRewards?: boolean | undefined;
  /** Leaves out how many there are: the number juts out of the picture. */
  hideCount?: boolean | undefined;
  /** The picture's size, beside that of others. */
  rawImageScale?: number | undefined;
  /** How wide the picture of a reward is that holds more than it, in points. */
  additionalRewardResize?: number | undefined;
  style?: StyleProp<ViewStyle>;
}

/** Spelled in the tiles of a style: it is a word in all languages of the game. */
const kWord = 'WOW';
const kTile = 32;
const kWidth = 92;

/** What a level gives. */
const SeasonPassRewardThumbnail = observer(function SeasonPassRewardThumbnail({
  additionalRewardResize = kWidth,
  hideAdditionalRewards = false,
  hideCount = false,
  rawImageScale = 1,
  reward,
  style,
}: SeasonPassRewardThumbnailProps) {
  const { packageModel } = reward as SeasonReward;
  if (!packageModel) return null;
  const [first, ...others] = packageModel.package_products;
  const count = first && !first.product.isCosmetic && first.quantity > 1 ? first.quantity : undefined;
  const hasMore = others.length > 0 && !hideAdditionalRewards;
  const label = hasMore ? `+${others.length}` : hideCount ? undefined : count;
  const scale = rawImageScale * (hasMore ? additionalRewardResize / kWidth : 1);
  return (
    <View style={[styles.whole, style]}>
      <View style={scale !== 1 && { transform: [{ scale }] }}>
        <Picture packageModel={packageModel} />
      </View>
      {label !== undefined && <Bubble value={label} fontSize={13} style={styles.count} textStyle={styles.number} />}
    </View>
  );
});
export default SeasonPassRewardThumbnail;

/** Packages of a season may carry the name of any picture, and else look like what they hold. */
const pictureOf = ({ firstProduct, thumbnail_image: name = '' }: PackageModel) =>
  Object.hasOwn(Images, name)
    ? Images[name as keyof typeof Images]
    : getPackageImage(name, getProductImage(firstProduct?.product_identifier));

const Picture = observer(({ packageModel }: { packageModel: PackageModel }) => {
  const product = packageModel.firstProduct;
  if (packageModel.isProfileFrame) return <FramedPlayer goods={packageModel} size={AvatarSize.Large} />;
  if (product?.product_type === CoinProductType.Tileset) {
    return <TileWord word={kWord} tileSize={kTile} tilesetId={product.product_identifier} />;
  }
  if (product?.imageSource) return <DynamicThumbnail assetUrl={product.product_identifier} style={styles.picture} />;
  return <Image source={pictureOf(packageModel)} resizeMode="contain" style={styles.picture} />;
});

const styles = StyleSheet.create({
  whole: { alignItems: 'center', justifyContent: 'center' },
  picture: { width: kWidth, height: 66 },
  count: {
    position: 'absolute',
    left: '50%',
    bottom: -6,
    justifyContent: 'center',
    minWidth: 22,
    height: 22,
    marginLeft: 16,
    paddingHorizontal: 5,
    borderWidth: 1.5,
    borderRadius: 11,
    backgroundColor: AccentColors.azure,
  },
  number: { fontFamily: FontNames.museo700, lineHeight: 17 },
});
