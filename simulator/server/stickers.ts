/*
 * Keeps the table of chat stickers and turns it into the records that are handed out. The names
 * stay packed in one string per entry until `localised` takes them apart by language. Sets and
 * club stickers are flattened into one map by full id, in which `stickerConfigs` looks up single
 * stickers; `stickerSets` is built from the sets alone, once, when the module loads. Picture
 * addresses depend on the current world, so they are made anew at each lookup.
 */
import { FeatureSource } from '@/features/economy/models/CoinProductType';
import { localised } from './localised';
import { currentWorld } from './worlds';

/** Its name in each language, in the order of `localised`. */
type Sticker = readonly [id: string, names: string];
type StickerSet = {
  /**
   * Already the full id, whereas the stickers inside carry bare names to which `idOf` adds the
   * prefix.
   */
  readonly id: string;
  readonly names: string;
  /**
   * Holds for the whole set: each member gets it when the sets are flattened.
   */
  readonly source: string;
  readonly stickers: Sticker[];
};

/**
 * The order within a set becomes its `ordering`. A bare name has to be unique across all sets and
 * the club stickers, since the ids made from them share one map, where a later entry would replace
 * an earlier one.
 */
const sets: readonly StickerSet[] = [
  {
    id: 'sticker_set_moods',
    names: 'Otto’s moods|Los humores de Otto|Les humeurs d’Otto|Ottos Launen|Gli umori di Otto|Os humores do Otto',
    source: FeatureSource.None,
    stickers: [
      ['wow', 'Wow|¡Hala!|Waouh|Wow|Wow|Uau'],
      ['love', 'Big heart|Corazón|Grand cœur|Großes Herz|Cuore grande|Coração'],
      ['crown', 'Royalty|Realeza|Majesté|Majestät|Maestà|Realeza'],
      ['oops', 'Oops|Ups|Oups|Hoppla|Ops|Ops'],
      ['nap', 'Nap time|Siesta|La sieste|Nickerchen|Pisolino|Soneca'],
      ['wink', 'Wink|Guiño|Clin d’œil|Zwinkern|Occhiolino|Piscadela'],
    ],
  },
  {
    id: 'sticker_set_table',
    names: 'Table talk|Charla de mesa|Propos de table|Tischgespräche|Chiacchiere al tavolo|Conversa de mesa',
    source: FeatureSource.Achievements,
    stickers: [
      ['gg', 'Good game|Buena partida|Bien joué|Gutes Spiel|Bella partita|Bom jogo'],
      ['hi', 'Hello|Hola|Salut|Hallo|Ciao|Olá'],
      ['bye', 'See you|Hasta luego|À bientôt|Bis bald|A presto|Até logo'],
      ['luck', 'Good luck|Suerte|Bonne chance|Viel Glück|Buona fortuna|Boa sorte'],
      ['thx', 'Thank you|Gracias|Merci|Danke|Grazie|Obrigado'],
      ['sorry', 'Sorry|Perdón|Pardon|Entschuldige|Scusa|Desculpa'],
    ],
  },
  {
    id: 'sticker_set_tides',
    names: 'High tide|Marea alta|Marée haute|Flut|Alta marea|Maré alta',
    source: FeatureSource.SeasonPass,
    stickers: [
      ['splash', 'Splash|Chapuzón|Plouf|Platsch|Splash|Splash'],
      ['ahoy', 'Ahoy|¡Ah del barco!|Ohé|Ahoi|Ehilà|Ó do barco'],
      ['wave', 'On the wave|En la ola|Sur la vague|Auf der Welle|Sull’onda|Na onda'],
      ['sos', 'Help!|¡Socorro!|Au secours|Hilfe!|Aiuto!|Socorro!'],
      ['calm', 'All calm|Todo en calma|Mer calme|Ganz ruhig|Tutto calmo|Tudo calmo'],
      ['salty', 'Salty|Con sal|Salé|Salzig|Salato|Salgado'],
    ],
  },
  {
    // Collections give them one by one.
    id: 'sticker_set_travels',
    names: 'Otto’s travels|Los viajes de Otto|Les voyages d’Otto|Ottos Reisen|I viaggi di Otto|As viagens do Otto',
    source: FeatureSource.Collections,
    stickers: [
      ['zoom', 'Zoom|Zum|Zoum|Zisch|Zum|Zum'],
      ['dream', 'Dream|Sueño|Rêve|Traum|Sogno|Sonho'],
      ['ooh', 'Ooh|Oh|Oh|Oooh|Ooh|Ooh'],
      ['yum', 'Yum|Ñam|Miam|Mjam|Gnam|Nham'],
      ['buzz', 'Buzz|Bzzz|Bzzz|Summ|Bzzz|Bzzz'],
      ['shade', 'In the shade|A la sombra|À l’ombre|Im Schatten|All’ombra|Na sombra'],
      ['float', 'Afloat|A flote|À flot|Obenauf|A galla|Boiando'],
      ['yoho', 'Yo-ho|Yo-jo|Yo-ho|Johoho|Yo-ho|Iô-rô'],
      ['brr', 'Brr|Brrr|Brrr|Brrr|Brrr|Brrr'],
      ['sled', 'Sledging|En trineo|En luge|Schlitten|In slitta|De trenó'],
    ],
  },
];

