import { DependencyContainer } from '@/core/container/DependencyContainer';
import { UtilTypes } from '@/core/container/UtilTypes';
import { TaskScheduler } from '@/core/time/TaskScheduler';

/** Binds the task scheduler; board models are bound by the features that know them. */
export const registerUtils = (): void => {
  DependencyContainer.bind(UtilTypes.TaskScheduler, TaskScheduler);
};
