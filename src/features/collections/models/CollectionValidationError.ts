/** Why a collection cannot be shown, for developers. */
export const CollectionValidationError = {
  DataParseError: 'Its data cannot be read',
  MissingCapstone: 'It has no prize',
  MissingCollectionCoin: 'It has no coins',
  MissingItemCoinProduct: 'A coin is not known to the economy',
  MissingItemProductType: 'A thing is of no known kind',
  MissingItems: 'It holds nothing',
} as const;
/**
 * The union of the sentences themselves, such as 'It has no prize', and not of the keys, so a key
 * like 'MissingCapstone' does not type-check as one.
 */
export type CollectionValidationError = (typeof CollectionValidationError)[keyof typeof CollectionValidationError];
