/*
 * Moves the shared goal of a club forward and pays for it. A claimed daily goal counts one for the
 * club, which may complete milestones; members hear of it over realtime and in the club chat. Each
 * milestone is then paid to a member once, on request or by itself when the goal ends, and both
 * ways go through openMilestone and give. The claim mark of an account, which is the completion
 * time of the milestone it was paid last, is what keeps a reward from being paid twice.
 */
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import * as ids from '@/core/catalogue/productIds';
import { ClaimType } from '@/features/economy/models/ClaimType';
import { claimFate, rolled, whenClaimsAreIn } from '../boxes';
import { addMessage } from '../chats/conversations';
import { goalsOf } from '../goals/goals';
import { addPoints } from '../goals/rewards';
import { playerById, players, type Player } from '../players';
import { claimListeners, purseOf, tellPurse } from '../purses';
import { push } from '../pushes';
import { publish } from '../realtime';
import { now, refuse } from '../service';
import { tileBoxOf } from '../tileSets';
import { clubOf } from './clubs';
import type { Club } from './clubWords';
import { kClubWriter } from './kClubWriter';
import { bookTrophies } from './league';
import { listOf } from './leagueBoards';
import {
  claimMarkOf,
  configRecord,
  endGoalAt,
  goalEndListeners,
  goalOf,
  goalRecord,
  kGoalBox,
  kGoalBoxPackage,
  milestones,
  payTwice,
  setClaimMark,
  type SharedGoal,
} from './sharedGoal';
import { chatOf } from './tellClub';

type News = 'sharedGoalProgress' | 'sharedGoalRollover' | 'sharedGoalMSUpdate';

const tell = ({ members }: Club, news: News, message: object): void => {
  for (const account of members.keys()) publish(account, `hubix|guilds|${news}`, message);
};

/** Counts what a member has done. All hear of what has changed, and the chat of each milestone. */
export function countForClub(club: Club, account: number, count = 1): void {
  // This comes first because it replaces a goal that has run out, so the count lands in the one
  // that is running.
  const goal = goalOf(club);
  // Both are the goal's own array and map, so the changes below alter the goal itself. The
  // progress is a number and has to be written through "goal".
  const { milestonesCompletedAt: times, userProgress } = goal;
  userProgress.set(account, (userProgress.get(account) ?? 0) + count);
  goal.currentProgress += count;
  const first = times.length;
  // One count can pass several milestones: from 199, a count of 81 gives 280 and completes those
  // at 200 and 280. Each gets a time at least a millisecond after the one before, as claims tell
  // milestones apart by time. Past the last one the threshold is Infinity, which ends the loop.
  while ((milestones.now[times.length]?.threshold ?? Infinity) <= goal.currentProgress)
    times.push(Math.max(now() / 1000, (times.at(-1) ?? 0) + 0.001));
  tell(club, 'sharedGoalProgress', {
    currentProgress: goal.currentProgress,
    userProgress: Object.fromEntries(userProgress),
    ...(times.length > first && { milestonesCompletedAt: [...times] }),
  });
  for (let index = first; index < times.length; index += 1) noteMilestone(club, index);
}

function noteMilestone(club: Club, index: number): void {
  const systemText = `Together we’ve reached milestone ${index + 1}`;
  const type = 'guildSharedGoalMilestoneCompleted';
  addMessage(chatOf(club), kClubWriter, systemText, { type, guildsSharedGoalMilestoneIndex: index, systemText });
}

/** How much is missing until this milestone. */
export const missingUntil = (club: Club, index: number): number =>
  Math.max((milestones.now[index]?.threshold ?? 0) - goalOf(club).currentProgress, 0);

const isDaily = (type: ChallengeType | undefined) =>
  type === ChallengeType.PersonalDailyGoal || type === ChallengeType.PersonalPremiumDailyGoal;

// Only a daily goal that is still among the player's goals counts. With an unknown player, no club
// or another type of claim, nothing happens.
claimListeners.push((playerId, { claim_type, granted_from_challenge_id: id }) => {
  const player = playerById(playerId);
  const club = player && clubOf(player.plid);
  if (!club || claim_type !== ClaimType.PersonalGoals) return;
  if (isDaily(goalsOf(player).find(challenge => challenge.id === id)?.type)) countForClub(club, player.plid);
});

/** The first milestone that is open to a member; -1 where there is none. */
function openMilestone(club: Club, { milestonesCompletedAt, userProgress }: SharedGoal, { plid }: Player): number {
  // A player who is not in the club or has done nothing for this goal gets nothing. The join date
  // is compared with completion times, so both are in seconds.
  const joined = club.members.get(plid)?.joinDate;
  if (joined === undefined || !userProgress.get(plid)) return -1;
  // Milestones from before the player joined stay closed. Half a millisecond on top of the mark
  // shuts out the one already paid, yet still lets in the next, which is at least a whole one
  // later.
  const since = Math.max(joined, claimMarkOf(plid) + 0.0005);
  return milestonesCompletedAt.findIndex((time, index) => time >= since && milestones.now[index]);
}

