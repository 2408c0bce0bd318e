import { action, observable } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { serialisable } from '@/core/model';

type SharedPart = { readonly hasSeenAdsFreeDialog: boolean };

/** Whether the player has seen the offer for new players, on any device. */
export class NewUserAdsFreePackageStore extends InjectableBase {
  @serialisable() @observable accessor hasSeenAdsFreeDialog = false;

  constructor(private readonly localStorageService = inject(ServiceTypes.LocalStorage)) {
    super(DomainStoreTypes.NewUserAdsFreePackage);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
  }

  @action setHasSeenAdsFreeDialog(): void {
    this.hasSeenAdsFreeDialog = true;
  }

  buildLocalData(): SharedPart {
    return { hasSeenAdsFreeDialog: this.hasSeenAdsFreeDialog };
  }

  @action mergeStorageBlobWithLocal({ hasSeenAdsFreeDialog }: SharedPart): void {
    this.hasSeenAdsFreeDialog = hasSeenAdsFreeDialog;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    NewUserAdsFreePackageStore: NewUserAdsFreePackageStore;
  }
}
