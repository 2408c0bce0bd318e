import { count } from '@/core/analytics/count';
import type { CountWords } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';

const countCalendar = (words: CountWords) => count({ counter: 'daily_calendar', ...words });

const about = (kingdom: string) => (calendarId: string, days: number) =>
  countCalendar({ kingdom, phylum: calendarId, class: String(days) });

const aboutDay = (kingdom: string) => (calendarId: string, days: number, day: number, rewardId: string) =>
  countCalendar({ kingdom, phylum: calendarId, class: String(days), family: String(day), genus: rewardId });

/** How players meet and use the month's calendar. */
export class DailyLoginTaxonomy {
  static trackLocalReset = (
    isReset: boolean,
    previous: { readonly id: string | undefined; readonly day: number },
    newId: string,
  ) =>
    countCalendar({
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
    calendarId: string,
    days: number,
    currentDay: number,
    tappedDay: number,
    rewardId: string,
  ) =>
    countCalendar({
      kingdom: 'tapped_on_non_collectible',
      phylum: calendarId,
      class: String(days),
      family: String(currentDay),
      genus: rewardId,
      value: tappedDay,
    });

  static trackCollectedClient = (calendarId: string, days: number, day: number, rewardId: string, flag: boolean) =>
    countCalendar({
      kingdom: 'collected_client',
      phylum: calendarId,
      class: String(days),
      family: String(day),
      genus: rewardId,
      value: flag ? 1 : 0,
    });
}
