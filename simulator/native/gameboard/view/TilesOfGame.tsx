/*
 * Offers the player's tile styles as buttons and sends the pressed one to the server for this
 * game. The choice is not kept here: after a success a new sync of the game is requested, and
 * which button shows as pressed follows the data cache.
 */
import { useState, useSyncExternalStore, type CSSProperties } from 'react';
import { savedSession } from '../../../device/savedSession';
import { raise } from '../../RNAppBridge';
import buildConfig from '../../RNBuildConfig';
import { dataCache, tilePicture } from '../dataCache';
import type { BoardText } from '../texts';

/** The script hears of it from the server, like the player's other devices and the opponent. */
async function choose(gameId: number, tileset_id: string): Promise<boolean> {
  const headers = { 'Content-Type': 'application/json', Authorization: savedSession.now.authToken ?? '' };
  const address = `${buildConfig.serverAddress}hubix/games/${gameId}/tiles`;
  const request = fetch(address, { method: 'PUT', headers, body: JSON.stringify({ tileset_id }) });
  // A lost connection and a refusal by the server both end as false, so the caller has one kind of
  // failure to show.
  const isDone = await request.then(
    ({ ok }) => ok,
    () => false,
  );
  if (isDone) raise('ResyncGamesRequested', [gameId]);
  return isDone;
}

/** The player's tile styles, to wear another one in this game. */
export function TilesOfGame({ gameId, text }: { gameId: number; text: BoardText }) {
  const { equippableTilesets, localUserTilesetModel: own } = useSyncExternalStore(
    dataCache.subscribe,
    () => dataCache.now,
  );
  const all = equippableTilesets ?? [];
  // Changes the hint after a failed try; the next try that succeeds sets it back.
  const [hasFailed, setFailed] = useState(false);
  // With a single style there is nothing to choose. The hooks stand above this return because they
  // must run on each draw.
  if (all.length < 2) return null;
  return (
    <>
      <p>{text(hasFailed ? 'tilesNeedNetwork' : 'tilesOfGame')}</p>
      <div className="letters styles">
        {all.map(({ id, inventory_image_uri, name }) => {
          // A style without a picture is shown as a plain tile.
          const picture = tilePicture(inventory_image_uri);
          return (
            <button
              key={id}
              className="bare"
              aria-label={name}
              aria-pressed={id === own?.id}
              onClick={() => void choose(gameId, id).then(isDone => setFailed(!isDone))}
            >
              <span
                className={picture ? 'tile styled' : 'tile'}
                style={picture ? ({ '--picture': `url(${picture})` } as CSSProperties) : undefined}
              />
            </button>
          );
        })}
      </div>
    </>
  );
}
