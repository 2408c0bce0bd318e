/*
 * Derives all that concerns a collection's coin from the collection's key: product id, picture,
 * localised name and client configs. The table of names decides which coins exist, so a collection
 * with a new key needs an entry there before its coin gets any configs. The packages at the end
 * hold Orbit's coin only.
 */
import { FeatureSource } from '@/features/economy/models/CoinProductType';
import { localised } from '../localised';
import { currentWorld } from '../worlds';

/** Each collection is paid with a coin of its own. */
const names: Readonly<Record<string, string>> = {
  orbit: 'Orbit coins|Monedas de Órbita|Pièces Orbite|Orbit-Münzen|Monete di Orbita|Moedas de Órbita',
  picnic: 'Picnic coins|Monedas de Picnic|Pièces Pique-nique|Picknick-Münzen|Monete di Picnic|Moedas de Piquenique',
  harbour: 'Harbour coins|Monedas de Puerto|Pièces Port|Hafen-Münzen|Monete di Porto|Moedas de Porto',
  snowday:
    'Snow day coins|Monedas de Día de nieve|Pièces Jour de neige|Schneetag-Münzen|Monete di Giorno di neve|Moedas de Dia de neve',
};

export const coinIdOf = (collectionKey: string): string => `collection_coin_${collectionKey}`;
export const kOrbitCoin = coinIdOf('orbit');
export const collectionCoinIds = Object.keys(names).map(coinIdOf);

/** Where the pictures of a collection lie. */
export const picturesOf = (collectionKey: string): string =>
  `http://${currentWorld().host}/api/collections/pictures/${collectionKey}/`;

export const coinPictureOf = (collectionKey: string): string =>
  `${picturesOf(collectionKey)}icon_collection_coin@3x.webp`;

export function collectionCoinConfigs(productId: string) {
  // Builds the id of each known key and compares, so `collection_coin_picnic` finds `picnic` and a
  // product that is no coin ends as undefined.
  const key = Object.keys(names).find(each => coinIdOf(each) === productId);
  if (!key) return undefined;
  return {
    name_localizations: localised(names[key]!),
    image_url: coinPictureOf(key),
    feature_source: FeatureSource.Collections,
  };
}

/** What goals, events and levels give. The last number is that of a goal's points. */
export const orbitPackageId = (coins: number, points = 0): string => `orbit_coins_${coins}_${points}`;
/**
 * The points are only part of the id: [10, 50] and [10, 0] both hold ten coins, but become
 * `orbit_coins_10_50` and `orbit_coins_10_0`.
 */
export const orbitPackages = [
  [10, 50],
  [10, 0],
  [15, 0],
].map(([coins = 0, points]) => ({
  id: orbitPackageId(coins, points),
  contents: { [kOrbitCoin]: coins },
  thumbnail: 'pack_coins_small',
}));
