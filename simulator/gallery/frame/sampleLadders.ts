import { observable, runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { SoloChallengeMultiType } from '@/features/solo-challenge/models/SoloChallengeMultiType';
import { SoloChallengeStreakState } from '@/features/solo-challenge/models/winStreak';
import { say } from './say';

const kWins = 5;

/** A finished event of two ladders, and as many wins in a row as the page wants. */
const ladders = observable({
  currentStreak: 3,
  maxStreak: kWins,
  streakTileBonusCount: 2,
  streakTileBonusPoints: 3,
  get streakState() {
    const { Active, InProgress, Inactive } = SoloChallengeStreakState;
    return this.currentStreak >= kWins ? Active : this.currentStreak > 0 ? InProgress : Inactive;
  },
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

export const setWins = (count: number): void => runInAction(() => void (ladders.currentStreak = count));

export function bindLadders(): void {
  const badge = { badge_id: 1, imageUrl: `${location.origin}/api/pictures/badge_summit.webp` };
  const series = {
    soloChallengeStore: ladders,
    getSoloBotDisplayName: () => 'Comma',
    getSoloBotImageUrl: () => `${location.origin}/api/pictures/bot_comma.webp`,
  };
  const standIns: readonly (readonly [token: never, standIn: object])[] = [
    [DomainStoreTypes.SoloChallengeCommon as never, { getStoreByMultiType: () => ladders }],
    [DomainStoreTypes.SoloChallenge as never, { tokenCount: 3 }],
    [DomainStoreTypes.Economy as never, { getPackageModel: () => ({ thumbnail_image: 'mystery_box_gold_06' }) }],
    [DomainStoreTypes.Badge as never, { updateBadge: () => badge }],
    [ScreenStoreTypes.Gameboard as never, {}],
    [ScreenStoreTypes.SoloChallengeStreak as never, { streakDemoVideoUri: '', streakDemoVideoInitialFrameUri: '' }],
    [
      ScreenStoreTypes.SoloChallengeCommon as never,
      {
        prestigeFTUEImageUrl: '',
        selectStoreByChallengeId: () => series,
        getTypeByChallengeId: () => SoloChallengeMultiType.MAIN,
      },
    ],
  ];
  for (const [token, standIn] of standIns) DependencyContainer.override(token, standIn as never);
}