/** The club store sells them. The last one has no picture. */
const ofClubs: readonly Sticker[] = [
  ['team', 'Team|Equipo|L’équipe|Team|Squadra|Equipe'],
  ['hooray', 'Hooray|Hurra|Hourra|Hurra|Urrà|Viva'],
  ['go', 'Go!|¡Vamos!|Allez|Los!|Forza!|Vamos!'],
  ['ours', 'Ours|Nuestro|À nous|Unser|Nostro|Nosso'],
  ['hug', 'Hug|Abrazo|Câlin|Umarmung|Abbraccio|Abraço'],
  ['ace', 'Ace|As|As|Ass|Asso|Ás'],
  ['riddle', 'Riddle|Enigma|Énigme|Rätsel|Enigma|Enigma'],
];

/**
 * Turns `wow` into `sticker_wow`. Lookups, orderings and picture addresses all use it and so
 * agree; the keys of `mayasStickers` are written out and have to match by hand.
 */
const idOf = (name: string) => `sticker_${name}`;

/**
 * Club stickers join as a set without id or names, since just the source and the members are read
 * here. So they can be found by id, yet belong to no entry of `stickerSets`.
 */
const all = new Map(
  [...sets, { source: FeatureSource.Clubs, stickers: ofClubs }].flatMap(({ source, stickers: members }) =>
    members.map(([name, names]) => [idOf(name), { name, names, source }] as const),
  ),
);

export const stickerIds = [...all.keys()];

/** What somebody says in a chat. */
export const stickers = ['crown', 'gg', 'love', 'wow'] as const;

/** Where the picture of a sticker lies. */
export const stickerAddress = (name: string): string => `http://${currentWorld().host}/api/stickers/${idOf(name)}.webp`;

/**
 * Takes the full id, such as `sticker_gg`; a bare `gg` or an unknown id gives undefined.
 */
export function stickerConfigs(stickerId: string) {
  const found = all.get(stickerId);
  if (!found) return undefined;
  const { name, names, source } = found;
  // For the sticker without a picture the spread of `false` adds nothing, so `image_url` is
  // absent, not merely undefined.
  return {
    name_localizations: localised(names),
    feature_source: source,
    ...(name !== 'riddle' && { image_url: stickerAddress(name) }),
  };
}

/** A package names each set and orders its stickers. */
export const stickerSets = sets.map(({ id, names, stickers: members }) => {
  const ordering = members.map(([name]) => idOf(name));
  return { id, ordering, configs: { type: 'sticker_set', name_localizations: localised(names), ordering } };
});

/** What Maya has of them: how many days ago each came. */
export const mayasStickers: Readonly<Record<string, number>> = {
  sticker_wow: 90,
  sticker_love: 60,
  sticker_crown: 45,
  sticker_oops: 30,
  sticker_gg: 21,
  sticker_hi: 12,
  sticker_brr: 60,
  sticker_float: 35,
  sticker_yoho: 30,
  sticker_zoom: 8,
  sticker_yum: 5,
  sticker_splash: 2,
  sticker_nap: 1,
};
