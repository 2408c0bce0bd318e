import { kDayInMillis, kHourInMillis } from '@/core/time/TimeConstants';

/** A collection as the server keeps it, the same for all players. */
export interface PlannedCollection {
  readonly id: number;
  readonly key: string;
  /** As `localised` takes it. */
  readonly names: string;
  /** Days from the beginning of the world. */
  readonly days: readonly [from: number, to: number];
  /** What each thing costs, in its coins. */
  readonly items: Readonly<Record<string, number>>;
  readonly prize?: string;
  /** The letter on its tiles, and its points. */
  readonly letter?: readonly [string, number];
  readonly looks?: Readonly<Record<string, string>>;
  /** The lowest version of the app that may show it. */
  readonly needs?: number;
  /** Days before its end from which on the app reminds of it, where it does so in its own way. */
  readonly remindsFor?: number;
  /** Some records hold their settings as text. */
  readonly isText?: boolean;
}

const gradient = (key: string, start: string, end: string, middle?: string) => ({
  [`${key}_gradient_start`]: start,
  ...(middle && { [`${key}_gradient_middle`]: middle }),
  [`${key}_gradient_end`]: end,
});

/** Night over a violet sky. */
const orbitLooks = {
  theme: 'dark',
  ...gradient('lobby_header', '#241a72', '#a8488f', '#5a319f'),
  ...gradient('lobby_background', '#2b1d6b', '#120b3c'),
  ...gradient('capstone_border', '#ffc23c', '#ffc23c'),
  ...gradient('capstone_background', '#7c4fd6', '#3d2694', '#4a2fa8'),
  ...gradient('capstone_innercell_background', '#6a42c4', '#35208a'),
  ...gradient('progress_bar_fill', '#ff9c2b', '#f9743f'),
  progress_bar_background: '#1a1050cc',
  collection_coin_wallet_background: '#0000005c',
  ...gradient('item_card_locked_background', '#ffffff17', '#ffffff17'),
  ...gradient('item_card_unlocked_background', '#ffffff', '#f3eefb', '#f9f6fd'),
  ...gradient('item_card_border', '#ffffff33', '#8f7cd8', '#8f7cd8'),
  ...gradient('inventory_card_border', '#ffc23c', '#ffc23c'),
  ...gradient('inventory_card_background', '#5a319f', '#2b1d6b'),
  dialog_border: '#35208a',
};

/** A meadow in the morning. */
const picnicLooks = {
  theme: 'light',
  ...gradient('lobby_header', '#8fd0f2', '#fff3c9', '#cfeaf6'),
  ...gradient('lobby_background', '#eaf6da', '#cfe8b8'),
  ...gradient('capstone_border', '#2c8440', '#2c8440'),
  ...gradient('capstone_background', '#fffdf6', '#ffe9b8', '#fff4d8'),
  ...gradient('capstone_innercell_background', '#fff4d8', '#ffe9b8'),
  ...gradient('progress_bar_fill', '#f47a6c', '#e8483f'),
  progress_bar_background: '#2c214626',
  collection_coin_wallet_background: '#ffffffb3',
  ...gradient('item_card_locked_background', '#ffffff8c', '#ffffff8c'),
  ...gradient('item_card_unlocked_background', '#ffffff', '#f6fbee', '#ffffff'),
  ...gradient('item_card_border', '#2c844040', '#9bc98a', '#9bc98a'),
  ...gradient('inventory_card_border', '#5fb069', '#5fb069'),
  ...gradient('inventory_card_background', '#cfeaf6', '#eaf6da'),
  dialog_border: '#5fb069',
};

const seaLooks = {
  ...orbitLooks,
  ...gradient('lobby_header', '#123f6b', '#54b8d6', '#1d6e9e'),
  ...gradient('lobby_background', '#0f3f66', '#0a2440'),
  ...gradient('capstone_background', '#2e8fb8', '#15507e', '#1d6e9e'),
  ...gradient('inventory_card_background', '#1d6e9e', '#0f3f66'),
  ...gradient('item_card_border', '#ffffff33', '#7cb4d0', '#7cb4d0'),
  dialog_border: '#15507e',
};

