/** How a purchase of the VIP side ended: what the app event of the same name carries. */
export const SeasonPassVIPUnlockFlowResult = {
  Success: 'success',
  Failure: 'failure',
  Canceled: 'canceled',
} as const;
export type SeasonPassVIPUnlockFlowResult =
  (typeof SeasonPassVIPUnlockFlowResult)[keyof typeof SeasonPassVIPUnlockFlowResult];

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [AppEvents.SeasonPassVIPUnlockFlowResult]: [result: SeasonPassVIPUnlockFlowResult];
  }
}
import type { AppEvents } from '@/core/events/AppEvents';
