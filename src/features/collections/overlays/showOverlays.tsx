import type { ReactNode } from 'react';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { CollectionModel } from '../models/CollectionModel';
import { CollectionCoinIntroFTUE } from './CollectionCoinIntroFTUE';
import {
  CollectionItemUnlockableDialog,
  type CollectionItemUnlockableDialogProps,
} from './CollectionItemUnlockableDialog';
import { CollectionReminderDialog } from './CollectionReminderDialog';
import {
  CollectionUnlockAvailableOverlay,
  type CollectionUnlockAvailableOverlayProps,
} from './CollectionUnlockAvailableOverlay';

/** Settles when the player has closed it. */
const show = (overlay: () => ReactNode): Promise<void> =>
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(overlay).whenDismissed;

export const showUnlockAvailable = (props: CollectionUnlockAvailableOverlayProps) =>
  show(() => <CollectionUnlockAvailableOverlay {...props} />);
export const showUnlockableItems = (props: CollectionItemUnlockableDialogProps) =>
  show(() => <CollectionItemUnlockableDialog {...props} />);
export const showCoinIntro = (collection: CollectionModel) =>
  show(() => <CollectionCoinIntroFTUE collection={collection} />);
export const showReminder = (collection: CollectionModel, endingSoon: boolean) =>
  show(() => <CollectionReminderDialog collection={collection} endingSoon={endingSoon} />);
