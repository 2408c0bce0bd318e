/*
 * Plans the badges that can be won and remembers which player got which one, and when. The plan is
 * turned once into the badges table with ids and picture names; the awards hold only badge ids and
 * times, and badgesOf joins the two again for the app. Awards are made per scenario: newcomers
 * start with none, other worlds with the ages listed in owned. giveBadge is the one way to add to
 * them here.
 */
import { kDayInMillis } from '@/core/time/TimeConstants';
import { BadgeType } from '@/features/badges/models/BadgeType';
import type { Player } from './players';
import { memory, now } from './service';
import { spoken } from './spoken';

export interface Badge {
  readonly badge_id: number;
  readonly image_name: string;
  readonly title: string;
  readonly type: BadgeType;
}

/**
 * Taken out of the enum so that each line of the plan can name its type briefly.
 */
const { EventChallenge, FlashEventChallenge, SoloSeriesChallenge, WeeklyChallenge, DailyGoalChallenge } = BadgeType;

/** Their names in all languages, as `localised` takes them. */
const planned = {
  lighthouse: ['Lighthouse|Faro|Phare|Leuchtturm|Faro|Farol', WeeklyChallenge],
  storm: [
    'Storm of words|Tormenta de palabras|Tempête de mots|Wörtersturm|Tempesta di parole|Tempestade de palavras',
    FlashEventChallenge,
  ],
  bees: [
    'Busy bees|Abejas atareadas|Abeilles affairées|Fleißige Bienen|Api indaffarate|Abelhas ocupadas',
    FlashEventChallenge,
  ],
  ghosts: [
    'Ghost letters|Letras fantasma|Lettres fantômes|Geister\u00ADbuchstaben|Lettere fantasma|Letras fantasma',
    EventChallenge,
  ],
  picnic: ['Picnic|Picnic|Pique-nique|Picknick|Picnic|Piquenique', WeeklyChallenge],
  frost: ['First frost|Primera helada|Premier gel|Erster Frost|Prima brina|Primeira geada', SoloSeriesChallenge],
  library: [
    'Quiet library|Biblioteca en calma|Bibliothèque calme|Stille Bibliothek|Biblioteca silenziosa|Biblioteca silenciosa',
    DailyGoalChallenge,
  ],
  kite: ['Kite day|Día de cometas|Jour de cerf-volant|Drachentag|Giorno degli aquiloni|Dia de pipa', WeeklyChallenge],
  harvest: ['Harvest|Cosecha|Moisson|Ernte|Raccolto|Colheita', WeeklyChallenge],
  summit: ['On the summit|En la cima|Au sommet|Auf dem Gipfel|In vetta|No topo', SoloSeriesChallenge],
  zest: ['Full of zest|Con chispa|Plein de zeste|Voller Schwung|Pieno di brio|Cheio de energia', FlashEventChallenge],
  season_tides: ['Tides|Mareas|Vagues|Wellen|Maree|Ondas', EventChallenge],
  season_blooms: ['Blooms|Flores|Fleurs|Blumen|Fiori|Flores', EventChallenge],
} as const satisfies Readonly<Record<string, readonly [titles: string, type: BadgeType]>>;

export type BadgeName = keyof typeof planned;

/**
 * Ids follow the order of the plan: lighthouse is 801, storm 802 and season_blooms, the
 * thirteenth, 813. A badge put in between shifts the ids of all that follow it, so new ones belong
 * at the end if ids are to stay.
 */
const kFirstId = 801;
export const badges = Object.fromEntries(
  Object.entries(planned).map(([name, [titles, type]], index) => [
    name,
    {
      badge_id: kFirstId + index,
      image_name: `badge_${name}`,
      // A getter, so spoken runs each time the title is read and not once at loading. The spread
      // in badgesOf reads it and leaves a plain string in the copy.
      get title() {
        return spoken(titles);
      },
      type,
    },
  ]),
) as Readonly<Record<BadgeName, Badge>>;

/** One for each week, in turn. */
export const badgeOfWeek = (week: number): Badge => [badges.kite, badges.harvest][week % 2]!;

/** By player, what they have, and for how many days. */
const owned: Readonly<Record<number, Readonly<Partial<Record<BadgeName, number>>>>> = {
  101: { lighthouse: 2, storm: 16, bees: 31, ghosts: 52, picnic: 80, frost: 121, library: 190 },
  102: { kite: 1, storm: 15, bees: 30, picnic: 79, season_tides: 300 },
  104: { picnic: 81, library: 200 },
  107: { kite: 2, lighthouse: 3, frost: 119 },
};

/**
 * From badge id to the time of the award, in milliseconds.
 */
type Awards = Map<number, number>;

/**
 * Ages in days become times counted back from now: player 101 got lighthouse two days before the
 * world began. Object.entries turns ids into strings, hence the Number.
 */
const awards = memory(
  scenario =>
    new Map<number, Awards>(
      scenario === 'newcomer'
        ? []
        : Object.entries(owned).map(([id, ages]) => [
            Number(id),
            new Map(
              Object.entries(ages).map(([name, days]) => [
                badges[name as BadgeName].badge_id,
                now() - days * kDayInMillis,
              ]),
            ),
          ]),
    ),
);

/**
 * For a player without awards this is a new Map that is not yet kept anywhere: reading leaves no
 * trace, but a writer has to store it.
 */
const awardsOf = ({ id }: Pick<Player, 'id'>): Awards => awards.now.get(id) ?? new Map();

/** Players who have it already keep its date. */
export function giveBadge(player: Pick<Player, 'id'>, { badge_id }: Badge): void {
  const own = awardsOf(player);
  if (!own.has(badge_id)) own.set(badge_id, now());
  // Needed for a first badge, whose Map awardsOf has just made; for other players it puts back the
  // same Map.
  awards.now.set(player.id, own);
}

/** The newest first. */
export const badgesOf = (player: Pick<Player, 'id'>) =>
  [...awardsOf(player)]
    .toSorted(([, a], [, b]) => b - a)
    .map(([id, time]) => ({
      ...Object.values(badges).find(({ badge_id }) => badge_id === id)!,
      client_configs: '{}',
      inventory_item: { awarded_at: new Date(time).toISOString() },
    }));

/** What profiles tell. */
const kLatest = 3;
export const badgeSummaryOf = (player: Pick<Player, 'id'>) => {
  // The count covers all badges while the list stops at three: player 101 starts with a count of 7
  // and shows lighthouse, storm and bees. The slice relies on badgesOf putting the newest first.
  const all = badgesOf(player);
  return { badge_count: all.length, latest_badges: all.slice(0, kLatest) };
};
