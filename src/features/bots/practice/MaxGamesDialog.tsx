import { observer } from 'mobx-react-lite';
import { loc } from '@/core/text/loc';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import '@/ui/texts/uiTexts';
import '../texts/botTexts';

/** There is no room for another practice game. */
export const MaxGamesDialog = observer(() => (
  <StandardDialog
    title={loc('solo_play_max_games_error_title')}
    message={loc('solo_play_max_games_error_message')}
    buttonText={loc('dialog_ok')}
  />
));
