import { createContext } from 'react';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { CustomizationSection } from '@/features/economy';

/** The most goods that a row of the inventory lists. From then on it leads to all of them. */
export const kInventoryItemLimit = 10;
export const kNumColumnsPerRow = 3;
/** The size of an item in its dialog, in points. */
export const kDialogPictureSize = 120;

/** What the button of an item offers. */
export const CtaType = { Claim: 1, Equip: 2, None: 3, View: 4 } as const;
export type CtaType = (typeof CtaType)[keyof typeof CtaType];

/** The section of the inventory in which a cell stands. */
export const CustomizationSectionContext = createContext<CustomizationSection>(CustomizationSection.Owned);

/** Whether the player has got something since new goods are marked. */
export function isNewInInventory(item: { readonly created_at?: string | undefined } | undefined): boolean {
  const since = DependencyContainer.get(DomainStoreTypes.Config).getNumber('InventoryNewSince');
  const created = Date.parse(item?.created_at ?? '');
  return since > 0 && Math.trunc((created - since) / kSecondInMillis) >= 0;
}
