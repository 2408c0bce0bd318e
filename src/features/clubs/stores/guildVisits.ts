/*
 * Reports a player's club life outwards: one daily session event to the taxonomy, and club joining
 * and membership to Braze. The daily count relies on a timestamp kept in the club store.
 */
import { runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { DateUtils } from '@/core/time/DateUtils';
import { TimeUtils } from '@/core/time/TimeUtils';
import { CustomUserAttributes } from '@/features/marketing-messages';
import type { GuildModel } from '../models/GuildModel';
import { GuildsTaxonomy } from '../taxonomy/GuildsTaxonomy';
import type { GuildsStore } from './GuildsStore';

/** Counts once a day that the player has a club. */
export function countGuildVisit(store: GuildsStore): void {
  const { currentGuild, lastSessionRecordedTimestamp: last } = store;
  // A null or zero timestamp counts as no visit so far.
  if (!currentGuild || (last && DateUtils.isToday(new Date(last)))) return;
  // Stored before tracking, so a second call today stops at the check above.
  runInAction(() => (store.lastSessionRecordedTimestamp = TimeUtils.serverTime));
  GuildsTaxonomy.trackGuildSession();
}

const braze = () => DependencyContainer.find(DomainStoreTypes.Braze);

/** What the maker's messages to players must know. */
export const tellMarketing = {
  ofJoin: (guild: GuildModel): void => braze()?.trackJoinGuild(guild),
  ofMembership({ accountId, currentGuild }: GuildsStore): void {
    const isCreator = currentGuild?.guildCreator?.playerId === accountId;
    // Both attributes are written on each call, so leaving a club turns them false again.
    braze()?.checkAndSetBrazeCustomUserAttribute(CustomUserAttributes.inClub, Boolean(currentGuild));
    braze()?.checkAndSetBrazeCustomUserAttribute(CustomUserAttributes.clubCreator, isCreator);
  },
};
