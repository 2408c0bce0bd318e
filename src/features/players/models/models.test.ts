/*
 * Runs the player models through whole updates and checks what can be read from them afterwards:
 * names, picture addresses, time away, anniversaries, merged profiles and figures. Records go in
 * through the models' own update methods, as they would from a server, and the getters are
 * compared with worked results. Tests of names and pictures share one builder of users, while the
 * calendar tests run under a fixed clock. Several tests keep one model through a row of calls, so
 * the order of those calls is part of what they check.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { CurrentUserModel } from './CurrentUserModel';
import { FacebookUserModel } from './FacebookUserModel';
import { ProfileModel, type ProfileRecord } from './ProfileModel';
import { RivalryStatsModel } from './RivalryStatsModel';
import { StatsModel } from './StatsModel';
import { UserModel } from './UserModel';

/**
 * What is known of a player decides which sources the user gets. An empty `profile` or `friend`
 * still creates that source, which differs from leaving it out.
 */
type Known = {
  readonly name?: string;
  readonly profile?: ProfileRecord;
  readonly friend?: { readonly first_name?: string; readonly last_name?: string; readonly name?: string };
};

/**
 * Builds player 7 with just the sources that are given. The optional calls do nothing where a
 * source was left out, and a friend has the id 5 unless the record brings another.
 */
function userOf({ name = '', profile, friend }: Known): UserModel {
  const user = new UserModel();
  Object.assign(user, { id: 7, name });
  if (profile) user.updateProfile(new ProfileModel());
  user.profile?.update(profile ?? {});
  if (friend) user.facebookUserModel = new FacebookUserModel();
  user.facebookUserModel?.update({ id: '5', ...friend });
  return user;
}

describe('the names of a player', () => {
  const full = (firstName: string, lastName = '') => ({ profile: { firstName, lastName } });

  // The columns after the input follow the order of the getters read below. Ann Marie Smith shows
  // the differences: the short form keeps the first word and the initial of the second, "Ann M.",
  // while the board keeps the whole first name, "Ann Marie S.". The 𝒵 takes two UTF-16 units, so
  // an initial cut by index would break it in half.
  it.each<[Known, display: string, whole: string, short: string, onBoard: string, initial: string]>([
    [full('Ann'), 'Ann', 'Ann', 'Ann', 'Ann', 'A'],
    [full('Ann Marie', 'Smith'), 'Ann Marie S', 'Ann Marie Smith', 'Ann M.', 'Ann Marie S.', 'A'],
    [full('  ann ', ' smith'), 'ann S', 'ann smith', 'ann S.', 'ann S.', 'A'],
    [full('', 'Smith'), '', 'Smith', 'Smith', 'Smith', ''],
    [{ name: 'wordowl', profile: {} }, 'wordowl', 'wordowl', 'wordowl', 'wordowl', 'W'],
    [{ name: 'x', friend: { first_name: 'Éva', last_name: '𝒵ed' } }, 'Éva 𝒵', 'Éva 𝒵ed', 'Éva 𝒵.', 'Éva 𝒵.', 'É'],
    [{ name: 'x', friend: { name: 'Ann Lee' } }, 'x', 'Ann Lee', 'Ann L.', 'Ann L.', 'X'],
    [{}, '', ' ', ' ', ' ', ''],
  ])('%j', (known, ...names) => {
    const user = userOf(known);
    const { displayName, unsafeFullDisplayName, shortenedDisplayName, gameboardDisplayName, firstInitial } = user;
    expect([displayName, unsafeFullDisplayName, shortenedDisplayName, gameboardDisplayName, firstInitial]).toEqual(
      names,
    );
  });
});

// Goes down the sources in order of preference: the image of the profile, the picture in the
// Facebook record, then the template filled with the Facebook id. A profile without either gives
// null, and a player with no source at all gets the game server's address for id 7.
it('finds the picture of a player', () => {
  const urlOf = (known: Known, pictureUrl?: string) => {
    const user = userOf(known);
    // This second update also changes the id to one with slashes, which must not show up in the
    // result because the picture's own address is preferred. The assertion needs a `friend` in the
    // same case.
    if (pictureUrl) user.facebookUserModel!.update({ id: '5/../6', picture: { data: { url: pictureUrl } } });
    return user.getImageUrl(50, 'https://graph.example/%1$s/picture?width=%2$s');
  };
  // A width of 50 was asked for, yet 64 is expected, since sizes are raised to a step that
  // pictures come in. The height is expected even though the template has a place for the width
  // alone.
  const size = 'width=64&height=64';
  expect([
    urlOf({ profile: { image: 'https://a.example/b.png' }, friend: {} }),
    urlOf({ profile: {}, friend: {} }, 'https://c.example/d'),
    urlOf({ profile: {}, friend: {} }),
    urlOf({ profile: {} }),
    urlOf({}),
  ]).toEqual([
    `https://a.example/b.png?${size}`,
    `https://c.example/d?${size}`,
    `https://graph.example/5/picture?${size}`,
    null,
    expect.stringMatching(/users\/profile_picture\?id=7&width=64&height=64$/),
  ]);
});

