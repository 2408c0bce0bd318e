import { observable, runInAction } from 'mobx';
import { expect, it } from 'vitest';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { GuildsLeaderboardUtils } from '@/features/clubs';
import { readLeagueConfig } from '../models/leagueConfig';
import { isRow, type LeagueRow, LeagueRows, withZones } from './LeagueRows';

/**
 * Writes a board as one string, ranks as numbers and zone lines as their own words, so that a
 * whole layout fits in one expectation.
 */
const draw = (count: number, up: number, down: number) =>
  withZones(
    Array.from({ length: count }, (_, index) => ({ rank: index + 1 }) as LeagueRow),
    up,
    down,
  )
    .map(item => (isRow(item) ? item.rank : item))
    .join(' ');

it('draws lines between clubs that go up, stay and go down', () => {
  expect(draw(8, 3, 2)).toBe('1 2 3 up 4 5 6 down 7 8');
  // The zones overlap here: three of four clubs go up, which leaves one for the two places that go
  // down. Going up wins, and the lines stand side by side.
  expect(draw(4, 3, 2)).toBe('1 2 3 up down 4');
  // With more places than clubs everyone goes up, and no line is drawn for a zone that is left
  // empty.
  expect(draw(3, 5, 5)).toBe('1 2 3 up');
  expect(draw(1, 0, 5)).toBe('down 1');
  expect(draw(1, 0, 0)).toBe('1');
  expect(draw(0, 5, 5)).toBe('');
});

it('waits until all clubs of a board are known, and for none that joins it later', () => {
  DependencyContainer.override(ServiceTypes.LocalStorage, { samePlayer: () => () => false } as never);
  const board = (id: string, plids: readonly number[]) => ({ id, users: plids.map(plid => ({ plid })) });
  // `deep: false` stores the clubs as they are. Club 1 is known from the start, club 2 is not.
  const known = observable.map<number, object>([[1, {}]], { deep: false });
  const league = observable({
    currentGuildLeaderboard: board('first', [1, 2]),
    promotionZone: () => 0,
    demotionZone: () => 0,
  });
  const rows = new LeagueRows(league as never, { getGuild: (id: number) => known.get(id) } as never, {} as never);
  const stop = rows.follow();
  const look = () => [rows.isLoading, rows.items.length];
  // One of two clubs is known: its row is there already, but the board still counts as loading.
  expect(look()).toEqual([true, 1]);
  runInAction(() => known.set(2, {}));
  expect(look()).toEqual([false, 2]);
  runInAction(() => (league.currentGuildLeaderboard = board('first', [1, 2, 3])));
  // Club 3 joins the same board id and is unknown. Loading does not start again, and no row
  // appears for it.
  expect(look()).toEqual([false, 2]);
  runInAction(() => (league.currentGuildLeaderboard = board('second', [1, 4])));
  // A new board id starts the waiting afresh: club 1 is known, club 4 is not.
  expect(look()).toEqual([true, 1]);
  stop();
});

it('knows tiers whose ids say more than their league and number', () => {
  const tiers = ['guilds-gold-3', 'guilds-gold-4-summer', 'gold', 5];
  // Ids with a suffix are kept whole, while an id without a number and a value that is no string
  // are dropped.
  expect(readLeagueConfig({ tiers }).tiers).toEqual(['guilds-gold-3', 'guilds-gold-4-summer']);
  expect(GuildsLeaderboardUtils.getTierLeagueString('guilds-gold-4-summer')).toBe('Tier IV');
});
