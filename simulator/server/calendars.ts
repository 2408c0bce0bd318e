/*
 * Keeps each player's place in the monthly reward calendar and pays out one day at a time.
 * progressOf makes a player's record when it is first asked for; calendarRecord shows it to the
 * app and claimDay moves it on. A box goes into the purse as a promise, other goods directly.
 */
import { nextPacificDay } from '@/core/time/pacificDay';
import { calendarRewards, DailyCalendars } from '@/features/rewards/calendar/dailyCalendars';
import { hasPast } from './people';
import type { Player } from './players';
import { purseOf } from './purses';
import { memory, now, type Scenario } from './service';

const kDay = 24 * 3600 * 1000;
const [layout, calendar] = Object.entries(DailyCalendars.calendars)[0]!;

interface Progress {
  readonly id: string;
  readonly day: number;
  /** In milliseconds. */
  readonly claimedAt: number;
}

/**
 * The month's English name in small letters and the layout's key, such as march_ and the key. A
 * new month thus gives a new id, which sets the count back to day 1.
 */
const thisMonth = () => `${new Date(now()).toLocaleDateString('en', { month: 'long' }).toLowerCase()}_${layout}`;

/** Those who have played for years have claimed every day up to yesterday. */
const begin = (playerId: number, scenario: Scenario): Progress =>
  scenario === 'newcomer' || !hasPast(playerId)
    ? { id: thisMonth(), day: 0, claimedAt: 0 }
    : { id: thisMonth(), day: new Date(now()).getDate() - 1, claimedAt: now() - kDay };

/**
 * The scenario is kept beside the Map because begin needs it later, when a player is first looked
 * up.
 */
const progress = memory(scenario => ({ scenario, of: new Map<number, Progress>() }));

function progressOf({ id }: Player): Progress {
  const { scenario, of } = progress.now;
  const known = of.get(id) ?? begin(id, scenario);
  of.set(id, known);
  return known;
}

export const calendarRecord = (player: Player) => {
  const { id, day, claimedAt } = progressOf(player);
  return { calendar_id: id, calendar_progress: day, last_claimed_timestamp: Math.floor(claimedAt / 1000) };
};

/** Pays a day, once and in its turn. Says what is wrong where it cannot. */
export function claimDay(player: Player, id: unknown, day: unknown): object | string {
  const { id: lastId, day: lastDay, claimedAt } = progressOf(player);
  // After day 11 of the same calendar comes 12; any other id starts at 1, and the next check then
  // refuses it unless it is this month's.
  const next = id === lastId ? lastDay + 1 : 1;
  const record = calendar.calendar_days[next - 1];
  // The comparison is strict, so a day sent as the text '12' is refused. A missing record means
  // that the calendar has no such day.
  if (id !== thisMonth() || day !== next || !record) return 'It is not the turn of this day';
  if (nextPacificDay(claimedAt) > now()) return 'Today’s reward has been given out';
  progress.now.of.set(player.id, { id: thisMonth(), day: next, claimedAt: now() });

  const purse = purseOf(player);
  const [, product, quantity] = calendarRewards[record.id as keyof typeof calendarRewards];
  const isBox = product.includes('mystery_box_') && product.startsWith('lrm3_');
  // A box is only promised, since its contents are not known yet; the answer therefore lists no
  // products for it.
  if (isBox) purse.promise('daily_login', product);
  else purse.add(product, quantity);
  return {
    coin_balance: purse.coins,
    updated_at: new Date(now()).toISOString(),
    data: { coin_products_granted: isBox ? [] : [{ product_identifier: product, quantity }] },
  };
}
