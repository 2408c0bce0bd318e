import { DependencyContainer, DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { LogServiceLevel } from '@/core/remote-logs/LogServiceLevel';
import { LogSource } from '@/core/remote-logs/LogSource';
import { isObject } from '@/core/utils/isObject';
import { RequestFailure } from '@/net/request/RequestFailure';
import type { MinigameEventsStore } from './MinigameEventsStore';

/** What went wrong, with what the server has said of it. */
export function failureText(error: unknown): string {
  const { data, headers } = (error instanceof RequestFailure && error.response) || {};
  const message = isObject(data) ? (data['message'] ?? '') : '';
  return `${String(error)}:${String(headers?.['status'] ?? '')}:${String(message)}`;
}

/** Follows sampled players on the server. */
export class EventLogs {
  constructor(
    private readonly store: MinigameEventsStore,
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  /** A function is called only where the entry is written. Its record also says which events there are. */
  readonly log = (source: LogSource, level: LogServiceLevel, data: unknown): void => {
    const payload = typeof data === 'function' ? () => this.withEvents(data()) : data;
    DependencyContainer.find(DomainStoreTypes.Log)?.log(source, level, payload);
  };

  private withEvents(data: unknown): unknown {
    if (!isObject(data)) return data;
    const { minigameEvents, minigameResourceEvent } = this.store;
    const minigameEvent = minigameEvents.map(({ challengeId }) => challengeId);
    return { ...data, challenge: { minigameEvent, resourceEvent: minigameResourceEvent?.challengeId } };
  }

  get isSamplingTileDrawn(): boolean {
    return DependencyContainer.find(DomainStoreTypes.Log)?.isLogAllowed(LogSource.MinigameDrawTiles) ?? false;
  }

  /** Something waits that could not be sent. */
  readonly pointsFailed = (error: unknown): void => {
    this.loggingService.error(this.store.name, `Error when flushing pending doobers earned: ${String(error)}`);
    this.log(LogSource.MinigamePlayTiles, LogServiceLevel.Error, () => ({
      error: failureText(error),
      isFlush: 'true',
      remainingDooberUpdates: this.store.pendingDoobersEarnedRequests,
    }));
  };
  readonly tilesFailed = (error: unknown): void => {
    this.loggingService.error(this.store.name, `Error when flushing pending game updates: ${String(error)}`);
    this.log(LogSource.MinigameDrawTiles, LogServiceLevel.Error, () => ({
      error: failureText(error),
      isFlush: 'true',
      remainingGameUpdates: [...this.store.pendingGameModelUpdateRequests.keys()],
    }));
  };
}
