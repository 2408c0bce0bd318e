import * as ids from '@/core/catalogue/productIds';
import { kDayInMillis, kHourInMillis, kSecondInMillis, kWeekInMillis } from '@/core/time/TimeConstants';
import type { BoxAssetName } from '@/features/rewards/boxes/boxProducts';
import { boxContents } from '@/features/rewards/experimentDefaults';
import { memory, now } from '../service';
import type { Club } from './clubWords';
import { kInkClub, plannedClubs } from './plannedClubs';
import { share } from './share';

/** The goal that a club works on together, for a week. Times are in seconds, as the app is told. */
export interface SharedGoal {
  readonly startDate: number;
  endDate: number;
  currentProgress: number;
  /** By account. */
  readonly userProgress: Map<number, number>;
  /** When each milestone was reached, one after the other and never two at once. */
  readonly milestonesCompletedAt: number[];
}

/** What the last milestone adds. */
export const kGoalBox: BoxAssetName = 'mystery_box_club_gold_01';
export const kGoalBoxPackage = 'lrm3_guild_mb_roll_reward';

const milestone = (threshold: number, keys: number, trophies: number, coins = 0) => ({
  threshold,
  rewards: {
    [ids.kPGLDooberProductId]: { quantity: keys },
    [ids.kGuildsTrophy]: { quantity: trophies },
    ...(coins && { [ids.kGuildsCoin]: { quantity: coins } }),
  } as Readonly<Record<string, { readonly quantity: number }>>,
});

const planned = [
  milestone(100, 40, 15),
  milestone(200, 60, 20),
  milestone(280, 80, 25),
  milestone(360, 100, 30, 20),
  milestone(450, 120, 50),
];

/** The makers can change what milestones ask and pay while a goal runs. */
export const milestones = memory(() => planned);
export const payTwice = (): void =>
  void (milestones.now = planned.map(({ rewards, threshold }) => ({
    threshold,
    rewards: Object.fromEntries(Object.entries(rewards).map(([id, { quantity }]) => [id, { quantity: 2 * quantity }])),
  })));

export const configRecord = () => ({
  milestones: milestones.now,
  final_reward: {
    [kGoalBoxPackage]: {
      quantity: 1,
      thumbnail: kGoalBox,
      roll_definition: {
        roll_type: 'one',
        roll_data: [{ package_identifier: kGoalBox, probability: 100, quantity: 1 }],
        roll_preview: boxContents[kGoalBox].roll_preview,
      },
    },
  },
});

/** What The Ink Club has done, and after how many hours it was at its milestones. */
const kInkDone = 249;
const inkHours = [30.5, 61.25];
/** Suki has come after both, and has yet to do something for the club. */
const [kMaya, kGreta, kSuki] = [9101, 9102, 9107];

const toSeconds = (time: number): number => time / kSecondInMillis;

const reachedAt = (startDate: number, index: number): number =>
  startDate + (inkHours[index] ?? 62 + index) * 3600 + 0.25;

function goalFrom(startsAt: number, currentProgress = 0, members: Club['members'] = new Map()): SharedGoal {
  const startDate = Math.floor(toSeconds(startsAt));
  const reached = milestones.now.filter(({ threshold }) => threshold <= currentProgress);
  return {
    startDate,
    endDate: startDate + toSeconds(kWeekInMillis),
    currentProgress,
    userProgress: currentProgress ? share(currentProgress, { members }) : new Map<number, number>(),
    milestonesCompletedAt: reached.map((_, index) => reachedAt(startDate, index)),
  };
}

const state = memory(scenario => {
  // Three days are left.
  const startsAt = now() - kWeekInMillis + 3 * kDayInMillis + 5 * kHourInMillis;
  const startDate = Math.floor(toSeconds(startsAt));
  return {
    startsAt,
    hasBegun: scenario === 'everyday',
    goals: new Map<number, SharedGoal>(),
    /** By account, when the milestone was reached that the player has claimed last. Greta has yet to claim the second. */
    marks: new Map([
      [kMaya, reachedAt(startDate, 1)],
      [kGreta, reachedAt(startDate, 0)],
    ]),
  };
});

function firstGoalOf({ id, members }: Club): SharedGoal {
  const { hasBegun, startsAt } = state.now;
  const done = id === kInkClub ? kInkDone : (id * 53) % 240;
  // Players have founded the others since.
  const isPlanned = id < kInkClub + plannedClubs.length;
  return goalFrom(
    startsAt,
    hasBegun && isPlanned ? done : 0,
    new Map([...members].filter(([account]) => account !== kSuki)),
  );
}

/** Hear of each goal that is over, once. */
export const goalEndListeners: ((club: Club, ended: SharedGoal) => void)[] = [];

/** The goal of a club. When it is over, the next one has begun. */
export function goalOf(club: Club): SharedGoal {
  const { goals } = state.now;
  const known = goals.get(club.id);
  if (known && known.endDate > toSeconds(now())) return known;
  const goal = known ? goalFrom(now()) : firstGoalOf(club);
  goals.set(club.id, goal);
  if (known) for (const hear of goalEndListeners) hear(club, known);
  return goal;
}

export const goalRecord = (club: Club) => {
  const { userProgress, ...goal } = goalOf(club);
  return {
    ...goal,
    milestonesCompletedAt: [...goal.milestonesCompletedAt],
    userProgress: Object.fromEntries(userProgress),
    milestoneConfig: configRecord(),
  };
};

export const claimMarkOf = (account: number): number => state.now.marks.get(account) ?? 0;
export const setClaimMark = (account: number, time: number): unknown => state.now.marks.set(account, time);

export const endGoalAt = (club: Club, time: number): void => void (goalOf(club).endDate = toSeconds(time));
