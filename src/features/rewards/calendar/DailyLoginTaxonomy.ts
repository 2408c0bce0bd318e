import type { CountRecord } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';

interface Counter {
  count(record: CountRecord): unknown;
}

const send = (analytics: Counter, words: Omit<CountRecord, 'counter'>) =>
  analytics.count({ counter: 'daily_calendar', ...words });

const about = (kingdom: string) => (analytics: Counter, calendarId: string, days: number) =>
  send(analytics, { kingdom, phylum: calendarId, class: String(days) });

const aboutDay =
  (kingdom: string) => (analytics: Counter, calendarId: string, days: number, day: number, rewardId: string) =>
    send(analytics, { kingdom, phylum: calendarId, class: String(days), family: String(day), genus: rewardId });

/** How players meet and use the month's calendar. */
export class DailyLoginTaxonomy {
  static trackLocalReset = (
    analytics: Counter,
    isReset: boolean,
    previous: { readonly id: string | undefined; readonly day: number },
    newId: string,
  ) =>
    send(analytics, {
      kingdom: 'user_data',
      phylum: isReset ? '1' : '0',
      class: previous.id,
      family: previous.day === 0 ? undefined : String(previous.day),
      genus: newId,
      value: 0,
      attribute: newId,
    });

  static trackCreatedNewCalendar = about('created_new_calendar');
  static trackViewed = about(Taxonomy.viewed);
  static trackStoreDeeplinkToStore = about('deep_link_to_store');
  static trackScrolled = about('scrolled');
  static trackCompletedFinalMilestone = aboutDay('completed_final_milestone');
  static trackCompletedAllBonus = aboutDay('completed_all_bonus');

  static trackTappedNonCollectable = (
    analytics: Counter,
    calendarId: string,
    days: number,
    currentDay: number,
    tappedDay: number,
    rewardId: string,
  ) =>
    send(analytics, {
      kingdom: 'tapped_on_non_collectible',
      phylum: calendarId,
      class: String(days),
      family: String(currentDay),
      genus: rewardId,
      value: tappedDay,
    });

  static trackCollectedClient = (
    analytics: Counter,
    calendarId: string,
    days: number,
    day: number,
    rewardId: string,
    flag: boolean,
  ) =>
    send(analytics, {
      kingdom: 'collected_client',
      phylum: calendarId,
      class: String(days),
      family: String(day),
      genus: rewardId,
      value: flag ? 1 : 0,
    });
}
