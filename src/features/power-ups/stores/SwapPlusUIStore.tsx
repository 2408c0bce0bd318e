import type { PromptData, SwapPlusReply } from '@/core/bridge/PowerupGameboardRequest';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import { JoinedFlows } from '@/core/utils/JoinedFlows';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import { openGameOf } from '../models/OpenGame';
import { buyUpgrade } from '../services/buyUpgrade';
import { SwapPlusTaxonomy } from '../SwapPlusTaxonomy';

const kNo = { shouldAutoPrompt: false, shouldShowSwapDialog: false, shouldSupercharge: false };

/** What the board asks when the player swaps tiles with swap plus. */
export class SwapPlusUIStore extends InjectableBase {
  private readonly purchases = new JoinedFlows<true | undefined>();

  constructor(
    private readonly swapPlusStore = inject(DomainStoreTypes.SwapPlus),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
  ) {
    super(ScreenStoreTypes.SwapPlus);
    this.awaitDependenciesAndInit();
  }

  override forgetPlayer(): void {
    this.purchases.forget();
  }

  getAutopromptResponse(): SwapPlusReply {
    return { ...kNo, shouldAutoPrompt: this.swapPlusStore.isAutoPromptDue };
  }

  /** Recommends the supercharge, and decides when it does so again. */
  async showAutoPromptTooltip({ positionableProps = { left: 0, top: 0 } }: PromptData): Promise<SwapPlusReply> {
    const { swapPlusStore } = this;
    const { upgradeMode: mode } = swapPlusStore;
    if (!mode || !swapPlusStore.tooltipEnabled) return { shouldAutoPrompt: false, shouldShowSwapDialog: false };
    const { SwapPlusAutoPromptTooltip } = await loadedWithTexts(import('../tooltips/SwapPlusAutoPromptTooltip'));
    const controller = this.dialogUIStore.show<boolean>(
      () => <SwapPlusAutoPromptTooltip positionableProps={positionableProps} />,
      { blockerType: BlockerType.None },
    );
    await controller.whenDismissed;
    swapPlusStore.resetMovesPlayedSinceLastAutoPrompt(mode);
    const shouldShowSwapDialog = controller.result === true;
    if (shouldShowSwapDialog) {
      swapPlusStore.resetAutoPromptCooldownIndex(mode);
      SwapPlusTaxonomy.trackSwapPlusAutoPromptUpgrade();
    } else {
      swapPlusStore.incrementAutoPromptCooldownIndex(mode);
      SwapPlusTaxonomy.trackSwapPlusAutoPromptDismiss();
    }
    return { ...kNo, shouldShowSwapDialog };
  }

  /** Pays for one supercharged swap, however often it is asked for at once. */
  async attemptSupercharge(): Promise<SwapPlusReply> {
    const open = openGameOf(this.gameboardStore);
    const { swapPlusSuperchargePackage: packageModel } = this.swapPlusStore;
    const purchase = this.purchases.run(`${open.game?.id}`, async () => {
      const hasBought = await buyUpgrade({ packageModel, open, context: 'SwapPlusSupercharge', texts: 'SwapPlus' });
      return hasBought || undefined;
    });
    return { ...kNo, shouldSupercharge: (await purchase) ?? false };
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    SwapPlusUIStore: SwapPlusUIStore;
  }
}
