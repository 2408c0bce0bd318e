import { lazyObservable, list, Model, raw, serialisable, takeFields } from '@/core/model';

/** What goes with a move. */
export interface MoveData {
  readonly sticker_identifier?: string;
}

/** One move, as the server knows it. */
export class MoveModel extends Model {
  /** 0 while the server has not accepted it. */
  @serialisable() @lazyObservable accessor id = 0;
  @serialisable() @lazyObservable accessor game_id = 0;
  @serialisable() @lazyObservable accessor user_id = 0;
  /** Its place in the game, from 0. */
  @serialisable() @lazyObservable accessor move_index = 0;
  /** Where the word begins and ends, or what `MoveTypeCode` says. */
  @serialisable() @lazyObservable accessor from_x = 0;
  @serialisable() @lazyObservable accessor from_y = 0;
  /** In a move that closes the game, who has won. */
  @serialisable() @lazyObservable accessor to_x = 0;
  @serialisable() @lazyObservable accessor to_y = 0;
  /** The letters laid or swapped. */
  @serialisable() @lazyObservable accessor text: string | undefined;
  @serialisable() @lazyObservable accessor points = 0;
  /** All that the move spelled, the laid word first. */
  @serialisable(list()) @lazyObservable accessor words: readonly string[] | undefined;
  /** In ISO form. */
  @serialisable() @lazyObservable accessor created_at = '';
  @serialisable(raw()) @lazyObservable accessor data: MoveData | undefined;

  get isPending(): boolean {
    return this.id === 0;
  }

  /** Takes over what a record of the same move says. */
  update(record: object): void {
    takeFields(this, record);
  }
}

/** A move as it travels. */
export type MoveRecord = Partial<Omit<MoveModel, keyof Model | 'isPending' | 'update'>> & {
  readonly move_index: number;
};
