import { uniqueId } from '@/core/utils/identifiers';

/** A game that a bot will begin, of which a notification tells. */
export interface ScheduledForcedAutostartGame {
  readonly botId: number;
  /** Identifies the notification and the game; it ends in the delay. */
  readonly contentIdentifier: string;
  /** The delay from which the moment was reckoned. */
  readonly scheduledSeconds: number;
  /** In milliseconds on the server's clock. */
  readonly scheduledTimestamp: number;
}

export const newContentIdentifier = (seconds: number): string => `${uniqueId()}_${seconds}`;
export const secondsIn = (contentIdentifier: string): number => Number(contentIdentifier.split('_')[1]);

/** The delays in their order, and further ones each as long after the last as that one is long. */
export function withExtraDelays(delays: readonly number[], extraCount: number): readonly number[] {
  const step = delays.at(-1);
  if (step === undefined) return [];
  return [...delays, ...Array.from({ length: extraCount }, (_, index) => step * (index + 2))];
}
