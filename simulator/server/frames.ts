/*
 * Keeps the table of profile frames and turns a row of it into the config that describes a frame:
 * its names by language, where it comes from and the address of its picture. Full ids are the keys
 * throughout, also in the lists of what players own and wear, so an id changed in the table has to
 * change there too.
 */
import { FeatureSource } from '@/features/economy/models/CoinProductType';
import { localised } from './localised';
import { currentWorld } from './worlds';

const { Achievements, Clubs, Collections, None, SeasonPass } = FeatureSource;

/**
 * The names are one string of six, parted by bars and in the same order of languages in each row;
 * a name left out would shift those after it.
 */
type Frame = readonly [source: string, names: string, isOld?: boolean];

/** The store sells the last three of today’s; two are from the old store. */
const frames: Readonly<Record<string, Frame>> = {
  profile_frame_laurel: [Achievements, 'Laurel|Laurel|Lauriers|Lorbeer|Alloro|Louro'],
  profile_frame_wordsmith: [Achievements, 'Wordsmith|Orfebre|Orfèvre|Wortschmied|Paroliere|Ourives'],
  profile_frame_gilded: [Achievements, 'Gilded|Dorado|Doré|Vergoldet|Dorato|Dourado'],
  profile_frame_feather: [Achievements, 'Feather|Pluma|Plume|Feder|Piuma|Pena'],
  profile_frame_crown: [Achievements, 'Crown|Corona|Couronne|Krone|Corona|Coroa'],
  profile_frame_stargazer: [Collections, 'Stargazer|Astrónomo|Astronome|Sternengucker|Astronomo|Astrônomo'],
  profile_frame_tide: [SeasonPass, 'Tide|Marea|Marée|Gezeiten|Marea|Maré'],
  profile_frame_ember: [SeasonPass, 'Ember|Ascua|Braise|Glut|Brace|Brasa'],
  profile_frame_hug: [SeasonPass, 'Otto’s hug|Abrazo|Câlin d’Otto|Umarmung|Abbraccio|Abraço'],
  profile_frame_crest: [Clubs, 'Crest|Blasón|Blason|Wappen|Stemma|Brasão'],
  profile_frame_banner: [Clubs, 'Pennant|Banderín|Fanion|Wimpel|Gagliardetto|Flâmula'],
  profile_frame_orbit: [Collections, 'Orbit|Órbita|Orbite|Orbit|Orbita|Órbita'],
  profile_frame_anchor: [Collections, 'Anchor|Ancla|Ancre|Anker|Ancora|Âncora'],
  profile_frame_crystal: [Collections, 'Crystal|Cristal|Cristal|Kristall|Cristallo|Cristal'],
  profile_frame_bloom: [None, 'In bloom|En flor|En fleurs|In Blüte|In fiore|Em flor'],
  profile_frame_melon: [None, 'Melon|Sandía|Pastèque|Melone|Anguria|Melancia'],
  profile_frame_bubbles: [None, 'Bubbles|Burbujas|Bulles|Blubber|Bollicine|Bolhas'],
  profile_frame_lexicon: [None, 'Lexicon|Lexicón|Lexique|Lexikon|Lessico|Léxico'],
  lrm2_profile_frame_plum: [None, 'Plum|Ciruela|Prune|Pflaume|Prugna|Ameixa', true],
  lrm2_profile_frame_mint: [None, 'Mint|Menta|Menthe|Minze|Menta|Menta', true],
};

export const frameIds = Object.keys(frames);
/**
 * Short names, not keys of the table: “bloom” is the row profile_frame_bloom, and
 * frameConfigs('bloom') would give undefined.
 */
export const framesForSale = ['bloom', 'melon', 'bubbles'];

export function frameConfigs(frameId: string) {
  const found = frames[frameId];
  if (!found) return undefined;
  const [feature_source, names, legacy] = found;
  const image_url = `http://${currentWorld().host}/api/frames/${frameId}_lrm3@3x.png`;
  // Spreading undefined adds nothing, so the key legacy is present just for the two old frames.
  return { name_localizations: localised(names), feature_source, image_url, ...(legacy && { legacy }) };
}

/** What Maya has of them: how many days ago each came. */
export const mayasFrames: Readonly<Record<string, number>> = {
  profile_frame_laurel: 40,
  profile_frame_stargazer: 3,
  profile_frame_anchor: 30,
  lrm2_profile_frame_plum: 400,
  profile_frame_wordsmith: 1,
};

/** What others wear. */
export const wornFrames: Readonly<Record<string, string>> = {
  Greta: 'profile_frame_tide',
  Leo: 'profile_frame_ember',
  Suki: 'profile_frame_crystal',
  Inês: 'profile_frame_hug',
};
