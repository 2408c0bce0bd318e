import { compareStructural, reaction } from 'mobx';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import type { PersonalDooberEventChallengeModel } from '../models/PersonalDooberEventChallengeModel';

/** The server gives a level's rewards a moment after the level. */
const kUntilRewardsWait = 2 * kSecondInMillis;

/** Asks what the player has once new levels have brought something, and once for several of them. */
export class InventoryFetch {
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly currentSeason: () => PersonalDooberEventChallengeModel | null) {}

  follow(): void {
    reaction(
      () => this.standing,
      (now, before) => {
        const hasRisen = now.level > before.level || now.serverLevel > before.serverLevel;
        if (now.id === before.id && hasRisen) this.start();
      },
      { name: 'SeasonPassStore.fetchInventoryOnTimeout', equals: compareStructural },
    );
  }

  /** The player may reach a level before the server knows, and has its rewards only afterwards. */
  private get standing() {
    const { id, level = 0, serverLevel = 0 } = this.currentSeason()?.personalChallengeModel ?? {};
    return { id, level, serverLevel };
  }

  readonly start = (): void => {
    clearTimeout(this.timer);
    this.timer = setTimeout(
      () => DependencyContainer.get(DomainStoreTypes.Economy).refreshInventory(),
      kUntilRewardsWait,
    );
  };

  readonly stop = (): void => clearTimeout(this.timer);
}
