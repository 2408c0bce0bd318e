import { observable, runInAction } from 'mobx';
import type { ComponentType } from 'react';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import type { DialogRequestParams } from '@/ui/dialog/stack/DialogRequestParams';

type Load<Props> = () => Promise<{ readonly default: ComponentType<Props> }>;

/** The dialog is there at once, and empty until its code has come. Without it the dialog goes: somebody may wait for its end. */
export function showLoaded<Props extends object>(load: Load<Props>, props: Props, params?: DialogRequestParams) {
  const loaded = observable.box<ComponentType<Props>>(undefined, { deep: false });
  const dialog = DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => {
    const Loaded = loaded.get();
    return Loaded && <Loaded {...props} />;
  }, params);
  loadedWithTexts(load()).then(
    module => runInAction(() => loaded.set(module.default)),
    (error: unknown) => {
      DependencyContainer.get(ServiceTypes.Logging).error('GuildsTrophyUIStore show', error);
      dialog.forceDismiss();
    },
  );
  return dialog;
}
