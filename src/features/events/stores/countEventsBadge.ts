import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { ExplainedNumberValueFactory } from '@/core/explained/ExplainedNumberValueFactory';
import type { ExplainedValue } from '@/core/explained/ExplainedValue';
import { kDayInMillis, kHourInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { type InGameEventsSection, InGameEventsSectionStatus } from '../models/InGameEventsSection';
import type { InGameEventsUIStore } from './InGameEventsUIStore';

const { New, NewEvent, NewUpdate, ViewResult } = InGameEventsSectionStatus;
const newStatuses: readonly string[] = [New, NewEvent, NewUpdate];

/** The number on the tab. Observable, once a minute. */
export function countEventsBadge(store: InGameEventsUIStore): ExplainedValue<number> {
  const sum = new ExplainedNumberValueFactory();
  if (!store.initialized) sum.addValue({ value: 0, explanation: 'InGameEventsUIStore is not initialized yet' });
  else if (store.useNewBadging) addNewEvents(sum, store);
  else addLongAbsence(sum, store);
  return sum.create();
}

function addNewEvents(sum: ExplainedNumberValueFactory, store: InGameEventsUIStore): void {
  const { accountStart, badgeTTL, newUserBadgeCoolDown, sections } = store;
  const now = TimeUtils.serverNow(kMinuteInMillis);
  const isOldEnough = accountStart !== undefined && accountStart <= now - newUserBadgeCoolDown;
  if (!isOldEnough) {
    const hours = newUserBadgeCoolDown / kHourInMillis;
    return sum.addValue({ value: 0, explanation: `The account must be ${hours} hour(s) old for a badge` });
  }
  const isFresh = ({ startedAt }: InGameEventsSection) => startedAt + badgeTTL > now;
  const isItsTurn = DependencyContainer.find(DomainStoreTypes.Game)?.firstWeek.mayCount('Events') ?? true;
  const countOf = (statuses: readonly string[]) =>
    sections.filter(section => statuses.includes(section.status) && isFresh(section)).length;
  sum.addValue({ value: isItsTurn ? countOf(newStatuses) : 0, explanation: 'New, unseen event(s)' });
  sum.addValue({ value: countOf([ViewResult]), explanation: 'View results event(s)' });
}

function addLongAbsence(sum: ExplainedNumberValueFactory, { lastViewedTimeMs }: InGameEventsUIStore): void {
  const isAway = TimeUtils.serverNow(kMinuteInMillis) - lastViewedTimeMs > kDayInMillis;
  sum.addValue({
    value: isAway ? 1 : 0,
    explanation: isAway ? 'Last visited Events tab more than 1 day ago' : 'Events tab visited in the last 24 hours',
  });
}
