import { action, observableRef } from 'mobx';
import { object, serialisable } from '@/core/model';
import type { LocalStorageService } from '@/core/storage/LocalStorageService';
import { kDefaultTilesetId } from '@/features/board';
import { CustomTileInventoryModel, type TileChoices } from '../models/CustomTileInventoryModel';
import type { CustomTilesService } from '../services/CustomTilesService';
import { EarnedTilesets } from './EarnedTilesets';

/** The third chapter of the tile store: which tiles the player plays with, and what of it the server knows. */
export abstract class ChosenTilesets extends EarnedTilesets {
  @serialisable(object(CustomTileInventoryModel)) @observableRef accessor inventory = new CustomTileInventoryModel();

  protected abstract readonly localStorageService: LocalStorageService;
  protected abstract readonly customTilesService: CustomTilesService;

  /** The choices that the server has. Until it tells them, those from before the first choice of this launch. */
  private confirmed: TileChoices | undefined;
  /** Grows with each choice: an answer that was asked for before the last one says nothing of it. */
  protected choiceCount = 0;
  protected openSaves = 0;
  /** Choices reach the server in their order. */
  private lastSave: Promise<void> = Promise.resolve();

  override forgetPlayer(): void {
    this.confirmed = undefined;
    this.choiceCount = 0;
    this.openSaves = 0;
    this.lastSave = Promise.resolve();
  }

  get equippedTilesetId(): string {
    return this.inventory.equipped_tileset_id ?? kDefaultTilesetId;
  }

  /** The player wants to see other tiles than the usual ones. */
  get isDisplayEnabled(): boolean {
    return this.inventory.display_toggle ?? true;
  }

  /** Also the native part's event. Settles when the server has answered; never fails. */
  readonly equipTileset = ({ tileset_id }: { readonly tileset_id: string }): Promise<void> =>
    this.choose({ equipped_tileset_id: tileset_id });

  setDisplayToggle(isEnabled: boolean): Promise<void> {
    return this.choose({ display_toggle: isEnabled });
  }

  isFavoriteTileset(tilesetId: string): boolean {
    return Boolean(this.inventory.favorites?.[tilesetId]);
  }

  setFavoriteTileset(tilesetId: string, isFavorite: boolean): Promise<void> {
    const { [tilesetId]: _last, ...others } = this.inventory.favorites ?? {};
    return this.choose({ favorites: isFavorite ? { ...others, [tilesetId]: true } : others });
  }

  /** Holds at once. When the server refuses, what it has comes back, unless the player has chosen anew. */
  private choose(choices: Partial<TileChoices>): Promise<void> {
    const isSamePlayer = this.localStorageService.samePlayer();
    this.choiceCount += 1;
    this.openSaves += 1;
    if (!this.confirmed) this.confirm(this.inventory);
    this.inventory.choose(choices);
    this.lastSave = this.lastSave.then(async () => {
      if (!isSamePlayer()) return;
      await this.save(choices, isSamePlayer);
      if (isSamePlayer()) this.openSaves -= 1;
    });
    return this.lastSave;
  }

  private async save(choices: Partial<TileChoices>, isSamePlayer: () => boolean): Promise<void> {
    try {
      const answer = await this.customTilesService.saveChoices(choices);
      if (answer && isSamePlayer()) this.confirm(answer);
    } catch (error) {
      this.loggingService.warn('CustomTilesStore save', error);
      if (isSamePlayer()) this.putBack(choices);
    }
  }

  @action private putBack(choices: Partial<TileChoices>): void {
    const names = (Object.keys(choices) as (keyof TileChoices)[]).filter(
      name => this.inventory[name] === choices[name],
    );
    this.inventory.choose(Object.fromEntries(names.map(name => [name, this.confirmed?.[name]])));
  }

  protected confirm({ equipped_tileset_id, display_toggle, favorites }: Partial<TileChoices>): void {
    this.confirmed = { equipped_tileset_id, display_toggle, favorites };
  }
}
