import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { kDayInMillis, kHourInMillis } from '@/core/time/TimeConstants';
import { experimentDefaults } from '../experimentDefaults';
import { SeasonNotices } from './SeasonNotices';

const now = Date.UTC(2026, 5, 1, 12);
const { SeasonPass: defaults } = experimentDefaults;

beforeEach(() => void vi.useFakeTimers({ now }));
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

interface Circumstances {
  daysLeft?: number;
  isVip?: boolean;
  isComplete?: boolean;
  rewards?: number;
  /** Hours until reached goals end, those already claimed below 0. */
  goals?: readonly number[];
  variables?: Partial<Record<keyof typeof defaults, unknown>>;
}

DependencyContainer.override(ServiceTypes.LocalStorage, { samePlayer: () => () => true });

/** Each notification by its kind and the hours until then. */
async function planned({ daysLeft = 20, goals = [], isComplete, isVip, rewards = 0, variables }: Circumstances) {
  const allClaimables = goals.map((hours, id) => ({
    id,
    isAcknowledged: hours < 0,
    goalDeadline: now + Math.abs(hours) * kHourInMillis,
  }));
  vi.spyOn(DependencyContainer, 'find').mockImplementation((token: unknown) =>
    token === DomainStoreTypes.PersonalGoals ? ({ allClaimables } as never) : undefined,
  );
  const scheduled: string[] = [];
  const current = { personalChallengeModel: { endTime: now + daysLeft * kDayInMillis } };
  const season = {
    currentSeasonPassChallenge: current,
    currentSeasonRewardClaimables: Array.from({ length: rewards }),
    runningSeason: daysLeft > 0 ? current : null,
    hasVIPForCurrentSeason: isVip === true,
    isMinimumVersionSupported: () => true,
    isSeasonComplete: isComplete === true,
  };
  const notices = new SeasonNotices(
    season as never,
    {
      cancelLocalNotificationsByType: () => {},
      scheduleLocalNotification: ({ date, identifier }: { date: Date; identifier: { type: string } }) =>
        scheduled.push(`${identifier.type} ${(date.getTime() - now) / kHourInMillis}`),
    } as never,
    {
      whenInitializedFromDisk: Promise.resolve(),
      getOptimization: () => ({ getVariable: (name: keyof typeof defaults) => variables?.[name] ?? defaults[name] }),
    } as never,
    { isColdLaunching: false } as never,
    { loggedInUser: { id: 1 } } as never,
    {} as never,
  );
  await notices.tryScheduleNotifs();
  return scheduled;
}

it.each<[string, Circumstances, string[]]>([
  ['rewards that wait', { rewards: 2 }, ['ClaimRewardAvailable 24', 'Reminder 72']],
  ['owners', { isVip: true }, ['EndingSoonVIP 408', 'EndingSoonVIP 432', 'EndingSoonVIP 456', 'ReminderVIP 72']],
  ['players on the last level', { daysLeft: 2, isComplete: true }, ['EndingSoon 24']],
  ['nobody in the last hour', { daysLeft: 1, isVip: true, rewards: 1 }, []],
  ['nobody after the end', { daysLeft: 0, isVip: true, rewards: 1, goals: [5] }, []],
  [
    'owners once, where there is no period',
    { isVip: true, variables: { cooldown_purchaser_seconds: 0 } },
    ['EndingSoonVIP 408', 'ReminderVIP 72'],
  ],
  ['goals one by one', { goals: [12, 12.5, 30] }, ['ClaimKeysAvailable 9', 'ClaimKeysAvailable 27', 'Reminder 72']],
  ['a goal that ends soon', { goals: [2.5] }, ['ClaimKeysAvailable 1', 'Reminder 72']],
  ['no goal that ends sooner, or is claimed', { goals: [0.5, -12] }, ['Reminder 72']],
])('calls %s', async (_, circumstances, expected) => {
  expect(await planned(circumstances)).toEqual(expected);
});
