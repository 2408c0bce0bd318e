import { type ClubMarks, clubMarks } from './ClubMarks';
import type { GuildsUIStore } from './GuildsUIStore';

/** What a device tells the player's other devices. Times are in milliseconds of the server's time. */
export interface SharedMarks extends ClubMarks {
  readonly lastSeenJoinRequestTimestamp?: number;
  readonly lastSeenMessageTimestamp?: number;
  readonly permHideNewJoinBadgeTimeAt?: number | null;
  readonly resurfaceNewJoinBadgeTimeAt?: number;
}

export const buildSharedMarks = (store: GuildsUIStore): SharedMarks => ({
  ...Object.fromEntries(clubMarks.map(mark => [mark, store.marks.has(mark)])),
  lastSeenJoinRequestTimestamp: store.lastSeenJoinRequestTimestamp,
  lastSeenMessageTimestamp: store.lastSeenMessageTimestamp,
  permHideNewJoinBadgeTimeAt: store.permHideNewJoinBadgeTimeAt,
  resurfaceNewJoinBadgeTimeAt: store.resurfaceNewJoinBadgeTimeAt,
});

/** The marks of a club end with it: what one device has taken back does not return from another. */
export function takeSharedMarks(store: GuildsUIStore, part: SharedMarks): void {
  const latest = (time: number, other = 0) => Math.max(time, other);
  store.marks.replace(clubMarks.filter(mark => part[mark]));
  store.lastSeenJoinRequestTimestamp = latest(store.lastSeenJoinRequestTimestamp, part.lastSeenJoinRequestTimestamp);
  store.lastSeenMessageTimestamp = latest(store.lastSeenMessageTimestamp, part.lastSeenMessageTimestamp);
  store.resurfaceNewJoinBadgeTimeAt = latest(store.resurfaceNewJoinBadgeTimeAt, part.resurfaceNewJoinBadgeTimeAt);
  store.permHideNewJoinBadgeTimeAt = part.permHideNewJoinBadgeTimeAt ?? store.permHideNewJoinBadgeTimeAt;
}
