/*
 * Builds goal challenges from short samples and binds small objects in place of the stores that
 * goal controls read. The parts meet in `claimables`: `sampleChallenge` enters the waiting
 * rewards, the bound goal store hands them out and marks them claimed, and the choice of the
 * active goal looks at the same entries. `circumstances` is read through getters of the bound
 * objects, so a change by the page reaches the observers without binding again.
 */
import { observable, runInAction } from 'mobx';
import { bindStandIns } from './bindStandIns';
import { ChallengeGoalType as Goal } from '@/core/catalogue/ChallengeGoalType';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { PersonalChallengeModel, type PersonalGoalModel } from '@/features/challenges';
import { SeasonPassTheme, type SeasonThemeConfig } from '@/features/season-pass';
import { DialogTheme } from '@/ui/dialog/standard/DialogTheme';

/**
 * `goal_value` counts as 1 and `progress` as 0 when left out. With a `reward`, `progress` is
 * ignored, because a reached goal has its full value.
 */
interface Sample {
  readonly type: Goal;
  readonly points: number;
  readonly subtype?: string;
  readonly goal_value?: number;
  readonly progress?: number;
  /** The goal is reached: its reward waits, or is claimed. */
  readonly reward?: 'waits' | 'claimed';
}

/**
 * Holds just the rewards that wait or were claimed in the gallery. The map is deeply observable,
 * so a change of `isAcknowledged` is noticed as well as a new entry.
 */
const claimables = observable.map<string, { isAcknowledged: boolean }>();
/**
 * The space keeps the pairs apart: challenge 1, goal 12 and challenge 11, goal 2 would both be
 * "112" without it.
 */
const keyOf = (challengeId: number, index: number) => `${challengeId} ${index}`;

/**
 * Grows with each challenge, so that two built from the same sample have different ids and do not
 * share claimables.
 */
let count = 0;
function sampleChallenge(type: ChallengeType, samples: readonly Sample[], isChained = false) {
  const challenge = new PersonalChallengeModel();
  const id = ++count;
  // The model is filled through its own `update`, with the config as a JSON string. A goal of 10
  // with a reward gets progress 10 and is completed; one of 5 with progress 2 stays open. `as
  // never` lets the partial record past the type checker.
  challenge.update({
    id,
    type,
    challenge_config_data: JSON.stringify({ config: { is_chained: isChained } }),
    progress: samples.map(({ type, subtype, goal_value = 1, progress = 0, reward }, index) => ({
      index,
      type,
      subtype,
      goal_value,
      progress: reward ? goal_value : progress,
      completed: reward !== undefined,
    })),
  } as never);
  // Has to follow `update`, which creates the goals. The samples were mapped in order, so the
  // index finds the goal that belongs to each.
  for (const [index, { points, reward, type }] of samples.entries()) {
    const goal = challenge.progress[index]!;
    // The two letters agree with the progress of 2 that `dailyGoals` gives its word goal.
    runInAction(() => {
      goal.rewards.personal_points = points;
      if (type === Goal.PlayLettersFromWord) goal.word_to_spell_progress = 'TE';
    });
    // A claimed reward gets no entry: its goal is completed and has nothing left to hand out.
    if (reward === 'waits') claimables.set(keyOf(id, index), { isAcknowledged: false });
  }
  return challenge;
}

/**
 * Covers a waiting reward, goals under way, an untouched goal and a claimed one. The first goal is
 * active until its reward is claimed, then the one at 2 of 5.
 */
export const dailyGoals = (): PersonalChallengeModel =>
  sampleChallenge(ChallengeType.PersonalDailyGoal, [
    {
      type: Goal.PlayWordsWithLetter,
      subtype: 'Y',
      points: 40,
      reward: 'waits',
    },
    {
      type: Goal.WordLength,
      subtype: '5',
      goal_value: 5,
      progress: 2,
      points: 60,
    },
    {
      type: Goal.GreaterThanPoint,
      subtype: '30',
      points: 50,
    },
    {
      type: Goal.PlayLettersFromWord,
      subtype: 'TEAPOT',
      goal_value: 6,
      progress: 2,
      points: 80,
    },
    { type: Goal.GamesWon, points: 70, reward: 'claimed' },
  ]);

/**
 * A chain caught in the middle: the first step is claimed, the second waits, the third stands at
 * 19 of 24 and the last is untouched.
 */
export const weeklyChain = (): PersonalChallengeModel => {
  const chain = sampleChallenge(
    ChallengeType.PersonalWeeklyChallenge,
    [
      {
        type: Goal.WordsPlayed,
        goal_value: 10,
        points: 60,
        reward: 'claimed',
      },
      { type: Goal.AnyBonusTile, subtype: 'DL', goal_value: 12, points: 80, reward: 'waits' },
      { type: Goal.AnyBonusTile, subtype: 'DL', goal_value: 24, progress: 19, points: 120 },
      { type: Goal.Points, goal_value: 600, points: 150 },
    ],
    true,
  );
  // Belongs to the chain as a whole, whereas `sampleChallenge` sets only the points of single
  // goals.
  runInAction(() => (chain.rewards.packages = ['mystery_box_silver_05']));
  return chain;
};

