/*
 * Describes the tile sets and keeps what each player has gathered of them. The table is fixed; the
 * ends of limited sets are remembered apart from it, and `tileSetRecords` joins the two at each
 * call. A `TileBox` counts one player's progress towards the target of 100. `boxFor` fills it at
 * the first request and `tileBoxOf` keeps it, so that changes to it last. Ends are remembered in
 * milliseconds, whereas completion times and the day constants are in seconds.
 */
import { localised } from './localised';
import { hasPast, kMaya } from './people';
import type { Player } from './players';
import { publish } from './realtime';
import { memory, now, type Scenario } from './service';

const kDay = 24 * 3600;
const kLongAgo = 200 * kDay;
const kTarget = 100;

type Rarity = 'common' | 'premium' | 'deluxe';
type Colours = readonly [ink: string, top: string, bottom: string, theme: string];
/**
 * `ends` is in seconds, counted from when the ends are first worked out. A negative one, such as
 * `-kDay`, makes a set that is over from the start.
 */
type Details = { readonly source?: string; readonly isEarned?: boolean; readonly ends?: number };

/**
 * The id comes from the name: `Moonrock` becomes `tileset_moonrock`. The name also has to be a key
 * of `names`, where the records look up its translations.
 */
const tileSet = (name: string, rarity: Rarity, colours: Colours, details: Details = {}) => ({
  id: `tileset_${name.toLowerCase()}`,
  name,
  rarity,
  colours,
  ...details,
});

/** Two each from the season and clubs, three from achievements; three of events: one is about to end, and one is over. */
const all = [
  tileSet('Coral', 'common', ['#FFFFFF', '#CF4648', '#BE3540', '#BE3540']),
  tileSet('Lagoon', 'common', ['#FFFFFF', '#1F8688', '#17686F', '#17747F']),
  tileSet('Iris', 'common', ['#FFFFFF', '#7460CF', '#5243A8', '#5243A8']),
  tileSet('Leaf', 'common', ['#FFFFFF', '#2F8444', '#226C34', '#2C8440'], { source: 'clubs' }),
  tileSet('Night', 'common', ['#FFC23C', '#4A4370', '#2C2146', '#3A2F7A'], { source: 'achievements' }),
  tileSet('Candy', 'premium', ['#7A1740', '#FFF4F7', '#FFDCE8', '#C2457B']),
  tileSet('Wave', 'premium', ['#FFFFFF', '#2875BF', '#155A9E', '#155A9E'], { source: 'season_pass' }),
  tileSet('Honeycomb', 'premium', ['#5A2A06', '#FFDF85', '#FFB52E', '#B07F3C'], { isEarned: true, ends: 2 * kDay }),
  tileSet('Confetti', 'premium', ['#3A2F7A', '#FFFFFF', '#F4F0F8', '#7B67C8'], { source: 'season_pass' }),
  tileSet('Walnut', 'premium', ['#FFE9C9', '#96592C', '#6E3A1A', '#96592C'], { source: 'clubs' }),
  tileSet('Marble', 'deluxe', ['#2C2146', '#FFFFFF', '#ECE7F4', '#6F6781'], { source: 'achievements' }),
  tileSet('Parchment', 'deluxe', ['#5A2A06', '#FBF0D8', '#EBD3A4', '#9A7338'], { source: 'achievements' }),
  tileSet('Blossom', 'deluxe', ['#7A1740', '#FFFAF4', '#FFEAE6', '#C2607F'], { isEarned: true, ends: -kDay }),
  tileSet('Frost', 'deluxe', ['#FFFFFF', '#3D8FC4', '#1E6A9E', '#1E6A9E'], { isEarned: true, ends: 6 * kDay }),
  tileSet('Moonrock', 'premium', ['#2C2146', '#E6E9F2', '#BCC4D6', '#69758F'], { source: 'collections' }),
  tileSet('Aurora', 'premium', ['#FFFFFF', '#27347F', '#18205C', '#27347F'], { source: 'collections' }),
  tileSet('Comet', 'deluxe', ['#FFFFFF', '#6A48D6', '#3A2399', '#4A2FA8'], { source: 'collections' }),
  tileSet('Tablecloth', 'deluxe', ['#5E1420', '#FFFFFF', '#FFF1EE', '#C93F4A'], { source: 'collections' }),
  tileSet('Castle', 'deluxe', ['#FFE9C9', '#7B5AA8', '#573A86', '#573A86']),
];
type TileSet = (typeof all)[number];

