/*
 * Holds the clubs with which the simulated world starts, as read-only data, and the facts about
 * them that other modules look up. A club's id is not written down here: it follows from the
 * club's place in plannedClubs, counted up from kInkClub, so the order of the list is itself data.
 * The tables after the list use three kinds of key: waitingForInkClub has short player ids such as
 * 115, rolesInInkClub has accounts such as 9104, and plannedTrophies has club names. The types are
 * plain numbers and strings, so nothing but care keeps these keys in step with the list.
 */
import type { Kind, Role } from './clubWords';

/** A club as the world begins. */
export interface PlannedClub {
  /**
   * Also the key into plannedTrophies, so a club that is renamed here needs its key renamed there,
   * and two clubs with one name would share an entry. Signs that a search reads as its own are
   * allowed, as in "C++ & (tea)": the search takes the backslashes off before it compares.
   */
  readonly name: string;
  /**
   * The name of an icon, which signOf sends as guildIcon. It does not identify a club: "tea"
   * belongs to Tea & Tiles, to C++ & (tea) and to Kettle Drummers.
   */
  readonly sign: string;
  /** The name of its league. */
  readonly tier: string;
  /**
   * A country code, or the value of "everywhere" below. The search compares codes for equality, so
   * a filter for GB passes over a club that carries ZZ.
   */
  readonly country: string;
  /**
   * Sent to the app as inviteStatus. The list uses OPEN and CLOSED; a SECRET club would be left
   * out of every search.
   */
  readonly kind: Kind;
  /**
   * How many members the club has, not how many are listed in "known". It is the larger number
   * wherever both are given: The Ink Club has 30 and lists 23, Night Owls has 33 and lists 3. The
   * list runs from 6 to 50.
   */
  readonly size: number;
  readonly description: string;
  /** Players whom others know, by their ids. The first of several leads, and the last one has just come. */
  readonly known?: readonly number[];
  /**
   * Independent of "kind": The Locked Library is CLOSED and locked, while the other CLOSED clubs
   * leave this out. Left out means undefined, which counts as false.
   */
  readonly isLocked?: boolean;
  /** It refuses everybody, a moment after they have asked. */
  readonly refusesAll?: boolean;
}

/**
 * Covers every field, not just the optional ones, so the compiler accepts a required field here
 * too, and that one would win over the argument before it.
 */
type More = Partial<PlannedClub>;
/**
 * Keeps an entry of the list to a line or so. What is in "more" is spread last, and a club without
 * extras gets no "known", "isLocked" or "refusesAll" key at all, rather than one that holds
 * undefined.
 */
const club = (
  name: string,
  sign: string,
  tier: string,
  country: string,
  kind: Kind,
  size: number,
  description: string,
  more: More = {},
): PlannedClub => ({ name, sign, tier, country, kind, size, description, ...more });

/**
 * The first id, and the base for all others: the club at index n of the list has 701 + n. The
 * shared goal counts a club as planned while its id is below 701 plus the length of the list, so
 * this club has to stay first and ids must have no gaps.
 */
export const kInkClub = 701;
/**
 * Index 3 in the list, hence 701 + 3. A club put in before it would shift the ids without changing
 * this number. The id also sets the progress of its first shared goal in the everyday scenario:
 * 704 * 53 % 240 is 112, just past the milestone at 100.
 */
export const kPaperBoats = 704;
/**
 * Index 4 in the list, hence 701 + 4, and bound to its place in the same way.
 */
export const kLighthouseReaders = 705;

/**
 * For clubs that are not tied to one country. The search has no special case for it.
 */
const everywhere = 'ZZ';

