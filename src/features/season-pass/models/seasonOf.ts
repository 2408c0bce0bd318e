import { PersonalChallengeModel } from '@/features/challenges';
import { PersonalDooberEventChallengeModel } from './PersonalDooberEventChallengeModel';

const known = new WeakMap<PersonalChallengeModel, PersonalDooberEventChallengeModel>();

/** One for each record: a second call answers the same object. */
export function seasonOf(record: unknown): PersonalDooberEventChallengeModel | null {
  if (!(record instanceof PersonalChallengeModel)) return null;
  const season = known.get(record) ?? new PersonalDooberEventChallengeModel(record);
  known.set(record, season);
  return season;
}
