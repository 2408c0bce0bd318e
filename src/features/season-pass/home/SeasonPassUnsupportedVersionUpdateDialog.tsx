import { Platform } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { SeasonPassUnsupportedVersionUpdateDialogContext as Context } from '../models/UpdateDialogContext';
import { SeasonPassTaxonomy } from '../taxonomy/SeasonPassTaxonomy';
import { SeasonPassDialogTaxonomy } from '../taxonomy/words';
import './texts/seasonHomeTexts';

/** The season needs a newer app: the way to the platform's shop. */
export default function SeasonPassUnsupportedVersionUpdateDialog({ context }: { context: Context }) {
  const seasonPassUIStore = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  useMountEffect(() => SeasonPassTaxonomy.trackDialogViewed(SeasonPassDialogTaxonomy.UnsupportedVersionDialog));
  const update = () => {
    void seasonPassUIStore.deeplinkToAppStoreForUnsupportedVersion();
    SeasonPassTaxonomy.trackUnsupportedVersionUpdateClick(Platform.OS);
  };
  return (
    <StandardDialog
      title={loc('season_pass_unsupported_version_update_available_dialog_title')}
      message={loc(
        context === Context.Gameboard
          ? 'season_pass_unsupported_version_update_available_dialog_message_gameboard'
          : 'season_pass_unsupported_version_update_available_dialog_message',
      )}
      buttonText={loc('season_pass_unsupported_version_update_available_dialog_update_cta')}
      onPress={update}
    />
  );
}