function give(player: Player, club: Club, goal: SharedGoal, index: number) {
  // The mark moves on before anything is paid. The loop at the end of a goal relies on it: without
  // it, openMilestone would find the same index for ever.
  setClaimMark(player.plid, goal.milestonesCompletedAt[index]!);
  const { rewards } = milestones.now[index]!;
  const won = Object.fromEntries(Object.entries(rewards).map(([id, { quantity }]) => [id, quantity]));
  // Keys become points and trophies are booked for the club, so neither may reach the purse. At
  // the fourth milestone, with its plain rewards, 100 keys and 30 trophies are taken out and
  // "goods" keeps the 20 coins.
  const { [ids.kPGLDooberProductId]: keys = 0, [ids.kGuildsTrophy]: trophies = 0, ...goods } = won;
  const inside = index === milestones.now.length - 1 ? rolled({ [kGoalBox]: 1 }, tileBoxOf(player)) : {};
  purseOf(player).addAll(goods);
  purseOf(player).addAll(inside);
  addPoints(player, keys);
  bookTrophies(club, player.plid, trophies);
  return { won, inside };
}

/** Pays the first milestone that is open to the player. The app has to ask for what it has become of the goods. */
export async function payMilestone(player: Player, guildId: unknown) {
  // The club, the goal and the mark are read after this wait. There is no other wait below, so two
  // requests cannot both find the same milestone open.
  await whenClaimsAreIn();
  const club = clubOf(player.plid);
  if (!club || String(club.id) !== guildId) return refuse(403, { message: 'This is another club' });
  const goal = goalOf(club);
  if (!goal.userProgress.get(player.plid)) return refuse(403, { message: 'The player has yet to take part' });
  const index = openMilestone(club, goal, player);
  if (index < 0) return refuse(409, { message: 'There is nothing to claim' });
  const fate = claimFate.now;
  // "fate" keeps the old value, so this request is still refused and the next one is paid.
  if (fate === 'is refused once') claimFate.now = 'is paid';
  if (fate.startsWith('is refused')) return refuse(422, { message: 'The rewards are not given out now' });
  const { inside, won } = give(player, club, goal, index);
  // The goods have been given and the mark has moved by now. Asking again brings the next open
  // milestone, or 409 if there is none.
  if (fate === 'is paid, but never confirmed') return refuse(504, { message: 'The answer got lost' });
  return {
    coin_products: listOf(won),
    package_products: listOf(inside),
    package_thumbnail: kGoalBox,
    reward_package: kGoalBoxPackage,
    last_claimed_milestone_completion_timestamp: goal.milestonesCompletedAt[index]!,
  };
}

const kPaidNews = {
  title:
    'Your club’s goal is over|El objetivo de tu club ha terminado|L’objectif de ton club est terminé|Das Clubziel ist vorbei|L’obiettivo del tuo club è finito|A meta do seu clube acabou',
  message:
    'Rewards you hadn’t claimed are yours now|Las recompensas que no habías recogido ya son tuyas|Les récompenses en attente sont à toi|Was du noch nicht abgeholt hattest, gehört jetzt dir|Le ricompense non riscosse ora sono tue|As recompensas não resgatadas agora são suas',
};

/** What members have not claimed in time comes by itself. */
goalEndListeners.push((club, ended) => {
  for (const player of players.now) {
    // Looks at the goal that has ended, since goalOf already answers with its successor. Players
    // outside this club get -1 here.
    let index = openMilestone(club, ended, player);
    if (index < 0) continue;
    // Pays all that is open, one milestone after the other, so that the purse and the push message
    // follow just once.
    for (; index >= 0; index = openMilestone(club, ended, player)) give(player, club, ended, index);
    tellPurse(player);
    push(player, { ...kPaidNews, link: 'qv_action=navigate&qv_screen=personal_goals_screen', isNews: false });
  }
});

const kUntilEnd = 5000;

/** The goal ends in a moment. Members may have to find out by themselves that there is another one. */
export function endGoal(club: Club, isTold: boolean): void {
  // Kept to tell later whether another goal has taken the place of this one.
  const { startDate } = goalOf(club);
  endGoalAt(club, now() + kUntilEnd);
  tell(club, 'sharedGoalProgress', { endDate: goalOf(club).endDate });
  // Asking for the goal is what starts the next one. The timer runs 10 ms past the end, so that
  // the old goal is over by then. Without the timer, the next call of goalOf does it, and no
  // rollover is told.
  const begin = () => goalOf(club).startDate !== startDate && tell(club, 'sharedGoalRollover', goalRecord(club));
  if (isTold) setTimeout(begin, kUntilEnd + 10);
}

/**
 * Doubled from the planned rewards, so a second call changes nothing more: 40 keys become 80 and
 * stay 80. The milestones are shared by all clubs, while the members of this one are told.
 */
export function doubleRewards(club: Club): void {
  payTwice();
  tell(club, 'sharedGoalMSUpdate', configRecord());
}
