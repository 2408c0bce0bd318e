/*
 * Adds cells for one game to a section of the debug menu: a table of the points stored for each
 * player, and buttons to draw, play or clear. `addGameCells` reads the points once and decides
 * which buttons to offer. Drawing and playing send fixed tiles to the minigame events store and
 * show its answer in an alert. Clearing writes empty points to the server first and to the local
 * game after that. All three handlers check for themselves whether the debug menu is supported and
 * otherwise do nothing.
 */
import { runInAction } from 'mobx';
import { Alert, StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import type { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { DebugMenuHorizontalMapCell } from '@/debug/menu/DebugMenuHorizontalMapCell';
import { GameDataFate, type GameModel } from '@/features/games';
import { kGameDataTileEventPoints, type TileEventPoints } from '../earning/TilePoints';
import type { BoardTile } from '../earning/TileRolls';

/**
 * Letters become character codes, as `BoardTile` wants them: [90, 'A'] turns into { id: 90,
 * letter: 65 }.
 */
const letters = (tiles: readonly (readonly [id: number, letter: string])[]): readonly BoardTile[] =>
  tiles.map(([id, letter]) => ({ id, letter: letter.charCodeAt(0) }));

const drawTiles = letters([
  [90, 'A'],
  [93, 'B'],
  [44, 'C'],
  [72, 'D'],
  [76, 'E'],
  [37, 'F'],
  [56, 'G'],
]);
/**
 * Picks by position, not by id: places 0, 1, 2, 4 and 6 are A, B, C, E and G, with ids 90, 93, 44,
 * 76 and 56. They are a subset of the drawn tiles, so a play can meet points that a draw has
 * stored.
 */
const playedTiles = drawTiles.filter((_, place) => [0, 1, 2, 4, 6].includes(place));

const namesOf = (tiles: readonly BoardTile[]): string =>
  tiles.map(({ id, letter }) => `${id}:${String.fromCharCode(letter)}  `).join('');
const linesOf = (tiles: readonly BoardTile[]): string[] =>
  tiles.map(({ id, letter }) => JSON.stringify({ id, letter }));

/**
 * The position is the player's index. `pointsOf` and the comparison with `localPlayerIndex` rely
 * on this order.
 */
const parts = ['player_data_0', 'player_data_1'] as const;
/**
 * Undefined when the game data, the player's part or its points are absent. An empty points object
 * is still truthy, so such a player counts as having points.
 */
const pointsOf = (game: GameModel, player: number): TileEventPoints | undefined =>
  game.game_data?.[parts[player]!]?.[kGameDataTileEventPoints] as TileEventPoints | undefined;

/** Real games change: only where the build has the developers' menu. */
const isAllowed = (): boolean => DependencyContainer.get(DomainStoreTypes.Debug).supportsDebugMenu;

async function draw({ minigameEventsStore }: DebugMenuStores, { id }: GameModel): Promise<void> {
  if (!isAllowed()) return;
  const answer = await minigameEventsStore.calculateTileEventPointsAndPersist(id, drawTiles);
  // A string is the reason for a failure, and any other answer is the result.
  if (typeof answer === 'string') return Alert.alert('Calculation Failed', `reason: ${answer}`);
  const lines = ['---draw ids---', ...linesOf(drawTiles), '---tile points---', JSON.stringify(answer, null, 1)];
  Alert.alert('Calculation Success', lines.join('\n'));
}

async function play({ minigameEventsStore }: DebugMenuStores, { id }: GameModel): Promise<void> {
  if (!isAllowed()) return;
  const answer = await minigameEventsStore.calculateResourceEarnedAndNotifyServer(id, playedTiles);
  if (!answer) return Alert.alert('Nothing Earned', 'None of these tiles carries points for an event that runs.');
  const lines = ['---tile ids---', ...linesOf(playedTiles), '---<tile points---', JSON.stringify(answer, null, 1)];
  Alert.alert('Calculation Success', lines.join('\n'));
}

/** The device forgets the points once the server has. */
async function clearTilePoints({ gameStore }: DebugMenuStores, game: GameModel, all: boolean): Promise<void> {
  if (!game.game_data || !isAllowed()) return;
  // Takes the parts that have points, and without `all` just the local player's. Each part is
  // copied whole with its points emptied, so its other fields go along unchanged. With
  // `localPlayerIndex` 1 and `all` false, `player_data_1` alone is sent.
  const cleared = parts.flatMap((name, player) => {
    if (!pointsOf(game, player) || (!all && player !== game.localPlayerIndex)) return [];
    return [[name, { ...game.game_data[name], [kGameDataTileEventPoints]: {} }]];
  });
  const game_data = Object.fromEntries(cleared) as object;
  const fate = await gameStore.updateGameData({ id: game.id, game_data });
  // Any fate other than `Taken` ends here with the local points untouched, so the device does not
  // show a clearing that the server has not accepted.
  if (fate !== GameDataFate.Taken) {
    const reason = fate === GameDataFate.Refused ? 'The server has refused it.' : 'The server has not answered.';
    return Alert.alert('Points Not Cleared', reason);
  }
  const { pendingGameModelUpdateRequests: unsent } = DependencyContainer.get(DomainStoreTypes.MinigameEvents);
  // One action for both, so observers never see the points cleared while the game's pending
  // request is still listed.
  runInAction(() => {
    game.game_data.updatePartially(game_data);
    unsent.delete(game.id);
  });
  Alert.alert('Points Cleared');
}

/** The points on the tiles of one game, as they were when the section was built, and what can be done about them. */
export function addGameCells(
  section: DebugMenuItemModel,
  stores: DebugMenuStores,
  game: GameModel,
  nextPriority: () => number,
): void {
  const known = parts.flatMap((_, player) => {
    const points = pointsOf(game, player);
    if (!points) return [];
    // Tile ids arrive as string keys. Comparing them as numbers puts 9 before 10, which a text
    // comparison would not.
    const lines = Object.entries(points).sort(([a], [b]) => Number(a) - Number(b));
    return [[`Player${player}`, lines.map(([id, value]) => `${id}:${JSON.stringify(value)}\n`).join('')] as const];
  });
  const title = `Points:${game.id}:${game.gameType}:you=${game.localPlayerIndex}`;
  const Points = () => <DebugMenuHorizontalMapCell title={title} data={new Map(known)} styleItemKey={styles.key} />;
  // The section takes a component that carries its own title and priority, so both are assigned
  // onto the function.
  section.addCell(Object.assign(Points, { title, priority: nextPriority() }));
  // Each cell draws the next priority when it is added, so the order of the calls below decides
  // the order of the numbers.
  const add = (name: string, onPress: () => unknown) =>
    section.addCellModel({ title: name, onPress, priority: nextPriority() });
  add(`Draw Tiles:[${namesOf(drawTiles)}]`, () => draw(stores, game));
  // With no points stored for either player there is nothing to play or clear, so drawing is the
  // only button.
  if (known.length === 0) return;
  add(`Play Tiles:[${namesOf(playedTiles)}]`, () => play(stores, game));
  add('Clear Your Points', () => clearTilePoints(stores, game, false));
  add('Clear All Points', () => clearTilePoints(stores, game, true));
}

const styles = StyleSheet.create({ key: { flex: 0.25, width: undefined } });
