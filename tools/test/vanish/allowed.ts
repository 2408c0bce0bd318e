/** What a pair may end in, each with its reason. */
const allowed: readonly (readonly [reason: string, faults: RegExp])[] = [
  [
    'No picture ever loads in a test: the cards below these dialogs wait for theirs.',
    /^Collection(Item|Coins) .*loads/,
  ],
];

export const isAllowed = (fault: string): boolean => allowed.some(([, pattern]) => pattern.test(fault));
