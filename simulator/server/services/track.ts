/*
 * Takes batches of analytics records, checks them and shows them as lines on the console. A batch
 * is accepted or refused as a whole: one record that misfits is enough. Accepted records are
 * masked before anything is written about them.
 */
import type { StampedRecord } from '@/core/analytics/CountRecord';
import { TrackMethod } from '@/core/analytics/TrackMethod';
import { maskedRecord } from '@/core/analytics/maskedRecord';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { signedIn } from '../accounts';
import type { ConsoleLine } from '../consoleEntry';
import { isDigits, isFilled, isFilledList, isOneOf, misfit } from '../misfit';
import { noteBatch, refuse, service } from '../service';

const batchRules = { appLoadId: isFilled, clientId: Number.isInteger, data: isFilledList, overrideAppId: isDigits };

/** Times in milliseconds would lie far ahead. */
const isSeconds = (member: unknown) => typeof member === 'number' && member > 1e9 && member < 1e10;
/**
 * A present time such as 1.7e9 seconds passes, the same moment as 1.7e12 milliseconds does not.
 */
const recordRules = { clientDeviceTs: isSeconds, tallyoEvent: isOneOf(TrackMethod) };

const levels = ['counter', 'kingdom', 'phylum', 'class', 'family', 'genus'];

/** The words from the coarse to the fine, then how much; kinds that have others show all they have. */
function describe({ clientDeviceTs: _time, tallyoEvent, ...fields }: StampedRecord): string {
  if (tallyoEvent !== TrackMethod.count) return JSON.stringify(fields);
  // Empty levels are skipped, but a value of 0 is kept: 'game', 'end' and 0 become 'game › end ·
  // 0'.
  const words = levels.map(level => fields[level]).filter(Boolean);
  const rest = [fields.value, fields.attribute].filter(detail => detail != null);
  return [words.join(' › '), ...rest].join(' · ');
}

function lineOf(received: StampedRecord): ConsoleLine {
  // The title is made from the masked record too, so that it shows no more than the details do.
  const record = maskedRecord(received);
  const { clientDeviceTs, tallyoEvent: kind } = record;
  return { time: clientDeviceTs * kSecondInMillis, kind, title: describe(record), details: record };
}

export default service({
  title: 'Analytics',
  routes: {
    'POST track/logMulti': signedIn((player, { body }) => {
      if (body?.plid !== player.plid) return refuse(403, { message: 'The token belongs to another account' });
      // The order matters: `body.data` is spread only once the batch rules have found it to be a
      // filled list.
      const message = misfit(batchRules, body) ?? misfit(recordRules, ...body.data);
      if (message) return refuse(400, { message });
      noteBatch('analytics', player.name, body.data.map(lineOf));
    }),
  },
});
