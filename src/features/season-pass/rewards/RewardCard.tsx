import { observer } from 'mobx-react-lite';
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { CoinProductType, type PackageModel } from '@/features/economy';
import { FramedPlayer } from '@/features/profile-frames';
import { ExplainedReward, getBoxTitle, nameOfProduct } from '@/features/rewards';
import { CustomEasing } from '@/ui/animation/easings';
import { ZoomInView } from '@/ui/animation/ZoomInView';
import { Bubble } from '@/ui/controls/Bubble';
import { TileWord } from '@/ui/controls/TileWord';
import { Gradient } from '@/ui/layout/Gradient';
import { boxedGrowth } from '@/ui/platform/boxedText';
import { FittingText } from '@/ui/platform/FittingText';
import { ProductRewardCell } from '@/ui/rewards/ProductRewardCell';
import { DynamicThumbnail } from '@/ui/tooltip/anchors/DynamicWrappedThumbnail';
import { AccentColors, FontNames, Fonts, NeutralColors } from '@/ui/theme/tokens';
import { SeasonPathColors } from '../featureColours';
import type { ClaimedGoods } from './readClaim';

interface RewardCardProps {
  goods: ClaimedGoods;
  side: number;
  /** The card pops in when this turns true. */
  isShown: boolean;
  /** Milliseconds. */
  delay: number;
}

/** One of the goods, with how many there are and its name. A press explains it. */
export const RewardCard = observer(function RewardCard({ delay, goods, isShown, side }: RewardCardProps) {
  const { grantedCount, isVip, productIdentifier } = goods;
  return (
    <ZoomInView isActive={isShown} animationConfig={{ delay, duration: 300, easing: CustomEasing.easeOutBack }}>
      <ExplainedReward productIdentifier={productIdentifier} count={grantedCount}>
        <Gradient
          colors={isVip ? SeasonPathColors.vipToClaim : SeasonPathColors.freeToClaim}
          style={[styles.card, isVip && styles.vip, { width: side, height: side }]}
        >
          {isVip && <Image source={Images.icon_vip_crown} style={styles.crown} />}
          <Picture goods={goods} side={side} />
        </Gradient>
        <FittingText numberOfLines={2} style={[styles.name, { width: side + kAround }]}>
          {nameOf(goods)}
        </FittingText>
      </ExplainedReward>
    </ZoomInView>
  );
});

/** A box that is still closed. */
function closedBoxOf({ productIdentifier: id }: ClaimedGoods): PackageModel | undefined {
  const isBox = DependencyContainer.get(DomainStoreTypes.MysteryBox).isMysteryBoxPackageId(id);
  return isBox ? DependencyContainer.get(DomainStoreTypes.Economy).getPackageModel(id) : undefined;
}

function nameOf(goods: ClaimedGoods): string {
  const box = closedBoxOf(goods);
  return box ? getBoxTitle(box.thumbnail_image) : nameOfProduct(goods.productIdentifier, goods.grantedCount);
}

const Picture = ({ goods, side }: Pick<RewardCardProps, 'goods' | 'side'>) => {
  const box = closedBoxOf(goods);
  if (!box) return <Product goods={goods} side={side} />;
  const size = { width: side * 0.8, height: side * 0.8 };
  return (
    <>
      <DynamicThumbnail forceUsePackageThumbnail assetUrl={box.thumbnail_image} style={size} />
      <Count count={goods.grantedCount} />
    </>
  );
};

const Count = ({ count }: { count: number }) =>
  count > 1 && <Bubble value={count} fontSize={14} style={styles.count} textStyle={styles.number} />;

const Product = observer(function Product({ goods, side }: Pick<RewardCardProps, 'goods' | 'side'>) {
  const { dooberFastImageSource, grantedCount, productIdentifier } = goods;
  const product = DependencyContainer.get(DomainStoreTypes.Economy).getOrAddCoinProduct(productIdentifier);
  if (product.product_type === CoinProductType.ProfileFrame) return <FramedPlayer goods={product} size={side * 0.68} />;
  if (product.product_type === CoinProductType.Tileset)
    return <TileWord word="W" tileSize={side * 0.56} tilesetId={productIdentifier} />;
  const isForTime = product.product_type === CoinProductType.StackingExpiry;
  return (
    <>
      <ProductRewardCell
        shouldDisableAnimation
        productIdentifier={productIdentifier}
        fastImageSource={dooberFastImageSource ?? undefined}
        count={isForTime ? grantedCount : undefined}
        wrapperStyle={styles.whole}
        iconStyle={{ width: side * 0.74, height: side * 0.64 }}
      />
      {!isForTime && <Count count={grantedCount} />}
    </>
  );
});

/** Names are a little wider than their cards. */
const kAround = 6;

export const heightOfCard = (side: number): number =>
  side + 10 + Math.ceil(2 * Fonts.label6.lineHeight * boxedGrowth());

const light = 'inset 0 2px 0 rgba(255,255,255,0.8), 0 12px 18px rgba(4,12,50,0.35)';

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    marginHorizontal: kAround / 2,
    borderRadius: 18,
    boxShadow: `0 5px 0 ${SeasonPathColors.freeToClaimBack}, ${light}`,
  },
  vip: { boxShadow: `0 5px 0 ${SeasonPathColors.vipToClaimBack}, ${light}` },
  crown: { position: 'absolute', top: -15, left: '50%', width: 28, height: 28, marginLeft: -14 },
  whole: { width: '100%', height: '100%' },
  count: {
    position: 'absolute',
    right: -4,
    bottom: -5,
    justifyContent: 'center',
    minWidth: 24,
    height: 24,
    paddingHorizontal: 7,
    borderWidth: 1.5,
    borderRadius: 12,
    backgroundColor: AccentColors.azure,
  },
  number: { fontFamily: FontNames.museo700, lineHeight: 18 },
  name: { ...Fonts.label6, marginTop: 10, textAlign: 'center', color: NeutralColors.white },
});
