import { type Change, tell } from './changes';

/** Changes that say nothing of the app, each with its reason. */
const leftOut: readonly (readonly [reason: string, change: RegExp])[] = [
  ['The address of an answer: without it nobody can be told.', /\.?(callbackId|requestKey|requestId) \|/],
  ['What the app itself has written.', /private_blobs/],
  ['A turned off feature is gone on purpose.', /assignments|client_configs.*(enabled|Enabled)/],
];

/** What may show, each with its reason. */
const allowed: readonly (readonly [reason: string, fault: RegExp, change: RegExp])[] = [];

export const isLeftOut = (change: Change): boolean => leftOut.some(([, pattern]) => pattern.test(tell(change)));

export const isAllowed = (fault: string, changes: readonly Change[]): boolean =>
  allowed.some(([, faults, causes]) => faults.test(fault) && changes.some(change => causes.test(tell(change))));
