import { action, observable } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { serialisable } from '@/core/model';
import { TimeUtils } from '@/core/time/TimeUtils';

type SharedState = Pick<SkuMigrationStore, 'migrationInitiated' | 'hasCompletedMigration' | 'lastSeenMigrationDialog'>;

/** How far the player's way to the current edition has gone. It follows them from edition to edition. */
export class SkuMigrationStore extends InjectableBase {
  /** An older edition has invited them. */
  @serialisable() @observable accessor migrationInitiated = false;
  /** The current edition has thanked them. */
  @serialisable() @observable accessor hasCompletedMigration = false;
  /** In milliseconds of the server's clock; 0 for never. */
  @serialisable() @observable accessor lastSeenMigrationDialog = 0;

  constructor(private readonly localStorageService = inject(ServiceTypes.LocalStorage)) {
    super(DomainStoreTypes.SkuMigration);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
  }

  @action setMigrationInitiated(): void {
    this.migrationInitiated = true;
  }

  @action completeMigration(): void {
    this.hasCompletedMigration = true;
  }

  @action updateLastSeenDialogTime(): void {
    this.lastSeenMigrationDialog = TimeUtils.serverTime;
  }

  buildLocalData(): SharedState {
    const { migrationInitiated, hasCompletedMigration, lastSeenMigrationDialog } = this;
    return { migrationInitiated, hasCompletedMigration, lastSeenMigrationDialog };
  }

  @action mergeStorageBlobWithLocal(part: Partial<SharedState>): void {
    this.migrationInitiated = part.migrationInitiated === true;
    this.hasCompletedMigration = part.hasCompletedMigration === true;
    this.lastSeenMigrationDialog = Number(part.lastSeenMigrationDialog) || 0;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    SkuMigrationStore: SkuMigrationStore;
  }
}
