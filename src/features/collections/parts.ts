import { featurePart } from '@/ui/featurePart';
import type { CollectionItemUnlockableDialogProps } from './overlays/CollectionItemUnlockableDialog';
import type { CollectionUnlockAvailableOverlayProps } from './overlays/CollectionUnlockAvailableOverlay';
import type { MinigameEventsLandingScreenCollectionsBannerProps } from './overlays/MinigameEventsLandingScreenCollectionsBanner';

// What features show that pay coins of collections. Dialogs are to be loaded before they are shown.

export const CollectionUnlockAvailableOverlay = featurePart<CollectionUnlockAvailableOverlayProps>(
  'CollectionUnlockAvailableOverlay',
);
export const CollectionItemUnlockableDialog = featurePart<CollectionItemUnlockableDialogProps>(
  'CollectionItemUnlockableDialog',
);
export const MinigameEventsLandingScreenCollectionsBanner =
  featurePart<MinigameEventsLandingScreenCollectionsBannerProps>('MinigameEventsLandingScreenCollectionsBanner');

export function registerParts(): void {
  CollectionUnlockAvailableOverlay.register(() => import('./overlays/CollectionUnlockAvailableOverlay'));
  CollectionItemUnlockableDialog.register(() => import('./overlays/CollectionItemUnlockableDialog'));
  MinigameEventsLandingScreenCollectionsBanner.register(
    () => import('./overlays/MinigameEventsLandingScreenCollectionsBanner'),
  );
}
