/** What players ask of stores that other features bring. Each may be missing. */
import type { PlayerBadge } from './models/BadgeUserDataModel';
import type { ProfileModel } from './models/ProfileModel';

interface Badges {
  /** By badge id. */
  readonly badgeMap: ReadonlyMap<number, PlayerBadge>;
  /** Records a list of badges, as servers send them, on the profile of the player who was awarded them. */
  mergeBadgeUserData(profile: ProfileModel, badges: unknown): void;
}

/** By language, as the inbox keeps texts. */
type InboxText = { readonly en: string };

interface Inbox {
  readonly enabled: boolean;
  pushToInbox(message: {
    readonly id: string;
    readonly title: InboxText;
    readonly message: InboxText;
    readonly ctaText: InboxText;
    readonly ctaDeeplink: string;
    readonly localImageKey: InboxText;
    /** In milliseconds, as the end is. */
    readonly startTimestamp: number;
    readonly endTimestamp: number;
  }): void;
}

declare module '@/core/container/Token' {
  interface Expected {
    players: {
      BadgeStore: Badges;
      InboxStore: Inbox;
    };
  }
}
