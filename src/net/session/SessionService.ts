import { AppInfoService } from '@/core/build/AppInfoService';
import { inject, ServiceTypes } from '@/core/container';
import { RetryPolicy } from '@/core/servers/RetryPolicy';
import { sha1Hex } from '../request/sha1Hex';

/** Who the signed-in player is on the game server. */
export type SessionRecord = {
  readonly id: number;
  /** The player's id at the social network. */
  readonly fb_uid_string?: string;
  readonly facebook_name?: string;
  /** The player's account id; 0 where there is none. */
  readonly vantrel_account_id?: number;
};

/** Opens the player's session on the game server. */
export class SessionService {
  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
  ) {}

  /** The player is known by the token that the request layer holds. Answers nothing if the player signs out meanwhile. */
  async create(data?: unknown): Promise<SessionRecord | undefined> {
    try {
      const response = await this.pyxoService.post<SessionRecord>({
        service: AppInfoService.hubixServer(),
        method: 'sessions/create',
        params: sessionParams(),
        data,
        retryPolicy: RetryPolicy.None,
      });
      if (!response) return undefined;
      const { data: session } = response;
      // Some networks answer every request with a page of their own.
      if (!session.id) throw new Error('The answer is no session');
      this.loggingService.info('SessionService', 'User logged in', withoutCredentials(session));
      return session;
    } catch (error) {
      this.loggingService.error('SessionService create', error);
      throw error;
    }
  }
}

const sessionParams = () => {
  const bundleName = AppInfoService.hubixBundleName();
  const version = AppInfoService.appVersion();
  return { bundle_name: bundleName, client_version: version, hash: sha1Hex(`${bundleName}, ${version}`) };
};

/** The server may send more than the app reads. */
const withoutCredentials = ({
  id,
  fb_uid_string,
  facebook_name,
  vantrel_account_id,
}: SessionRecord): SessionRecord => ({
  id,
  fb_uid_string,
  facebook_name,
  vantrel_account_id,
});

declare module '@/core/container/Token' {
  interface Bound {
    SessionService: SessionService;
  }
}
