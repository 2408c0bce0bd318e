import type { ComponentType } from 'react';
import { registry } from '@/core/slots/registry';
import type { StoreTabType } from './models/StoreTabType';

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
export const storeExtras = registry<StoreExtra>('storeExtras');

/** Other ways to coins, below the packs of the small store. */
export const coinMinistoreExtras = registry<Pick<StoreExtra, 'id' | 'isShown' | 'Content'>>('coinMinistoreExtras');
