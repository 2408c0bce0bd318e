import { expect, it } from 'vitest';
import { mayInterrupt } from './mayInterrupt';
import { PopupGroup } from './PopupGroup';

/** A day of one month and an hour of the device's clock; nothing stands for never. */
const at = (time: string): number => {
  const [day = 1, hour = 0, minute = 0] = time.split(/[ :]/).map(Number);
  return time ? new Date(2030, 0, day, hour, minute).getTime() : 0;
};

it.each([
  { who: 'somebody who has heard nothing yet', now: '20 9:00', expected: 'Answer Owed News Request' },
  { who: 'a newcomer', isNewcomer: true, now: '20 9:00', expected: 'Answer Owed' },
  { who: 'somebody who has heard the day’s news', lastNews: '20 0:10', now: '20 23:50', expected: 'Answer Owed' },
  { who: 'somebody who was asked today', lastRequest: '20 0:10', now: '20 23:50', expected: 'Answer Owed' },
  { who: 'somebody who plays past midnight', lastNews: '19 23:50', now: '20 0:10', expected: 'Answer Owed' },
  {
    who: 'somebody who is back the next morning',
    lastNews: '19 23:50',
    now: '20 7:00',
    expected: 'Answer Owed News Request',
  },
  { who: 'somebody who was asked this week', lastRequest: '13 9:01', now: '20 9:00', expected: 'Answer Owed News' },
  {
    who: 'somebody who was asked last week',
    lastRequest: '13 9:00',
    now: '20 9:00',
    expected: 'Answer Owed News Request',
  },
])('$who is told: $expected', ({ isNewcomer = false, lastNews = '', lastRequest = '', now, expected }) => {
  const player = { isNewcomer, lastNews: at(lastNews), lastRequest: at(lastRequest) };
  const groups = Object.values(PopupGroup).filter(group => mayInterrupt(group, player, at(now)));
  expect(groups.join(' ')).toBe(expected);
});
