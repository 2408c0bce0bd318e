/*
 * Holds the texts of the inbox messages as drafts and turns a draft into the JSON that is stored
 * as a chat message. Drafts carry no fixed dates, only an age and a time left, so the same draft
 * fits whatever moment `textOf` is given. The keys of `drafts` serve as message ids, and the
 * inboxes pick their messages by these keys.
 */
import { kDayInMillis, kHourInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import type { InboxMessageRecord } from '@/features/inbox/models/InboxMessageRecord';
import { InboxMessageImageKey, InboxMessageType, kInboxTilesetPrefix } from '@/features/inbox/models/inboxNames';
import { localised } from '../localised';

/** The account that writes into inboxes. Nobody can sign in with it. */
export const kMakers = 9000;

/**
 * The three omitted fields are those that `textOf` fills in, so a draft cannot set them itself.
 * `age` and `left` exist only in drafts and never reach the record.
 */
type Draft = Omit<InboxMessageRecord, 'id' | 'startTimestamp' | 'endTimestamp'> & {
  /** In milliseconds, how long ago it began, and how long it still stands. */
  readonly age?: number;
  /**
   * Without it the message gets no end timestamp at all, as with `waves`; without `age` it begins
   * at the very moment it is written.
   */
  readonly left?: number;
};

const { Deeplink, Iap, Reward } = InboxMessageType;
/**
 * The words go in as they are, without encoding. That lets a caller add further parameters:
 * `create&qv_smart_match=1` becomes the action `create` plus a second parameter `qv_smart_match`.
 * A value with special characters would have to come encoded already.
 */
const link = (words: string) => `https://www.lorimo.example/?qv_action=${words}`;

/**
 * Shared by all drafts that carry a reward, which differ only in title and `ctaReward`. `titles`
 * holds six languages separated by bars, in the same order as the message below: English, Spanish,
 * French, German, Italian, Portuguese. No age is set here, so `usedUp` and `lastWinter` spread the
 * result and add their own.
 */
const present = (titles: string, ctaReward: string): Draft => ({
  title: localised(titles),
  message: localised(
    'A thousand words this year! This little something is yours.|¡Mil palabras este año! Este detalle es para ti.|Mille mots cette année ! Ce petit cadeau est à toi.|Tausend Wörter in diesem Jahr! Diese Kleinigkeit gehört dir.|Mille parole quest’anno! Questo pensierino è tuo.|Mil palavras este ano! Esta lembrança é sua.',
  ),
  msgType: Reward,
  ctaReward,
});

/** By id. */
export const drafts = {
  welcome: {
    title: localised(
      'Welcome to the table!|¡Siéntate a la mesa!|Bienvenue à table !|Willkommen am Tisch!|Siediti al tavolo!|Puxe uma cadeira!',
    ),
    message: localised(
      'Otto has dealt your first letters. Whom will you play?|Otto ha repartido tus primeras letras. ¿Con quién jugarás?|Otto a distribué tes premières lettres. Avec qui vas-tu jouer ?|Otto hat deine ersten Buchstaben verteilt. Mit wem spielst du?|Otto ha distribuito le tue prime lettere. Con chi giocherai?|O Otto distribuiu suas primeiras letras. Com quem você vai jogar?',
    ),
    msgType: Deeplink,
    ctaDeeplink: link('create&qv_smart_match=1'),
    ctaText: { locStringKey: 'inbox_cta_play' },
  },
  present: present(
    'A present from Otto|Un regalo de Otto|Un cadeau d’Otto|Ein Geschenk von Otto|Un regalo di Otto|Um presente do Otto',
    'gift_ottos_birthday',
  ),
  fire: {
    title: localised(
      'Keep the fire going|Que no se apague|Entretiens le feu|Halte das Feuer am Brennen|Tieni vivo il fuoco|Mantenha o fogo aceso',
    ),
    message: localised(
      '21 days in a row with Inês. One word is enough.|21 días seguidos con Inês. Basta una palabra.|21 jours de suite avec Inês. Un mot suffit.|21 Tage in Folge mit Inês. Ein Wort genügt.|21 giorni di fila con Inês. Basta una parola.|21 dias seguidos com a Inês. Basta uma palavra.',
    ),
    localImageKey: { en: InboxMessageImageKey.StreaksThumbnail },
    msgType: Deeplink,
    ctaDeeplink: link('create&qv_smart_match=1'),
    ctaText: { locStringKey: 'inbox_cta_play' },
    showExpiry: true,
    age: kMinuteInMillis,
    left: 5.5 * kHourInMillis,
  },
  finders: {
    title: localised(
      'Five word finders|Cinco buscapalabras|Cinq cherche-mots|Fünf Wortfinder|Cinque trovaparole|Cinco caça-palavras',
    ),
    message: localised(
      'For the racks that have nothing but vowels.|Para cuando solo te tocan vocales.|Pour les jours où tu n’as que des voyelles.|Für die Bänkchen, auf denen nur Vokale liegen.|Per quando ti capitano solo vocali.|Para quando só vêm vogais.',
    ),
    msgType: Iap,
    ctaIap: 'lrm3_word_finder_5',
    showExpiry: true,
    age: 2 * kDayInMillis,
    left: 2.5 * kDayInMillis,
  },
  waves: {
    title: localised(
      'Your tiles can wear waves|Viste tus fichas de olas|Habille tes lettres de vagues|Deine Steine können Wellen tragen|Vesti le tue tessere di onde|Vista suas peças de ondas',
    ),
    message: localised(
      'The tile style of this season waits in your inventory.|El estilo de fichas de esta temporada te espera en tu inventario.|Le style de lettres de cette saison t’attend dans ton inventaire.|Der Steinstil dieser Saison wartet in deinem Inventar.|Lo stile di tessere di questa stagione ti aspetta nel tuo inventario.|O estilo de peças desta temporada espera no seu inventário.',
    ),
    imageUrl: `${kInboxTilesetPrefix}tileset_wave`,
    imageSize: 70,
    msgType: Deeplink,
    ctaDeeplink: link('navigate&qv_screen=profile_inventory'),
    age: 5 * kDayInMillis,
  },
  usedUp: {
    ...present(
      'The first hundred|Los cien primeros|Les cent premiers|Die ersten Hundert|I primi cento|Os cem primeiros',
      'gift_first_hundred',
    ),
    age: 6 * kDayInMillis,
  },
  lastWinter: {
    ...present(
      'Winter is over|Se acabó el invierno|L’hiver est fini|Der Winter ist vorbei|L’inverno è finito|O inverno acabou',
      'gift_last_winter',
    ),
    age: 7 * kDayInMillis,
  },
  tomorrow: {
    title: { en: 'For the app of tomorrow' },
    prereqs: { minAppVersion: { Lorimo3: '999999999', NewLorimoAndroid: '999999999' } },
  },
} as const satisfies Record<string, Draft>;

/**
 * Taking `age` and `left` out of the draft keeps them out of the JSON. Both count from `now` in
 * milliseconds: `fire`, with an age of one minute and 5.5 hours left, starts at `now - 60000` and
 * ends at `now + 19800000`. The test is for undefined rather than falsy, so a `left` of 0 still
 * writes an end, at `now` itself.
 */
export const textOf = (id: string, { age = 0, left, ...draft }: Draft, now: number): string =>
  JSON.stringify({
    ...draft,
    id,
    startTimestamp: now - age,
    ...(left !== undefined && { endTimestamp: now + left }),
  } satisfies InboxMessageRecord);
