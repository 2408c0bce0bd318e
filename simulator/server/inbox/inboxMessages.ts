import { kDayInMillis, kHourInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import type { InboxMessageRecord } from '@/features/inbox/models/InboxMessageRecord';
import { InboxMessageImageKey, InboxMessageType, kInboxTilesetPrefix } from '@/features/inbox/models/inboxNames';

/** The account that writes into inboxes. Nobody can sign in with it. */
export const kMakers = 9000;

type Draft = Omit<InboxMessageRecord, 'id' | 'startTimestamp' | 'endTimestamp'> & {
  /** In milliseconds, how long ago it began, and how long it still stands. */
  readonly age?: number;
  readonly left?: number;
};

const { Deeplink, Iap, Reward } = InboxMessageType;
const link = (words: string) => `https://www.lorimo.example/?qv_action=${words}`;

const present = (title: string, german: string, ctaReward: string): Draft => ({
  title: { en: title, de: german },
  message: {
    en: 'A thousand words this year! This little something is yours.',
    de: 'Tausend Wörter in diesem Jahr! Diese Kleinigkeit gehört dir.',
  },
  msgType: Reward,
  ctaReward,
});

/** By id. */
export const drafts = {
  welcome: {
    title: { en: 'Welcome to the table!', de: 'Willkommen am Tisch!' },
    message: {
      en: 'Otto has dealt your first letters. Whom will you play?',
      de: 'Otto hat deine ersten Buchstaben verteilt. Gegen wen spielst du?',
    },
    msgType: Deeplink,
    ctaDeeplink: link('create&qv_smart_match=1'),
    ctaText: { locStringKey: 'inbox_cta_play' },
  },
  present: present('A present from Otto', 'Ein Geschenk von Otto', 'gift_ottos_birthday'),
  fire: {
    title: { en: 'Keep the fire going', de: 'Halte das Feuer am Brennen' },
    message: {
      en: '21 days in a row with Inês. One word is enough.',
      de: '21 Tage in Folge mit Inês. Ein Wort genügt.',
    },
    localImageKey: { en: InboxMessageImageKey.StreaksThumbnail },
    msgType: Deeplink,
    ctaDeeplink: link('create&qv_smart_match=1'),
    ctaText: { locStringKey: 'inbox_cta_play' },
    showExpiry: true,
    age: kMinuteInMillis,
    left: 5.5 * kHourInMillis,
  },
  finders: {
    title: { en: 'Five word finders', de: 'Fünf Wortfinder' },
    message: {
      en: 'For the racks that have nothing but vowels.',
      de: 'Für die Bänkchen, auf denen nur Vokale liegen.',
    },
    msgType: Iap,
    ctaIap: 'lrm3_word_finder_5',
    showExpiry: true,
    age: 2 * kDayInMillis,
    left: 2.5 * kDayInMillis,
  },
  waves: {
    title: { en: 'Your tiles can wear waves', de: 'Deine Steine können Wellen tragen' },
    message: {
      en: 'The tile style of this season waits in your inventory.',
      de: 'Der Steinstil dieser Saison wartet in deinem Inventar.',
    },
    imageUrl: `${kInboxTilesetPrefix}tileset_wave`,
    imageSize: 70,
    msgType: Deeplink,
    ctaDeeplink: link('navigate&qv_screen=profile_inventory'),
    age: 5 * kDayInMillis,
  },
  usedUp: { ...present('The first hundred', 'Die ersten Hundert', 'gift_first_hundred'), age: 6 * kDayInMillis },
  lastWinter: { ...present('Winter is over', 'Der Winter ist vorbei', 'gift_last_winter'), age: 7 * kDayInMillis },
  tomorrow: {
    title: { en: 'For the app of tomorrow' },
    prereqs: { minAppVersion: { Lorimo3: '999999999', NewLorimoAndroid: '999999999' } },
  },
} as const satisfies Record<string, Draft>;

export const textOf = (id: string, { age = 0, left, ...draft }: Draft, now: number): string =>
  JSON.stringify({
    ...draft,
    id,
    startTimestamp: now - age,
    ...(left !== undefined && { endTimestamp: now + left }),
  } satisfies InboxMessageRecord);
