import { action, type ObservableMap } from 'mobx';
import { DomainStoreTypes, inject } from '@/core/container';
import { GameDataFate, type GameModel } from '@/features/games';

/** The key under which a player's part of a game's data holds the points on their tiles. */
export const kGameDataTileEventPoints = 'tile_event_points';

/** By the tile's id, how many of each kind of point it carries. A tile whose points are claimed has none left. */
export type TileEventPoints = Readonly<Record<string, Readonly<Record<string, number>>>>;

/** The points on the player's tiles, game by game. The server has them in the games' data, for all devices. */
export class TilePoints {
  constructor(
    /** By game, the tiles that the server does not know yet. They lie over what the game's data says. */
    private readonly unsent: ObservableMap<number, TileEventPoints>,
    private readonly gameStore = inject(DomainStoreTypes.Game),
  ) {}

  /** Observable. */
  of(game: GameModel): TileEventPoints | undefined {
    const known = partOf(game)[kGameDataTileEventPoints] as TileEventPoints | undefined;
    const unsent = this.unsent.get(game.id);
    return unsent ? { ...known, ...unsent } : known;
  }

  @action change(gameId: number, tiles: TileEventPoints): void {
    this.unsent.set(gameId, { ...this.unsent.get(gameId), ...tiles });
  }

  /** The player's part of the game travels whole, as it is at that moment. */
  async sendFirst(): Promise<void> {
    const [first] = this.unsent;
    if (!first) return;
    const [gameId, tiles] = first;
    const game = this.gameStore.getGame(gameId);
    if (game) {
      const part = { ...partOf(game), [kGameDataTileEventPoints]: this.of(game) };
      const fate = await this.gameStore.updateGameData({ id: gameId, game_data: { [partNameOf(game)]: part } });
      if (fate === GameDataFate.Unheard) throw new Error(`No answer about the tiles of game ${gameId}`);
    }
    this.settle(gameId, tiles);
  }

  /** What has changed meanwhile stays. */
  @action private settle(gameId: number, sent: TileEventPoints): void {
    const left = Object.entries(this.unsent.get(gameId) ?? {}).filter(([id, points]) => points !== sent[id]);
    if (left.length > 0) this.unsent.set(gameId, Object.fromEntries(left));
    else this.unsent.delete(gameId);
  }
}

const partNameOf = ({ localPlayerIndex }: GameModel) => (localPlayerIndex === 0 ? 'player_data_0' : 'player_data_1');
const partOf = (game: GameModel) => game.game_data[partNameOf(game)] ?? {};
