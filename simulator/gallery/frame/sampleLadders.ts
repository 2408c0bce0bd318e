/*
 * Binds a made-up solo event with its win streak in place of the stores that ladder controls read.
 * The observable `ladders` is handed out both directly and inside a series, so `setWins` changes
 * what either way leads to. The streak state is derived from the count and is never set by itself.
 */
import { observable, runInAction } from 'mobx';
import { bindStandIns } from './bindStandIns';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { SoloChallengeMultiType } from '@/features/solo-challenge/models/SoloChallengeMultiType';
import { SoloChallengeStreakState } from '@/features/solo-challenge/models/winStreak';
import { say } from './say';

/**
 * Both the length of the streak and the threshold of its active state, so the two cannot drift
 * apart.
 */
const kWins = 5;

/** A finished event of two ladders, and as many wins in a row as the page wants. */
const ladders = observable({
  currentStreak: 3,
  maxStreak: kWins,
  streakTileBonusCount: 2,
  streakTileBonusPoints: 3,
  // With the limit at 5, no wins give `Inactive`, 1 to 4 `InProgress`, and 5 or more `Active`.
  get streakState() {
    const { Active, InProgress, Inactive } = SoloChallengeStreakState;
    return this.currentStreak >= kWins ? Active : this.currentStreak > 0 ? InProgress : Inactive;
  },
  // The progress of 11 lies between the goals 9 and 18, which is why the current interval is 1.
  // Each interval starts where the one before ends, the first at 0: the third runs from 18 to 27.
  // Only the last carries a badge.
  get currentChallengeSequence() {
    const progress = [{ rewards: { badges: [], claimables: ['the gold box'] } }];
    return {
      eventName: say('Winter climb', 'Winteraufstieg'),
      challengeModel: { id: 1 },
      configData: {},
      masteryProgress: 11,
      currentIntervalRewardIndex: 1,
      intervalRewards: [9, 18, 27, 45, 54].map((starGoal, place, all) => ({
        id: 'the gold box',
        starGoal,
        previousStarGoal: all[place - 1] ?? 0,
        badge: place === all.length - 1 ? { badge_id: 1 } : undefined,
      })),
      soloChallenges: [{ challengeModel: { progress } }],
      findSoloChallengeById: () => undefined,
    };
  },
  getEventAndLevelString: () => null,
});

/**
 * `void` drops the value of the assignment, so the action returns nothing.
 */
export const setWins = (count: number): void => runInAction(() => void (ladders.currentStreak = count));

export function bindLadders(): void {
  const badge = { badge_id: 1, imageUrl: `${location.origin}/api/pictures/badge_summit.webp` };
  const series = {
    soloChallengeStore: ladders,
    getSoloBotDisplayName: () => 'Comma',
    getSoloBotImageUrl: () => `${location.origin}/api/pictures/bot_comma.webp`,
  };
  bindStandIns([
    [DomainStoreTypes.SoloChallengeCommon, { getStoreByMultiType: () => ladders }],
    [DomainStoreTypes.SoloChallenge, { tokenCount: 3 }],
    [DomainStoreTypes.Economy, { getPackageModel: () => ({ thumbnail_image: 'mystery_box_gold_06' }) }],
    [DomainStoreTypes.Badge, { updateBadge: () => badge }],
    [ScreenStoreTypes.Gameboard, {}],
    [ScreenStoreTypes.SoloChallengeStreak, { streakDemoVideoUri: '', streakDemoVideoInitialFrameUri: '' }],
    [
      ScreenStoreTypes.SoloChallengeCommon,
      {
        prestigeFTUEImageUrl: '',
        // Any id leads to the one series, as there is a single event.
        selectStoreByChallengeId: () => series,
        getTypeByChallengeId: () => SoloChallengeMultiType.MAIN,
      },
    ],
  ]);
}
