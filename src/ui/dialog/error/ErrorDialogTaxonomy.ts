import { DependencyContainer, DomainStoreTypes } from '@/core/container';

/** The analytics fields that name the place where something failed. */
export interface ErrorDialogFields {
  kingdom?: string;
  class?: string;
  family?: string;
  genus?: string;
  value?: string | number;
  attribute?: string;
}

export class ErrorDialogTaxonomy {
  static trackErrorDialogViewed(fields: ErrorDialogFields): void {
    const analyticsStore = DependencyContainer.get(DomainStoreTypes.Analytics);
    analyticsStore.count({ ...fields, counter: 'flows', phylum: 'error_dialog' });
  }
}
