import type { GrantAnswer } from '@/features/economy';

/** Why a gift did not arrive. */
export const GrantFailureReason = {
  Claimed: 'claimed',
  ConnectionError: 'connection_error',
  Expired: 'expired',
  Unknown: 'unknown',
} as const;
export type GrantFailureReason = (typeof GrantFailureReason)[keyof typeof GrantFailureReason];

interface GrantError {
  /** For logs. */
  readonly message: string;
  readonly reason: GrantFailureReason;
}

/** Goes out on the event bus with each gift that a link has asked for, whatever became of it. */
export const kIncentivizedDeepLinkGrantEvent = 'IncentivizedDeepLinkGrantEvent';

/** What became of a gift that a link has asked for. */
export class GrantResult {
  private messageId: number | string | undefined;

  constructor(
    /** Null where nothing was given. */
    readonly packageId: string | null,
    readonly error: GrantError | null,
    readonly packageResponse: GrantAnswer | null = null,
  ) {}

  /** The message of the inbox that has brought the gift, if one has. */
  get inboxMessageId(): number | string | undefined {
    return this.messageId;
  }

  setInboxMessageId(id: number | string | undefined): void {
    this.messageId = id;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [kIncentivizedDeepLinkGrantEvent]: [result: GrantResult];
  }
}
