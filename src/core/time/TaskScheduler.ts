/** What `schedule` answers; `unschedule` takes it. */
export type TaskHandle = ReturnType<typeof setInterval>;

/** Runs work later, once or again and again. Tests put their own in its place. */
export class TaskScheduler {
  schedule(callback: () => unknown, interval: number, repeat = false): TaskHandle {
    return (repeat ? setInterval : setTimeout)(callback, interval);
  }

  /** Does nothing for a task that has run, or that was never scheduled. */
  unschedule(handle: TaskHandle | undefined): void {
    clearInterval(handle);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    TaskScheduler: TaskScheduler;
  }
}
