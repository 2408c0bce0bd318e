/*
 * Serves the challenges, from weeks and events to personal goals, and lets the panel steer them. A
 * request asks for personal goals, for certain ids or for kinds, and each way has its own rule for
 * what is listed. Switches can rest whole kinds, which hides them from lists by kind without
 * ending them. Other switches push, end or publish the challenge chosen on the panel, for the
 * player chosen beside it.
 */
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { signedIn } from '../accounts';
import {
  addProgress,
  allChallenges,
  challengeRecord,
  end,
  isRunning,
  publishNext,
  standingOf,
} from '../challenges/challenges';
import { brokenRecord, type Challenge } from '../challenges/plannedChallenges';
import { messageFate, messageFates } from '../challenges/progressMessages';
import { dailyGoalRecordsFor, goalRecordsFor } from '../goals/goals';
import { personalRecords } from '../goals/neighbours';
import { playerCalled, type Player } from '../players';
import { purseOf } from '../purses';
import { action, choice, memory, now, refuse, service, toggle } from '../service';

/** Which kinds players do not want, by player. */
const unwanted = memory(() => new Map<number, Set<string>>());

/**
 * Makes the handlers for opting in and out, which differ just in the flag. Asking twice for the
 * same changes nothing, since the kinds are a set.
 */
const choose = (isOptedOut: boolean) =>
  signedIn((player, { body }) => {
    const type: unknown = body?.challenge_type;
    // Also catches a missing body or kind, as undefined is no value of the enum.
    if (!Object.values<unknown>(ChallengeType).includes(type)) return refuse(400, { message: 'Name a kind' });
    const types = unwanted.now.get(player.id) ?? new Set();
    if (isOptedOut) types.add(type as string);
    else types.delete(type as string);
    // Needed for a player's first choice, when the set is new and not yet in the map.
    unwanted.now.set(player.id, types);
    return { challenge_type: type, opted_out: isOptedOut };
  });

/** Kinds that the panel has switched off: without them nothing introduces itself on home. */
const resting = memory(() => new Set<ChallengeType>());

/**
 * One switch for several kinds. It reads as on when none of them rests, and a change applies to
 * each.
 */
const runs = (...types: readonly ChallengeType[]) =>
  toggle(
    () => !types.some(type => resting.now.has(type)),
    areOn => {
      for (const type of types) {
        if (areOn) resting.now.delete(type);
        else resting.now.add(type);
      }
    },
  );

/**
 * Splitting an empty text gives one empty part, which `Number` would turn into the id 0. The
 * filter drops such parts.
 */
const partsOf = (text = ''): readonly string[] => text.split(',').filter(Boolean);

/** An event that is over stays until its player has had the reward. */
const hasWaitingReward = ({ id, type }: Challenge, player: Player) =>
  (type === ChallengeType.CasualGameEvent || type === ChallengeType.FlashEvent) &&
  purseOf(player).claimables.some(({ data }) => data.claim_type === `${type}::${id}`);

/** Those that run, and of some kinds those that come. */
const isListed = ({ challenge_types, future_challenge_types }: Readonly<Record<string, string>>, player: Player) => {
  // Resting touches the running kinds alone: one that is asked for as coming is still listed.
  const running = partsOf(challenge_types).filter(type => !resting.now.has(type as ChallengeType));
  const coming = partsOf(future_challenge_types);
  // With `challenge_types` naming a kind, its challenges count while they run or while a reward
  // waits. With `future_challenge_types`, those count that have yet to start. A kind may be named
  // in both.
  return (challenge: Challenge): boolean =>
    (running.includes(challenge.type) && (isRunning(challenge) || hasWaitingReward(challenge, player))) ||
    (coming.includes(challenge.type) && challenge.startsAt > now());
};

/** Whether the lists hold a record that no app can read. */
const hasBrokenRecord = memory(() => false);

const chosen = memory(() => ({ player: 'Maya', challenge: '' }));
const holders = ['Maya', 'Greta', 'Leo', 'Noor'] as const;
/**
 * The label shown on the panel is also the key by which the choice is found again. The id keeps
 * challenges of one name apart.
 */
