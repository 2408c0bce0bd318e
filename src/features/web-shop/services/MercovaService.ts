import { AppInfoService } from '@/core/build/AppInfoService';
import { inject, ServiceTypes } from '@/core/container';
import { RetryPolicy } from '@/core/servers/RetryPolicy';

/** Something that a player has bought in the web shop. */
export interface WebShopPurchase {
  readonly package: {
    readonly package_identifier: string;
    readonly thumbnail_image?: string;
    readonly package_products?: readonly {
      readonly product_identifier: string;
      readonly product_name?: string;
      readonly quantity: number;
    }[];
  };
  /** Milliseconds. */
  readonly transaction_date: number;
}

/** What the game server knows of the web shop. */
export class MercovaService {
  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
  ) {}

  /** Good for one visit. */
  async getMercovaToken(): Promise<string | null> {
    try {
      const answer = await this.get<{ readonly token?: string }>('users/mercova_token', {});
      return answer?.token || null;
    } catch (error) {
      this.loggingService.error('MercovaService getMercovaToken', error);
      return null;
    }
  }

  /** Since a time in milliseconds, the oldest first. */
  fetchTransactionHistory = (since: number) =>
    this.get<readonly WebShopPurchase[]>('users/mercova_purchases', { since });

  private async get<Data extends object>(method: string, params: Readonly<Record<string, number>>) {
    const response = await this.pyxoService.get<Data>({
      service: AppInfoService.hubixServer(),
      method,
      params,
      freshnessInterval: 0,
      retryPolicy: RetryPolicy.None,
    });
    return (response && response.data) || null;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    MercovaService: MercovaService;
  }
}
