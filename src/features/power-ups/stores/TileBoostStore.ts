import { DomainStoreTypes, inject, InjectableBase } from '@/core/container';

/** Adds points to some tiles of a word. Not played with yet: the store and the board only need its numbers. */
export class TileBoostStore extends InjectableBase {
  readonly enabled: boolean = false;
  readonly showInMainStore: boolean = false;

  constructor(private readonly configStore = inject(DomainStoreTypes.Config)) {
    super(DomainStoreTypes.TileBoost);
    this.awaitDependenciesAndInit();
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
}

declare module '@/core/container/Token' {
  interface Bound {
    TileBoostStore: TileBoostStore;
  }
}
