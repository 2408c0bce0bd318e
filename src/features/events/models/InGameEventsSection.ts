import type { CountWords } from '@/core/analytics/CountRecord';

/** Where the player stands with an event. */
export const InGameEventsSectionStatus = {
  ViewResult: 'ViewResult',
  New: 'New',
  NewEvent: 'NewEvent',
  NewUpdate: 'NewUpdate',
  UnlockNow: 'UnlockNow',
  Seen: 'Seen',
  Completed: 'Completed',
  Inactive: 'Inactive',
} as const;
export type InGameEventsSectionStatus = (typeof InGameEventsSectionStatus)[keyof typeof InGameEventsSectionStatus];

/** One live event on the Events tab. */
export interface InGameEventsSection {
  /** No two events share it. An event of a challenge has the challenge's id. */
  readonly identifier: string;
  readonly status: InGameEventsSectionStatus;
  /** On the server's clock, in milliseconds. */
  readonly startedAt: number;
  readonly timeLeft: number;
  /** The same event's page in the carousel on home. */
  readonly carouselSectionData: { readonly section: string; readonly entryId?: string };
  readonly taxonomyInfo?: Partial<CountWords>;
  readonly markAsSeen: () => void;
  readonly shouldBeExcludedOnSmartOrdering?: boolean;
}
