import { type Change, tell } from './changes';

/** Changes that say nothing of the app, each with its reason. */
const leftOut: readonly (readonly [reason: string, changes: RegExp])[] = [
  ['The address of an answer: without it nobody can be told.', /\.?(callbackId|requestKey|requestId) \|/],
  ['What the app itself has written.', /private_blobs/],
  ['It turns a feature off, on purpose.', /assignments|[eE]nabled \|/],
  ['Without it the player has no club, and sees none.', /guildId \|/],
];

export const isLeftOut = (change: Change): boolean => leftOut.some(([, pattern]) => pattern.test(tell(change)));

/** Without a list or a record its contents may be gone from the screens, and nothing may break. */
export const mayTakeAway = ({ isOfMany }: Change): boolean => isOfMany;
