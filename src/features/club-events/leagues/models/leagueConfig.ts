import { isObject } from '@/core/utils/isObject';

type Texts = Readonly<Record<string, string>>;
/** Colours of one league. */
export type LeagueLook = Readonly<
  Partial<Record<'color' | 'card_top_color' | 'card_bottom_color' | 'card_border_color', string>>
>;

/** What the makers say of the leagues. */
export interface GuildLeaderboardConfig {
  /** Such as "guilds-gold-3", from the lowest to the highest. */
  readonly tiers: readonly string[];
  /** By language and league, its name. */
  readonly locStrings: Readonly<Record<string, Texts>>;
  readonly styles: {
    /** By league, the colours of its goods in the clubs' store. */
    readonly store: Readonly<Record<string, Texts>>;
    readonly leagues: Readonly<Record<string, LeagueLook>>;
  };
  /** By tier, how many clubs go up and down. */
  readonly zones: Readonly<Record<string, { readonly up?: number; readonly down?: number }>>;
  /** By tier, the address of the film with which its badge comes in. */
  readonly entry_films: Texts;
}

/** The members of a record that are of one kind. There is nothing else in what it answers, whatever the document holds. */
const pick = <T>(record: unknown, take: (value: unknown) => T | undefined): Record<string, T> =>
  Object.fromEntries(
    Object.entries(isObject(record) ? record : {}).flatMap(([key, value]) => {
      const taken = take(value);
      return taken === undefined ? [] : [[key, taken]];
    }),
  );

const asText = (value: unknown) => (typeof value === 'string' ? value : undefined);
const asCount = (value: unknown) => (Number.isInteger(value) && Number(value) >= 0 ? Number(value) : undefined);
const asTexts = (value: unknown) => pick(value, asText);

/** The second part names the league, the third is the tier's number there. More may follow. */
const tierId = /^\w+(-\w+){2,}$/;
const isTier = (id: unknown): id is string => typeof id === 'string' && tierId.test(id);

export function readLeagueConfig(document: Readonly<Record<string, unknown>>): GuildLeaderboardConfig {
  const { entry_films, locStrings, styles, tiers, zones } = document;
  const { leagues, store } = isObject(styles) ? styles : {};
  return {
    tiers: Array.isArray(tiers) ? tiers.filter(isTier) : [],
    locStrings: pick(locStrings, asTexts),
    styles: { store: pick(store, asTexts), leagues: pick(leagues, asTexts) },
    zones: pick(zones, zone => pick(zone, asCount)),
    entry_films: asTexts(entry_films),
  };
}