export const tileSetIds = all.map(({ id }) => id);

/** When each limited set ends, in milliseconds. */
const ends = memory(
  () => new Map(all.flatMap(({ id, ends: seconds }) => (seconds ? [[id, now() + seconds * 1000]] : []))),
);
/**
 * A set without an end gets infinity and so is never over. The moment of the end already counts as
 * over, which lets `endNow` work at once.
 */
const isOver = (id: string): boolean => (ends.now.get(id) ?? Infinity) <= now();

/**
 * Gives an end even to a set that had none, whose record then carries an `expires_at` too.
 */
export const endNow = (id: string) => void ends.now.set(id, now());

const names: Readonly<Record<string, string>> = {
  Coral: 'Coral|Coral|Corail|Koralle|Corallo|Coral',
  Lagoon: 'Lagoon|Laguna|Lagon|Lagune|Laguna|Lagoa',
  Iris: 'Iris|Iris|Iris|Iris|Iris|Íris',
  Leaf: 'Leaf|Hoja|Feuille|Blatt|Foglia|Folha',
  Night: 'Night|Noche|Nuit|Nacht|Notte|Noite',
  Candy: 'Candy|Caramelo|Bonbon|Bonbon|Caramella|Doce',
  Wave: 'Wave|Ola|Vague|Welle|Onda|Onda',
  Honeycomb: 'Honeycomb|Panal|Alvéole|Wabe|Favo|Favo',
  Confetti: 'Confetti|Confeti|Confettis|Konfetti|Coriandoli|Confete',
  Walnut: 'Walnut|Nogal|Noyer|Nussbaum|Noce|Nogueira',
  Marble: 'Marble|Mármol|Marbre|Marmor|Marmo|Mármore',
  Parchment: 'Parchment|Pergamino|Parchemin|Pergament|Pergamena|Pergaminho',
  Blossom: 'Blossom|Flor|Fleur|Blüte|Fiore|Flor',
  Frost: 'Frost|Escarcha|Givre|Frost|Brina|Geada',
  Moonrock: 'Moon rock|Roca lunar|Roche lunaire|Mondgestein|Roccia lunare|Rocha lunar',
  Aurora: 'Aurora|Aurora|Aurore|Polarlicht|Aurora|Aurora',
  Comet: 'Comet|Cometa|Comète|Komet|Cometa|Cometa',
  Tablecloth: 'Tablecloth|Mantel|Nappe|Tischtuch|Tovaglia|Toalha',
  Castle: 'Castle|Castillo|Château|Schloss|Castello|Castelo',
};
const named = (name: string) => localised(names[name]!);
/**
 * Lagoon becomes `Lagoon paint` in English but `Pintura Laguna` in Spanish: only English puts the
 * word last, and it takes the name straight from the table.
 */
const paintOf = (name: string) => {
  const { es, fr, de, it, pt } = named(name);
  return {
    en: `${name} paint`,
    es: `Pintura ${es}`,
    fr: `Peinture ${fr}`,
    de: `Farbe ${de}`,
    it: `Vernice ${it}`,
    pt: `Tinta ${pt}`,
  };
};
const kLimited = {
  en: 'For a short time',
  es: 'Por poco tiempo',
  fr: 'Pour peu de temps',
  de: 'Nur für kurze Zeit',
  it: 'Per poco tempo',
  pt: 'Por pouco tempo',
};

export const tileSetRecords = () =>
  all.map(({ id, name, rarity, colours: [ink, top, bottom, theme], source = 'none', isEarned = false }: TileSet) => {
    // Read at each call, so that a changed end shows in the next records. A set that is over stays
    // in the list, with a date in the past.
    const end = ends.now.get(id);
    // The optional parts are spread in, so their keys are absent where a set is not earned or has
    // no end.
    return {
      tileset_id: id,
      name,
      name_localizations: named(name),
      doober_name_localizations: paintOf(name),
      rarity,
      collection_target: kTarget,
      feature_source: source,
      is_feature_earned: isEarned,
      ...(isEarned && { header_title: kLimited, themed_background_color: theme }),
      ...(end && { expires_at: new Date(end).toISOString(), desperate_buy_available: true }),
      theme_color: theme,
      text_color: ink,
      tile_colors: [top, bottom],
      meld_texture: id,
      particle_texture: id,
    };
  });

/**
 * `completed_at` is in seconds, and 0 as long as the set is unfinished.
 */
type Progress = { collection_progress: number; completed_at: number };