/** In the order in which the server recommends them. Their ids count up from that of The Ink Club. */
export const plannedClubs: readonly PlannedClub[] = [
  club(
    'The Ink Club',
    'ink',
    'gold-3',
    everywhere,
    'CLOSED',
    30,
    'Fountain pens welcome. We play a word a day and are kind about it.',
    {
      known: [
        102, 101, 104, 116, 105, 106, 112, 113, 119, 120, 123, 126, 127, 128, 131, 132, 133, 134, 135, 136, 137, 138,
        107,
      ],
    },
  ),
  club('Night Owls', 'owls', 'silver-4', everywhere, 'OPEN', 33, 'Awake after midnight? So are we.', {
    known: [114, 117, 118],
  }),
  club('Tea & Tiles', 'tea', 'bronze-2', 'GB', 'OPEN', 18, 'Milk first, vowels last.'),
  club('Paper Boats', 'boats', 'gold-3', everywhere, 'CLOSED', 22, 'Small words, long journeys.', { known: [122] }),
  club('Lighthouse Readers', 'light', 'silver-2', 'GB', 'CLOSED', 27, 'One light, many books.'),
  club('Cats on Keys', 'cats', 'gold-3', 'US', 'OPEN', 50, 'The cat walked over the keyboard and won.'),
  club('Paws for Thought', 'paws', 'bronze-4', 'US', 'OPEN', 12, 'We take our time. So does the dog.', {
    known: [121],
  }),
  club('Wortwerkstatt', 'rocket', 'silver-3', 'DE', 'OPEN', 24, 'Wir basteln an langen Wörtern.', { known: [125] }),
  club('Forty-Nine Letters', 'chess', 'platinum-1', everywhere, 'OPEN', 49, 'There is room for exactly one more.'),
  club('Les Mots Doux', 'garden', 'bronze-5', 'FR', 'OPEN', 20, 'On joue, on bavarde, on recommence.'),
  club('The Velvet Rope', 'umbrella', 'platinum-3', 'US', 'CLOSED', 15, 'We are choosy.', { refusesAll: true }),
  club('Letras y Café', 'cake', 'silver-1', 'ES', 'OPEN', 29, 'Una palabra con cada taza.'),
  club('C++ & (tea)', 'tea', 'bronze-3', everywhere, 'OPEN', 9, 'For those who escape their characters.'),
  club('Parole al Vento', 'leaf', 'bronze-1', 'IT', 'OPEN', 14, 'Parole leggere, partite serie.'),
  club('Sea of Letters', 'fish', 'silver-5', 'GB', 'CLOSED', 26, 'Come in, the water is lovely.'),
  club('Peak Performance', 'peaks', 'gold-4', 'US', 'CLOSED', 41, 'Three moves a day, and a nice view.'),
  club(
    'The Honourable Society of Triple Word Score Enthusiasts and Their Friends',
    'book',
    'silver-2',
    'GB',
    'OPEN',
    17,
    'Founded before names had to be short.',
  ),
  club('Desert Dictionary', 'cactus', 'bronze-2', 'US', 'OPEN', 11, 'Dry humour.'),
  club('The Locked Library', 'book', 'gold-5', 'GB', 'CLOSED', 19, 'Closed for now.', { isLocked: true }),
  club('', 'umbrella', 'bronze-1', everywhere, 'OPEN', 6, ''),
  club('Letras ao Sol', 'sun', 'silver-3', 'PT', 'OPEN', 21, 'Uma palavra, um pastel de nata.'),
  club('Busy Bees', 'bees', 'gold-1', everywhere, 'OPEN', 38, 'We make honey out of vowels.'),
  club('Kaffee & Komma', 'cake', 'bronze-4', 'DE', 'CLOSED', 16, 'Erst der Kuchen, dann der Zug.'),
  club('Bike Lane Poets', 'bikes', 'bronze-3', 'DE', 'OPEN', 13, 'We lay words at every red light.'),
  club('La Belle Lettre', 'music', 'silver-4', 'FR', 'CLOSED', 23, 'Un coup par jour, avec élégance.'),
  club('Anchors & Anagrams', 'anchor', 'silver-1', everywhere, 'OPEN', 25, 'Steady hands, mixed letters.'),
  club('Six Strings', 'guitar', 'bronze-5', 'US', 'OPEN', 10, 'Chords, words and one encore.'),
  club('Orbit', 'planet', 'platinum-2', everywhere, 'CLOSED', 44, 'Round and round the board.'),
  club('La Tortuga Lenta', 'leaf', 'bronze-2', 'ES', 'OPEN', 15, 'Llegamos tarde, pero llegamos.'),
  club('Rainy Day Readers', 'umbrella', 'silver-3', 'GB', 'OPEN', 20, 'It always rains somewhere.'),
  club('Quiet Corner', 'book', 'bronze-1', everywhere, 'OPEN', 8, 'No chatter, good games.'),
  club('Scacchi e Parole', 'chess', 'silver-2', 'IT', 'CLOSED', 18, 'Pensiamo tre mosse avanti.'),
  club('Rocket Science', 'rocket', 'gold-3', 'US', 'CLOSED', 35, 'It is only spelling.'),
  club('Moonlight Lotus', 'garden', 'bronze-4', everywhere, 'OPEN', 12, 'Breathe in, lay tiles, breathe out.'),
  club('Die Nachteulen', 'owls', 'silver-5', 'DE', 'OPEN', 28, 'Nach Mitternacht zählt jedes Wort doppelt.'),
  club('Fish & Quips', 'fish', 'bronze-3', 'GB', 'OPEN', 14, 'Served with salt.'),
  // With The Ink Club in its league.
  club('Slow Peaks', 'peaks', 'gold-3', 'GB', 'CLOSED', 14, 'One letter after the other.'),
  club('Triple Rocket', 'rocket', 'gold-3', 'US', 'OPEN', 12, 'Ten, nine, eight, word.'),
  club('Alphabears', 'paws', 'gold-3', everywhere, 'OPEN', 11, 'We hibernate, but we never miss a turn.'),
  club('Tidal Verses', 'fish', 'gold-3', everywhere, 'CLOSED', 9, 'In with one word, out with two.'),
  club('Morning Crossers', 'sun', 'gold-3', 'GB', 'OPEN', 13, 'First the coffee, then the corners.'),
  club('Kettle Drummers', 'tea', 'gold-3', 'GB', 'CLOSED', 9, 'We boil quickly.'),
  club('Chapter Seven', 'book', 'gold-3', 'US', 'OPEN', 10, 'It’s getting exciting.'),
  club('Wild Vowels', 'leaf', 'gold-3', everywhere, 'OPEN', 12, 'Free range A, E, I, O and U.'),
  club('Domino Poets', 'chess', 'gold-3', everywhere, 'CLOSED', 9, 'One falls, all rhyme.'),
  club('Harbour Lights', 'light', 'gold-3', 'GB', 'OPEN', 9, 'You can see us from far away.'),
  club('Word Garden', 'garden', 'gold-3', everywhere, 'OPEN', 11, 'Sown on Monday, picked on Sunday.'),
  club('Prickly Puns', 'cactus', 'gold-3', 'US', 'CLOSED', 9, 'Handle with care.'),
  club('Second Helping', 'cake', 'gold-3', everywhere, 'OPEN', 9, 'There’s always room for one more word.'),
  club('Loose Strings', 'guitar', 'gold-3', 'US', 'OPEN', 9, 'Slightly out of tune.'),
  club('The Late Post', 'anchor', 'gold-3', 'GB', 'CLOSED', 9, 'Our words arrive, in the end.'),
  club('Half Moon', 'planet', 'gold-3', everywhere, 'OPEN', 9, 'The other half is asleep.'),
];

/** Who waits for The Ink Club, by id, and for how many hours. Nobody there has met the second one. */
export const waitingForInkClub: ReadonlyMap<number, number> = new Map([
  [115, 0.5],
  [2999, 70],
  [124, 120],
]);

/** Amina and Bea, by their accounts. */
export const rolesInInkClub: ReadonlyMap<number, readonly Role[]> = new Map([
  [9104, ['OFFICER']],
  [9116, ['OFFICER']],
]);

/** What some clubs have won this week, by their names. The others have less. */
export const plannedTrophies: Readonly<Record<string, number>> = {
  'Paper Boats': 2310,
  'Cats on Keys': 1975,
  'The Ink Club': 1840,
  'Slow Peaks': 1702,
  'Triple Rocket': 1655,
  Alphabears: 1604,
  'Rocket Science': 1490,
  'Tidal Verses': 1377,
  'Morning Crossers': 1251,
  'Kettle Drummers': 1120,
  'Chapter Seven': 985,
  'Wild Vowels': 902,
  'Domino Poets': 811,
  'Harbour Lights': 704,
  'Word Garden': 640,
  'Prickly Puns': 588,
  'Second Helping': 420,
  'Loose Strings': 305,
  'The Late Post': 188,
  'Half Moon': 61,
};
