import { useSyncExternalStore } from 'react';
import { dataCache } from '../dataCache';
import { points } from '../points';

/** What a tile of the player's carries for an event. */
export function PointMark({ place }: { readonly place: string }) {
  useSyncExternalStore(points.subscribe, () => points.marks);
  useSyncExternalStore(dataCache.subscribe, () => dataCache.now.minigameEventsModel);
  const picture = points.pictureAt(place);
  return picture ? <img className="mark" src={picture} alt="" /> : null;
}
