/** Otto where a link or a web page leads nowhere. */
import { materials } from '../draw/tile.ts';
import { withSign } from './signs.ts';

export const linkScenes = {
  linkMissing: withSign('hammer', materials.lagoon, 'wink'),
  webPageError: withSign('globe-x', materials.iris, 'sad'),
};