/** What one player has of tile sets, and has chosen. */
export class TileBox {
  equipped = 'default';
  isDisplayed = true;
  favourites: Readonly<Record<string, unknown>> = {};
  /**
   * Holds the sets that the player has begun or finished; `default` needs no entry.
   */
  readonly sets = new Map<string, Progress>();

  /**
   * Goes by the time of completion, not by the progress.
   */
  owns = (id: string): boolean => id === 'default' || (this.sets.get(id)?.completed_at ?? 0) > 0;

  /**
   * Progress of 90 leaves 10, a set not yet begun lacks all 100, and progress beyond the target
   * gives 0 instead of a negative number.
   */
  missing = (id: string): number => Math.max(0, kTarget - (this.sets.get(id)?.collection_progress ?? 0));

  /** The rest of every set that the player has begun is for sale, until the set ends. */
  isRestForSale = (id: string): boolean => this.sets.has(id) && this.missing(id) > 0 && !isOver(id);

  /** What the player has had for long. */
  own(id: string): void {
    // Replaces any progress there was, and dates the completion 200 days back.
    this.sets.set(id, { collection_progress: kTarget, completed_at: now() / 1000 - kLongAgo });
  }

  add(id: string, quantity: number): void {
    const { collection_progress, completed_at } = this.sets.get(id) ?? { collection_progress: 0, completed_at: 0 };
    const progress = collection_progress + quantity;
    // With 15 more, a set at 90 comes to 105 and is completed now. Another 5 make it 110, but the
    // first time of completion stays. The progress itself is not capped.
    const isNew = completed_at === 0 && progress >= kTarget;
    this.sets.set(id, { collection_progress: progress, completed_at: isNew ? now() / 1000 : completed_at });
  }

  /** Always all four: the app forgets what is absent. */
  get record() {
    return {
      equipped_tileset_id: this.equipped,
      display_toggle: this.isDisplayed,
      favorites: this.favourites,
      tileset_inventory: [...this.sets].map(([tileset_id, progress]) => ({
        tileset_id,
        collection_target: kTarget,
        ...progress,
      })),
    };
  }
}

/** Players of long standing wear something. */
const chosenBy: Readonly<Record<number, string>> = {
  102: 'tileset_lagoon',
  103: 'tileset_night',
  104: 'tileset_candy',
};

function boxFor(id: number, scenario: Scenario): TileBox {
  const box = new TileBox();
  // An empty box still owns and wears `default`.
  if (scenario === 'newcomer' || !hasPast(id)) return box;
  if (id !== kMaya) {
    const chosen = chosenBy[id];
    if (chosen) box.own(chosen);
    // Players whom `chosenBy` does not list keep `default`; the others own the set they wear.
    box.equipped = chosen ?? box.equipped;
    return box;
  }
  // Maya owns these six, yet still wears `default`, as nothing here equips one.
  for (const name of ['coral', 'night', 'candy', 'walnut', 'lagoon', 'moonrock']) box.own(`tileset_${name}`);
  // These three are unfinished and lack 10, 66 and 88, so `nearestTileSet` picks the honeycomb at
  // first.
  box.add('tileset_honeycomb', kTarget - 10);
  box.add('tileset_iris', 34);
  box.add('tileset_leaf', 12);
  return box;
}

/**
 * The scenario is kept beside the boxes because they are filled later, one player at a time.
 */
const boxes = memory(scenario => ({ scenario, filled: new Map<number, TileBox>() }));

export function tileBoxOf({ id }: Pick<Player, 'id'>): TileBox {
  const { scenario, filled } = boxes.now;
  const box = filled.get(id) ?? boxFor(id, scenario);
  // Stores a new box, so that the next request gets the same object; for a known one this changes
  // nothing.
  filled.set(id, box);
  return box;
}

/** The set that rewards add to: the one that lacks least. */
export function nearestTileSet(player: Pick<Player, 'id'>): string | undefined {
  const box = tileBoxOf(player);
  // Sets without an entry do not count, so a player who has begun none, or finished all of them,
  // gets undefined.
  const begun = [...box.sets.keys()].filter(id => box.missing(id) > 0);
  // The sort is stable: of two sets that lack the same, the one begun first wins.
  return begun.sort((one, other) => box.missing(one) - box.missing(other))[0];
}

/** The native part of every device of the player hears it, and has the script ask anew. */
export const tellTiles = ({ plid }: Player): void => publish(plid, 'wl|profile-updated', {});
