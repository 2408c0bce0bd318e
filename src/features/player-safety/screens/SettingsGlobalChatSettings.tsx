/*
 * Lets the player switch global chat on or off and read more about it. Switching on takes effect
 * at once, while switching off goes through a dialog whose main button makes the change. The
 * settings store holds the only copy of the choice: the toggle reads it and both ways write to it.
 * The screen waits until the settings are initialized and a user is logged in before it shows the
 * card.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { HighlightText } from '@/ui/controls/HighlightText';
import { PlayerSafetyCell } from '@/ui/controls/PlayerSafetyCell';
import { SettingsSectionDivider } from '@/ui/controls/SettingsSectionDivider';
import { Toggle } from '@/ui/controls/Toggle';
import { ButtonType } from '@/ui/dialog/standard/DialogButtonSection';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { AccentColors, FontNames, semantic, spacing } from '@/ui/theme/tokens';
import { openSafetyHelp } from '../openSafetyHelp';
import { PlayerSafetyTaxonomy } from '../PlayerSafetyTaxonomy';
import '../texts/safetyTexts';
import { SafetyCard } from './SafetyCard';
import { useHiddenBanner } from './useHiddenBanner';

/**
 * Tracks that the dialog was asked for, then shows it. Each way out has its own event: turning
 * off, going back and closing. Only the first touches the setting.
 */
function askToTurnOff(): void {
  const turnOff = () => {
    PlayerSafetyTaxonomy.trackConfirmDisableGlobalChatDialogTurnOff();
    DependencyContainer.get(DomainStoreTypes.Settings).setGlobalChatEnabled(false);
  };
  PlayerSafetyTaxonomy.trackConfirmDisableGlobalChatDialogView();
  // Here the main button is the one that changes something, unlike the dialog for deleting
  // messages, where it cancels. The tracking functions are handed over as they are, so they must
  // work without `this`.
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <StandardDialog
      title={loc('settings_global_chat_disable_chat_dialog_title')}
      message={loc('settings_global_chat_disable_chat_dialog_message')}
      buttonText={loc('settings_global_chat_disable_chat_dialog_primary_cta_text')}
      buttonProps={{ style: styles.turnOff }}
      onPress={turnOff}
      secondaryButtonText={loc('settings_global_chat_disable_chat_dialog_secondary_cta_text')}
      secondaryButtonType={ButtonType.Text}
      onPressSecondary={PlayerSafetyTaxonomy.trackConfirmDisableGlobalChatDialogGoBack}
      onClosePress={PlayerSafetyTaxonomy.trackConfirmDisableGlobalChatDialogDismiss}
    />
  ));
}

/**
 * The toggle is bound to the store, not to the press. After a press to switch off, the stored
 * value stays true while the dialog is open, and still is if the player goes back.
 */
const ChatSwitch = observer(function ChatSwitch() {
  const settingsStore = DependencyContainer.get(DomainStoreTypes.Settings);
  const title = loc('settings_global_chat_toggle_label');
  // The wish is tracked whichever way it goes, even if the player then changes their mind in the
  // dialog. `isWanted` is the new value, not the present one.
  const change = (isWanted: boolean) => {
    PlayerSafetyTaxonomy.trackGlobalChatSwitchToggled(isWanted);
    if (isWanted) settingsStore.setGlobalChatEnabled(true);
    else askToTurnOff();
  };
  return (
    <PlayerSafetyCell
      disabled
      sign={Images.sign_safety_world}
      title={title}
      description={loc('settings_global_chat_toggle_description')}
      descriptionProperties={{ numberOfLines: 3 }}
    >
      <Toggle value={settingsStore.globalChatEnabled} onValueChange={change} accessibilityLabel={title} />
    </PlayerSafetyCell>
  );
});

/**
 * Shows the explanation as text that can be pressed, and opens the same help section as the safety
 * screen, under an event of its own.
 */
const Disclaimer = observer(function Disclaimer() {
  const learnMore = () => {
    PlayerSafetyTaxonomy.trackGlobalChatSettingsHelpshiftClicked();
    openSafetyHelp();
  };
  return (
    <View style={styles.disclaimer}>
      <HighlightText onPress={learnMore} style={styles.text}>
        {loc('settings_global_chat_disclaimer_text')}
      </HighlightText>
    </View>
  );
});

/** Whether the player takes part in chats at all. */
export default observer(function SettingsGlobalChatSettings() {
  // Both stores are read during rendering, so the observer draws again as soon as either is ready.
  const { initialized } = DependencyContainer.get(DomainStoreTypes.Settings);
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  useHiddenBanner(NavigationRouteName.GlobalChatSettings);
  // The function is returned, not called, in the way an effect returns its cleanup. Calling it
  // here would track going back on arrival.
  useMountEffect(() => PlayerSafetyTaxonomy.trackGlobalChatSettingsGoBack);
  return (
    <ScreenWithLoadingSpinner name="SettingsGlobalChatSettings" isLoading={!initialized || !loggedInUser}>
      <ScrollView contentContainerStyle={styles.content}>
        <SafetyCard>
          <ChatSwitch />
          <SettingsSectionDivider />
          <Disclaimer />
        </SafetyCard>
      </ScrollView>
    </ScreenWithLoadingSpinner>
  );
});

/**
 * The red goes to the dialog's main button through `buttonProps`, to set off the choice that
 * switches chat off.
 */
const styles = StyleSheet.create({
  content: { paddingHorizontal: spacing.listSide, paddingBottom: 24 },
  disclaimer: { paddingHorizontal: 16, paddingVertical: 14 },
  text: { fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 21, color: semantic.quietText },
  turnOff: { backgroundColor: AccentColors.merlot },
});
