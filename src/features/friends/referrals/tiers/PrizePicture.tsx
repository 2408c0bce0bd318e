import { observer } from 'mobx-react-lite';
import { Image } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { CoinProductType, getPackageImage } from '@/features/economy';
import { getTierBoxImage } from '@/features/rewards';
import { TileLetter } from '@/features/tile-sets';

interface PrizePictureProps {
  readonly tier: number;
  readonly isOpen: boolean;
  readonly size: number;
}

/** A tile is a little smaller than a box of the same weight. */
const kTileScale = 0.84;

/** What a tier brings: a box, or a tile in its new style. */
export const PrizePicture = observer(function PrizePicture({ tier, isOpen, size }: PrizePictureProps) {
  const tiersStore = DependencyContainer.get(DomainStoreTypes.TieredReferrals);
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  const product = tiersStore.packageForGoal(tier)?.product;
  const packageId = tiersStore.getTierRewardPackageId(tier);
  if (!product || !packageId) return null;
  if (product.product_type === CoinProductType.Tileset) {
    return (
      <TileLetter letter="L" value={2} customTilesetId={product.product_identifier} tileSize={size * kTileScale} />
    );
  }
  const thumbnail = economyStore.getPackageModel(packageId)?.thumbnail_image;
  const isBox = thumbnail?.startsWith('mystery_box_');
  const source = isBox ? getTierBoxImage(thumbnail, isOpen) : getPackageImage(thumbnail);
  return <Image source={source} resizeMode="contain" style={{ width: size, height: size }} />;
});
