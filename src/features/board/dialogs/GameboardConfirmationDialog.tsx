import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { useDismissWhen } from '@/ui/dialog/gameboard/useDismissWhen';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { StandardDialog, type StandardDialogProps } from '@/ui/dialog/standard/StandardDialog';

/** Asks what the board wants to know. The result is `true`, `false`, or an empty text when the player closes it. */
export default function GameboardConfirmationDialog(props: StandardDialogProps) {
  const dialogController = useDialogController();
  const answer = (result: boolean | '') => () => dialogController?.setResult(result);
  const gameboardUIStore = DependencyContainer.get(ScreenStoreTypes.Gameboard);
  useDismissWhen(() => gameboardUIStore.attachedGame?.isGameOver === true);
  return (
    <StandardDialog
      {...props}
      onPress={answer(true)}
      {...(props.secondaryButtonText ? { onPressSecondary: answer(false) } : {})}
      onClosePress={answer('')}
    />
  );
}