export const premiumGoals = (): PersonalChallengeModel =>
  sampleChallenge(ChallengeType.PersonalPremiumDailyGoal, [
    { type: Goal.Bingo, points: 120 },
    { type: Goal.WordsPlayed, goal_value: 10, progress: 4, points: 90 },
  ]);

/** One for each kind, so that all signs show. */
export const allKinds = (): PersonalChallengeModel =>
  sampleChallenge(
    ChallengeType.PersonalSeasonalChallenge,
    Object.values(Goal)
      .filter(type => !type.includes('club'))
      .map(type => ({ type, points: 50, goal_value: 8, progress: 3 })),
  );

/**
 * `colours` is spread last, so it can replace the defaults too, such as the divider.
 */
const season = (theme: SeasonPassTheme, colours: Partial<SeasonThemeConfig>): SeasonThemeConfig => ({
  theme,
  dialogTheme: DialogTheme.Light,
  dividerGradientColor: { start: '#FFFFFF80', end: '#FFFFFF00' },
  ...colours,
});
export const seasons: Readonly<Record<string, SeasonThemeConfig | undefined>> = {
  'light season': season(SeasonPassTheme.Light, {}),
  'dark season': season(SeasonPassTheme.Dark, {
    pglSolidColor: '#127689',
    pglRadialProgressFillColor: '#5CC4E4',
    pglBackgroundGradient: { start: '#134C86', end: '#0D2F5E' },
    pglBorderGradient: { start: '#2489C4', end: '#155A9A' },
  }),
  'no season': undefined,
};

/** What the page's buttons change. */
export const circumstances = observable(
  { season: seasons['light season'], hasPass: false, isMystery: true },
  {},
  { deep: false },
);

/**
 * The bound objects have just the members listed here. A control that reads another one gets
 * `undefined`, so a new need has to be added here.
 */
export function bindGoals(): void {
  bindStandIns([
    [ServiceTypes.LocalStorage, { samePlayer: () => () => true }],
    [
      DomainStoreTypes.PersonalGoals,
      {
        // Gives one entry or an empty array. The entry is the object in the map itself, so marking
        // it later changes what the map holds.
        getGoalClaimables: (id: number, index: number) =>
          claimables.get(keyOf(id, index)) ? [claimables.get(keyOf(id, index))] : [],
        // Marks the entries and leaves them in the map; a claimed one is still returned, now with
        // `isAcknowledged` true.
        claimPersonalGoalClaimables: (claimed: { isAcknowledged: boolean }[]) =>
          runInAction(() => claimed.forEach(claimable => (claimable.isAcknowledged = true))),
      },
    ],
    [
      ScreenStoreTypes.PersonalGoals,
      {
        // A getter, since a plain value would be fixed at the time of binding.
        get isPremiumGoalsMysteryEnabled() {
          return circumstances.isMystery;
        },
        // A waiting reward comes before an open goal, and when neither is left the last goal is
        // taken. The comparison with `false` matters: a goal without an entry gives `undefined`
        // and must not count as waiting.
        getActiveGoalForChallenge: ({ id, progress }: PersonalChallengeModel) =>
          progress.find(({ index }) => claimables.get(keyOf(id, index))?.isAcknowledged === false) ??
          progress.find(({ completed }) => !completed) ??
          progress.at(-1),
        // Keeps the order of the samples, so the page looks the same each time.
        sortDailyGoals: (_challenge: PersonalChallengeModel, goals: PersonalGoalModel[]) => goals,
        setGameboardTooltipDeeplinkData: () => {},
        optimisticallyAddToProgress: () => {},
        setNextHighlightedGoal: () => {},
      },
    ],
    [
      DomainStoreTypes.SeasonPass,
      {
        get hasVIPForCurrentSeason() {
          return circumstances.hasPass;
        },
      },
    ],
    [
      ScreenStoreTypes.SeasonPass,
      {
        get currentSeasonThemeConfig() {
          return circumstances.season;
        },
        markNuxGoalsItemDialogShown: () => {},
        showVIPUnlockDialog: () => Promise.resolve(false),
      },
    ],
    [
      DomainStoreTypes.Economy,
      {
        // Whatever package is asked for, the same box is shown.
        getPackageModel: () => ({ thumbnail_image: 'mystery_box_silver_05' }),
        getPowerupProductIdentifier: (id: string) => id,
        productMap: new Map(),
      },
    ],
  ]);
}
