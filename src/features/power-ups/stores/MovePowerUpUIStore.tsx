import type { ComponentType } from 'react';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { GameUIState } from '@/core/bridge/GameUIState';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import type { PromptData, UseData } from '@/core/bridge/PowerupGameboardRequest';
import type { GameboardEvents, RNGameboardBridge } from '@/core/bridge/RNGameboardBridge';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
  type Token,
} from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';
import { loadedWithTexts } from '@/core/text/translations';
import { JoinedFlows } from '@/core/utils/JoinedFlows';
import { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import { type OpenGame, openGameOf } from '../models/OpenGame';
import { buyUpgrade } from '../services/buyUpgrade';
import type { UpgradeTooltipProps } from '../tooltips/UpgradeTooltipProps';
import type { MovePowerUpStore } from './MovePowerUpStore';

interface MovePowerUpUINames {
  readonly animationCall:
    | typeof GameboardEvents.HeatMapAnimationRequest
    | typeof GameboardEvents.VisionAnimationRequest;
  readonly storeContext: string;
  readonly upgradeContext: string;
  readonly texts: 'heat_map' | 'vision';
}

type Tooltip = 'AutoPromptTooltip' | 'SelectorTooltip';
type BoardAnimation = 'tooltipPulse' | 'activationAnimation';

/** In milliseconds. A press after that is one of its own: it hides what the first one has shown. */
const kDoublePress = 300;
const kAnywhere: NonNullable<PromptData['positionableProps']> = { left: 0, top: 0 };

/** What happens between the press on a power-up of the board and the board's answer. */
export abstract class MovePowerUpUIStore<Reply> extends InjectableBase {
  private readonly uses = new JoinedFlows<Reply | undefined>(kDoublePress);
  private readonly purchases = new JoinedFlows<true | undefined>();

  constructor(
    name: Token<unknown>,
    private readonly names: MovePowerUpUINames,
    private readonly store: MovePowerUpStore,
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {
    super(name);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    this.eventEmitterService.addListener(HybridAppEvents.SetGameUIState, this.handleGameUIStateChange);
  }

  override forgetPlayer(): void {
    this.uses.forget();
    this.purchases.forget();
  }

  protected abstract replyWith(shouldAutoPrompt: boolean, isShown: boolean, isPlusShown: boolean): Reply;

  /** Handles one use at a time. A second press spends no second piece. */
  async use(data: UseData = {}): Promise<Reply> {
    const open = openGameOf(this.gameboardStore);
    const reply = await this.uses.run(keyOf(open), () => this.useNow(data, open));
    return reply ?? this.reply(false);
  }

  /** Offers the upgrade, and decides when it is offered again. */
  async showAutoPromptTooltip({ positionableProps }: PromptData): Promise<Reply> {
    const { store } = this;
    const { upgradeMode: mode } = store;
    const { taxonomy } = store.names;
    // Players without a piece have just been led to the small store. The offer would cover it, and stays due.
    if (!mode || this.dialogUIStore.isShowingDialog) return this.reply(false);
    const hasBought = await this.showTooltip('AutoPromptTooltip', positionableProps);
    store.resetMovesPlayedSinceLastAutoPrompt(mode);
    if (hasBought) {
      store.resetAutoPromptCooldownIndex(mode);
      taxonomy.trackAutoPromptUpgrade();
    } else {
      store.incrementAutoPromptCooldownIndex(mode);
      taxonomy.trackAutoPromptDismiss();
    }
    return this.reply(false);
  }

  private async useNow({ shouldSurfacePlus, positionableProps }: UseData, open: OpenGame): Promise<Reply> {
    const { store } = this;
    const { taxonomy } = store.names;
    let spendType: Parameters<typeof taxonomy.trackActivated>[2] = Taxonomy.other;
    if (store.isActivated) {
      spendType = Taxonomy.reuse;
      if (shouldSurfacePlus && store.isPlusEnabled && !store.isPlusActivated) {
        if (!(await this.showTooltip('SelectorTooltip', positionableProps))) taxonomy.trackPlusDialogDismiss();
      } else {
        store.toggleVisibility();
        if (store.isPlusActivated) taxonomy.trackPlusToggle();
      }
    } else if (await this.useItem(open)) {
      spendType = Taxonomy.spend;
      // It shows at once: the server may take its time.
      void store.activate(open);
    }
    taxonomy.trackActivated(open, this.gameboardStore.gameModeFromMatch, spendType);
    return this.reply(store.isPlusPromptDue);
  }

  private reply(shouldAutoPrompt: boolean): Reply {
    const { isActivated, isPlusActivated, isVisible } = this.store;
    return this.replyWith(shouldAutoPrompt, isActivated && isVisible, isPlusActivated && isVisible);
  }

  /** Shows players without a piece where to get some. */
  private async useItem({ game }: OpenGame): Promise<boolean> {
    const { productId } = this.store.names;
    const { isAttachedToDailyChallenge, isAttachedToOnboarding } = this.gameboardStore;
    const isOffline = isAttachedToDailyChallenge || isAttachedToOnboarding || game?.isPracticeMode;
    const hasUsed = await this.economyStore.useInventoryItem({
      locallyDecrement: true,
      params: {
        // A request whose answer got lost is repeated, and may arrive after the word: it is no piece for the next one.
        ...(game && { game_id: game.id, move_index: game.currentMoveIndex }),
        offline_game: Boolean(isOffline || game?.isAgainstPracticePartner),
        product_identifier: productId,
      },
      queueIfNoNetwork: true,
    });
    if (!hasUsed) {
      const store = DependencyContainer.find(ScreenStoreTypes.Store);
      store?.showDefaultMinistore(productId, this.names.storeContext, InventoryBarType.Full);
    }
    return hasUsed;
  }

  /** True when the player has the upgrade for this move. The game keeps it, also if another one is open by then. */
  private async purchasePlus(open: OpenGame): Promise<boolean> {
    const { store, names } = this;
    if (!store.isPlusEnabled) return false;
    if (store.isPlusActivated) return true;
    const { plusPackage: packageModel } = store;
    const purchase = this.purchases.run(keyOf(open), async () => {
      const { texts, upgradeContext: context } = names;
      if (!(await buyUpgrade({ packageModel, open, context, texts }))) return undefined;
      void store.activatePlus(open);
      return true;
    });
    return (await purchase) ?? false;
  }

  /** Over the board, which goes on below. True when the player has chosen something there. */
  private async showTooltip(name: Tooltip, positionableProps = kAnywhere): Promise<boolean> {
    const open = openGameOf(this.gameboardStore);
    const Tooltip = await tooltips[name]();
    this.animateBoard('play', 'tooltipPulse');
    const controller = this.dialogUIStore.show<boolean>(
      () => (
        <Tooltip
          positionableProps={positionableProps}
          store={this.store}
          onBuyPressed={() => this.purchasePlus(open)}
        />
      ),
      { blockerType: BlockerType.None },
    );
    await controller.whenDismissed;
    this.animateBoard('stop', 'tooltipPulse');
    if (controller.result) this.animateBoard('play', 'activationAnimation');
    return controller.result ?? false;
  }

  private animateBoard(action: 'play' | 'stop', animationName: BoardAnimation): void {
    const board = nativeModule<RNGameboardBridge>('RNGameboardBridge');
    board?.call?.(this.names.animationCall, JSON.stringify({ action, animationName }));
  }

  private readonly handleGameUIStateChange = ({ gameState }: { readonly gameState: GameUIState }): void => {
    if (gameState === GameUIState.Inactive || gameState === GameUIState.ShowingAd) this.store.resetVisibility();
  };
}

const keyOf = ({ game, gameType }: OpenGame): string => `${gameType} ${game?.id}`;

const tooltips: Readonly<Record<Tooltip, () => Promise<ComponentType<UpgradeTooltipProps>>>> = {
  AutoPromptTooltip: async () => (await loadedWithTexts(import('../tooltips/AutoPromptTooltip'))).AutoPromptTooltip,
  SelectorTooltip: async () => (await loadedWithTexts(import('../tooltips/SelectorTooltip'))).SelectorTooltip,
};
