import { autorun, observable, runInAction } from 'mobx';
import { Dimensions } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kDayInMillis, kHourInMillis } from '@/core/time/TimeConstants';
import { type GameModel, type GameStore, MoveType } from '@/features/games';
import { kHeldRoomStore, type HeldRoomStore } from '@/ui/layout/HeldRoomStore';
import { drawSections, layoutOf } from '../controls/ListLayout';
import { featureSections } from '../slots';
import type { GameListStore } from '../stores/GameListStore';
import { GameListSectionData } from './GameListSectionData';
import type { GameListSectionType } from './GameListSectionType';

const kNow = Date.parse('2026-03-10T12:00:00Z');
const held: Record<string, number> = {};
const store = observable({ initialized: true, games: [] as GameModel[] }, {}, { deep: false });
/** What the player has met in the game. */
const met = observable.set(['Cards', 'SecondCard', 'ThirdCard']);

const phone = { width: 390, height: 844, scale: 3, fontScale: 1 };
let window = phone;

beforeEach(() => {
  vi.useFakeTimers({ now: kNow });
  window = phone;
  vi.spyOn(Dimensions, 'get').mockImplementation(() => window);
  runInAction(() => (store.games = []));
  const firstWeek = { hasMet: (thing: string) => met.has(thing) } as GameStore['firstWeek'];
  const answers = { firstWeek, isGameOutOfSync: () => false, isGameSupported: () => true };
  DependencyContainer.override(DomainStoreTypes.Game, Object.assign(store, answers));
  DependencyContainer.override(ScreenStoreTypes.GameList, { areResultsOpen: false } as GameListStore);
  DependencyContainer.override(kHeldRoomStore, { heldHeight: (type: string) => held[type] ?? 0 } as HeldRoomStore);
});

/** A game whose last move was made so many hours ago. */
function game(id: number, hours: number, fields: object = {}): GameModel {
  const lastGameActionTime = kNow - hours * kHourInMillis;
  const usual = {
    id,
    hasValidUsers: true,
    moves: [{}],
    opponent: { id: 102, vantrel_account_id: 9102 },
    lastMoveType: MoveType.Play,
    lastGameActionTime,
    moveExpirationTime: lastGameActionTime + kDayInMillis,
  };
  return observable({ ...usual, ...fields }, {}, { deep: false }) as unknown as GameModel;
}
const over = (lastMoveType = MoveType.GameOver) => ({ isGameOver: true, lastMoveType });
const own = { isLocalPlayersTurn: true };

const idsIn = (...args: Parameters<GameListSectionData['getSections']>) =>
  new GameListSectionData().getSections(...args).map(({ data, type }) => [type, ...data.map(({ id }) => id)]);
const put = (...games: GameModel[]) => runInAction(() => (store.games = games));

it('puts each game where the player looks for it', () => {
  put(
    game(1, 5, own),
    game(2, 9, own),
    game(3, 8),
    game(4, 1),
    game(5, 1, { moves: [] }),
    game(6, 2, over(MoveType.Resign)),
    game(7, 3, over()),
    game(8, 24, over()),
    game(9, 4, { ...over(), hasPlayerSeenGameOver: true }),
    game(10, 1, { ...own, isHiddenByUser: true }),
  );
  const expected = [
    ['Results', 7, 6],
    ['YourTurn', 2, 1],
    ['TheirTurn', 4, 3],
    ['CompletedGames', 9, 8],
  ];
  expect(idsIn()).toEqual(expected);
  expect(idsIn(undefined, undefined, ['TheirTurn', 'Results'])).toEqual([expected[2], expected[0]]);
  expect(idsIn(undefined, ({ id }) => id === 3)).toEqual([['TheirTurn', 3]]);
});

it('shows ten results at most, and invites only a player without any game', () => {
  expect(idsIn()).toEqual([['EmptyFiller']]);
  put(...Array.from({ length: 11 }, (_, index) => game(index + 1, 1, over())));
  expect(idsIn().map(([type, ...ids]) => [type, ids.length])).toEqual([
    ['Results', 10],
    ['CompletedGames', 1],
  ]);
});

it('folds results while a game waits, on the card of the news, until the player opens them', () => {
  const gameList = observable({ areResultsOpen: false });
  DependencyContainer.override(ScreenStoreTypes.GameList, gameList as GameListStore);
  const results = [game(7, 3, over()), game(8, 3, over())];
  const drawn = () =>
    drawSections(new GameListSectionData().getSections()).flatMap(({ type, data, folded, headerHeight }) =>
      type === 'Results' ? [data.length, folded?.length ?? 0, headerHeight] : [],
    );
  put(game(1, 5), ...results);
  expect(drawn()).toEqual([2, 0, 60]);
  put(game(1, 5, own), ...results);
  expect(drawn()).toEqual([0, 2, 56]);
  held.FeatureCarousel = 56;
  expect(drawn()).toEqual([0, 2, 44]);
  delete held.FeatureCarousel;
  runInAction(() => (gameList.areResultsOpen = true));
  expect(drawn()).toEqual([2, 0, 52]);
});

