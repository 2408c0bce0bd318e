import { later, now } from './clock';
import { host } from './engine';

type Task = { work: unknown };
type Work = (isLate: boolean) => unknown;

/** Runs React's work: a task that answers a function goes on with it in the next turn. */
function schedule(_priority: number, work: Work): Task {
  const task: Task = { work };
  const run = () => {
    if (typeof task.work !== 'function') return;
    task.work = (task.work as Work)(false);
    later(run);
  };
  later(run);
  return task;
}

export function installScheduler(): void {
  host.nativeRuntimeScheduler = {
    unstable_scheduleCallback: schedule,
    unstable_cancelCallback: (task: Task) => void (task.work = undefined),
    unstable_shouldYield: () => false,
    unstable_requestPaint() {},
    unstable_now: now,
    unstable_getCurrentPriorityLevel: () => 3,
    unstable_ImmediatePriority: 1,
    unstable_UserBlockingPriority: 2,
    unstable_NormalPriority: 3,
    unstable_LowPriority: 4,
    unstable_IdlePriority: 5,
  };
}
