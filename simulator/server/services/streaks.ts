/*
 * Shows every running streak on the panel and writes changed days or hours straight into the
 * streak object, so nothing has to be saved afterwards.
 */
import { playerById } from '../players';
import { named, now, service } from '../service';
import { allStreaks, type Streak } from '../streaks';

const kHour = 3_600_000;

const nameOf = ({ playerIds }: Streak) => playerIds.map(id => playerById(id)?.name).join(' and ');

export default service({
  title: 'Streaks',
  switches: {
    Between: named(
      () =>
        allStreaks().map(streak => ({
          name: nameOf(streak),
          fields: { Days: streak.days, 'Hours left': Math.round((streak.deadline - now()) / kHour) },
          isChanged: false,
          note: 'Devices hear of it when the app comes back to the front',
        })),
      ({ name, fields = {} }) => {
        // The joined names are the only key, so they must be built as for the list. A field that
        // is missing stays untouched; text that is no number counts as 0.
        const streak = allStreaks().find(known => nameOf(known) === name);
        const { Days: days, 'Hours left': hours } = fields;
        if (streak && days !== undefined) streak.days = Number(days) || 0;
        if (streak && hours !== undefined) streak.deadline = now() + (Number(hours) || 0) * kHour;
      },
    ),
  },
});
