import { ChallengeGoalType } from '@/core/catalogue/ChallengeGoalType';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { kDayInMillis, kWeekInMillis } from '@/core/time/TimeConstants';
import { experimentDefaults } from '@/features/challenges/experimentDefaults';
import { experimentDefaults as dailyDefaults } from '@/features/daily-challenge/experimentDefaults';
import { type Badge, badgeOfWeek } from '../badges';
import { localised } from '../localised';

export interface Goal {
  readonly type: ChallengeGoalType;
  readonly value: number;
  readonly subtype?: string | number;
  /** What only this kind of challenge has. */
  readonly more?: object;
}

/** A challenge as the server keeps it, the same for all players. Times are in milliseconds. */
export interface Challenge {
  readonly id: number;
  readonly name: string;
  readonly type: ChallengeType;
  status: 'Published' | 'Draft';
  startsAt: number;
  endsAt: number;
  /** When it last changed for everybody. */
  changedAt: number;
  readonly goals: readonly Goal[];
  readonly badge?: Badge;
  /** The package for players who reach all goals. */
  readonly reward?: string;
  /** For all languages. */
  readonly config?: object;
  /** By language. */
  readonly texts?: Readonly<Record<string, object>>;
  /** What only this kind of challenge has. */
  readonly more?: object;
}

/** What the box for a week is, the app knows from an experiment. */
const kWeeklyBox = experimentDefaults.EconomySources.source_wc_complete_package.id;

/** The weeks go round: points to reach, and a name of their own for some. */
const weeks = [
  { points: 400 },
  {
    points: 600,
    names: 'Harvest week|Semana de cosecha|Semaine des moissons|Erntewoche|Settimana del raccolto|Semana da colheita',
  },
  { points: 500 },
] as const;

const kFirstWeek = 5001;

const textsOf = (names: string) =>
  Object.fromEntries(
    Object.entries(localised(names)).map(([language, name]) => [
      language,
      { weekly_challenge_widget_v2: { weekly_challenge_widget_header_text: name } },
    ]),
  );

export function weeklyChallenge(id: number, startsAt: number, status: Challenge['status'] = 'Published'): Challenge {
  const week = weeks[(id - kFirstWeek) % weeks.length]!;
  return {
    id,
    name: `weekly_points_${week.points}`,
    type: ChallengeType.Weekly,
    status,
    startsAt,
    endsAt: startsAt + kWeekInMillis,
    changedAt: startsAt,
    goals: [{ type: ChallengeGoalType.Points, value: week.points }],
    badge: badgeOfWeek(id - kFirstWeek),
    reward: kWeeklyBox,
    ...('names' in week && { texts: textsOf(week.names) }),
  };
}

const kFirstDay = 8001;
const kDailyGoal = 200;

/** The day's end by this machine's clock, which the devices share. */
const midnightAfter = (time: number): number => new Date(time).setHours(24, 0, 0, 0);

/** Points to reach on small boards, from one midnight to the next. */
export const dailyChallenge = (id: number, startsAt: number): Challenge => ({
  id,
  name: `daily_points_${kDailyGoal}`,
  type: ChallengeType.DailyChallenge,
  status: 'Published',
  startsAt,
  endsAt: midnightAfter(startsAt),
  changedAt: startsAt,
  goals: [{ type: ChallengeGoalType.DailyBoardGoal, value: kDailyGoal }],
  reward: dailyDefaults.DailyChallenge.reward_package,
});

const kDraft = 5900;

/** The weeks and days that run and come, and a week that only developers see. */
export const plannedChallenges = (now: number): Challenge[] => [
  weeklyChallenge(kFirstWeek, now - 4 * kDayInMillis),
  weeklyChallenge(kFirstWeek + 1, now + 3 * kDayInMillis),
  weeklyChallenge(kDraft, now - kDayInMillis, 'Draft'),
  dailyChallenge(kFirstDay, new Date(now).setHours(0, 0, 0, 0)),
];

/** No app can read this one, nor should it keep the others away. */
export const brokenRecord = {
  id: 5999,
  name: 'broken',
  type: ChallengeType.FlashEvent,
  status: 'Published',
  progress: 'soon',
  challenge_config_data: '{"config":',
};
