/*
 * Tells the app which sections of goals to show, and lets the simulator's switches change players'
 * progress tracks, reach goals and move to other days. The switches for single goals and for the
 * bar concern Maya alone. The open goals are worked out anew whenever they are needed, so what can
 * be chosen follows the challenges and the clock.
 */
import { kHourInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { signedIn } from '../accounts';
import { isRunning } from '../challenges/challenges';
import { goalsOf, isReached, standingOf } from '../goals/goals';
import { dayAt, startOfDay, type PersonalChallenge } from '../goals/plannedGoals';
import { advance } from '../goals/progress';
import { changeRewardFate, changeTrack, fillBar, kLevelUpPackage, rewardFate, rewardFates } from '../goals/rewards';
import { hasPersonalGoals, trackOf, tracks, type Track } from '../goals/tracks';
import { playerCalled } from '../players';
import { publish } from '../realtime';
import { joinSeason } from '../season/joinSeason';
import { action, choice, memory, moveClockTo, now, service } from '../service';

/** What the native part knows of a player's goals before the script asks the first question about them. */
const switchesOf = signedIn(player => ({
  isEnabled: hasPersonalGoals(player),
  // The club's goal stands only where it is named. All others have a place of their own.
  sectionIndexOrder: ['daily_goals', 'premium_daily_goals', 'guilds_shared_goals'],
  levelUpRewardData: kLevelUpPackage,
  gbReminderTooltipFeature: true,
  gbReminderTooltipDeeplink: true,
  gbReminderTooltipPostmove: true,
  gbReminderDeeplinkExclusion: [],
}));

/**
 * Builds the switch for one player. The player is looked up at each use rather than once, since
 * the switches are built when the module loads.
 */
const trackFor = (name: string) => {
  const player = () => playerCalled(name)!;
  return choice(
    tracks,
    () => trackOf(player()),
    (track: Track) => {
      // Joining comes before the track changes, and the message goes out last, so an app that
      // reacts to it finds the new track.
      if (track === 'season') joinSeason(player());
      changeTrack(player(), track);
      publish(player().plid, 'wl|goals-switched', {});
    },
  );
};

/**
 * Names one goal by its challenge and its position there, as progress is kept by position.
 */
interface Place {
  readonly challenge: PersonalChallenge;
  readonly index: number;
}
const maya = () => playerCalled('Maya')!;
/**
 * Spreads the running challenges into their single goals and keeps those that carry a package and
 * are not reached. A reached goal therefore disappears from the choice.
 */
const openGoals = (): Place[] =>
  goalsOf(maya())
    .filter(isRunning)
    .flatMap(challenge => [...challenge.goals.keys()].map(index => ({ challenge, index })))
    .filter(
      ({ challenge, index }) => challenge.goals[index]!.package && !isReached(challenge, standingOf(challenge), index),
    );
/**
 * The name doubles as the key by which the choice is found again. Position 0 shows as 1, and trim
 * removes the blank that a missing subtype leaves at the end.
 */
const nameOf = ({ challenge, index }: Place): string => {
  const { subtype = '', type, value } = challenge.goals[index]!;
  return `${challenge.name} ${index + 1}: ${type} ${value} ${subtype}`.trim();
};
const chosenName = memory(() => '');
/**
 * A name that no longer fits, such as that of a goal just reached, falls back to the first open
 * goal. Without open goals the result is undefined, which reachGoal and read both check.
 */
const chosenGoal = () => openGoals().find(place => nameOf(place) === chosenName.now) ?? openGoals()[0];

function reachGoal(): void {
  const place = chosenGoal();
  if (!place) return;
  const { challenge, index } = place;
  const { progress } = standingOf(challenge);
  // With goals of 5 and 10 and progress of 7 and 4, 0 and 6 are missing. Without the max, a
  // surpassed goal would take progress away.
  const missing = challenge.goals.map(({ value }, at) => Math.max(value - (progress[at] ?? 0), 0));
  // In a chain those ahead of it are reached first.
  const isMeant = (at: number) => at === index || (challenge.isChained && at < index);
  // The list has one number for each goal, 0 where nothing is to happen. For the goal at index 2
  // of a chain, indexes 0 to 2 get what they lack; outside a chain, index 2 alone.
  advance(
    maya(),
    challenge,
    missing.map((count, at) => (isMeant(at) ? count : 0)),
  );
}

/** Shortly after the change. */
const toDay = (passed: number): void => moveClockTo(startOfDay(dayAt(now()) + passed) + kMinuteInMillis);

/**
 * The last-hour switch lands 30 minutes before the next day starts. toDay(1) lands one minute
 * after that start, and toDay(2) a day later, so a whole day passes without play.
 */
export default service({
  title: 'Goals',
  routes: { 'GET native/goals': switchesOf },
  switches: {
    'Maya’s progress': trackFor('Maya'),
    'Greta’s progress': trackFor('Greta'),
    'Leo’s progress': trackFor('Leo'),
    'Suki’s progress': trackFor('Suki'),
    'Kofi’s progress': trackFor('Kofi'),
    Goal: {
      kind: 'choice',
      // A getter, so the list is made at each reading. A plain array would keep the goals that
      // were open at load.
      get options() {
        return openGoals().map(nameOf);
      },
      // Shows the goal that would really be reached, the fallback included, and an empty text when
      // none is open.
      read: () => (chosenGoal() ? nameOf(chosenGoal()!) : ''),
      write: (name: string) => (chosenName.now = name),
    },
    'Reach it': action(reachGoal),
    'Fill the bar': action(() => fillBar(maya())),
    'To the day’s last hour': action(() => moveClockTo(startOfDay(dayAt(now()) + 1) - kHourInMillis / 2)),
    'To the next day': action(() => toDay(1)),
    'Miss a day': action(() => toDay(2)),
    Rewards: choice(rewardFates, rewardFate, changeRewardFate),
  },
});
