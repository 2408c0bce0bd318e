import { inject, ServiceTypes } from '@/core/container';
import { RetryPolicy } from '@/core/servers/RetryPolicy';

/** Brings players' reports to the people who help them. Failures reach the caller. */
export class CSReportService {
  constructor(private readonly pyxoService = inject(ServiceTypes.Pyxo)) {}

  async create(data: object): Promise<unknown> {
    const request = { service: 'csreport', method: 'create', data, retryPolicy: RetryPolicy.Exponential };
    const response = await this.pyxoService.post(request);
    return response ? response.data : undefined;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    CSReportService: CSReportService;
  }
}
