import { DependencyContainer, UtilTypes } from '@/core/container';
import { TaskScheduler } from '@/core/time/TaskScheduler';

/** Binds the task scheduler; board models are bound by the features that know them. */
export const registerUtils = (): void => {
  DependencyContainer.bind(UtilTypes.TaskScheduler, TaskScheduler);
};
