// @vitest-environment jsdom
import { observable, runInAction } from 'mobx';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { PathGuide } from './PathGuide';
import { PathScroll } from './PathScroll';
import { SeasonPassAnimationHelper } from './SeasonPassAnimationHelper';

const kRow = 100;
const kLevels = 20;

interface Situation {
  /** Asked for by a link. */
  readonly asked?: number;
  readonly seen?: number;
  readonly currentHighlightedLevel?: number;
  readonly hasRewardsWithoutBonus?: boolean;
  /** The price of the next level has yet to be explained. */
  readonly isPriceNew?: boolean;
  readonly isForSale?: boolean;
}

/** A player on level 9 of 20, who has seen the path as far as that unless told otherwise. */
function openPath({ asked, isForSale = true, isPriceNew = false, seen = 9, ...more }: Situation = {}) {
  const climbs = vi.fn();
  const season = observable({ level: 9 });
  const dialogs = observable({ isShowingDialog: false });
  const store = observable({
    previousProgressLevel: seen,
    currentDisplayScrollLevel: -1,
    currentHighlightedLevel: -1,
    hasRewardsWithoutBonus: false,
    ...more,
    seasonPassAnimationHelper: new SeasonPassAnimationHelper(seen),
    hudAlerts: { markPathSeen() {} },
    levelPurchase: { isTooltipDue: isPriceNew },
    updatePreviousProgressLevel: (level: number) => runInAction(() => void (store.previousProgressLevel = level)),
    updateCurrentDisplayScrollLevel: (level: number) =>
      runInAction(() => void (store.currentDisplayScrollLevel = level)),
    setVIPRewardRefsReady: () => {},
    setIsScrolling: () => {},
    startSeasonPassProgressAnimation: () => {
      climbs();
      runInAction(() => void (store.seasonPassAnimationHelper.isAnimationInProgress = true));
      store.updatePreviousProgressLevel(season.level);
    },
  });
  const sound = { playSound: vi.fn(), playLoop: vi.fn(), stopLoop: vi.fn() };
  const seasons = {
    currentSeasonPassChallenge: season,
    rewardsWithoutBonus: { length: kLevels },
    coinCatchUp: { isCatchUpEligible: () => isForSale },
    markSeasonStarted: () => {},
    get currentUnlockLevel() {
      return season.level;
    },
  };
  DependencyContainer.override(DomainStoreTypes.SeasonPass, seasons as never)
    .override(ScreenStoreTypes.SeasonPass, store as never)
    .override(ScreenStoreTypes.Dialog, dialogs as never)
    .override(ServiceTypes.Sound, sound as never);
  const offsets: number[] = [];
  const list = { scrollToOffset: ({ offset }: { offset: number }) => offsets.push(offset), scrollToEnd: () => {} };
  const scroll = new PathScroll(() => ({ list, rowCount: kLevels, rowHeight: kRow, topRoom: 0, firstOffset: 0 }));
  const guide = new PathGuide(scroll, asked);
  return {
    climbs,
    guide,
    store,
    sound,
    helper: store.seasonPassAnimationHelper,
    /** The level below the one that the list has last gone to. */
    standsAt: () => Math.floor(offsets.at(-1)! / kRow) + 1,
    showDialog: (isShowingDialog: boolean) => runInAction(() => void (dialogs.isShowingDialog = isShowingDialog)),
    gain: (levels: number) => runInAction(() => void (season.level += levels)),
    frame: () => vi.advanceTimersByTime(20),
  };
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it.each<[string, Situation, number]>([
  ['at the player’s level', {}, 9],
  ['at the first reward to claim', { currentHighlightedLevel: 7 }, 7],
  ['at the level that a link names, without the climb', { asked: 4, seen: 3 }, 4],
  ['at a price that is new to the player', { isPriceNew: true, currentHighlightedLevel: 7 }, 9],
  [
    'at a reward, as long as no level is for sale',
    { isForSale: false, isPriceNew: true, currentHighlightedLevel: 7 },
    7,
  ],
])('begins %s', (_, situation, level) => {
  const { climbs, frame, guide, helper, standsAt, store } = openPath(situation);
  guide.setup();
  frame();
  expect(standsAt()).toBe(level);
  expect(climbs).not.toHaveBeenCalled();
  expect([store.previousProgressLevel, helper.currentDisplayUnlockedLevel]).toEqual([9, 9]);
});

it('climbs from where the player has last seen the path, once no dialog covers it', () => {
  const { climbs, frame, gain, guide, helper, showDialog, standsAt } = openPath();
  guide.setup();
  frame();
  showDialog(true);
  gain(5);
  frame();
  expect([standsAt(), helper.currentDisplayUnlockedLevel]).toEqual([9, 9]);
  expect(climbs).not.toHaveBeenCalled();
  showDialog(false);
  expect(climbs).toHaveBeenCalledOnce();
});

it('keeps a climb that has not begun for the next visit', () => {
  const { climbs, frame, guide, helper, showDialog, store } = openPath({ seen: 6 });
  showDialog(true);
  guide.setup();
  frame();
  guide.cleanup();
  showDialog(false);
  expect(climbs).not.toHaveBeenCalled();
  expect([store.previousProgressLevel, helper.currentDisplayUnlockedLevel]).toEqual([6, 6]);
  guide.setup();
  guide.setup();
  frame();
  expect(climbs).toHaveBeenCalledOnce();
});

it.each(['a dialog', 'a drag', 'leaving'])('ends the climb for %s', reason => {
  const { frame, guide, helper, showDialog, standsAt } = openPath({ seen: 6 });
  guide.setup();
  frame();
  expect([helper.isAnimationInProgress, standsAt()]).toEqual([true, 6]);
  if (reason === 'a dialog') showDialog(true);
  else if (reason === 'a drag') guide.giveWay();
  else guide.cleanup();
  expect([helper.isAnimationInProgress, helper.currentDisplayUnlockedLevel]).toEqual([false, 9]);
  // The player's own hand moves the list.
  expect(standsAt()).toBe(reason === 'a dialog' ? 9 : 6);
});

it('goes to the player’s level where a dialog ends the climb, and not back to the one that a link has named', () => {
  const { frame, gain, guide, showDialog, standsAt } = openPath({ asked: 1 });
  guide.setup();
  frame();
  gain(3);
  frame();
  showDialog(true);
  expect(standsAt()).toBe(12);
});

it('shows bonus levels without a climb', () => {
  const { frame, gain, guide, helper } = openPath();
  guide.setup();
  gain(kLevels);
  frame();
  expect(helper.currentDisplayUnlockedLevel).toBe(9 + kLevels);
});

it('hums while rewards wait and nothing covers the path', () => {
  const { guide, showDialog, sound } = openPath({ hasRewardsWithoutBonus: true });
  const isHumming = () => {
    const last = (mock: typeof sound.playLoop) => mock.mock.invocationCallOrder.at(-1) ?? 0;
    return last(sound.playLoop) > last(sound.stopLoop);
  };
  guide.setup();
  expect(isHumming()).toBe(true);
  showDialog(true);
  expect(isHumming()).toBe(false);
  showDialog(false);
  expect(isHumming()).toBe(true);
  guide.cleanup();
  expect(isHumming()).toBe(false);
});
