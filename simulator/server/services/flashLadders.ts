/*
 * Offers a switch that starts and stops flash ladders by moving their times. Turning it on pulls
 * the waiting ones to the present and plans another, turning it off ends those that run. Whoever
 * is concerned hears of it through tellAll, which therefore comes after the times are set.
 */
import { allChallenges, isRunning, plan, tellAll } from '../challenges/challenges';
import { now, service, toggle } from '../service';
import { isFlash, plannedFlashLadder } from '../solo/flashLadders';

const running = () => allChallenges().filter(challenge => isFlash(challenge) && isRunning(challenge));

/** The next one begins now, and another is announced. */
function begin(): void {
  const all = allChallenges().filter(isFlash);
  for (const challenge of all.filter(({ startsAt }) => startsAt > now())) {
    // Has to be taken before startsAt is overwritten. A ladder planned from 18:00 to 18:30 and
    // begun at 12:00 ends at 12:30.
    const duration = challenge.endsAt - challenge.startsAt;
    Object.assign(challenge, { startsAt: now(), endsAt: now() + duration, changedAt: now() });
    tellAll(challenge);
  }
  plan(plannedFlashLadder(now(), all.length / 2));
}

function end(): void {
  // Goes through a list made beforehand by filter, so setting endsAt does not disturb the loop.
  for (const challenge of running()) {
    Object.assign(challenge, { endsAt: now(), changedAt: now() });
    tellAll(challenge);
  }
}

export default service({
  title: 'Flash ladder',
  routes: {},
  switches: {
    'A flash ladder runs': toggle(
      () => running().length > 0,
      isOn => {
        if (isOn) begin();
        else end();
      },
    ),
  },
});
