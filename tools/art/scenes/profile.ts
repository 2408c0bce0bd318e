/** Otto holds up a seat that nobody has taken. */
import { materials } from '../draw/tile.ts';
import { withSign } from './signs.ts';

export const profileScenes = { nobody: withSign('user-circle-dashed', materials.iris, 'wink') };
