import { signedIn } from '../accounts';
import { isRunning } from '../challenges/challenges';
import { goalsOf, isReached, standingOf } from '../goals/goals';
import type { PersonalChallenge } from '../goals/plannedGoals';
import { advance } from '../goals/progress';
import { changeRewardFate, changeTrack, kLevelUpPackage, rewardFate, rewardFates } from '../goals/rewards';
import { trackOf, tracks, type Track } from '../goals/tracks';
import { playerByName } from '../players';
import { publish } from '../realtime';
import { joinSeason } from '../season/joinSeason';
import { action, choice, memory, service } from '../service';

/** What the native part knows of a player's goals before the script asks the first question about them. */
const switchesOf = signedIn(player => ({
  isEnabled: trackOf(player) !== 'none',
  sectionIndexOrder: [],
  levelUpRewardData: kLevelUpPackage,
  gbReminderTooltipFeature: true,
  gbReminderTooltipDeeplink: true,
  gbReminderTooltipPostmove: true,
  gbReminderDeeplinkExclusion: [],
}));

const trackFor = (name: string) => {
  const player = () => playerByName(name)!;
  return choice(
    tracks,
    () => trackOf(player()),
    (track: Track) => {
      if (track === 'season') joinSeason(player());
      changeTrack(player(), track);
      publish(player().plid, 'wl|goals-switched', {});
    },
  );
};

interface Place {
  readonly challenge: PersonalChallenge;
  readonly index: number;
}
const maya = () => playerByName('Maya')!;
const openGoals = (): Place[] =>
  goalsOf(maya())
    .filter(isRunning)
    .flatMap(challenge => [...challenge.goals.keys()].map(index => ({ challenge, index })))
    .filter(
      ({ challenge, index }) => challenge.goals[index]!.points && !isReached(challenge, standingOf(challenge), index),
    );
const nameOf = ({ challenge, index }: Place): string => {
  const { subtype = '', type, value } = challenge.goals[index]!;
  return `${challenge.name} ${index + 1}: ${type} ${value} ${subtype}`.trim();
};
const chosenName = memory(() => '');
const chosenGoal = () => openGoals().find(place => nameOf(place) === chosenName.now) ?? openGoals()[0];

function reachGoal(): void {
  const place = chosenGoal();
  if (!place) return;
  const { challenge, index } = place;
  const { progress } = standingOf(challenge);
  const missing = challenge.goals.map(({ value }, at) => Math.max(value - (progress[at] ?? 0), 0));
  // In a chain those ahead of it are reached first.
  const isMeant = (at: number) => at === index || (challenge.isChained && at < index);
  advance(
    maya(),
    challenge,
    missing.map((count, at) => (isMeant(at) ? count : 0)),
  );
}

export default service({
  title: 'Goals',
  routes: { 'GET native/goals': switchesOf },
  switches: {
    'Maya’s progress': trackFor('Maya'),
    'Greta’s progress': trackFor('Greta'),
    Goal: {
      kind: 'choice',
      get options() {
        return openGoals().map(nameOf);
      },
      read: () => (chosenGoal() ? nameOf(chosenGoal()!) : ''),
      write: (name: string) => (chosenName.now = name),
    },
    'Reach it': action(reachGoal),
    Rewards: choice(rewardFates, rewardFate, changeRewardFate),
  },
});
