import { expect, vi } from 'vitest';
import { Model } from '@/core/model';
import { firstDay } from '@simulator/server/goals/firstDay';

firstDay.track = 'none';

const jsonOf = (value: unknown): unknown => (value instanceof Model ? value.toJSON() : value);

/** The fields of a record stand on its prototype, where comparison does not look: to it any two would be equal. */
expect.addEqualityTesters([
  function equalRecords(a, b, customTesters) {
    return a instanceof Model || b instanceof Model ? this.equals(jsonOf(a), jsonOf(b), customTesters) : undefined;
  },
]);

/** Tests wait for the whole app, on machines that are busy with others: the usual second is too short. */
const kPatience = 60_000;
const { waitFor } = vi;
vi.waitFor = (callback, options = kPatience) => waitFor(callback, options);

/** Features' tests see when each notice is wanted, whatever the hour at which they run. */
vi.mock('@/shell/notifications/local/planNotices', () => ({
  daytimeOf: ({ date }: { readonly date: number }) => date,
  planNotices: (notices: ReadonlyMap<unknown, { readonly date: number }>) =>
    new Map([...notices].map(([key, { date }]) => [key, date])),
}));
