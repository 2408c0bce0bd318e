/** Why a package was not bought. */
export const PurchaseFailureReason = {
  OutOfCoins: 'out_of_coins',
  DeclinedPurchase: 'declined_purchase',
  NativePurchaseError: 'native_purchase_error',
} as const;
export type PurchaseFailureReason = (typeof PurchaseFailureReason)[keyof typeof PurchaseFailureReason];
