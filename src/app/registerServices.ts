import { DependencyContainer } from '@/core/container/DependencyContainer';
import { setFailedInitReporter } from '@/core/container/InjectableBase';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { EventEmitterService } from '@/core/events/EventEmitterService';
import { LoggingService } from '@/core/logging/LoggingService';
import { SoundService } from '@/core/sound/SoundService';

/** Binds the services of the shared rooms; a feature's own are bound by the feature. */
export const registerServices = (): void => {
  DependencyContainer.bind(ServiceTypes.EventEmitter, EventEmitterService)
    .bind(ServiceTypes.Logging, LoggingService)
    .bind(ServiceTypes.Sound, SoundService);

  setFailedInitReporter((name, error) => DependencyContainer.get(ServiceTypes.Logging).error(`${name} init`, error));
};