const snowLooks = {
  ...orbitLooks,
  ...gradient('lobby_header', '#1f2f66', '#9db8ee', '#5c7fd0'),
  ...gradient('lobby_background', '#26376f', '#141f47'),
  ...gradient('inventory_card_background', '#5c7fd0', '#26376f'),
  ...gradient('item_card_border', '#ffffff33', '#9db8ee', '#9db8ee'),
  dialog_border: '#2b4488',
};

export const kOrbit = 901;
const kPicnic = 902;

/** Two run, and two are over. The last three are not for players: one has yet to begin, one lacks its prize and comes only on demand, one is for a newer app. */
export const collections: readonly PlannedCollection[] = [
  {
    id: kOrbit,
    key: 'orbit',
    names: 'Orbit|Órbita|Orbite|Orbit|Orbita|Órbita',
    days: [-9, 12],
    items: {
      sticker_zoom: 10,
      tileset_moonrock: 12,
      profile_frame_stargazer: 15,
      sticker_dream: 20,
      tileset_aurora: 30,
      sticker_ooh: 40,
      profile_frame_orbit: 60,
    },
    prize: 'tileset_comet',
    letter: ['C', 3],
    looks: orbitLooks,
  },
  {
    id: kPicnic,
    key: 'picnic',
    names: 'Picnic|Picnic|Pique-nique|Picknick|Picnic|Piquenique',
    days: [-12, 2],
    items: { sticker_yum: 10, sticker_buzz: 15, sticker_shade: 25 },
    prize: 'tileset_tablecloth',
    letter: ['P', 3],
    // Its last day, which ends an hour late.
    remindsFor: 25 / 24,
    looks: picnicLooks,
    isText: true,
  },
  {
    id: 903,
    key: 'harbour',
    names: 'Harbour|Puerto|Port|Hafen|Porto|Porto',
    days: [-40, -19],
    items: { sticker_float: 10, sticker_yoho: 20 },
    prize: 'profile_frame_anchor',
    looks: seaLooks,
  },
  {
    id: 904,
    key: 'snowday',
    names: 'Snow day|Día de nieve|Jour de neige|Schneetag|Giorno di neve|Dia de neve',
    days: [-70, -49],
    items: { sticker_brr: 10, sticker_sled: 20 },
    prize: 'profile_frame_crystal',
    looks: snowLooks,
    isText: true,
  },
  {
    id: 905,
    key: 'snowday',
    names: 'Snow season|Temporada de nieve|Saison des neiges|Schneezeit|Stagione della neve|Temporada de neve',
    days: [7, 28],
    items: { sticker_sled: 10, sticker_float: 15, sticker_yoho: 20 },
    prize: 'profile_frame_crystal',
    looks: snowLooks,
  },
  { id: 906, key: 'harbour', names: 'Without a prize', days: [-2, 9], items: { sticker_float: 10 } },
  {
    id: 907,
    key: 'picnic',
    names: 'For a newer app',
    days: [-2, 9],
    items: { sticker_yum: 10 },
    prize: 'sticker_buzz',
    needs: 999,
  },
];

/** What Maya has of them, by how many days ago she unlocked it. */
export const mayasCollections: Readonly<Record<number, Readonly<Record<string, number>>>> = {
  [kOrbit]: { sticker_zoom: 8, tileset_moonrock: 6, profile_frame_stargazer: 3 },
  [kPicnic]: { sticker_yum: 5 },
  903: { sticker_float: 35, sticker_yoho: 30 },
  904: { sticker_brr: 60 },
};
export const mayasCoins: Readonly<Record<string, number>> = { orbit: 34, picnic: 8, harbour: 23 };

export const startOf = ({ days: [from] }: PlannedCollection, worldBegan: number): number =>
  worldBegan + from * kDayInMillis;
/** A little later than the last day's end, or the first look would show a day less. */
export const endOf = ({ days: [, to] }: PlannedCollection, worldBegan: number): number =>
  worldBegan + to * kDayInMillis + kHourInMillis;
