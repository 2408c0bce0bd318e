/** Money that the platform's shop has taken, and that the server has yet to hear of. */
export interface Payment {
  readonly id: string;
  /** Among the goods of the platform's shop. */
  readonly productId: string;
  /** The player who has paid. */
  readonly accountId: number;
  /** For the server, which asks the platform whether it is genuine. */
  readonly receipt: string;
}

type PaymentResult =
  | { readonly status: 'paid'; readonly payment: Payment }
  /** A parent or a bank has to approve it. Then it is among the open payments. */
  | { readonly status: 'pending' }
  | { readonly status: 'cancelled' }
  | { readonly status: 'failed' };

/** The platform's shop, as the native part speaks with it. */
export interface RNPaymentsBridge {
  /** In the player's currency and language; goods that are not for sale are left out. */
  fetchPrices(productIds: readonly string[]): Promise<Readonly<Record<string, string>>>;
  /** Shows the system's sheet. */
  pay(productId: string, accountId: number): Promise<PaymentResult>;
  /** Payments that still have to be confirmed. */
  fetchOpenPayments(): Promise<readonly Payment[]>;
  /** The goods have been delivered. An unconfirmed payment is paid back after some days. */
  confirm(paymentId: string): Promise<void>;
}
