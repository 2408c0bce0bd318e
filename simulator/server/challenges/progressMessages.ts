import type { Player } from '../players';
import { purseOf } from '../purses';
import { publish } from '../realtime';
import { memory } from '../service';
import type { Challenge } from './plannedChallenges';
import { collected, goalRecords, isoTimes, type Standing } from './records';

/** What can happen to the messages about progress. */
export const messageFates = [
  'arrive at once',
  'come late',
  'come twice',
  'do not come',
  'are for a newer app',
] as const;
export const messageFate = memory<(typeof messageFates)[number]>(() => 'arrive at once');
const kLate = 10_000;

/** By bundle, since when the app understands them: on one platform a version, on the other a build's number. */
const lowestVersions = { Lorimo3: '5.9', NewLorimoAndroid: '50000' };
const newerVersions = { Lorimo3: '6.1', NewLorimoAndroid: '61000' };

/** All devices of a player hear of it. */
export function tellProgress(player: Player, challenge: Challenge, standing: Standing, isCompletion = false): void {
  const { badge, id, type } = challenge;
  const record = { id, type, progress: goalRecords(challenge, standing), ...collected(challenge, standing) };
  sendProgress(
    player,
    { ...record, ...isoTimes(challenge, standing), ...standing.more },
    isCompletion,
    isCompletion && badge ? [badge] : [],
  );
}

/** The same with a record of its own. */
export function sendProgress(
  player: Player,
  record: object,
  isCompletion = false,
  badges: readonly object[] = [],
): void {
  const fate = messageFate.now;
  const message = {
    event: isCompletion ? 'challenge_completion' : 'challenge_progression',
    challenge: { ...record, min_versions: fate === 'are for a newer app' ? newerVersions : lowestVersions },
    coin_balance: purseOf(player).coins,
    award: { badges },
  };
  const publishIt = () => publish(player.plid, 'hubix|challenge-progress', message);
  if (fate === 'come late') setTimeout(publishIt, kLate);
  else if (fate !== 'do not come') publishIt();
  if (fate === 'come twice') publishIt();
}
