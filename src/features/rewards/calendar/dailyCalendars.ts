/*
 * Builds the fixed layout of the daily calendar from two tables: what each reward is, and which
 * reward comes on which day. A day's number follows from its place in the list, and its picture is
 * looked up in the reward table by id. The calendar has no month of its own, so one layout serves
 * under several calendar ids.
 */
import * as ids from '@/core/catalogue/productIds';

export interface CalendarDay {
  readonly day: number;
  /** The reward, for the analytics. */
  readonly id: string;
  readonly image_name: string;
  readonly is_milestone: boolean;
}

export interface DailyCalendar {
  readonly calendar_name: string;
  readonly calendar_days: readonly CalendarDay[];
  /** What comes after it is extra. */
  readonly last_official_day: number;
}

/** What each reward is, with its picture. The server gives the same. */
export const calendarRewards = {
  coins_5: ['pack_coins_small', ids.kMysteryBoxCoinProductId, 5],
  coins_10: ['pack_coins_small', ids.kMysteryBoxCoinProductId, 10],
  coins_15: ['pack_coins_medium', ids.kMysteryBoxCoinProductId, 15],
  coins_30: ['pack_coins_large', ids.kMysteryBoxCoinProductId, 30],
  heat_map: ['icon_powerup_hm_toolbox', ids.kStoreHeatMapProductId, 1],
  hindsight: ['icon_powerup_hs_toolbox', ids.kStoreHindsightProductId, 1],
  swap_plus: ['icon_powerup_sw_toolbox', ids.kStoreSwapPlusProductId, 1],
  word_finder: ['icon_powerup_wf_toolbox', ids.kStoreWordFinderProductId, 1],
  ticket: ['sc_ticket_small', ids.kSoloSeriesEnergyProductId, 1],
  bronze_box: ['mystery_box_bronze_02', 'lrm3_mystery_box_bronze_02', 1],
  silver_box: ['mystery_box_silver_05', 'lrm3_mystery_box_silver_05', 1],
  gold_box: ['mystery_box_gold_06', 'lrm3_mystery_box_gold_06', 1],
} as const satisfies Readonly<Record<string, readonly [image: string, product: string, quantity: number]>>;
/**
 * Taken from the table's own keys, so a day can't name a reward that the table lacks.
 */
type RewardId = keyof typeof calendarRewards;

/**
 * Returns its arguments as they are; it is there to check the ids and to keep each week on one
 * line.
 */
const week = (...others: readonly RewardId[]): readonly RewardId[] => others;
/**
 * The order is the calendar: moving an entry moves the reward to another day. Four weeks of seven
 * and three extra days make 31, enough for the longest month.
 */
const days: readonly RewardId[] = [
  ...week('coins_5', 'swap_plus', 'coins_5', 'heat_map', 'coins_10', 'ticket', 'bronze_box'),
  ...week('coins_5', 'hindsight', 'ticket', 'heat_map', 'coins_10', 'word_finder', 'bronze_box'),
  ...week('coins_10', 'swap_plus', 'coins_10', 'ticket', 'coins_15', 'hindsight', 'silver_box'),
  ...week('coins_10', 'heat_map', 'coins_15', 'word_finder', 'swap_plus', 'coins_15', 'gold_box'),
  ...week('heat_map', 'coins_30', 'word_finder'),
];

/**
 * Days 7, 14, 21 and 28 become milestones, and those are the places of the boxes above. A box
 * moved elsewhere would lose its mark.
 */
const kWeek = 7;
const kLastOfficialDay = 28;

/** The calendars that the app knows, by their layout. */
export const DailyCalendars: { readonly calendars: Readonly<Record<string, DailyCalendar>> } = {
  calendars: {
    '28_days_82_payout': {
      calendar_name: '',
      last_official_day: kLastOfficialDay,
      calendar_days: days.map((id, index) => ({
        day: index + 1,
        id,
        image_name: calendarRewards[id][0],
        is_milestone: (index + 1) % kWeek === 0,
      })),
    },
  },
};
