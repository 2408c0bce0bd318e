import { observable, runInAction } from 'mobx';
import type { ComponentType } from 'react';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import type { TrophyWalletHudProps } from '../models/TrophyWalletHudProps';

/** The dialog is there at once, and empty until its code has come. Without it the dialog goes: somebody may wait for its end. */
export function showFlight(props: TrophyWalletHudProps) {
  const loaded = observable.box<ComponentType<TrophyWalletHudProps>>(undefined, { deep: false });
  const dialog = DependencyContainer.get(ScreenStoreTypes.Dialog).show(
    () => {
      const Flight = loaded.get();
      return Flight && <Flight {...props} />;
    },
    { blockerType: BlockerType.None, name: 'TrophyWalletHud', leavesAds: true },
  );
  loadedWithTexts(import('../flight/TrophyWalletHud')).then(
    ({ default: Flight }) => runInAction(() => loaded.set(Flight)),
    (error: unknown) => {
      DependencyContainer.get(ServiceTypes.Logging).error('GuildsTrophyUIStore showHUD', error);
      dialog.forceDismiss();
    },
  );
  return dialog;
}
