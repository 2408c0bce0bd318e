import { GameCreateType } from '@/core/bridge/GameCreateType';
import { DomainStoreTypes, inject, ScreenStoreTypes } from '@/core/container';
import type { GameModel } from '@/features/games';
import type { DeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { DeepLinkGame } from '@/shell/links/vocabulary/deepLinkNames';
import { BasePartnerFlows } from './BasePartnerFlows';
import { PracticePartnersGameContext, PracticePartnersTaxonomy } from './PracticePartnersTaxonomy';

/** Begins games against the practice partners whom anybody may challenge. */
export class OpenPracticePartnersUIStore extends BasePartnerFlows {
  protected get isOpen(): boolean {
    return true;
  }

  constructor(partnersStore = inject(DomainStoreTypes.OpenPracticePartners)) {
    super(ScreenStoreTypes.OpenPracticePartners, partnersStore);
  }

  /** Without an id a bot is chosen with whom no game runs. */
  async startCreateOpenPracticePartnersFlow(
    createType = GameCreateType.ManualBotMatched,
    isFromFab = false,
    botId?: number,
    context: PracticePartnersGameContext = PracticePartnersGameContext.Manual,
  ): Promise<GameModel | undefined> {
    await this.whenInitialized;
    const { partnersStore, userStore } = this;
    const bot = userStore.getUser(botId ?? partnersStore.bots.nextBotId);
    if (bot) return this.startCreateGameWithConfigDialogFlow(bot, createType, isFromFab, context);
    PracticePartnersTaxonomy.trackMisconfigureError(this.isOpen);
    this.userGameUIStore.tellFailure(new Error('No practice partner can be played'));
    return undefined;
  }

  showMaxOpenPracticePartnersGameDialog(): Promise<void> {
    return this.showLimit();
  }

  canHandleDeepLink({ info }: DeepLinkInfo): boolean {
    return info.qv_game === DeepLinkGame.OpenPracticePartners;
  }

  async executeDeepLink(link: DeepLinkInfo): Promise<void> {
    if (!this.canHandleDeepLink(link)) return;
    const { Deeplink } = PracticePartnersGameContext;
    await this.startCreateOpenPracticePartnersFlow(undefined, false, undefined, Deeplink);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    OpenPracticePartnersUIStore: OpenPracticePartnersUIStore;
  }
}
