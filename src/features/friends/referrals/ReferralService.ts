import { AppInfoService } from '@/core/build/AppInfoService';
import { inject, ServiceTypes } from '@/core/container';
import { RetryPolicy } from '@/core/servers/RetryPolicy';

/** What the server says in place of an answer of its own. */
export const ProcessReferralResponse = {
  AlreadyReceived: 'Already Received',
  IncompleteData: 'Incomplete Data',
} as const;

/** Who has come, and through whose link. */
export interface ReferralParams {
  readonly sender_info: {
    readonly display_name: string;
    readonly no_ads_user: string;
    readonly user_agent: string;
    readonly userid: string;
  };
  readonly user_agent: string;
  readonly userid: string;
  readonly username: string;
}

interface GameInvitation {
  readonly emailUrl: string;
  readonly pnUrl: string;
  readonly recipient_id: string;
}

/** Tells the game server of invitations. Failures are logged and reach the caller. */
export class ReferralService {
  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
  ) {}

  /** The invited player has made enough moves: both sides get their reward. */
  processReferral(data: ReferralParams): Promise<unknown> {
    return this.post('processReferral', 'process_referral', data, RetryPolicy.Exponential);
  }

  /** Has the server write to a friend: a mail and a notification. It is not to write twice. */
  sendEmailAndPn(data: GameInvitation): Promise<unknown> {
    return this.post('sendEmailAndPn', 'invite_user', data, RetryPolicy.None);
  }

  private async post(name: string, method: string, data: object, retryPolicy: RetryPolicy): Promise<unknown> {
    try {
      const response = await this.pyxoService.post({
        service: AppInfoService.hubixServer(),
        method,
        data,
        retryPolicy,
      });
      return response ? response.data : undefined;
    } catch (error) {
      this.loggingService.error(`ReferralService.${name}`, error);
      throw error;
    }
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    ReferralService: ReferralService;
  }
}