describe('on a day of the calendar', () => {
  // Months count from 0, so this is noon on 29 February 2028, local time. The leap day lets the
  // anniversary test use a date that most years lack.
  beforeEach(() => void vi.useFakeTimers({ now: new Date(2028, 1, 29, 12) }));
  afterEach(() => void vi.useRealTimers());

  // The limit of 14 days is inclusive: noon on 15 February is exactly 14 days back and still
  // "Current", one minute earlier is "Lapser". Without a move the player is "New", even with a
  // last action in 2020. The same player is used throughout, so each call must also replace the
  // type left by the one before.
  it('tells how long the player has been away', () => {
    const player = new CurrentUserModel();
    const typeAfter = (lastAction: Date | null, hasMadeMove = true) => {
      player.updateCurrentUserType(lastAction, 14, hasMadeMove);
      return player.type;
    };
    expect(player.type).toBe('Unknown');
    expect([
      typeAfter(new Date(2028, 1, 15, 12)),
      typeAfter(new Date(2028, 1, 15, 11, 59)),
      typeAfter(new Date(2020, 0, 1), false),
    ]).toEqual(['Current', 'Lapser', 'New']);
  });

  // Years count on the matching day alone: 29 February 2024 gives 4, while 28 February 2024 gives
  // 0 although more than four years have passed. A profile created today gives 0 as well, and so
  // does a time that cannot be read.
  it('counts the years of a profile on its own day', () => {
    const anniversary = (creationTime: unknown) => {
      const profile = new ProfileModel();
      profile.update({ creationTime });
      return profile.anniversary;
    };
    const days = [new Date(2024, 1, 29), new Date(2028, 1, 29), new Date(2024, 1, 28)].map(date => date.getTime());
    expect([...days, 'nonsense', undefined].map(anniversary)).toEqual([4, 0, 0, 0, 0]);
  });
});

// The four updates build on each other. The image 5 is no text, so "a" stays; the new zip joins
// the city instead of replacing the location; the answer to a put comes in snake case. In the last
// update a blank first name empties the field, whereas a country code of 7 and a city that is an
// object are ignored.
it('takes over what players and the account service change of a profile', () => {
  const profile = new ProfileModel();
  profile.update({ firstName: ' Ann ', location: { city: 'Bern', zip: '3000' }, image: 'a', other: 1 });
  profile.updateWithFields({ image: 5, email: 'ann@lorimo.test', location: { zip: '3001' } });
  profile.updateWithPutResponse({ profile: { first_name: ' Anna ', gender: '', city: 'Thun', country_code: 'ch' } });
  profile.update({ firstName: '   ', lastName: '', location: { countryCode: 7, city: {} } });
  const { firstName, image, email, location, gender } = profile;
  expect({ firstName, image, email, location, gender }).toEqual({
    firstName: '',
    image: 'a',
    email: 'ann@lorimo.test',
    location: { city: 'Thun', zip: '3001', countryCode: 'ch' },
    gender: '',
  });
  // The email is held in memory but must stay out of the serialised profile.
  expect(JSON.stringify(profile)).not.toContain('@');
});

describe('the figures of a player', () => {
  const figuresOf = (record: object) => {
    const stats = new StatsModel();
    stats.update(record);
    return stats;
  };
  const games = (winCount: number, lossCount: number, tieCount: number) =>
    figuresOf({ winLossCount: { winCount, lossCount, tieCount } });

  it('leave ties out of the games won', () => {
    // One win and two losses make 33.3 percent, rounded up to 34, while the five ties count only
    // towards the 8 games. 7 of 25 guards the rounding: 7 / 25 * 100 comes out slightly above 28
    // in floating point and would round up to 29. Without wins or losses the result must be 0, not
    // NaN.
    const results = [games(1, 2, 5), games(0, 0, 3), games(7, 18, 0), figuresOf({})];
    expect(results.map(stats => [stats.percentageGamesWon, stats.totalGamesPlayed])).toEqual([
      [34, 8],
      [0, 3],
      [28, 25],
      [0, 0],
    ]);
  });

  it('come with graphs', () => {
    // JavaScript lists whole-number keys first and in ascending order, then the others, so the
    // values come as 2, 10, x: 1, 3, 12.5.
    const graph = { x: 12.5, 10: 3, 2: 1 };
    const stats = figuresOf({ averageMoveScore: 0, moveScoreGraph: graph, moveScoreGraphLastMonth: null });
    // With an average of 0 the fixed figure is taken from the graph, whose 12.5 becomes "13".
    // Without a graph it is "0".
    expect([stats.moveScoreGraphValues, stats.averageMoveScoreFixed]).toEqual([[1, 3, 12.5], '13']);
    expect([stats.moveScoreGraphLastWeekValue, figuresOf({}).averageMoveScoreFixed]).toEqual([undefined, '0']);
  });

  it('hold one record against each opponent', () => {
    const stats = new StatsModel();
    const record = { wins: 1, losses: 2, ties: 3, streak: 4, streak_deadline: 5 };
    // The id arrives once as text and once as a number, and both must land in the same entry. The
    // later record wins, so the total is 9 + 2 + 3 = 14.
    stats.updateRivalryStats([
      { ...record, userId: '42' },
      { ...record, userId: 42, wins: 9 },
    ]);
    const known = stats.rivalryStats.get(42);
    expect([stats.rivalryStats.size, known?.totalGamesPlayedWithCurrentPlayer]).toEqual([1, 14]);
    // Asking for a known opponent returns the same object, but brought up to date: wins go from 9
    // back to 1, as the comparison with a new model shows.
    expect(stats.getOrCreateRivalryStat(42, { ...record, userId: 42 })).toBe(known);
    expect(known).toEqual(new RivalryStatsModel({ ...record, userId: 42 }));
    // An absent list must not throw. Pruning then keeps just the ids in the set, and 42 is not
    // among them.
    stats.updateRivalryStats(undefined);
    stats.pruneRivalries(new Set([7]));
    expect(stats.rivalryStats.size).toBe(0);
  });
});
