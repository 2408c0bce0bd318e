import { DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { comesTrue } from '@/core/utils/comesTrue';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { PartyType } from '../models/partyWords';
import { PartyTaxonomy } from '../PartyTaxonomy';
import { duelLobby } from '../slots';
import type { PartyUIStore } from './PartyUIStore';

/** Nobody is told of a shorter time without a network. */
const kGap = 5 * kSecondInMillis;

/** Such a duel has cost a ticket: where it still runs, the player can go on with it from the lobby. */
const isPaid = (partyType?: PartyType): boolean => partyType === PartyType.QuickPlayEventDuel;

const partyDialogs = () => loadedWithTexts(import('../dialogs/partyDialogs'));

/** Tells players why there is no match, or no longer, and leads them back. */
export class PartyFarewells {
  private isTellingOffline = false;

  constructor(
    private readonly store: PartyUIStore,
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
  ) {}

  /** The match goes on once the network is back, unless the player leaves it. Both it and its end page may notice. */
  async handleConnectivityLost(): Promise<void> {
    if (this.isTellingOffline) return;
    this.isTellingOffline = true;
    try {
      const { partyType, session } = this.store;
      await comesTrue(() => this.connectivityStore.isOnline, kGap);
      const isOnScreen = session === this.store.session && (!session.isOver || this.store.isOnEndPage);
      if (this.connectivityStore.isOnline || !isOnScreen) return;
      await this.offerToLeave(partyType);
    } finally {
      this.isTellingOffline = false;
    }
  }

  private async offerToLeave(partyType: PartyType | undefined): Promise<void> {
    const { askOffline } = await partyDialogs();
    PartyTaxonomy.trackOfflineDialogView(partyType);
    const isStillThere = this.markPlace();
    const isLeaving = await askOffline(() => this.connectivityStore.isOnline);
    if (!isLeaving) return;
    PartyTaxonomy.trackOfflineDialogDismissed(partyType);
    if (isPaid(partyType)) this.store.pauseParty();
    else this.store.leaveParty();
    if (isStillThere()) await this.leadBack(partyType);
  }

  async tellThatPlayerHasLeft(): Promise<void> {
    const { tellThatPlayerHasLeft } = await partyDialogs();
    await this.leadBackAfter(tellThatPlayerHasLeft(), this.store.partyType);
  }

  async showServiceUnavailableDialog(partyType: PartyType): Promise<void> {
    const { tellUnavailable } = await partyDialogs();
    const title = this.store.qualityOfService.getVariable('tvt_unavailable_dialog_title');
    const description = this.store.qualityOfService.getVariable('tvt_unavailable_dialog_description');
    PartyTaxonomy.trackErrorDialogView(partyType);
    await this.leadBackAfter(tellUnavailable(title, description), partyType, () =>
      PartyTaxonomy.trackErrorDialogDismiss(partyType),
    );
  }

  async showErrorDialog(debugText: string, partyType = this.store.partyType, failure?: string): Promise<void> {
    const { tellFailure } = await partyDialogs();
    PartyTaxonomy.trackErrorDialogView(partyType, failure);
    const dialog = tellFailure(`${debugText} \nTaxonomy: ${failure ?? 'not specified'}`);
    await this.leadBackAfter(dialog, partyType, () => PartyTaxonomy.trackErrorDialogDismiss(partyType, failure));
  }

  private async leadBackAfter(dialog: Promise<void>, partyType?: PartyType, onClose?: () => void): Promise<void> {
    const isStillThere = this.markPlace();
    await dialog;
    onClose?.();
    if (isStillThere()) await this.leadBack(partyType);
  }

  private readonly leadBack = (partyType?: PartyType): Promise<unknown> =>
    isPaid(partyType)
      ? duelLobby.get()()
      : this.navigationService.navigate({ routeName: NavigationRouteName.GameList });

  /** The answer knows whether the player has gone somewhere else since. */
  private markPlace(): () => boolean {
    const { gameboardStore, navigationService } = this;
    const { session } = this.store;
    const { currentRoute } = navigationService;
    const { attachedGameId } = gameboardStore;
    return () =>
      session === this.store.session &&
      currentRoute === navigationService.currentRoute &&
      attachedGameId === gameboardStore.attachedGameId;
  }
}
