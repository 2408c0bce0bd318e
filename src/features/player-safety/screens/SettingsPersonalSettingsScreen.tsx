import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { PageError } from '@/ui/errors/PageError';
import { SettingsSwitch } from '@/ui/controls/SettingsSwitch';
import { showErrorDialog } from '@/ui/dialog/error/showErrorDialog';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { spacing } from '@/ui/theme/tokens';
import '../texts/safetyTexts';
import { SafetyCard } from './SafetyCard';

/** So that the profile shown everywhere is the server's. Answers whether the server has told it; never fails. */
const fetchOwnProfile = async (): Promise<boolean> => {
  const userStore = DependencyContainer.get(DomainStoreTypes.User);
  const accountId = userStore.loggedInUser?.vantrel_account_id;
  if (!accountId) return false;
  return (await userStore.fetchUserProfiles([accountId], true, true)).length > 0;
};

async function saveConsent(isGiven: boolean): Promise<void> {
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
  else void showErrorDialog({ loggingTag: 'SettingsPersonalSettingsScreen saveConsent' });
}

const tellFailure = (): unknown =>
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <StandardDialog
      title={loc('settings_personalization_settings_failed')}
      message={loc('dialog_generic_message')}
      buttonText={loc('dialog_ok')}
    />
  ));

/** Whether ads may suit the player. */
export default observer(function SettingsPersonalSettingsScreen() {
  const consent = DependencyContainer.get(DomainStoreTypes.User).loggedInUser?.profile?.consent_for_ads;
  const [isLoading, setLoading] = useState(consent === undefined);
  const [isTold, setTold] = useState(false);
  useEffect(() => {
    if (!isLoading) return;
    void fetchOwnProfile().then(isTold => {
      setTold(isTold);
      setLoading(false);
    });
  }, [isLoading]);
  // A profile that says nothing of it belongs to a player who has not agreed.
  const isKnown = consent !== undefined || isTold;
  return (
    <ScreenWithLoadingSpinner name="SettingsPersonalSettingsScreen" isLoading={isLoading && !isKnown}>
      {isKnown ? (
        <ScrollView contentContainerStyle={styles.content}>
          <SafetyCard>
            <SettingsSwitch
              sign={Images.sign_safety_ads}
              title={loc('settings_personalization_settings_targeted_ads')}
              value={consent === true}
              onValueChange={saveConsent}
            />
          </SafetyCard>
        </ScrollView>
      ) : (
        <PageError onRetry={() => setLoading(true)} />
      )}
    </ScreenWithLoadingSpinner>
  );
});

const styles = StyleSheet.create({ content: { paddingHorizontal: spacing.listSide, paddingBottom: 24 } });