it('brings the rows of games closer where many wait, and on narrow screens', () => {
  const heights = () => drawSections(new GameListSectionData().getSections())[0]?.offsets[1];
  const games = [1, 2, 3, 4].map(id => game(id, 5, own));
  put(...games.slice(1));
  expect(heights()).toBe(132);
  put(...games);
  expect(heights()).toBe(116);
  window = { ...phone, width: 320 };
  expect(heights()).toBe(104);
});

it('has room for three cards that wait for the player, and for others while no game does', () => {
  const cards = observable.map<GameListSectionType, boolean>([
    ['SoloChallengeCreateYourTurn', true],
    ['MOTD', true],
    ['QuickPlayEvents', false],
    ['DailyChallenge', false],
    ['WeeklyChallenge', true],
  ]);
  for (const type of [...cards.keys(), 'TieredReferrals'] as const) {
    const isWaiting = () => cards.get(type) === true;
    featureSections.register({
      type: type as never,
      isShown: () => cards.has(type),
      isWaiting,
      Cell: () => null,
      height: 100,
    });
  }
  const shown = () => idsIn().flatMap(([type]) => (cards.has(type as never) ? type : []));
  put(game(1, 5, own), game(2, 5));
  expect(shown()).toEqual(['SoloChallengeCreateYourTurn', 'MOTD', 'WeeklyChallenge']);
  runInAction(() => cards.set('DailyChallenge', true));
  expect(shown()).toEqual(['SoloChallengeCreateYourTurn', 'MOTD', 'DailyChallenge']);
  runInAction(() => ['DailyChallenge', 'WeeklyChallenge', 'MOTD'].forEach(type => cards.set(type as never, false)));
  expect(shown()).toEqual(['SoloChallengeCreateYourTurn']);
  put(game(2, 5));
  expect(shown()).toEqual(['SoloChallengeCreateYourTurn', 'MOTD', 'QuickPlayEvents']);
  expect(idsIn(undefined, undefined, ['DailyChallenge', 'WeeklyChallenge']).length).toBe(2);
  runInAction(() => met.replace(['Cards']));
  expect(shown()).toEqual(['SoloChallengeCreateYourTurn']);
  runInAction(() => met.delete('Cards'));
  expect(shown()).toEqual(['MOTD']);
  runInAction(() => met.replace(['Cards', 'SecondCard', 'ThirdCard']));
  runInAction(() => cards.clear());
});

it('keeps the place of a feature that is still to come', () => {
  put(game(1, 1, own));
  held.FeatureCarousel = 150;
  const drawn = drawSections(new GameListSectionData().getSections());
  expect(drawn.map(({ type, headerHeight }) => [type, headerHeight])).toEqual([
    ['FeatureCarousel', 150],
    ['YourTurn', 52],
  ]);
  delete held.FeatureCarousel;
});

it('follows time and moves, and leaves the other sections as they are', () => {
  const theirs = game(2, 2);
  put(game(1, 23.5, over()), theirs, game(3, 1));
  const data = new GameListSectionData();
  let sections = data.getSections();
  const stop = autorun(() => (sections = data.getSections()));
  const [, theirTurn] = sections;
  vi.advanceTimersByTime(kHourInMillis);
  expect(sections.map(({ type }) => type)).toEqual(['TheirTurn', 'CompletedGames']);
  expect(sections[0]).toBe(theirTurn);
  runInAction(() => Object.assign(theirs, own));
  expect(sections.map(({ type, data: rows }) => [type, rows.length])).toEqual([
    ['YourTurn', 1],
    ['TheirTurn', 1],
    ['CompletedGames', 1],
  ]);
  stop();
});

it('knows where each row stands, and draws none for a game that was declined', () => {
  const seen = { hasPlayerSeenGameOver: true };
  put(game(1, 1, own), game(2, 1, { ...over(), ...seen }), game(3, 2, { ...over(MoveType.Decline), ...seen }));
  const sections = new GameListSectionData().getSections();
  const drawn = drawSections(sections);
  expect([0, 1, 2, 3, 4, 5].map(index => layoutOf(drawn, index))).toEqual([
    { index: 0, offset: 0, length: 52 },
    { index: 1, offset: 52, length: 132 },
    { index: 2, offset: 184, length: 0 },
    { index: 3, offset: 184, length: 60 },
    { index: 4, offset: 244, length: 79 },
    { index: 5, offset: 323, length: 0 },
  ]);
  window = { ...phone, fontScale: 1.6 };
  const { length } = layoutOf(drawSections(sections), 4);
  expect(length).toBeGreaterThan(90);
  window = phone;
  expect(layoutOf(drawSections(sections), 4).length).toBe(79);
});
