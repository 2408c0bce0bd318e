import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { isObject } from '@/core/utils/isObject';
import type { ProfileModel } from '@/features/players';
import type { RequestFailure } from '@/net/request/RequestFailure';
import type { ChangedFields } from './EditProfileModel';
import type { ServerErrors } from './FieldChecks';

/** Saved, refused for reasons that belong to fields, or neither. */
type SaveOutcome = 'saved' | 'failed' | ServerErrors;

type Fields = Readonly<Record<string, unknown>>;

const isWithin = (wanted: unknown, found: unknown): boolean =>
  isObject(wanted)
    ? isObject(found) && Object.entries(wanted).every(([name, value]) => isWithin(value, (found as Fields)[name]))
    : wanted === found;

/** Saves what has changed. Without an answer it asks the server whether it has heard of it. Never fails. */
export async function saveProfile(profile: ProfileModel, changes: ChangedFields): Promise<SaveOutcome> {
  const { plid: accountId } = profile;
  const known = profile as unknown as Fields;
  const before = Object.keys(changes).map(name => [name, known[name]] as const);
  const isSamePlayer = samePlayer();
  try {
    const answer = await DependencyContainer.get(DomainStoreTypes.Profile).updateProfile(profile, changes);
    if (!isSamePlayer()) return 'failed';
    if (!answer && Object.keys(changes).length > 0) {
      // The changes may stand in the profile here though they were never saved. What has come since stays.
      const isOurs = (name: string) => isWithin((changes as Fields)[name], known[name]);
      profile.updateWithFields(Object.fromEntries(before.filter(([name]) => isOurs(name))));
      if (!(await isOnServer(accountId, changes)) || !isSamePlayer()) return 'failed';
      profile.updateWithFields(changes);
    }
  } catch (error) {
    return refusedFields(error);
  }
  const userStore = DependencyContainer.get(DomainStoreTypes.User);
  await userStore.fetchUserProfiles([accountId], true, true);
  return 'saved';
}

/** A password cannot be read back: it counts as not saved. */
async function isOnServer(accountId: number, changes: ChangedFields): Promise<boolean> {
  const service = DependencyContainer.get(ServiceTypes.NetworkAccount);
  const answer = await service.fetchProfiles({ fields: Object.keys(changes), plids: [accountId] }, 0).catch(() => null);
  return isWithin(changes, answer?.profiles?.[accountId]);
}

function refusedFields(error: unknown): SaveOutcome {
  const body = ((error as RequestFailure).response?.data ?? {}) as Fields;
  const { username, email, 'user_profile.zip': zip } = body;
  const errors = Object.entries({ username, email, zip }).filter(([, word]) => word !== undefined && word !== null);
  return errors.length > 0 ? Object.fromEntries(errors.map(([field, word]) => [field, String(word)])) : 'failed';
}
