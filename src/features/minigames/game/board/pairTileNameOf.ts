import type { MinigameEventsGameModel } from './MinigameEventsGameModel';

const kUsual = 'tileset_solid_blue';
/** It can hardly be told from a tile that is empty. */
const kTooPale = 'tileset_solid_yellow';

/** The tile style that stands for a pair. */
export function pairTileNameOf(
  { pairTileImages }: Pick<MinigameEventsGameModel, 'pairTileImages'>,
  { letter = '' }: { readonly letter?: string | undefined },
): string {
  const key = letter.toLowerCase();
  const name = pairTileImages && Object.hasOwn(pairTileImages, key) ? pairTileImages[key]! : kUsual;
  return name.startsWith(kTooPale) ? kUsual : name;
}
