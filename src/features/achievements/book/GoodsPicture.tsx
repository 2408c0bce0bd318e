import { observer } from 'mobx-react-lite';
import { Image, View } from 'react-native';
import { Images } from '@/assets/images';
import { FramedPlayer } from '@/features/profile-frames';
import { TileWord } from '@/ui/controls/TileWord';
import { DynamicThumbnail } from '@/ui/tooltip/anchors/DynamicWrappedThumbnail';
import type { LevelGoods } from './goodsOfLevel';

/** What a level gives. A frame is shown around the player’s own picture. */
export const GoodsPicture = observer(function GoodsPicture({ goods, size }: { goods: LevelGoods; size: number }) {
  if (goods.kind === 'frame') return <FramedPlayer goods={goods.product} size={size * 0.9} />;
  if (goods.kind === 'tileset') return <TileWord word="A" tileSize={size * 0.84} tilesetId={goods.tilesetId} />;
  const { assetName } = goods;
  const box = { width: size, height: size };
  // The thumbnail may come later: a text beside it has to know its room.
  return assetName ? (
    <View style={box}>
      <DynamicThumbnail forceUsePackageThumbnail assetUrl={assetName} resizeMode="contain" style={box} />
    </View>
  ) : (
    <Image source={Images.mystery_box_03} resizeMode="contain" style={box} />
  );
});
