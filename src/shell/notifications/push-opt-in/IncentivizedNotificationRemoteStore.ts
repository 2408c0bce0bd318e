import { action, observable } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { serialisable } from '@/core/model';
import type { ClientDataBlobProducer } from '@/core/remote-storage/ClientDataBlobProducer';

/** When the player was last paid for allowing notifications, on whichever device. */
export class IncentivizedNotificationRemoteStore extends InjectableBase implements ClientDataBlobProducer {
  /** Server time in milliseconds; 0 for never. */
  @serialisable() @observable accessor dateLastAcceptedOffer = 0;

  constructor(private readonly localStorageService = inject(ServiceTypes.LocalStorage)) {
    super(DomainStoreTypes.IncentivizedNotification);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
  }

  @action setDateLastAcceptedOffer(time: number): void {
    this.dateLastAcceptedOffer = time;
  }

  buildLocalData(): object {
    return { dateLastAcceptedOffer: this.dateLastAcceptedOffer };
  }

  mergeStorageBlobWithLocal({ dateLastAcceptedOffer }: { dateLastAcceptedOffer?: unknown }): void {
    if (typeof dateLastAcceptedOffer === 'number') this.setDateLastAcceptedOffer(dateLastAcceptedOffer);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    IncentivizedNotificationRemoteStore: IncentivizedNotificationRemoteStore;
  }
}
