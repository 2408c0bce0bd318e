/*
 * Suggests opponents to a signed-in player and, if asked, adds the match of the day. The
 * candidates are joined from strangers, fixed acquaintances and blocked players, then stripped of
 * the player and of current opponents, and each gets a reason by its position. The panel can empty
 * the list or choose the next match.
 */
import type { SourceType } from '@/features/players';
import { signedIn } from '../accounts';
import { blockedBy } from '../acquaintances';
import { gamesOf, isOver } from '../games/games';
import { firstMatch, matchChoices, matchFor } from '../matchOfTheDay';
import { strangers } from '../people';
import { playerById, players, type Player } from '../players';
import { choiceOf, memory, now, service, toggle } from '../service';
import { userRecord } from './users';

const suggestions = memory(() => ({ areThere: true }));

/** Every reason for which somebody is suggested. */
const reasons: readonly SourceType[] = [
  'GreatMatch',
  'PlaysBackQuickly',
  'PlayingNow',
  'Rival',
  'SimilarSkill',
  'AcceptsChallenges',
  'NewFriends',
  'SimilarVocabulary',
  'ActiveFriends',
  'Beginner',
  'ReactFriends',
  'Intermediate',
  'Secondary',
  'Advanced',
];

const acquaintances = [
  'Chiaretta',
  'JonasSpielt',
  'DavidK',
  'Kofi',
  'wordowl',
  'quietquill',
  'TripleWordScoreCollector',
  'lexi1999',
  'Olga',
];

/**
 * Opponents for a player, nobody with whom a game is running. As in life, one comes twice, one has no picture, and
 * whom the player has blocked is there too.
 */
function suggestionsFor(player: Player): object[] {
  if (!suggestions.now.areThere) return [];
  const known = players.now.filter(({ called }) => acquaintances.includes(called));
  const blocked = players.now.filter(({ id }) => blockedBy(player).has(id));
  // Finished games add nobody, so a former opponent may be suggested again. The player's own id is
  // in these lists as well.
  const opponents = gamesOf(player).flatMap(game => (isOver(game) ? [] : game.playerIds));
  const others = [...strangers.map(({ id }) => playerById(id)!), ...known, ...blocked].filter(
    ({ id }) => id !== player.id && !opponents.includes(id),
  );
  // The first one is appended again at the end, which makes the double. Reasons go round by index:
  // with 14 of them, the candidate at index 14 gets the first reason again.
  return [...others, others[0]!].map((other, index) => {
    const source_set = reasons[index % reasons.length]!;
    const isHere = source_set === 'PlayingNow';
    // The time, in seconds, goes just to those suggested as playing now; for the others the field
    // is absent rather than false.
    return { ...userRecord(other), source_set, ...(isHere && { last_played_time: Math.floor(now() / 1000) }) };
  });
}

/**
 * Null tells the device that there is no match, whereas a missing field means that it did not ask
 * for one.
 */
function matchRecord(player: Player, exclusions: unknown): object | null {
  const match = matchFor(player, exclusions);
  return match ? userRecord(match) : null;
}

export default service({
  title: 'Suggested opponents',
  routes: {
    'POST hubix/users/discover_candidates': signedIn((player, { body }) => ({
      candidates: suggestionsFor(player),
      ...(body?.motd_sort && { match_of_the_day: matchRecord(player, body.motd_exclusions) }),
    })),
  },
  switches: {
    'No suggestions': toggle(
      () => !suggestions.now.areThere,
      isOn => {
        // The switch is worded as "No suggestions", so its state is the reverse of what is stored.
        suggestions.now.areThere = !isOn;
      },
    ),
    'Next match of the day': choiceOf(matchChoices, firstMatch, 'name'),
  },
});
