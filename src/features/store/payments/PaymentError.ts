/** Why nothing was paid. A player who has changed their mind need not be told. */
export class PaymentError extends Error {
  override readonly name = 'PaymentError';

  constructor(
    readonly code: 'cancelled' | 'failed',
    readonly hideFromUser = code === 'cancelled',
  ) {
    super(`The payment was ${code}`);
  }
}
