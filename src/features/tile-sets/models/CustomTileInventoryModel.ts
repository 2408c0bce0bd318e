import { action, observable, observableRef } from 'mobx';
import { Model, raw, serialisable } from '@/core/model';
import { isObject } from '@/core/utils/isObject';

/** What the player has chosen among the tile sets. */
export interface TileChoices {
  readonly equipped_tileset_id: string | undefined;
  readonly display_toggle: boolean | undefined;
  /** By tile set. */
  readonly favorites: Readonly<Record<string, unknown>> | undefined;
}

export class CustomTileInventoryModel extends Model implements TileChoices {
  @serialisable() @observable accessor equipped_tileset_id: string | undefined;
  /** Other tiles than the usual ones are shown at all. */
  @serialisable() @observable accessor display_toggle: boolean | undefined;
  @serialisable(raw()) @observableRef accessor favorites: TileChoices['favorites'] = {};

  /** All three: what is absent, or no such thing, becomes absent. */
  @action update({
    equipped_tileset_id,
    display_toggle,
    favorites,
  }: Partial<Record<keyof TileChoices, unknown>>): void {
    this.equipped_tileset_id = typeof equipped_tileset_id === 'string' ? equipped_tileset_id : undefined;
    this.display_toggle = typeof display_toggle === 'boolean' ? display_toggle : undefined;
    this.favorites = isObject(favorites) ? favorites : undefined;
  }

  @action choose(choices: Partial<TileChoices>): void {
    Object.assign(this, choices);
  }
}
