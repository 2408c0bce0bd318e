/** What other features bring to the inventory. Its screens name none of them. */
import type { ComponentType, ReactElement } from 'react';
import { registry } from '@/core/slots/registry';
import type { CoinProductModel, CoinProductType, CustomizationSection, FeatureSource } from '@/features/economy';
import { isolated } from '@/ui/errors/isolated';
import { featurePart } from '@/ui/featurePart';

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
  /** Asks the server for what the row shows, whenever the inventory opens. */
  readonly fetchData?: () => Promise<unknown>;
  /** A link to this section opens the row. */
  readonly section?: CustomizationSection;
  /** The first version of the inventory knows it, too. */
  readonly isInFirstVersion?: boolean;
  /** In points, with the air above it: rows that draw late leave the others where they are. */
  readonly height: number;
  readonly Row: ComponentType<object>;
}

export const inventoryRows = registry<InventoryRow>(
  'inventoryRows',
  isolated(({ type }) => `Inventory-${type}`, { isShown: false, newCount: 0 }),
);

/** How a feature tells about goods that players have from it. */
export interface GoodsDialog {
  readonly source: FeatureSource;
  readonly draw: (goods: {
    readonly product: CoinProductModel;
    readonly picture: ReactElement;
    /** Pressed on the button. */
    readonly onPress: () => void;
  }) => ReactElement;
}

export const goodsDialogs = registry<GoodsDialog>('goodsDialogs');

/** Nothing for a source that has none: the basic dialog stands in. */
export const findGoodsDialog = (source: FeatureSource): GoodsDialog['draw'] | undefined =>
  goodsDialogs.all().find(each => each.source === source)?.draw;

/** What players can still get, told by the features that give it. */
export const EarnableCategory = { LimitedTime: 'limitedTime', Permanent: 'permanent' } as const;
export type EarnableCategory = (typeof EarnableCategory)[keyof typeof EarnableCategory];

export interface EarnableGoods {
  readonly product: CoinProductModel;
  /** The player has earned it and has only to claim it. */
  readonly isClaimable?: boolean;
  /** Milliseconds until it can no longer be earned. Observable. */
  readonly timeLeft?: () => number;
  /** Tells how to get it, with its large picture, and settles when the player has read that. */
  readonly show: (picture: ReactElement) => Promise<unknown>;
}

export interface EarnableSource {
  readonly name: string;
  readonly category: EarnableCategory;
  /** All of a kind that the feature gives, in its order. What the player has is left out later. Observable. */
  readonly goods: (type: CoinProductType) => readonly EarnableGoods[];
}

export const earnableSources = registry<EarnableSource>('earnableSources');

/** What the player can use on the board, and their coins, at the head of the inventory. */
export const InventoryBalances = featurePart<object>('InventoryBalances');

/** What stands in for the inventory as long as its second version is off. */
export const FirstInventory = featurePart<{ readonly scrollToSection?: string | undefined }>('FirstInventory');
