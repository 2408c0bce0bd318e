import { WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { kDayInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { memory, now } from './service';

/** The famous bots, by their names. */
export const celebrities = { 'Lady Lexicon': 19, 'Captain Quill': 20 } as const;

export const isCelebrity = (playerId: number): boolean => Object.values<number>(celebrities).includes(playerId);

export const kFrame = 'profile_frame_lexicon';
export const kWins = 3;
const kStay = 3 * kDayInMillis;

interface Visit {
  readonly botId: number;
  readonly since: number;
  /** The games that each player has won against the bot. */
  readonly wins: Map<number, Set<number>>;
}

const visitOf = (botId: number): Visit => ({ botId, since: now(), wins: new Map() });

/** Nobody comes before there are players. */
const visit = memory((scenario): { now: Visit | undefined } => ({
  now: scenario === 'newcomer' ? undefined : visitOf(celebrities['Lady Lexicon']),
}));

/** The celebrity who plays at the moment. */
export function currentVisit(): Visit | undefined {
  const { now: current } = visit.now;
  return current && now() < current.since + kStay ? current : undefined;
}

export const visitor = (): number | undefined => currentVisit()?.botId;

/** The last visit ends in any case. */
export function invite(botId: number | undefined): void {
  visit.now.now = botId === undefined ? undefined : visitOf(botId);
}

/** What the experiment says of the visit. */
export function celebrityVariables(name: string): object | undefined {
  if (name !== WarmLaunchOptimizations.Celebribots) return undefined;
  const { now: current } = visit.now;
  if (!current) return { enabled: false };
  const [start_time, end_time] = [current.since, current.since + kStay].map(time => Math.floor(time / kSecondInMillis));
  return { bot_id: current.botId, start_time, end_time, required_wins: kWins, reward_product: kFrame };
}
