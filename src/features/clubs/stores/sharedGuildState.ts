/*
 * Turns the part of the club store that the player's devices share into a plain object, and puts
 * such an object back into the store. Observable collections are written out as objects and arrays
 * and refilled in place. Both directions must cover the same fields, since one that is not written
 * out would be reset on the receiving side.
 */
import { isObject } from '@/core/utils/isObject';
import type { JoinRequestRecord } from '../models/joinRequests';
import type { GuildsStore } from './GuildsStore';

type Times = Readonly<Record<string, number>>;

/** What a device tells the player's other devices. Times are in milliseconds of the server's time. */
export interface SharedGuildState {
  readonly acceptedGameRequestMap?: Times;
  readonly currentPlayerInvitedPlids?: readonly number[];
  readonly ejectedGuildsIds?: Times;
  readonly hasEverJoinedGuild?: boolean;
  readonly lastRequestGameTime?: number | null;
  readonly lastSessionRecordedTimestamp?: number | null;
  readonly rejectedGuildIds?: Times;
  readonly userRequests?: readonly JoinRequestRecord[];
}

export const buildSharedState = (store: GuildsStore): SharedGuildState => ({
  acceptedGameRequestMap: Object.fromEntries(store.acceptedGameRequestMap),
  currentPlayerInvitedPlids: [...store.currentPlayerInvitedPlids],
  ejectedGuildsIds: Object.fromEntries(store.ejectedGuildsIds),
  hasEverJoinedGuild: store.hasEverJoinedGuild,
  lastRequestGameTime: store.lastRequestGameTime,
  lastSessionRecordedTimestamp: store.lastSessionRecordedTimestamp,
  rejectedGuildIds: Object.fromEntries(store.rejectedGuildIds),
  userRequests: store.userRequests,
});

/**
 * Anything that isObject turns down counts as empty.
 */
const entriesOf = (times: Times | undefined) => (isObject(times) ? Object.entries(times) : []);
const listOf = <T>(values: readonly T[] | undefined): readonly T[] => (Array.isArray(values) ? values : []);

/**
 * Replaces rather than merges: a field that is absent resets the store's own. An empty object
 * clears the collections, sets hasEverJoinedGuild to false and both times to null.
 */
export function takeSharedState(store: GuildsStore, part: SharedGuildState): void {
  store.acceptedGameRequestMap.replace(entriesOf(part.acceptedGameRequestMap));
  store.currentPlayerInvitedPlids.replace(listOf(part.currentPlayerInvitedPlids));
  store.ejectedGuildsIds.replace(entriesOf(part.ejectedGuildsIds));
  store.hasEverJoinedGuild = part.hasEverJoinedGuild ?? false;
  store.lastRequestGameTime = part.lastRequestGameTime ?? null;
  store.lastSessionRecordedTimestamp = part.lastSessionRecordedTimestamp ?? null;
  store.rejectedGuildIds.replace(entriesOf(part.rejectedGuildIds));
  store.userRequests = listOf(part.userRequests);
}
