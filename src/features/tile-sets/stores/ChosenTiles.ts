import { action, compareStructural } from 'mobx';
import { inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { rememberPlace } from '@/shell/navigation/rememberPlace';
import { showErrorDialog } from '@/ui/dialog/error/showErrorDialog';
import type { TileChoices } from '../models/CustomTileInventoryModel';
import type { CustomTilesStore } from './CustomTilesStore';

/** Brings to the server which tiles the player wants to play with. */
export class ChosenTiles {
  /** The choices that the server has. Until it tells them, those from before the first choice of this launch. */
  private confirmed: TileChoices | undefined;
  /** Grows with each choice: an answer that was asked for before the last one says nothing of it. */
  choiceCount = 0;
  openSaves = 0;
  /** Choices reach the server in their order. */
  private lastSave: Promise<void> = Promise.resolve();

  constructor(
    private readonly store: CustomTilesStore,
    private readonly customTilesService = inject(ServiceTypes.CustomTiles),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  forgetPlayer(): void {
    this.confirmed = undefined;
    this.choiceCount = 0;
    this.openSaves = 0;
    this.lastSave = Promise.resolve();
  }

  readonly equipTileset = ({ tileset_id }: { readonly tileset_id: string }): Promise<void> =>
    this.choose({ equipped_tileset_id: tileset_id });

  readonly setDisplayToggle = (isEnabled: boolean): Promise<void> => {
    return this.choose({ display_toggle: isEnabled });
  };

  readonly setFavoriteTileset = (tilesetId: string, isFavorite: boolean): Promise<void> => {
    const { [tilesetId]: _last, ...others } = this.store.inventory.favorites ?? {};
    return this.choose({ favorites: isFavorite ? { ...others, [tilesetId]: true } : others });
  };

  /** Holds at once. When the server refuses, what it has comes back and the player hears why, unless they have gone on. */
  private choose(choices: Partial<TileChoices>): Promise<void> {
    const isSamePlayer = samePlayer();
    const isStillHere = rememberPlace();
    const turn = (this.choiceCount += 1);
    const isLatest = () => isStillHere() && turn === this.choiceCount;
    this.openSaves += 1;
    if (!this.confirmed) this.confirm(this.store.inventory);
    this.store.inventory.choose(choices);
    this.lastSave = this.lastSave.then(async () => {
      if (!isSamePlayer()) return;
      const isSaved = await this.save(choices, isSamePlayer);
      if (!isSamePlayer()) return;
      this.openSaves -= 1;
      if (!isSaved) void this.explainFailure(choices, isLatest);
    });
    return this.lastSave;
  }

  /** The answer alone may have been lost: then others see the new tiles. */
  private async explainFailure(choices: Partial<TileChoices>, isLatest: () => boolean): Promise<void> {
    await this.store.fetchUserData(true);
    if (isLatest() && !this.holds(choices)) await showErrorDialog({ loggingTag: 'CustomTilesStore save' });
  }

  private holds(choices: Partial<TileChoices>): boolean {
    const { inventory } = this.store;
    const names = Object.keys(choices) as (keyof TileChoices)[];
    return names.every(name => compareStructural(inventory[name], choices[name]));
  }

  private async save(choices: Partial<TileChoices>, isSamePlayer: () => boolean): Promise<boolean> {
    try {
      const answer = await this.customTilesService.saveChoices(choices);
      if (answer) this.confirm(answer);
      return true;
    } catch (error) {
      this.loggingService.warn('CustomTilesStore save', error);
      if (isSamePlayer()) this.putBack(choices);
      return false;
    }
  }

  @action private putBack(choices: Partial<TileChoices>): void {
    const names = (Object.keys(choices) as (keyof TileChoices)[]).filter(
      name => this.store.inventory[name] === choices[name],
    );
    this.store.inventory.choose(Object.fromEntries(names.map(name => [name, this.confirmed?.[name]])));
  }

  confirm({ equipped_tileset_id, display_toggle, favorites }: Partial<TileChoices>): void {
    this.confirmed = { equipped_tileset_id, display_toggle, favorites };
  }
}
