import type { CountRecord } from '@/core/analytics/CountRecord';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import type { WebParameters } from '../WebMessage';

export class AnalyticsWebMessageRequestCommand {
  static track = (parameters: WebParameters): void => {
    DependencyContainer.get(DomainStoreTypes.Analytics).count(parameters as CountRecord);
  };
}
