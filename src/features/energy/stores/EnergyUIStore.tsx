import { inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loadedWithTexts } from '@/core/text/translations';
import { largeTicketImage, smallTicketImage } from '../controls/ticketImages';
import type { GetEnergyDialogProps } from '../dialogs/GetEnergyDialog';

/** Where features send players who lack tickets. */
export class EnergyUIStore extends InjectableBase {
  /** A second press, before the dialog is there, gets the answer of the first. */
  private visit: Promise<boolean> | undefined;

  constructor(
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {
    super(ScreenStoreTypes.Energy);
    this.awaitDependenciesAndInit();
  }

  /** Offers more tickets. True when there are enough now and the player wants to play. Never fails. */
  readonly showGetEnergyDialog = (props: GetEnergyDialogProps): Promise<boolean> => {
    this.visit ??= this.openDialog(props).finally(() => (this.visit = undefined));
    return this.visit;
  };

  private async openDialog(props: GetEnergyDialogProps): Promise<boolean> {
    const isSamePlayer = samePlayer();
    try {
      const { GetEnergyDialog } = await loadedWithTexts(import('../dialogs/GetEnergyDialog'));
      if (!isSamePlayer()) return false;
      const dialog = this.dialogUIStore.show<boolean>(() => <GetEnergyDialog {...props} />);
      await dialog.whenDismissed;
      return dialog.result ?? false;
    } catch (error) {
      this.loggingService.error('EnergyUIStore showGetEnergyDialog', error);
      return false;
    }
  }

  readonly largeTicketImage = largeTicketImage;
  readonly smallTicketImage = smallTicketImage;
}

declare module '@/core/container/Token' {
  interface Bound {
    EnergyUIStore: EnergyUIStore;
  }
}
