import { countFlow } from '@/core/analytics/count';
import type { CountWords } from '@/core/analytics/CountRecord';

/** The analytics fields that name the place where something failed. */
export type ErrorDialogFields = Omit<CountWords, 'phylum'>;

export class ErrorDialogTaxonomy {
  static trackErrorDialogViewed = (fields: ErrorDialogFields): void => countFlow({ ...fields, phylum: 'error_dialog' });
}
