/*
 * Grants the bonus of a calendar day and lets the panel choose whether the calendar opens its
 * drawer by itself.
 */
import { signedIn } from '../accounts';
import { claimFate } from '../boxes';
import { claimDay } from '../calendars';
import { tellPurse } from '../purses';
import { refuse, service, toggle } from '../service';
import { changeExperiment, isExperimentChanged } from './experiments';

/**
 * Put in place of the `ScheduledPopup` experiment when the switch is off. Switching it on takes
 * the change back.
 */
const kReminders = { DailyGoals: null, DailyDripDaily: null, DailyDripWeekly: null, DailyDripMonthly: null };

export default service({
  title: 'Calendar',
  routes: {
    'PUT hubix/users/grant_calendar_bonus': signedIn((player, { body }) => {
      // Checked before the claim, so the day stays unclaimed.
      if (claimFate.now === 'is refused') return refuse(422, { message: 'The rewards are not given out now' });
      const claimed = claimDay(player, body?.calendar_id, body?.day);
      // `claimDay` gives its reason as text when it refuses.
      if (typeof claimed === 'string') return refuse(422, { message: claimed });
      // Comes after the claim on purpose: the day is claimed although the app hears of a failure,
      // and the purse is not told.
      if (claimFate.now === 'is paid, but never confirmed') return refuse(504, { message: 'The answer got lost' });
      tellPurse(player);
      return claimed;
    }),
  },
  switches: {
    'Opens the drawer': toggle(
      () => !isExperimentChanged('ScheduledPopup'),
      isOn => changeExperiment('ScheduledPopup', isOn ? undefined : kReminders),
    ),
  },
});
