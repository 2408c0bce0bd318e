import { DomainStoreTypes, inject } from '@/core/container';
import { EnergyType } from '@/features/energy';

interface Purse {
  readonly count: number;
  readonly playerId: number | undefined;
}

/** Tickets that go without a press here have paid for a game on another device: then the games are fetched. */
export class SpentTickets {
  constructor(
    private readonly isPayingHere: () => boolean,
    private readonly energyStore = inject(DomainStoreTypes.Energy),
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {}

  /** Observable. */
  get purse(): Purse {
    return { count: this.energyStore.energy(EnergyType.SoloSeriesEnergy), playerId: this.userStore.loggedInUser?.id };
  }

  readonly notice = (now: Purse, before: Purse | undefined): void => {
    const isSpent = before !== undefined && now.playerId === before.playerId && now.count < before.count;
    if (isSpent && now.playerId && !this.isPayingHere()) void this.gameStore.fetchGames({ forceRefresh: true });
  };
}
