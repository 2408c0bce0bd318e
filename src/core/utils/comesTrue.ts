import { when } from 'mobx';

/** Whether it comes true within so many milliseconds. Then nobody watches it any more. */
export const comesTrue = (condition: () => boolean, limit: number): Promise<boolean> =>
  when(condition, { timeout: Math.max(limit, 0) }).then(
    () => true,
    () => false,
  );
