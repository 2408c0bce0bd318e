/** Otto where a link or a page leads nowhere. */
import { materials } from '../draw/tile.ts';
import { withSign } from './signs.ts';

export const linkScenes = {
  linkMissing: withSign('signpost', materials.lagoon, 'wink'),
  brokenPage: withSign('puzzle-piece', materials.coral, 'sad'),
  webPageError: withSign('globe-x', materials.iris, 'sad'),
};
