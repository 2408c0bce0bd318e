/*
 * Two dialogs for a rival who has left the game, by dropping out or by resigning, each with a
 * title, a message and a single button to continue.
 */
import { loc } from '@/core/text/loc';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import '@/ui/texts/uiTexts';
import '../texts/rivalsTexts';

/** The rival has missed too many turns. */
export const WordRivalsOpponentDisconnectDialog = () => (
  <StandardDialog
    forceFlow
    title={loc('lrm3_word_rivals_opponent_disconnected_dialog_title')}
    message={loc('lrm3_word_rivals_opponent_disconnected_dialog_message')}
    buttonText={loc('dialog_continue')}
  />
);

/**
 * Differs from the dialog above in its title and message only.
 */
export const WordRivalsOpponentResignedDialog = () => (
  <StandardDialog
    forceFlow
    title={loc('lrm3_word_rivals_opponent_resigned_dialog_title')}
    message={loc('lrm3_word_rivals_opponent_resigned_dialog_message')}
    buttonText={loc('dialog_continue')}
  />
);
