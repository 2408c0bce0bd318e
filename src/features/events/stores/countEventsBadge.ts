import type { ExplainedValue } from '@/core/explained/ExplainedValue';
import { ExplainedNumberValueFactory } from '@/core/explained/ExplainedNumberValueFactory';
import { kDayInMillis, kHourInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { ConfigStore } from '@/core/config/ConfigStore';
import { type InGameEventsSection, InGameEventsSectionStatus } from '../models/InGameEventsSection';

const { New, NewEvent, NewUpdate, ViewResult } = InGameEventsSectionStatus;
const newStatuses: readonly string[] = [New, NewEvent, NewUpdate];

interface Visits {
  readonly isReady: boolean;
  readonly configStore: Pick<ConfigStore, 'getBoolean' | 'getNumber'>;
  /** Nothing while nobody is signed in. */
  readonly accountStart: number | undefined;
  readonly lastViewedTimeMs: number;
  readonly sections: readonly InGameEventsSection[];
}

/** The number on the tab. Observable, once a minute. */
export function countEventsBadge(visits: Visits): ExplainedValue<number> {
  const sum = new ExplainedNumberValueFactory();
  if (!visits.isReady) sum.addValue({ value: 0, explanation: 'InGameEventsUIStore is not initialized yet' });
  else if (visits.configStore.getBoolean('EventsTabCountsNewEvents')) addNewEvents(sum, visits);
  else addLongAbsence(sum, visits);
  return sum.create();
}

function addNewEvents(sum: ExplainedNumberValueFactory, { accountStart, configStore, sections }: Visits): void {
  const now = TimeUtils.serverNow(kMinuteInMillis);
  const coolDown = configStore.getNumber('EventsTabNewUserBadgeCoolDownInHours');
  const isOldEnough = accountStart !== undefined && accountStart <= now - coolDown * kHourInMillis;
  if (!isOldEnough)
    return sum.addValue({ value: 0, explanation: `The account must be ${coolDown} hour(s) old for a badge` });
  const lifeTime = configStore.getNumber('EventsTabBadgeTTLInHours') * kHourInMillis;
  const countOf = (statuses: readonly string[]) =>
    sections.filter(({ startedAt, status }) => statuses.includes(status) && startedAt + lifeTime > now).length;
  sum.addValue({ value: countOf(newStatuses), explanation: 'New, unseen event(s)' });
  sum.addValue({ value: countOf([ViewResult]), explanation: 'View results event(s)' });
}

function addLongAbsence(sum: ExplainedNumberValueFactory, { lastViewedTimeMs }: Visits): void {
  const isAway = TimeUtils.serverNow(kMinuteInMillis) - lastViewedTimeMs > kDayInMillis;
  sum.addValue({
    value: isAway ? 1 : 0,
    explanation: isAway ? 'Last visited Events tab more than 1 day ago' : 'Events tab visited in the last 24 hours',
  });
}
