import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { kDayInMillis, kHourInMillis } from '@/core/time/TimeConstants';
import type { GameModel } from '../models/GameModel';
import { FirstWeek, type Meeting } from './FirstWeek';

const kMorning = new Date(2026, 2, 10, 9).getTime();

beforeEach(() => void vi.useFakeTimers({ now: kMorning }));
afterEach(() => void vi.useRealTimers());

interface Player {
  /** Days since they have joined. */
  readonly joined: number;
  readonly level?: number;
  /** Hours since each of their games has ended. */
  readonly ends?: readonly number[];
  readonly wins?: number;
}

function weekOf({ joined, level = 1, ends = [], wins = 0 }: Player): FirstWeek {
  const startDate = new Date(kMorning - joined * kDayInMillis);
  const games = ends.map(
    (hours, index) => ({ id: index + 1, lastGameActionTime: kMorning - hours * kHourInMillis }) as GameModel,
  );
  return new FirstWeek(
    { finishedGames: games },
    { loggedInUser: { isOnFirstDay: joined < 1, level, startDate } as never },
    { loggedInUserStats: { winLossCount: { winCount: wins, lossCount: 0, tieCount: 0 } } as never },
  );
}

const places: readonly Meeting[] = ['Cards', 'Goals', 'Carousel', 'News', 'SecondCard', 'ThirdCard'];
const badges = ['Inbox', 'Events', 'Clubs'] as const;
const shownTo = (player: Player) => {
  const week = weekOf(player);
  return [...places.filter(thing => week.hasMet(thing)), ...badges.filter(thing => week.mayCount(thing))].join(' ');
};

const kAll = 'Cards Goals Carousel News SecondCard ThirdCard Inbox Events Clubs';

it('brings one new thing a day after the first, and leaves everybody else alone', () => {
  const days = Array.from({ length: 15 }, (_, joined) => shownTo({ joined, wins: 9 }));
  expect(days).toEqual([
    '',
    'Cards',
    'Cards Goals',
    'Cards Goals Events',
    'Cards Goals Clubs',
    'Cards Goals Inbox',
    'Cards Goals Carousel',
    'Cards Goals Carousel News',
    'Cards Goals Carousel News SecondCard',
    'Cards Goals Carousel News SecondCard Inbox',
    'Cards Goals Carousel News SecondCard Inbox',
    'Cards Goals Carousel News SecondCard Inbox Events',
    'Cards Goals Carousel News SecondCard ThirdCard Inbox Events',
    'Cards Goals Carousel News SecondCard ThirdCard Inbox Events Clubs',
    'Cards Goals Carousel News SecondCard ThirdCard Inbox Events Clubs',
  ]);
  expect(shownTo({ joined: 2, level: 5 })).toBe(kAll);
  expect(shownTo({ joined: 400, ends: [1, 2, 3] })).toBe(kAll);
});

it('leaves the player alone in the first game, to its last page, and in all of the first day', () => {
  const isAlone = (player: Player) => weekOf(player).leavesAlone(1);
  expect([
    isAlone({ joined: 0 }),
    isAlone({ joined: 0, ends: [1, 0], wins: 1 }),
    isAlone({ joined: 3 }),
    isAlone({ joined: 3, ends: [0], wins: 1 }),
  ]).toEqual([true, true, true, true]);
  expect([
    isAlone({ joined: 1, ends: [1, 0] }),
    isAlone({ joined: 1, wins: 1 }),
    isAlone({ joined: 90, level: 5 }),
  ]).toEqual([false, false, false]);
});

it('begins once the first games are over, however long they take', () => {
  expect(shownTo({ joined: 9, ends: [30, 60] })).toBe('');
  expect(shownTo({ joined: 9, ends: [1, 30, 60] })).toBe('');
  expect(shownTo({ joined: 9, ends: [1, 30, 60, 70] })).toBe('Cards');
});
