/** Why nothing was paid. After a change of mind the player needs no message. */
export class PaymentError extends Error {
  override readonly name = 'PaymentError';

  constructor(
    readonly code: 'cancelled' | 'failed',
    readonly hideFromUser = code === 'cancelled',
  ) {
    super(`The payment was ${code}`);
  }
}
