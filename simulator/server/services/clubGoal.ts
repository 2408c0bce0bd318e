/*
 * Pays the rewards of a club goal's milestones and gives the panel switches that push such a goal
 * along. The route pays only if the player id in the body, compared as text, is that of the
 * signed-in player; otherwise it answers 403. The switches share `actor`: the choice under `Who`
 * decides whose club the others change, and they do nothing while that player has no club.
 */
import { signedIn } from '../accounts';
import { clubOf } from '../clubs/clubs';
import type { Club } from '../clubs/clubWords';
import { goalOf, milestones } from '../clubs/sharedGoal';
import { countForClub, doubleRewards, endGoal, missingUntil, payMilestone } from '../clubs/sharedGoalDeeds';
import { playerCalled } from '../players';
import { action, choice, memory, refuse, service } from '../service';

const actors = ['Maya', 'Greta', 'Suki', 'Amina', 'Leo', 'Kofi'] as const;
const actor = memory<(typeof actors)[number]>(() => 'Greta');

/** Runs for the club of the player who is chosen in the panel. */
const forClub = (act: (club: Club, account: number) => unknown) =>
  action(() => {
    const { plid } = playerCalled(actor.now)!;
    const club = clubOf(plid);
    if (club) act(club, plid);
  });

/** Strangers do what is missing. */
const reach = (indexOf: (club: Club) => number) =>
  forClub(club => {
    // As milestones count from zero, the number of completed ones is the index of the next: with
    // two completed, index 2 is asked for.
    const missing = missingUntil(club, indexOf(club));
    // The last member but one, in the order of the map. A club with a single member gives
    // undefined here, and then nothing is counted.
    const helper = [...club.members.keys()].at(-2);
    if (missing > 0 && helper) countForClub(club, helper, missing);
  });

export default service({
  title: 'Club goal',
  routes: {
    'POST hubix/guild/grant_rewards': signedIn((player, { body }) =>
      body?.player_id === String(player.plid) ? payMilestone(player, body.guild_id) : refuse(403, { message: 'Who?' }),
    ),
  },
  switches: {
    Who: choice(
      actors,
      () => actor.now,
      name => (actor.now = name),
    ),
    'Claims a daily goal': forClub((club, account) => countForClub(club, account)),
    'The club reaches the next milestone': reach(club => goalOf(club).milestonesCompletedAt.length),
    'The club reaches all milestones': reach(() => milestones.now.length - 1),
    'All rewards are doubled': forClub(doubleRewards),
    'The goal ends, and the next one is told': forClub(club => endGoal(club, true)),
    'The goal ends, and nobody hears of the next one': forClub(club => endGoal(club, false)),
  },
});
