import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { StandardDialog, type StandardDialogProps } from '@/ui/dialog/standard/StandardDialog';

/**
 * Takes a dialog about the player's club away when the membership ends: nothing is left to decide. Dialogs that other clubs
 * and founders have, too, say at first whether they are about that club. For observers.
 */
export function useEndWithClub(isAboutOwn = true): void {
  const controller = useDialogController();
  const [isMeant] = useState(isAboutOwn);
  const { hasCurrentGuild } = DependencyContainer.get(DomainStoreTypes.Guilds);
  useEffect(() => {
    if (isMeant && !hasCurrentGuild) void controller?.dismiss();
  }, [controller, hasCurrentGuild, isMeant]);
}

/** Asks something about the player's club. */
export const ClubDialog = observer(function ClubDialog(props: StandardDialogProps) {
  useEndWithClub();
  return <StandardDialog {...props} />;
});
