import { loc } from '@/core/text/loc';
import { RequestFailure } from '@/net/request/RequestFailure';
import { PaymentError } from '../payments/PaymentError';

const kGateway = 502;

/** For players who wonder where their money is. Nothing where a purchase failed for a reason that is not theirs. */
export function explainFailure(error: unknown): string | undefined {
  const { localizedMessage } = (error ?? {}) as { readonly localizedMessage?: string };
  if (localizedMessage) return localizedMessage;
  if (error instanceof PaymentError) return loc('store_error_generic_error_message');
  // Of a gateway's answer nobody knows either whether the server has heard of the purchase.
  const isUnanswered = error instanceof RequestFailure && (error.status ?? kGateway) >= kGateway;
  return isUnanswered ? loc('store_error_network_error_message') : undefined;
}
