import { identifier, lazyObservable, Model, serialisable } from '@/core/model';

/** What the server says of something that the player owns. */
export interface InventoryItemRecord {
  readonly uses?: number;
  readonly expires?: string | null;
  readonly created_at?: string;
}

/** The player's holding of one product. */
export class InventoryItemModel extends Model {
  @serialisable(identifier()) @lazyObservable accessor product_identifier = '';
  /** How many are left. */
  @serialisable() @lazyObservable accessor uses = 0;
  /** When it ends, in ISO form; absent for what lasts. */
  @serialisable() @lazyObservable accessor expires: string | null | undefined;
  /** When the player first got it, in ISO form. */
  @serialisable() @lazyObservable accessor created_at: string | undefined;
}
