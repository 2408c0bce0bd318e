import { loc } from '@/core/text/loc';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import '../texts/signInTexts';

/** For players whom the servers no longer know by their session. */
export const SessionEndDialog = () => (
  <StandardDialog title={loc('session_end_title')} message={loc('session_end_message')} buttonText={loc('dialog_ok')} />
);
