import { loc } from '@/core/text/loc';
import { calendarRewards } from './dailyCalendars';

const rewards = new Map(Object.entries(calendarRewards));

/** What a day of the calendar brings: "5 coins", "Silver box". */
export function nameOfReward(id: string): string {
  const [, product = '', quantity = 1] = rewards.get(id) ?? [];
  const name = loc(product, { count: quantity });
  return quantity > 1 ? `${quantity} ${name}` : name;
}
