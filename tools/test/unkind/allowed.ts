import { type Change, tell } from './changes';

/** Changes that say nothing of the app, each with its reason. */
const leftOut: readonly (readonly [reason: string, changes: RegExp])[] = [
  ['The address of an answer: without it nobody can be told.', /\.?(callbackId|requestKey|requestId) \|/],
  ['What the app itself has written.', /private_blobs/],
  ['It turns a feature off, on purpose.', /assignments|[eE]nabled \|/],
  ['The server says once that a collection has changed.', /collections\/ids/],
  ['An achievement hides while its score has passed a tier that is not booked.', /tiers\.\[\]\.completed_at \|/],
  [
    'Nor does it show without its picture, or where nobody knows what a tier takes, or how it is called.',
    /achievements.*\.(image|tiers\.\[\]\.((cumulative_)?target_score|title.*)) \|/,
  ],
  ['Collections stand in the order of their start, and none shows before it.', /started_at \| (absurd|empty)/],
  ['Without a lowest version a collection shows that waits for the next one, and others move down.', /min_versions/],
  ['The board says that it is not there yet.', /isReady \|/],
  ['It names another dialog.', /ShowDialog \| name \|/],
  ['Whose phone it is: the app asks until the server tells.', /matching_hubixids \| \[\](\.id)? \| (?!more)/],
  ['What has no place in the store is not sold there.', /\.store_(sub)?tab \|/],
  ['A puzzle without its word cannot be played, and the player is told so.', /winning_word \|/],
  ['A club server’s way to refuse.', /guild.* \| status \| (empty|other kind|unknown)/],
  ['It says who has signed in: the app believes it.', /sessions\/create \| id \| unknown/],
  ['Without it the player has no club, and sees none.', /guildid \|/i],
];

export const isLeftOut = (change: Change): boolean => leftOut.some(([, pattern]) => pattern.test(tell(change)));

/** They keep the player out, and hide all else: each is tried alone. */
export const isOfSignIn = ({ source }: Change): boolean =>
  /vessik|sessions|^RN(Auth|Apple|Facebook|Vessik)|BatchedEvents/.test(source);

/** Nobody knows what a record is about without them. */
const kNames = /(^|_|[a-z])(ids?|Ids?|ID|identifier|index|key|member|name|plid|type|uid)$/;

/** Without a list, a record or its name its contents may be gone from the screens, and nothing may break. */
export const mayTakeAway = (change: Change): boolean =>
  change.isOfMany ||
  // What the board does not hand to a dialog is not in it.
  change.source === 'event ShowDialog' ||
  isOfSignIn(change) ||
  // A set of stickers without its name or its order is none, and the log says so.
  /index_v2 \| .*(name_localizations|ordering)/.test(tell(change)) ||
  // A level of achievements is known by its number, and what it brings by the level.
  /levels \| levels\.\[\]\.level \|/.test(tell(change)) ||
  // The club's puzzle of a day is known by its end.
  (/guilds_daily_puzzle/.test(change.source) && change.path.at(-1) === 'ends_at') ||
  // Nobody knows whether the player has a thing, or is sold one, whose number is not told.
  ['quantity', 'uses'].includes(change.path.at(-1)!) ||
  kNames.test(change.path.findLast(step => /^\w+$/.test(step)) ?? '');
