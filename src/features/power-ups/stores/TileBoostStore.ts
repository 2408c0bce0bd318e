import { action, observable } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { serialisable } from '@/core/model';
import type { ClientDataBlobProducer } from '@/core/remote-storage/ClientDataBlobProducer';

/** What the player's devices tell each other. */
interface SharedMarks {
  readonly isIntroduced: boolean;
}

/** Adds points to some tiles of a word in a ladder's game. The board plays it by itself, by the rules that stand here. */
export class TileBoostStore extends InjectableBase implements ClientDataBlobProducer {
  @serialisable() @observable accessor isIntroduced = false;

  constructor(
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
  ) {
    super(DomainStoreTypes.TileBoost);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
  }

  get enabled(): boolean {
    return this.configStore.getBoolean('TileBoostEnabled');
  }

  get showInMainStore(): boolean {
    return this.enabled && this.configStore.getBoolean('TileBoostShowInMainStore');
  }

  /** How many tiles one piece boosts. */
  get numTiles(): number {
    return this.configStore.getNumber('TileBoostNumTiles');
  }

  get pointsPerTile(): number {
    return this.configStore.getNumber('TileBoostPointsPerTile');
  }

  /** How many games, and how many moves, lie between two reminders. */
  get numGamesReminderThrottle(): number {
    return this.configStore.getNumber('TileBoostNumGamesReminderThrottle');
  }

  get numMovesReminderThrottle(): number {
    return this.configStore.getNumber('TileBoostNumMovesReminderThrottle');
  }

  @action markIntroduced(): void {
    this.isIntroduced = true;
  }

  // On every device of the player

  buildLocalData(): SharedMarks {
    return { isIntroduced: this.isIntroduced };
  }

  @action mergeStorageBlobWithLocal({ isIntroduced }: Partial<SharedMarks>): void {
    this.isIntroduced ||= isIntroduced === true;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    TileBoostStore: TileBoostStore;
  }
}
