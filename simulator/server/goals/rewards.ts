import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { ClaimType } from '@/features/economy/models/ClaimType';
import { boxPackageId } from '../catalogue';
import { isRunning } from '../challenges/challenges';
import { tellProgress } from '../challenges/progressMessages';
import { inIsoForm } from '../challenges/records';
import { playerById, type Player } from '../players';
import { kMaya } from '../people';
import { claimListeners, purseFillers, purseOf, tellPurse } from '../purses';
import { memory } from '../service';
import { countDay } from './daysInRow';
import { allGoalsFor, changeStanding, goalsOf, isReached, standingOf, toldStanding } from './goals';
import { pointsTakers } from './neighbours';
import { pointsIn, type PersonalChallenge } from './plannedGoals';
import { setTrack, type Track } from './tracks';

/** The reward for a goal that is reached. */
interface Reward {
  readonly player: Pick<Player, 'id'>;
  readonly challenge: PersonalChallenge;
  readonly index: number;
}

/** When rewards come, in milliseconds after the goal was reached. */
const pauses = { 'come after a moment': 3000, 'come late': 12_000, 'do not come': Infinity } as const;
type Fate = keyof typeof pauses;
export const rewardFates = Object.keys(pauses) as Fate[];

/** The goals whose rewards Maya has claimed when the world begins. */
const mayasClaims: readonly (readonly [ChallengeType, number])[] = [
  [ChallengeType.PersonalDailyGoal, 3],
  [ChallengeType.PersonalWeeklyChallenge, 0],
];

const keyOf = (challengeId: number | undefined, index: number | undefined): string => `${challengeId} ${index}`;

const state = memory(() => {
  const ofMaya = allGoalsFor({ id: kMaya }).filter(isRunning);
  const claimed = mayasClaims.map(([type, index]) => keyOf(ofMaya.find(each => each.type === type)?.id, index));
  return { fate: 'come after a moment' as Fate, owed: new Set<Reward>(), claimed: new Set(claimed) };
});
export const rewardFate = (): Fate => state.now.fate;

/** Rewards that have not come do so as soon as they can. */
export function changeRewardFate(fate: Fate): void {
  state.now.fate = fate;
  if (fate !== 'do not come') for (const reward of state.now.owed) pay(reward);
}

/** Pays it a moment later. */
export function owe(reward: Reward): void {
  const { fate, owed } = state.now;
  owed.add(reward);
  if (fate !== 'do not come') setTimeout(() => state.now.owed.has(reward) && pay(reward), pauses[fate]);
}

function pay(reward: Reward): void {
  state.now.owed.delete(reward);
  promiseReward(reward);
  const player = playerById(reward.player.id);
  if (player) tellPurse(player);
}

/** Points wait as long as their goal is there, boxes for ever. */
function promiseReward({ challenge, index, player }: Reward): void {
  const isBox = challenge.type === ChallengeType.DailyGoal;
  purseOf(player).promise(isBox ? ClaimType.DailyGoal : ClaimType.PersonalGoals, challenge.goals[index]!.package, {
    granted_from_challenge_id: challenge.id,
    granted_from_goal_index: index,
    ...(!isBox && { expires_at: inIsoForm(challenge.endsAt) }),
  });
}

/** Promises the rewards of all goals that the player has reached and not claimed. */
function promiseRewards(player: Pick<Player, 'id'>): void {
  for (const challenge of goalsOf(player).filter(isRunning)) {
    const standing = standingOf(challenge);
    for (const index of challenge.goals.keys()) {
      const isOpen = isReached(challenge, standing, index) && !state.now.claimed.has(keyOf(challenge.id, index));
      if (isOpen) promiseReward({ player, challenge, index });
    }
  }
}
purseFillers.push(promiseRewards);

/** Gives a player goals or takes them away, and with them the rewards that wait. */
export function changeTrack(player: Player, track: Track): void {
  setTrack(player, track);
  for (const reward of state.now.owed) if (reward.player.id === player.id) state.now.owed.delete(reward);
  for (const type of [ClaimType.PersonalGoals, ClaimType.DailyGoal]) purseOf(player).withdraw(type);
  promiseRewards(player);
  tellPurse(player);
}

/** The reward for a full bar. */
export const kLevelUpPackage = boxPackageId('mystery_box_silver_05');

const barOf = (player: Player): PersonalChallenge | undefined =>
  goalsOf(player).find(challenge => challenge.type === ChallengeType.PersonalDooberEvent && isRunning(challenge));

/** The bar begins anew when it is full, and leaves a box. */
function addToBar(player: Player, points: number): void {
  const bar = barOf(player);
  if (!bar) return;
  const [before = 0] = standingOf(bar).progress;
  const size = bar.goals[0]!.value;
  changeStanding(bar, [(before + points) % size]);
  for (let full = size; full <= before + points; full += size)
    purseOf(player).promise(ClaimType.PersonalDooberEventChallenge, kLevelUpPackage);
  tellProgress(player, bar, toldStanding(bar));
}

export function fillBar(player: Player): void {
  const bar = barOf(player);
  if (bar) addToBar(player, bar.goals[0]!.value - (standingOf(bar).progress[0] ?? 0));
  tellPurse(player);
}

/** Points that nobody else takes go to the bar. */
export function addPoints(player: Player, points: number): void {
  if (!pointsTakers.some(take => take(player, points))) addToBar(player, points);
}

/** The points for days in a row. All devices of the player hear of the day. */
function countDailyClaim(player: Player, challenge: PersonalChallenge): number {
  if (challenge.type !== ChallengeType.PersonalDailyGoal) return 0;
  const points = countDay(player);
  changeStanding(challenge, standingOf(challenge).progress);
  tellProgress(player, challenge, toldStanding(challenge));
  return points;
}

claimListeners.push((playerId, data) => {
  const player = playerById(playerId);
  const { claim_type, granted_from_challenge_id, granted_from_goal_index, package_identifier = '' } = data;
  if (player && granted_from_challenge_id)
    state.now.claimed.add(keyOf(granted_from_challenge_id, granted_from_goal_index));
  if (!player || claim_type !== ClaimType.PersonalGoals) return;
  const daily = goalsOf(player).find(({ id }) => id === granted_from_challenge_id);
  addPoints(player, pointsIn(package_identifier) + (daily ? countDailyClaim(player, daily) : 0));
});
