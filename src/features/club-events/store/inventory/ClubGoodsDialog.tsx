import { observer } from 'mobx-react-lite';
import { loc } from '@/core/text/loc';
import { type GoodsDialog, OwnedGoodsDialog } from '@/features/inventory';
import { GuildsStoreItemDialog } from '../dialogs/GuildsStoreItemDialog';
import '../texts/storeTexts';
import { findStoreItem } from './earnableClubGoods';

/** Goods that the player has from the clubs' store. It may not sell them any more, or the player has left the club. */
const ClubGoodsDialog = observer(function ClubGoodsDialog(props: Parameters<GoodsDialog['draw']>[0]) {
  const item = findStoreItem(props.product.product_identifier);
  return item ? (
    <GuildsStoreItemDialog item={item} unlocked purchased surfacingContext="inventory" />
  ) : (
    <OwnedGoodsDialog {...props} subtitle={loc('guilds_store_goods_owned')} />
  );
});
export default ClubGoodsDialog;
