import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { insist } from '@/core/life-cycle/insist';
import { listedPlayers } from '@/features/games-list';
import type { UserGroup } from '@/features/players';

/** Players who are still unknown after as many have left the game. */
const kAttempts = 5;

/** The players of a board, which itself only has their accounts. */
export class BoardPlayers {
  private latest: readonly number[] = [];

  constructor(private readonly group: UserGroup) {}

  readonly fetch = (plids: readonly number[]): void => {
    this.latest = plids;
    listedPlayers.get()(plids);
    const userStore = DependencyContainer.get(DomainStoreTypes.User);
    let attempts = 0;
    const isWanted = () => this.latest === plids && plids.length > 0 && attempts < kAttempts;
    const find = async () => {
      attempts += 1;
      await userStore.fetchUsersAndProfilesByPlids(plids, this.group, true);
      if (plids.some(plid => !userStore.getUserByPlid(plid))) throw new Error('Nobody knows some players');
    };
    void insist(find, { isWanted });
  };
}
