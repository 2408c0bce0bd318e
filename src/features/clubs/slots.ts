/** What other features bring to clubs. */
import type { ComponentType } from 'react';
import { keyedRegistry } from '@/core/slots/keyedRegistry';
import { registry } from '@/core/slots/registry';
import { slot } from '@/core/slots/slot';
import type { ConversationMessageModel, MessageType } from '@/features/chat';
import type { NotificationBadgeKey } from '@/shell/tabs/badges/NotificationBadgeKey';
import { featurePart } from '@/ui/featurePart';
import type { GuildModel } from './models/GuildModel';
import type { GuildsMainTab } from './models/GuildsMainTab';

/** Draws messages of one type in the club's chat. Until somebody does, they stay away. What they hold is to be checked. */
export const guildMessageViews = keyedRegistry<
  MessageType,
  ComponentType<{ readonly message: ConversationMessageModel }>
>('guildMessageViews');

/** A tab beside the club's chat. */
export interface GuildTab {
  readonly title: () => string;
  /** Draws the page. Clubs without it have no such tab. */
  readonly Page: ComponentType;
  /** Observable, like all that follows. */
  readonly isOffered?: () => boolean;
  readonly badgeCount?: () => number;
  /** With it developers and servers can switch the badge off. */
  readonly badgeKey?: NotificationBadgeKey;
}

export const guildTabs = keyedRegistry<GuildsMainTab, GuildTab>('guildTabs');

/** What members see in the clubs' tab. */
export const GuildsHub = featurePart<{ readonly guild: GuildModel }>('GuildsHub');

/** Where players found one. */
export const GuildsCreateNew = featurePart('GuildsCreateNew');

export interface MemberProgressProps {
  readonly accountId: number;
}
/** In the rows of the player's own club: what each member has done for its goal. */
export const GuildsSharedGoalsProgress = featurePart<MemberProgressProps>('GuildsSharedGoalsProgress');

/** A club's league, and its place this week where the player's club plays against it. Observable; else its members stand there. */
export const howClubDoes = slot<(guild: GuildModel) => string | undefined>('howClubDoes', () => undefined);

/** How many trophies the player's club has won this week, in its head. */
export const GuildTrophyTotal = featurePart('GuildTrophyTotal');

/** What else waits in the club, for the badge of home's tab. */
export const guildBadges = registry<{
  /** For developers. */
  readonly explanation: string;
  /** Observable. */
  readonly count: () => number;
}>('guildBadges');

/** Floats above the text field of the club's chat. */
export const GuildsDailyPuzzleFab = featurePart('GuildsDailyPuzzleFab');
