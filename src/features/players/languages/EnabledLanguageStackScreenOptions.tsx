import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { HeaderOptions } from '@/shell/headers/HeaderOptions';
import { HeaderLeftButton, type HeaderLeftButtonProps } from '@/ui/controls/HeaderLeftButton';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import './texts/languageTexts';

/** The screen itself sends the choice. Here the way back makes sure that there is one. */
const leave: HeaderLeftButtonProps['onPress'] = (dismissAll, navigationService) => {
  const languagesStore = DependencyContainer.get(ScreenStoreTypes.EnabledLanguages);
  const goBack = () => {
    if (dismissAll) void navigationService.dismissAllSecondaryScreensAndDialogs();
    else navigationService.navigateBack();
  };
  if (languagesStore.selectedLocales.length > 0) return goBack();
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <StandardDialog
      title={loc('edit_language_settings_discard_changes_dialog_title')}
      message={loc('edit_language_settings_discard_changes_dialog_required_language_message')}
      buttonText={loc('edit_language_settings_discard_changes_dialog_yes_please')}
      onPress={() => {
        languagesStore.initFromCurrentUser();
        goBack();
      }}
      secondaryButtonText={loc('edit_language_settings_discard_changes_dialog_no_thanks')}
      onPressSecondary={() => navigationService.navigateBack()}
    />
  ));
};

export const EnabledLanguageStackScreenOptions: HeaderOptions = () => ({
  title: loc('edit_language_settings_title'),
  headerLeft: ({ tintColor }) => <HeaderLeftButton title={loc('settings_header')} color={tintColor} onPress={leave} />,
});
