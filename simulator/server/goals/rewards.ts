import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { ClaimType } from '@/features/economy/models/ClaimType';
import { boxPackageId } from '../catalogue';
import { isRunning } from '../challenges/challenges';
import { tellProgress } from '../challenges/progressMessages';
import { inIsoForm } from '../challenges/records';
import { playerById, type Player } from '../players';
import { claimListeners, purseFillers, purseOf, tellPurse } from '../purses';
import { memory } from '../service';
import { changeStanding, goalsOf, isReached, kMaya, standingOf, toldStanding } from './goals';
import { pointsTakers } from './neighbours';
import { pointsIn, pointsPackageId, type PersonalChallenge } from './plannedGoals';
import { setTrack, trackOf, type Track } from './tracks';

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

/** Of the goals that Maya has reached when the world begins, these are paid. */
const mayasClaims: readonly (readonly [ChallengeType, number])[] = [
  [ChallengeType.PersonalDailyGoal, 3],
  [ChallengeType.PersonalWeeklyChallenge, 0],
];

const keyOf = (challengeId: number | undefined, index: number | undefined): string => `${challengeId} ${index}`;

const state = memory(() => {
  const ofMaya = goalsOf({ id: kMaya }).filter(isRunning);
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

/** It waits as long as its goal is there. */
function promiseReward({ challenge, index, player }: Reward): void {
  purseOf(player).promise(ClaimType.PersonalGoals, pointsPackageId(challenge.goals[index]!.points), {
    granted_from_challenge_id: challenge.id,
    granted_from_goal_index: index,
    expires_at: inIsoForm(challenge.endsAt),
  });
}

/** Of all goals that the player has reached and not claimed. */
function promiseRewards(player: Pick<Player, 'id'>): void {
  if (trackOf(player) === 'none') return;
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
  state.now.owed.clear();
  purseOf(player).withdraw(ClaimType.PersonalGoals);
  promiseRewards(player);
  tellPurse(player);
}

/** What waits for whoever fills the bar. */
export const kLevelUpPackage = boxPackageId('mystery_box_silver_05');

/** Points that nobody else takes go to the bar, which begins anew when it is full. */
function addPoints(player: Player, points: number): void {
  if (pointsTakers.some(take => take(player, points))) return;
  const bar = goalsOf(player).find(
    challenge => challenge.type === ChallengeType.PersonalDooberEvent && isRunning(challenge),
  )!;
  const [before = 0] = standingOf(bar).progress;
  const size = bar.goals[0]!.value;
  changeStanding(bar, [(before + points) % size]);
  for (let full = size; full <= before + points; full += size)
    purseOf(player).promise(ClaimType.PersonalDooberEventChallenge, kLevelUpPackage);
  tellProgress(player, bar, toldStanding(bar));
}

claimListeners.push((playerId, data) => {
  const player = playerById(playerId);
  if (!player || data.claim_type !== ClaimType.PersonalGoals) return;
  state.now.claimed.add(keyOf(data.granted_from_challenge_id, data.granted_from_goal_index));
  addPoints(player, pointsIn(data.package_identifier));
});
