/** What other features bring to the inventory. Its screens name none of them. */
import type { ComponentType, ReactElement } from 'react';
import { registry } from '@/core/slots/registry';
import type { CoinProductModel } from '../models/CoinProductModel';
import type { FeatureSource } from '../models/CoinProductType';

/** A kind of goods: a row of the inventory. */
export interface InventoryRow {
  /** As the experiment `Inventory` names it, which orders the rows. */
  readonly type: 'badges' | 'collections' | 'profile_frames' | 'stickers' | 'tile_styles';
  /** Observable. */
  readonly isShown: () => boolean;
  /** Goods that are new: read all the time, so it must not build lists. Observable. */
  readonly newCount: () => number;
  /** For developers. */
  readonly explanation: string;
  readonly Row: ComponentType<object>;
}

export const inventoryRows = registry<InventoryRow>('inventoryRows');

/** How a feature tells about goods that players have from it. */
export interface GoodsDialog {
  readonly source: FeatureSource;
  readonly draw: (goods: { readonly product: CoinProductModel; readonly onPress: () => void }) => ReactElement;
}

export const goodsDialogs = registry<GoodsDialog>('goodsDialogs');

/** Nothing for a source that has none: the basic dialog stands in. */
export const findGoodsDialog = (source: FeatureSource): GoodsDialog['draw'] | undefined =>
  goodsDialogs.all().find(each => each.source === source)?.draw;