const nameOf = ({ id, name, status }: Challenge): string => `${id} ${name}${status === 'Draft' ? ' (draft)' : ''}`;
/**
 * A label that fits no challenge, such as one marked as a draft before its status changed, falls
 * back to the first that runs. One has to run then, as the result is not checked.
 */
const chosenChallenge = (): Challenge =>
  allChallenges().find(challenge => nameOf(challenge) === chosen.now.challenge) ?? allChallenges().find(isRunning)!;
const chosenPlayer = (): Player => playerCalled(chosen.now.player)!;

/** Adds a share of each goal, or what is left of it. */
const advance = (share: number) => () => {
  // Shares are rounded up and capped by what is missing. A tenth of 25 adds 3, but with 24 done it
  // adds 1. A share of 1 adds exactly the rest.
  const [player, challenge] = [chosenPlayer(), chosenChallenge()];
  const { progress } = standingOf(challenge, player);
  // Progress may exceed a goal: 30 of 25 leaves 0, not -5.
  const missing = challenge.goals.map(({ value }, index) => Math.max(value - progress[index]!, 0));
  addProgress(
    player,
    challenge,
    challenge.goals.map(({ value }, index) => Math.min(Math.ceil(share * value), missing[index]!)),
  );
};

export default service({
  title: 'Challenges',
  routes: {
    'GET hubix/users/challenges': signedIn((player, { query }) => {
      const coin_balance = purseOf(player).coins;
      // Personal goals need neither ids nor kinds, so they are answered before the check for
      // those.
      if (query.only_personal_challenges) {
        const challenges = [goalRecordsFor, ...personalRecords].flatMap(records => records(player, query));
        return { challenges, challenge_types: {}, coin_balance };
      }
      if (!query.challenge_ids && !query.challenge_types) return refuse(400, { message: 'Name ids or kinds' });
      const ids = partsOf(query.challenge_ids).map(Number);
      // Ids win over kinds. A challenge asked for by id is found even when it is over or its kind
      // rests.
      const isWanted = query.challenge_ids ? ({ id }: Challenge) => ids.includes(id) : isListed(query, player);
      // Daily goals are made for each player and are not among `allChallenges`, so they are added
      // apart.
      const own = partsOf(query.challenge_types).includes(ChallengeType.DailyGoal) ? dailyGoalRecordsFor(player) : [];
      const all = allChallenges()
        .filter(isWanted)
        .map(challenge => challengeRecord(challenge, player));
      const records = [...all, ...own];
      return {
        challenges: hasBrokenRecord.now ? [brokenRecord, ...records] : records,
        challenge_types: {},
        coin_balance,
      };
    }),
    'PUT hubix/challenges/opt_in': choose(false),
    'PUT hubix/challenges/opt_out': choose(true),
  },
  switches: {
    'A week runs': runs(ChallengeType.Weekly),
    'Events run': runs(ChallengeType.FlashEvent, ChallengeType.DooberEvent, ChallengeType.CasualGameEvent),
    'A daily challenge runs': runs(ChallengeType.DailyChallenge),
    'Quick play runs': runs(ChallengeType.QuickPlayEvent),
    'Minigames run': runs(ChallengeType.MinigameEventChallenge, ChallengeType.MinigameEventResourceChallenge),
    Player: choice(
      holders,
      () => chosen.now.player as (typeof holders)[number],
      player => (chosen.now.player = player),
    ),
    Challenge: {
      kind: 'choice',
      // Read afresh each time, since publishing a challenge or a change of status alters the
      // labels. A fixed list would go stale.
      get options() {
        return allChallenges().map(nameOf);
      },
      // Shows the challenge that the switches below would act on, even when the stored label no
      // longer fits.
      read: () => nameOf(chosenChallenge()),
      write: (name: string) => (chosen.now.challenge = name),
    },
    'Add a tenth': action(advance(0.1)),
    Finish: action(advance(1)),
    'End now': action(() => end(chosenChallenge())),
    'Publish the next': action(() => publishNext(chosenChallenge())),
    'One cannot be read': toggle(
      () => hasBrokenRecord.now,
      isThere => (hasBrokenRecord.now = isThere),
    ),
    Messages: choice(
      messageFates,
      () => messageFate.now,
      fate => (messageFate.now = fate),
    ),
  },
});
