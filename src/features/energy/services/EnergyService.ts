import { AppInfoService } from '@/core/build/AppInfoService';
import { inject, ServiceTypes } from '@/core/container';
import { RetryPolicy } from '@/core/servers/RetryPolicy';
import type { PyxoRequest } from '@/net/request/PyxoRequest';
import type { IEnergyResponse } from '../models/energyAnswers';
import type { EnergyPurchaseType } from '../models/EnergyType';

/** Tickets on the game server. Failures are logged and reach the caller; nothing is answered to a player who has left. */
export class EnergyService {
  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
  ) {}

  /** All balances. */
  fetchEnergy(): Promise<IEnergyResponse | undefined> {
    const retryPolicy = RetryPolicy.Exponential;
    return this.ask('fetchEnergy', 'get', {
      method: 'users/current_energy',
      params: {},
      freshnessInterval: 0,
      retryPolicy,
    });
  }

  /** Fills a balance. Never sent twice by itself: each time is paid for. */
  purchaseEnergy(
    energy_type: string,
    purchase_type?: EnergyPurchaseType | null,
  ): Promise<{ readonly coin_balance?: number } | undefined> {
    const data = { energy_type, purchase_type };
    return this.ask('purchaseEnergy', 'post', { method: 'energy/purchase', data, retryPolicy: RetryPolicy.None });
  }

  private async ask<Answer>(
    name: string,
    verb: 'get' | 'post',
    request: Omit<PyxoRequest, 'service'>,
  ): Promise<Answer | undefined> {
    try {
      const response = await this.pyxoService[verb]<Answer>({ ...request, service: AppInfoService.hubixServer() });
      return response ? response.data : undefined;
    } catch (error) {
      this.loggingService.error(`EnergyService ${name}`, error);
      throw error;
    }
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    EnergyService: EnergyService;
  }
}
