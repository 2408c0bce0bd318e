/** Why nothing was paid, or not yet. After a change of mind the player needs no message. */
export class PaymentError extends Error {
  override readonly name = 'PaymentError';

  constructor(
    readonly code: 'cancelled' | 'failed' | 'pending',
    readonly hideFromUser = code === 'cancelled',
  ) {
    super(`The payment is ${code}`);
  }
}
