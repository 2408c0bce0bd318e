import { reaction } from 'mobx';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { useMountEffect } from '../../hooks/useMountEffect';
import { useDialogController } from './DialogContext';

/** Put into a dialog, it closes the dialog the next time the device goes offline, after `onDismissed`. */
export const DialogDismissWhenOffline = ({ onDismissed }: { onDismissed?: () => void }) => {
  const connectivityStore = DependencyContainer.get(DomainStoreTypes.Connectivity);
  const dialogController = useDialogController();
  useMountEffect(() =>
    reaction(
      () => connectivityStore.isOnline,
      (isOnline, _wasOnline, self) => {
        if (isOnline) return;
        self.dispose();
        onDismissed?.();
        void dialogController?.dismiss();
      },
      { name: 'DialogDismissWhenOffline.isOnline' },
    ),
  );
  return null;
};
