/** What other features bring to the store. */
import type { ComponentType, Ref } from 'react';
import { registry } from '@/core/slots/registry';
import type { PackageModel } from '@/features/economy';
import { isolated } from '@/ui/errors/isolated';
import { featurePart } from '@/ui/featurePart';
import type { OptimizedStoreBundleCell } from './cells/bundles/OptimizedStoreBundleCell';
import type { HighlightHandle } from './cells/useHighlight';
import type { SeasonPassOfferOrigin } from './offers/seasonPass';
import type { StoreTabType } from './models/StoreTabType';
import type { StoreTabOptimizationSection } from './StoreTaxonomy';

/** Something in the store that is no package: a calendar, videos, an offerwall, another shop. */
export interface StoreExtra {
  /** In a tab also that of its section, by which the experiment orders them. */
  readonly id: string;
  /** Without one it stands at the head of all tabs. */
  readonly tab?: StoreTabType;
  /** Before all packages of its tab, whatever the experiment says. */
  readonly isFirst?: boolean;
  /** Where all tabs are one list: whether it leads the best offers. Observable. */
  readonly isBestOffer?: () => boolean;
  /** Observable. */
  readonly isShown: () => boolean;
  readonly Content: ComponentType;
}

/** What other features put into the store, in their register functions. */
export const storeExtras = registry<StoreExtra>(
  'storeExtras',
  isolated(({ id }) => `Store-${id}`, { isShown: false }),
);

/** Other ways to coins, below the packs of the small store. */
export const coinMinistoreExtras = registry<Pick<StoreExtra, 'id' | 'isShown' | 'Content'>>(
  'coinMinistoreExtras',
  isolated(({ id }) => `CoinMinistore-${id}`, { isShown: false }),
);

/** Sells the running season's pass. The season pass registers it: it knows what is in the pass, and how the season looks. */
export const StoreSeasonPassPremiumSection = featurePart<{
  readonly packageModel: PackageModel;
  /** Draws it, given its texts and contents. */
  readonly storeBundleComponentFunction: typeof OptimizedStoreBundleCell;
  /** Where the store is one list. */
  readonly optimizedStoreSection?: StoreTabOptimizationSection | undefined;
  readonly ref?: Ref<HighlightHandle> | undefined;
}>('StoreSeasonPassPremiumSection');

interface UpsellProps {
  package: PackageModel;
  onPurchaseConfirm: () => unknown;
}

/** Sells the season pass to players who want no more ads. The season pass brings it. */
export const SeasonPassAdsFreeUpsellDialog = featurePart<
  UpsellProps & { onView: () => unknown; onClose: () => unknown }
>('SeasonPassAdsFreeUpsellDialog');

/** Sells a season pass. `origin` says where the player came from. */
export const SeasonPassVipPurchaseDialog = featurePart<
  UpsellProps & { origin: SeasonPassOfferOrigin; onClosePress: () => unknown }
>('SeasonPassVipPurchaseDialog');
