import { signedIn } from '../accounts';
import { boxPackageId } from '../catalogue';
import { setTrack, trackOf, tracks, type Track } from '../goals/tracks';
import { playerByName } from '../players';
import { publish } from '../realtime';
import { choice, service } from '../service';

/** What the native part knows of a player's goals before the script asks the first question about them. */
const switchesOf = signedIn(player => ({
  isEnabled: trackOf(player) !== 'none',
  sectionIndexOrder: [],
  levelUpRewardData: boxPackageId('mystery_box_silver_05'),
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
      setTrack(player(), track);
      publish(player().plid, 'wl|goals-switched', {});
    },
  );
};

export default service({
  title: 'Goals',
  routes: { 'GET native/goals': switchesOf },
  switches: {
    'Maya’s progress': trackFor('Maya'),
    'Greta’s progress': trackFor('Greta'),
  },
});
