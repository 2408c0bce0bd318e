import { loc } from '@/core/text/loc';
import { RequestFailure } from '@/net/request/RequestFailure';
import { PaymentError } from '../payments/PaymentError';

const kGateway = 502;

/** Somebody has to approve the payment: nothing has failed. */
export const isPending = (error: unknown): boolean => error instanceof PaymentError && error.code === 'pending';

/**
 * Tells players what has become of their money. Nothing when the purchase failed for a reason that they know: of what costs
 * coins. What costs `money` is paid by the time that the server says no.
 */
export function explainFailure(error: unknown, money = false): string | undefined {
  const { localizedMessage } = (error ?? {}) as { readonly localizedMessage?: string };
  if (localizedMessage) return localizedMessage;
  if (isPending(error)) return loc('store_payment_pending_message');
  if (error instanceof PaymentError) return loc('store_error_generic_error_message');
  // When a gateway has answered, the game server may have heard of the purchase or not.
  const isUnanswered = error instanceof RequestFailure && (error.mayBeDone || (error.status ?? kGateway) >= kGateway);
  if (isUnanswered) return loc('store_error_network_error_message');
  return money ? loc('store_payment_soon') : undefined;
}
