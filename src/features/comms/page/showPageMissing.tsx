import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import '../texts/commsTexts';

/** Tells players that a news page has not come. */
export const showPageMissing = (): void =>
  void DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <StandardDialog
      title={loc('dialog_error')}
      message={loc('comms_channel_screen_load_timeout_message')}
      buttonText={loc('dialog_ok')}
    />
  ));
