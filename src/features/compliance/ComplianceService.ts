import { AppInfoService } from '@/core/build/AppInfoService';
import { inject, ServiceTypes } from '@/core/container';
import { RetryPolicy } from '@/core/servers/RetryPolicy';
import { sprintf } from '@/core/text/sprintf';

const kTag = 'ComplianceService fetchPin';

interface PinResponse {
  readonly data?: { readonly pin?: string };
}

/** Parts that would lead to another service. */
const astray = new Set(['', '.', '..']);

/** Asks the service that looks after players' data and their rights. */
export class ComplianceService {
  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
  ) {}

  /** The PIN is a key to the account: it stands in no log. Null without an answer; a failure reaches the caller. */
  async fetchPin(path: string, accountId: number): Promise<PinResponse | null> {
    try {
      const [service, ...method] = path.split('/');
      if (method.length === 0 || [service, ...method].some(part => astray.has(part!))) {
        throw new Error(`Unexpected pin path ${path}`);
      }
      const masterAppId = AppInfoService.masterAppId();
      const ids = [masterAppId, accountId].map(encodeURIComponent);
      const response = await this.pyxoService.post<PinResponse | null>({
        service: service!,
        method: sprintf(method.join('/'), ...ids),
        data: {},
        params: { send_current_if_exists: true },
        additionalHeaders: { 'app-id': masterAppId },
        retryPolicy: RetryPolicy.Once,
      });
      return response ? response.data : null;
    } catch (error) {
      this.loggingService.error(kTag, error);
      throw error;
    }
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    ComplianceService: ComplianceService;
  }
}
