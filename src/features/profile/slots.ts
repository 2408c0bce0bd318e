/** What other features bring to profiles. The screens themselves name none of them. */
import type { ComponentType } from 'react';
import { registry } from '@/core/slots/registry';
import { slot } from '@/core/slots/slot';
import type { UserModel } from '@/features/players';
import { isolated } from '@/ui/errors/isolated';
import type { TabbedProfileScreenTab } from './TabbedProfileScreenTab';

/** A card of the player's own profile, between who they are and their streaks. */
export interface OwnProfileCard {
  /** Also the order from top to bottom. */
  readonly place: 'Club' | 'Achievements';
  /** Observable. */
  readonly isShown: () => boolean;
  /** A `featurePart` loads with the screen. */
  readonly Card: ComponentType & { readonly load?: () => Promise<void> };
}

export const ownProfileCards = registry<OwnProfileCard>(
  'ownProfileCards',
  isolated(({ place }) => `Profile-${place}`, { isShown: false }),
);

/** A page beside the player's own profile. */
interface ProfileTab {
  readonly tab: Exclude<TabbedProfileScreenTab, TabbedProfileScreenTab.Profile>;
  readonly title: () => string;
  /** Observable. */
  readonly isShown: () => boolean;
  /** It finds what it is to show in the parameters of its route. */
  readonly Page: ComponentType;
  /** It begins with a `HeroStrip`. */
  readonly isHeaderContinued?: boolean;
}

export const profileTabs = registry<ProfileTab>('profileTabs');

/** Something that can be done about another player, behind the dots of their profile. */
export interface PlayerProfileOption {
  /** Counted when it is chosen. */
  readonly key: string;
  readonly title: (user: UserModel) => string;
  /** Observable. */
  readonly isOffered: (user: UserModel) => boolean;
  readonly onPress: (user: UserModel) => unknown;
}

export const playerProfileOptions = registry<PlayerProfileOption>('playerProfileOptions');

/** Counts what is new in a place that profiles lead to. */
export interface ProfileNews {
  readonly about: 'Achievements' | 'Friends' | 'Inventory';
  /** For developers. */
  readonly explanation: string;
  /** Observable. */
  readonly count: () => number;
}

export const profileNews = registry<ProfileNews>(
  'profileNews',
  isolated(({ about }) => `ProfileNews-${about}`, { count: 0 }),
);

/** Opens the ways to share the player's profile. Without it there is no button for it. */
export const profileShareFlow = slot<(() => unknown) | undefined>('profileShareFlow', undefined);

/** Tells players that their friends have moved here, with a tooltip at the friends' button. */
interface FriendsRelocation {
  /** Observable. */
  readonly isNews: () => boolean;
  readonly onShown: () => void;
  /** The player has followed the tooltip. */
  readonly onFollowed: () => void;
}

export const friendsRelocation = slot<FriendsRelocation | undefined>('friendsRelocation', undefined);
