import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { StandardDialog, type StandardDialogProps } from '@/ui/dialog/standard/StandardDialog';
import { useDismissAtEnd } from './useDismissAtEnd';

/** Asks what the board wants to know. The result is `true`, `false`, or an empty text when the player closes it. */
export default function GameboardConfirmationDialog(props: StandardDialogProps) {
  const dialogController = useDialogController();
  const answer = (result: boolean | '') => () => dialogController?.setResult(result);
  useDismissAtEnd();
  return (
    <StandardDialog
      {...props}
      onPress={answer(true)}
      {...(props.secondaryButtonText ? { onPressSecondary: answer(false) } : {})}
      onClosePress={answer('')}
    />
  );
}
