import type { RequestFailure } from '@/net/request/RequestFailure';

type FailureHolder = { readonly t0?: Partial<Pick<RequestFailure, 'message' | 'response'>> };

/** For taxonomies that count failed requests. */
export class PyxoTaxonomyHelpers {
  static errorCodeFromResponseError = (holder?: FailureHolder): number | undefined =>
    Number(holder?.t0?.response?.status) || undefined;

  static messageFromResponseError = (holder?: FailureHolder): string | undefined => holder?.t0?.message;
}
