import { useMemo, useState } from 'react';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { CoinProductType } from '@/features/economy';
import { kDefaultOverlayAnimationPerElementDuration as kPart } from '@/ui/dialog/dialogConstants';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { OverlayElement } from '@/ui/overlay/standard/OverlayElement';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import type { CollectionItemModel } from '../models/CollectionItemModel';
import type { CollectionModel } from '../models/CollectionModel';
import '../texts/collectionTexts';
import { GoodsAroundPrize } from './GoodsAroundPrize';
import { partyTiming } from './partyTiming';

const { ProfileFrame, Sticker, Tileset } = CoinProductType;

function subtextOf({ product_type: type }: CollectionItemModel): string {
  if (type === ProfileFrame) return loc('collection_capstone_unlocked_subtext_profileframe');
  if (type === Sticker) return loc('collection_capstone_unlocked_subtext_sticker');
  return loc(
    type === Tileset ? 'collection_capstone_unlocked_subtext_tileset' : 'collection_capstone_unlocked_subtext_other',
  );
}

function buttonTextOf({ product_type: type }: CollectionItemModel): string {
  if (type === Tileset) return loc('collection_capstone_use_tiles');
  return loc(
    type === Sticker
      ? 'collection_unlock_success_dialog_primary_cta_sticker'
      : 'collection_unlock_success_dialog_primary_cta_other',
  );
}

/** The goods come first, then the words, and the buttons last. */
function useTimetable(collection: CollectionModel) {
  const [timing] = useState(() => partyTiming(collection.items.length));
  const animationOverrides = useMemo(() => {
    const words = timing.landed + kPart;
    return [
      { element: OverlayElement.Title, extraEntryDelay: words },
      { element: OverlayElement.MiddleContent, extraEntryDelay: -(words + 2 * kPart) },
      { element: OverlayElement.PrimaryButton, extraEntryDelay: words + kPart },
    ];
  }, [timing]);
  return { timing, animationOverrides };
}

/** The player has everything, and with it the prize. */
export function CollectionCapstoneEarnedDialog({ collection }: { collection: CollectionModel }) {
  const screens = DependencyContainer.get(ScreenStoreTypes.Collections);
  const controller = useDialogController();
  const { animationOverrides, timing } = useTimetable(collection);
  const { capstone } = collection;
  if (!capstone) return null;
  return (
    <StandardOverlay
      title={sprintf(loc('collection_capstone_unlocked_dialog_title'), collection.localizedCollectionName)}
      subtext={sprintf(subtextOf(capstone), screens.getLocalizedNameForItem(capstone))}
      middleContent={<GoodsAroundPrize collection={collection} timing={timing} />}
      animationOverrides={animationOverrides}
      buttonText={buttonTextOf(capstone)}
      onPress={() => screens.onUnlockedItemCTAPress(capstone, controller)}
      secondaryButtonText={loc('collection_unlock_success_dialog_secondary_cta')}
    />
  );
}

/** Settles when the player has closed it. */
export const showCapstoneEarned = (collection: CollectionModel): Promise<void> =>
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <CollectionCapstoneEarnedDialog collection={collection} />
  )).whenDismissed;
