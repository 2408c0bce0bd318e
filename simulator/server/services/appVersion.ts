/*
 * Lets the panel announce a new app version, as an offer or as a demand, by changing the config
 * that the app reads.
 */
import { limitsFor } from '../../rules/appVersions';
import { changeConfig } from './config';
import { choice, memory, service } from '../service';

const kNextVersion = '5.13';

const updates = {
  'is not there': {},
  'is out': { OfferedAppVersion: limitsFor(kNextVersion) },
  'is needed': { OfferedAppVersion: limitsFor(kNextVersion), NeededAppVersion: limitsFor(kNextVersion) },
};
type Update = keyof typeof updates;

const update = memory((): Update => 'is not there');

export default service({
  title: 'App version',
  switches: {
    /** The app asks when it starts and when the player returns. */
    'An update': choice(
      Object.keys(updates) as Update[],
      () => update.now,
      chosen => {
        update.now = chosen;
        // Both limits start out empty and the chosen ones are laid over them. Going from "is
        // needed" to "is out" thereby clears `NeededAppVersion` instead of leaving it behind.
        const limits = { OfferedAppVersion: {}, NeededAppVersion: {}, ...updates[chosen] };
        for (const [key, value] of Object.entries(limits)) changeConfig(key, value);
      },
    ),
  },
});
