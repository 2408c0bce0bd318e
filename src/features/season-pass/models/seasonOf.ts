import { PersonalChallengeModel } from '@/features/challenges';
import { PersonalDooberEventChallengeModel } from './PersonalDooberEventChallengeModel';

const known = new WeakMap<PersonalChallengeModel, PersonalDooberEventChallengeModel>();

/** One for each record, so that whoever asks twice gets the same. */
export function seasonOf(record: unknown): PersonalDooberEventChallengeModel | null {
  if (!(record instanceof PersonalChallengeModel)) return null;
  const season = known.get(record) ?? new PersonalDooberEventChallengeModel(record);
  known.set(record, season);
  return season;
}
