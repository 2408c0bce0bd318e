/*
 * Shows a switch for the player's consent to personalized ads, read from their profile in the user
 * store. Where the profile says nothing yet, the screen fetches it first; if the server does not
 * answer, an error page offers another try. Changes go to `saveConsent`, and the switch follows
 * the profile rather than local state.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { PageError } from '@/ui/errors/PageError';
import { SettingsSwitch } from '@/ui/controls/SettingsSwitch';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { spacing } from '@/ui/theme/tokens';
import '../texts/safetyTexts';
import { SafetyCard } from './SafetyCard';
import { fetchOwnProfile, saveConsent } from './saveConsent';

/** Whether ads may suit the player. */
export default observer(function SettingsPersonalSettingsScreen() {
  const consent = DependencyContainer.get(DomainStoreTypes.User).loggedInUser?.profile?.consent_for_ads;
  // Starts as loading only where the consent is missing, so a known choice is shown without a
  // fetch.
  const [isLoading, setLoading] = useState(consent === undefined);
  const [isTold, setTold] = useState(false);
  // Runs on mounting and again when a retry sets `isLoading` back to true. No `catch` is needed,
  // as `fetchOwnProfile` never fails.
  useEffect(() => {
    if (!isLoading) return;
    void fetchOwnProfile().then(isTold => {
      setTold(isTold);
      setLoading(false);
    });
  }, [isLoading]);
  // A profile that says nothing of it belongs to a player who has not agreed.
  const isKnown = consent !== undefined || isTold;
  // A consent that arrives by another way ends the waiting, too. If the server told the profile
  // but it has no such field, the switch appears and is off.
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
