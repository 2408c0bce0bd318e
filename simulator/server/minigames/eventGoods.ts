/*
 * Gives names and pictures for the points and flips of the minigames, looked up by product id. One
 * table holds both ids and texts, so eventGoodIds and eventGoodConfigs agree on which goods exist.
 * The picture address is put together at each call, with the host of the world current then.
 */
import { localised } from '../localised';
import { currentWorld } from '../worlds';

export const kReefShell = 'minigame_reef_shell';
export const kReefFlip = 'minigame_reef_flip';
export const kShoreShell = 'minigame_shore_shell';
export const kShoreFlip = 'minigame_shore_flip';

/** As they stand within a sentence: several, and one. */
const shells = [
  'shells|conchas|coquillages|Muscheln|conchiglie|conchas',
  'shell|concha|coquillage|Muschel|conchiglia|concha',
];
const flips = ['flips|giros|essais|Flips|mosse|viradas', 'flip|giro|essai|Flip|mossa|virada'];

const names: Readonly<Record<string, readonly string[]>> = {
  [kReefShell]: shells,
  [kReefFlip]: flips,
  [kShoreShell]: shells,
  [kShoreFlip]: flips,
};

/** Points on tiles, and what a full meter gives. No inventory holds them. */
export const eventGoodIds = Object.keys(names);

export function eventGoodConfigs(productId: string) {
  // An unknown id falls back to an empty list, so both texts are missing and the caller gets
  // undefined.
  const [plural, singular] = names[productId] ?? [];
  if (!plural || !singular) return undefined;
  return {
    name_localizations: localised(plural),
    name_localizations_singular: localised(singular),
    image_url: `http://${currentWorld().host}/api/minigames/pictures/goods/${productId.replace('minigame_', '')}@3x.webp`,
  };
}
