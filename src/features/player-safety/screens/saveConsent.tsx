import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { showErrorDialog } from '@/ui/dialog/error/showErrorDialog';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import '../texts/safetyTexts';

/** So that the profile shown everywhere is the server's. Answers whether the server has told it; never fails. */
export const fetchOwnProfile = async (): Promise<boolean> => {
  const userStore = DependencyContainer.get(DomainStoreTypes.User);
  const accountId = userStore.loggedInUser?.vantrel_account_id;
  if (!accountId) return false;
  return (await userStore.fetchUserProfiles([accountId], true, true)).length > 0;
};

/** Says so where the choice was not saved. Never fails. */
export async function saveConsent(isGiven: boolean): Promise<void> {
  const profile = DependencyContainer.get(DomainStoreTypes.User).loggedInUser?.profile;
  if (!profile) return;
  const isSamePlayer = samePlayer();
  const profileStore = DependencyContainer.get(DomainStoreTypes.Profile);
  // A refusal is logged there, or names the field.
  const saved = await profileStore.updateProfile(profile, { consent_for_ads: isGiven }).catch(() => undefined);
  if (!isSamePlayer()) return;
  // The answer alone may have got lost: whoever pressed again would undo their choice.
  const isTold = await fetchOwnProfile();
  if (saved || !isSamePlayer() || profile.consent_for_ads === isGiven) return;
  if (isTold) tellFailure();
  else void showErrorDialog({ loggingTag: 'saveConsent' });
}

const tellFailure = (): unknown =>
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <StandardDialog
      title={loc('settings_personalization_settings_failed')}
      message={loc('dialog_generic_message')}
      buttonText={loc('dialog_ok')}
    />
  ));
