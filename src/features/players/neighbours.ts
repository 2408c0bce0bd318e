/** What players ask of stores that other features bring. Each may be missing. */
import type { PlayerBadge } from './models/BadgeUserDataModel';
import type { ProfileModel } from './models/ProfileModel';

interface Badges {
  /** By badge id. */
  readonly badgeMap: ReadonlyMap<number, PlayerBadge>;
  /** Records a list of badges, as servers send them, on the profile of the player who was awarded them. */
  mergeBadgeUserData(profile: ProfileModel, badges: unknown): void;
}

declare module '@/core/container/Token' {
  interface Expected {
    players: {
      BadgeStore: Badges;
    };
  }
}
