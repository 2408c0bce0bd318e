/** What discover asks of stores that other features bring. Each may be missing. */
import type { UserModel } from '@/features/players';

interface MatchOfTheDay {
  /** The player has none for today. */
  readonly shouldRequestNewMOTD: boolean;
  /** Whom the server should not choose again, by user id. */
  readonly previousMOTDIds: readonly number[];
  readonly user: UserModel | undefined;
  recordGameCreate(): unknown;
}

declare module '@/core/container/Token' {
  interface Expected {
    discover: {
      MatchOfTheDayStore: MatchOfTheDay;
    };
  }
}
