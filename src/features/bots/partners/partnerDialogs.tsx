import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import '@/ui/texts/uiTexts';
import '../texts/botTexts';

/** The player has as many games against practice partners as the server lets them have. */
export const showPartnerLimit = () =>
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <StandardDialog
      title={loc('practice_partners_max_games_title')}
      message={loc('practice_partners_max_games_message')}
      buttonText={loc('dialog_ok')}
    />
  ));
