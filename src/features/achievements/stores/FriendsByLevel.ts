/*
 * Builds a lookup from a level to the human friends who stand at it. Users without a level are
 * left out, and the lookup stays empty while the highest level is 0. Each group is sorted once it
 * is full.
 */
import { computed } from 'mobx';
import { DomainStoreTypes, inject } from '@/core/container';
import type { UserModel } from '@/features/players';

const ranks: readonly ((user: UserModel) => boolean)[] = [
  user => user.isCurrentOpponent,
  user => user.isFacebookFriend,
  user => user.isRecentOpponent,
];

/**
 * The first rule on which the two differ decides, and whoever meets it goes first. A Facebook
 * friend and a mere recent opponent tie on the first rule, so the second puts the friend ahead.
 */
function compare(a: UserModel, b: UserModel): number {
  const decisive = ranks.find(isFirst => isFirst(a) !== isFirst(b));
  if (!decisive) return 0;
  return decisive(a) ? -1 : 1;
}

interface Levels {
  readonly maxLevel: number;
  displayableLevel(level: number | undefined): number;
}

/** Friends beside the book of their level: first those whom the player plays against. */
export class FriendsByLevel {
  constructor(
    private readonly levels: Levels,
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {}

  @computed get userLevelMap(): ReadonlyMap<number, readonly UserModel[]> {
    const levels = new Map<number, UserModel[]>();
    if (this.levels.maxLevel === 0) return levels;
    for (const user of this.userStore.getUsers()) {
      if (!user.level || !user.isHumanFriend) continue;
      // Friends above the last level stand at its book.
      const level = this.levels.displayableLevel(user.level);
      const friends = levels.get(level) ?? [];
      friends.push(user);
      levels.set(level, friends);
    }
    for (const friends of levels.values()) friends.sort(compare);
    return levels;
  }
}
