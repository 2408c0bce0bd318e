import { loc } from '@/core/text/loc';
import { RequestFailure } from '@/net/request/RequestFailure';
import { PaymentError } from '../payments/PaymentError';

/** For players who wonder where their money is. Nothing where a purchase failed for a reason that is not theirs. */
export function explainFailure(error: unknown): string | undefined {
  const { localizedMessage } = (error ?? {}) as { readonly localizedMessage?: string };
  if (localizedMessage) return localizedMessage;
  if (error instanceof PaymentError) return loc('store_error_generic_error_message');
  const isUnanswered = error instanceof RequestFailure && !error.response;
  return isUnanswered ? loc('store_error_network_error_message') : undefined;
}
