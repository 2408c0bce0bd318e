import { AppInfoService } from '@/core/build/AppInfoService';
import { inject, ServiceTypes } from '@/core/container';
import { RetryPolicy } from '@/core/servers/RetryPolicy';

type IssuedToken = {
  readonly accessToken?: string;
  readonly appId?: string;
  /** When it ends, in seconds since 1970. */
  readonly expiration?: number;
};

/** Exchanges the one-time code of a social sign-in for an access token. */
export class PbrService {
  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
  ) {}

  /** Answers nothing if the player signs out meanwhile. */
  async issueToken({ authCode, networkId }: { authCode: string; networkId: string }): Promise<IssuedToken | undefined> {
    this.loggingService.info('PbrService', 'issue token request', networkId);
    try {
      const response = await this.pyxoService.get<IssuedToken>({
        service: '',
        method: 'issuetoken',
        params: {},
        freshnessInterval: 0,
        retryPolicy: RetryPolicy.None,
        usePublicAuthentication: true,
        additionalHeaders: {
          'app-id': AppInfoService.masterAppId(),
          'auth-code': authCode,
          'network-app-id': AppInfoService.appId(),
          'network-id': networkId,
        },
      });
      this.loggingService.info('PbrService', 'issue token response');
      return response ? response.data : undefined;
    } catch (error) {
      this.loggingService.error('PbrService issue token', error);
      throw error;
    }
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    PbrService: PbrService;
  }
}
