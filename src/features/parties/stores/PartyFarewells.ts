import { inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import type { PartyType } from '../models/partyWords';
import { PartyTaxonomy } from '../PartyTaxonomy';
import type { PartyUIStore } from './PartyUIStore';

const partyDialogs = () => loadedWithTexts(import('../dialogs/partyDialogs'));

/** Tells players why there is no match, or no longer, and leads them home. */
export class PartyFarewells {
  private isTellingOffline = false;

  constructor(
    private readonly store: PartyUIStore,
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
  ) {}

  /** Both the match and its end page may notice. */
  async handleConnectivityLost(): Promise<void> {
    if (this.isTellingOffline) return;
    this.isTellingOffline = true;
    const { partyType } = this.store;
    try {
      this.store.leaveParty();
      const { tellOffline } = await partyDialogs();
      PartyTaxonomy.trackOfflineDialogView(partyType);
      await this.leadHomeAfter(tellOffline(), () => PartyTaxonomy.trackOfflineDialogDismissed(partyType));
    } finally {
      this.isTellingOffline = false;
    }
  }

  async tellThatPlayerHasLeft(): Promise<void> {
    const { tellThatPlayerHasLeft } = await partyDialogs();
    await this.leadHomeAfter(tellThatPlayerHasLeft());
  }

  async showServiceUnavailableDialog(partyType: PartyType): Promise<void> {
    const { tellUnavailable } = await partyDialogs();
    const title = this.store.qualityOfService.getVariable('tvt_unavailable_dialog_title');
    const description = this.store.qualityOfService.getVariable('tvt_unavailable_dialog_description');
    PartyTaxonomy.trackErrorDialogView(partyType);
    await this.leadHomeAfter(tellUnavailable(title, description), () =>
      PartyTaxonomy.trackErrorDialogDismiss(partyType),
    );
  }

  async showErrorDialog(debugText: string, partyType = this.store.partyType, failure?: string): Promise<void> {
    const { tellFailure } = await partyDialogs();
    PartyTaxonomy.trackErrorDialogView(partyType, failure);
    const dialog = tellFailure(`${debugText} \nTaxonomy: ${failure ?? 'not specified'}`);
    await this.leadHomeAfter(dialog, () => PartyTaxonomy.trackErrorDialogDismiss(partyType, failure));
  }

  /** Unless the player has gone somewhere else by then. */
  private async leadHomeAfter(dialog: Promise<void>, onClose?: () => void): Promise<void> {
    const { gameboardStore, navigationService } = this;
    const { session } = this.store;
    const { currentRoute } = navigationService;
    const { attachedGameId } = gameboardStore;
    await dialog;
    onClose?.();
    const isStillThere =
      session === this.store.session &&
      currentRoute === navigationService.currentRoute &&
      attachedGameId === gameboardStore.attachedGameId;
    if (isStillThere) await navigationService.navigate({ routeName: NavigationRouteName.GameList });
  }
}
