import { DependencyContainer } from '@/core/container/DependencyContainer';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { EventEmitterService } from '@/core/events/EventEmitterService';
import { LoggingService } from '@/core/logging/LoggingService';

/** What the shared controls ask the container for. */
export function bindStandIns(): void {
  DependencyContainer.bind(ServiceTypes.Logging, LoggingService).bind(ServiceTypes.EventEmitter, EventEmitterService);
}
