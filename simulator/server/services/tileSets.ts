/*
 * Serves the tile sets, what a player owns of them and which they have chosen, and lets the panel
 * hand out paint. Routes and panel work on the same box for each player, and after a change
 * `tellTiles` is called for those it concerns. Recipient and style are remembered apart from the
 * actions, which read them when pressed.
 */
import { signedIn } from '../accounts';
import { playerCalled, players, type Player } from '../players';
import { action, choice, memory, refuse, service } from '../service';
import { endNow, tellTiles, tileBoxOf, tileSetIds, tileSetRecords } from '../tileSets';

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Takes over what the player has chosen: all of it, or nothing when one thing cannot be. */
function choose(player: Player, choices: unknown) {
  if (!isRecord(choices)) return refuse(400, { message: 'Nothing was chosen' });
  const box = tileBoxOf(player);
  const { equipped_tileset_id: id, display_toggle: isDisplayed, favorites } = choices;
  if (id !== undefined && !box.owns(String(id))) return refuse(422, { message: 'The player does not own these tiles' });
  if (isDisplayed !== undefined && typeof isDisplayed !== 'boolean') return refuse(400, { message: 'On or off?' });
  if (favorites !== undefined && !isRecord(favorites)) return refuse(400, { message: 'Which ones?' });
  // What the request leaves out stays as it was. Favourites are replaced as a whole, not merged,
  // so a request has to bring all of them.
  if (id !== undefined) box.equipped = String(id);
  if (isDisplayed !== undefined) box.isDisplayed = isDisplayed;
  if (favorites !== undefined) box.favourites = favorites;
  tellTiles(player);
  return box.record;
}

const kSome = 10;
const gift = memory(() => ({ to: 'Maya', set: 'tileset_honeycomb' }));

/**
 * Returns the action itself, so that player, style and quantity are worked out on pressing and not
 * while the panel is built. 'Fill it' relies on this: with 7 missing at that moment, it adds 7.
 */
const giveTo = (quantity: (player: Player, id: string) => number) => () => {
  const player = playerCalled(gift.now.to);
  if (!player) return;
  tileBoxOf(player).add(gift.now.set, quantity(player, gift.now.set));
  tellTiles(player);
};

export default service({
  title: 'Tile styles',
  routes: {
    'GET hubix/custom_tiles': signedIn(tileSetRecords),
    'GET hubix/custom_tiles/user': signedIn(player => tileBoxOf(player).record),
    'PUT hubix/custom_tiles/user': signedIn((player, { body }) => choose(player, body)),
  },
  switches: {
    'Paint for': choice(
      ['Maya', 'Greta', 'Leo', 'Hana', 'Rosa', 'Noor'],
      () => gift.now.to,
      to => (gift.now.to = to),
    ),
    Style: choice(
      tileSetIds,
      () => gift.now.set,
      id => (gift.now.set = id),
    ),
    'Give some paint': action(giveTo(() => kSome)),
    'Fill it': action(giveTo((player, id) => tileBoxOf(player).missing(id))),
    'End it now': action(() => {
      // A set ends for everybody, whoever is chosen, hence the word to all players.
      endNow(gift.now.set);
      for (const player of players.now) tellTiles(player);
    }),
  },
});
