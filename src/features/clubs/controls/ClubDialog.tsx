import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { StandardDialog, type StandardDialogProps } from '@/ui/dialog/standard/StandardDialog';

/** Takes a dialog about the player's club away when the membership ends: nothing is left to decide. For observers. */
export function useEndWithClub(): void {
  const controller = useDialogController();
  const { hasCurrentGuild } = DependencyContainer.get(DomainStoreTypes.Guilds);
  useEffect(() => {
    if (!hasCurrentGuild) void controller?.dismiss();
  }, [controller, hasCurrentGuild]);
}

/** Asks something about the player's club. */
export const ClubDialog = observer(function ClubDialog(props: StandardDialogProps) {
  useEndWithClub();
  return <StandardDialog {...props} />;
});
