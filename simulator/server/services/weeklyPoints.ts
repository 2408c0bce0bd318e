import { ScreenStoreTypes } from '@/core/container';
import { points } from '../leaderboards/pointsOfTheWeek';
import { playerCalled } from '../players';
import { action, service } from '../service';
import { pointSwitches } from './leaderboards';
import { changeBlob } from './storage';

/** Maya has seen the results of last week on no device. */
function letResultsWait(): void {
  const maya = playerCalled('Maya')!;
  points.weekOf(1)?.paid.delete(maya.plid);
  changeBlob(maya, ScreenStoreTypes.RewardedLeaderboards, { lastSeenPreviousLeaderboardId: '' });
}

/** The board of the home tab. */
export default service({
  title: 'Weekly points',
  switches: { ...pointSwitches, 'Last week’s results wait for Maya': action(letResultsWait) },
});
