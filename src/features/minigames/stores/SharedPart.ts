import { action } from 'mobx';
import type { Model } from '@/core/model';
import { type EventRecords, further } from '../event/stores/EventRecords';
import type { MinigameEventsUIStore } from './MinigameEventsUIStore';

/** What only goes forward, on whichever device. The order is that of the player's part on the server. */
const marks = [
  'gameboardEarnEventPointTooltipFTUEState',
  'hasBeenGrantedEventPointsFTUE',
  'hasEarnedEventPointsFTUE',
  'hasSeenCollectionsFTUETooltip',
  'hasSeenPlayClassicFTUEForMemoryMatch',
  'hasSeenPlaySoloChallengeFTUEState',
] as const;

/** The player's part on the server. */
type ServerPart = Partial<Record<(typeof marks)[number], unknown>> & {
  readonly minigameEventData?: Readonly<Record<string, object>>;
  readonly minigameEventTypeData?: Readonly<Record<string, object>>;
};

const recordsOf = (records: ReadonlyMap<unknown, Model>) =>
  Object.fromEntries([...records].map(([key, record]) => [String(key), record.toJSON()]));

/** What all of the player's devices share: none explains what another one has explained. */
export class SharedPart {
  constructor(
    private readonly store: MinigameEventsUIStore,
    private readonly records: EventRecords,
  ) {}

  readonly build = (): ServerPart => ({
    ...Object.fromEntries(marks.map(name => [name, this.store[name]])),
    minigameEventData: recordsOf(this.store.minigameEventData),
    minigameEventTypeData: recordsOf(this.store.minigameEventTypeData),
  });

  readonly merge = action((part: ServerPart): void => {
    for (const name of marks) (this.store[name] as unknown) = further(this.store[name], part[name]);
    this.records.merge(part.minigameEventData, part.minigameEventTypeData);
  });
}
