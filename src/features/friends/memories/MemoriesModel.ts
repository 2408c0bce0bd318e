import type { PyxoEvent } from '@/core/events/PyxoEvent';
import { lazyObservable, Model, serialisable, takeFields } from '@/core/model';
import { MemoriesTypes } from './MemoriesTypes';

/** As the game server sends it. */
export interface IMemoriesFetchResponse {
  readonly id: string;
  readonly memory_type: string;
  readonly user_id: number;
  readonly rivalry_stat: number;
  readonly rivalry_metric: string;
  readonly expiry_timestamp: number;
}

const nostalgic: ReadonlySet<string> = new Set([
  MemoriesTypes.NostalgiaGameCompletes,
  MemoriesTypes.NostalgiaMovesPlayed,
  MemoriesTypes.NostalgiaWordsPlayed,
]);

/** What the player has been through with an old friend. Without an id there is none. */
export class MemoriesModel extends Model {
  @serialisable() @lazyObservable accessor id = '';
  /** One of `MemoriesTypes`, unless the server knows more than this version. */
  @serialisable() @lazyObservable accessor memory_type = '';
  /** The friend's, on the game server. */
  @serialisable() @lazyObservable accessor user_id = 0;
  /** The figure that it shows. */
  @serialisable() @lazyObservable accessor rivalry_stat = 0;
  /** The figure's name, for analytics. */
  @serialisable() @lazyObservable accessor rivalry_metric = '';
  /** In seconds of the server's clock. */
  @serialisable() @lazyObservable accessor expiry_timestamp = 0;

  get isNostalgic(): boolean {
    return nostalgic.has(this.memory_type);
  }

  update(response: IMemoriesFetchResponse): void {
    takeFields(this, response);
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [PyxoEvent.GetHubixMemory]: [answer: IMemoriesFetchResponse | null | undefined];
  }
}
