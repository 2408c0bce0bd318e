import { names } from '@/core/utils/names';

/** What the attribution service calls what players do. */
const AppsFlyerEvents = names(
  'adRevGenerated25cents',
  'adRevGenerated50cents',
  'anonymousSession',
  'coinsOut10',
  'coinsOut20',
  'dailyGoalCompleted',
  'deviceTracking',
  'InterstitialImpressions50',
  'InterstitialImpressions75',
  'InterstitialImpressions100',
  'InterstitialImpressions200',
  'login',
  'movesPlayed',
  'newVersion',
  'pvpMoves25',
  'pvpMoves50',
  'reacts7to14D',
  'reacts15to30D',
  'reactsOver30D',
  'registration',
  'W2EImpressions20',
  'W2EImpressions30',
  'W2EImpressions40',
  'W2EImpressions80',
);
export type AppsFlyerEvent = keyof typeof AppsFlyerEvents;

/** The same at the social network, which hears of little. */
const FacebookEvents = names(
  'adRevGenerated25cents',
  'adRevGenerated50cents',
  'dailyGoalCompleted',
  'movesPlayed',
  'registration',
);

/** The same at the second analytics service. */
const FirebaseEvents = names(
  'adRevGenerated25cents',
  'adRevGenerated50cents',
  'coinsOut10',
  'coinsOut20',
  'dailyGoalCompleted',
  'InterstitialImpressions50',
  'InterstitialImpressions75',
  'InterstitialImpressions100',
  'InterstitialImpressions200',
  'movesPlayed',
  'pvpMoves25',
  'pvpMoves50',
  'registration',
  'W2EImpressions20',
  'W2EImpressions30',
  'W2EImpressions40',
  'W2EImpressions80',
);

/** One milestone as each service calls it. A service without a name for it does not hear of it. */
export interface EventTriple {
  readonly appsFlyer?: string | undefined;
  readonly facebook?: string | undefined;
  readonly firebase?: string | undefined;
}

const nameIn = (table: Readonly<Record<string, string>>, name: string): string | undefined => table[name];

export const tripleOf = (name: AppsFlyerEvent): EventTriple => ({
  appsFlyer: AppsFlyerEvents[name],
  facebook: nameIn(FacebookEvents, name),
  firebase: nameIn(FirebaseEvents, name),
});

/** The figures or counts at which milestones are reached, in rising order. */
type Milestones = readonly (readonly [figure: number, name: AppsFlyerEvent])[];

/** In currency units. */
export const adRevenueEventTokens: Milestones = [
  [0.25, 'adRevGenerated25cents'],
  [0.5, 'adRevGenerated50cents'],
];
export const coinsOutEventTokens: Milestones = [
  [10, 'coinsOut10'],
  [20, 'coinsOut20'],
];
/** Rewarded ads: players watch them to earn. */
export const w2eEventTokens: Milestones = [
  [20, 'W2EImpressions20'],
  [30, 'W2EImpressions30'],
  [40, 'W2EImpressions40'],
  [80, 'W2EImpressions80'],
];
export const interstitialEventTokens: Milestones = [
  [50, 'InterstitialImpressions50'],
  [75, 'InterstitialImpressions75'],
  [100, 'InterstitialImpressions100'],
  [200, 'InterstitialImpressions200'],
];
export const pvpMovesEventTokens: Milestones = [
  [25, 'pvpMoves25'],
  [50, 'pvpMoves50'],
];
/** By the days since the player came back. */
export const reactEventTokens: Milestones = [
  [7, 'reacts7to14D'],
  [15, 'reacts15to30D'],
  [30, 'reactsOver30D'],
];

/** The milestone of exactly this count. */
export const milestoneAt = (milestones: Milestones, count: number): AppsFlyerEvent | undefined =>
  milestones.find(([figure]) => figure === count)?.[1];

/** The highest milestone that lies above `before` and not above `after`. */
export const lastMilestoneBetween = (milestones: Milestones, before: number, after: number) =>
  milestones.findLast(([figure]) => before < figure && figure <= after)?.[1];

/** Steps of the attribution that the app's own analytics count. */
export const countedEvents: readonly string[] = [
  AppsFlyerEvents.deviceTracking,
  AppsFlyerEvents.login,
  AppsFlyerEvents.registration,
];
