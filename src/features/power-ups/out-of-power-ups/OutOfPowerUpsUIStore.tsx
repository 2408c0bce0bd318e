import { action, observableRef, reaction, runInAction, when } from 'mobx';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { GameType } from '@/core/bridge/GameType';
import { GameUIState } from '@/core/bridge/GameUIState';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { staysFor } from '@/core/life-cycle/samePlayer';
import { raw, serialisable } from '@/core/model';
import { loadedWithTexts } from '@/core/text/translations';
import { TimeUtils } from '@/core/time/TimeUtils';
import { type GameModel, MoveUtils, type StoredMove } from '@/features/games';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import type { ByMode } from '../models/gameModes';
import { OutOfPowerUpsFeatureTaxonomy, OutOfPowerUpsTaxonomy } from './OutOfPowerUpsTaxonomy';

/** How things stand with the offer in one kind of game. */
export interface FeatureSurfacingState {
  readonly experimentGameTypeKey: 'classic' | 'solo_challenge';
  readonly gameType: GameType;
  readonly lastSurfacedPowerUpId: string | null;
  /** The player's own moves since the last offer. */
  readonly moveSurfaceCooldown: number;
}

const fresh = { lastSurfacedPowerUpId: null, moveSurfaceCooldown: 0 } as const;

/** After these the board rests: the player has a moment for an offer. */
const quietStates: ReadonlySet<GameUIState | undefined> = new Set([
  GameUIState.Inactive,
  GameUIState.Challenge,
  GameUIState.Resign,
  GameUIState.Sticker,
  GameUIState.AnimatingOpponentMove,
]);

/** Lets the board come to rest, in milliseconds. */
const kPause = 500;

/** Offers a power-up that has run out: one at a visit of a game, the next one the next time. */
export class OutOfPowerUpsUIStore extends InjectableBase {
  @serialisable(raw()) @observableRef accessor surfacingStates: readonly FeatureSurfacingState[] = [
    { experimentGameTypeKey: 'classic', gameType: GameType.Classic, ...fresh },
    { experimentGameTypeKey: 'solo_challenge', gameType: GameType.SoloSeries, ...fresh },
  ];
  /** Here the player has had the offer or has moved, in this visit. */
  @observableRef accessor shownOrActionedForGameId: number | undefined;

  constructor(
    private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly storeScreenStore = inject(ScreenStoreTypes.Store),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly navigationService = inject(ServiceTypes.Navigation),
  ) {
    super(ScreenStoreTypes.OutOfPowerUps);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    const isWanted = () => this.isEnabledForClassic || this.isEnabledForSoloChallenge;
    void when(isWanted, { name: 'OutOfPowerUpsUIStore.isEnabled' }).then(this.listen);
  }

  override forgetPlayer(): void {
    this.shownOrActionedForGameId = undefined;
  }

  private readonly listen = (): void => {
    this.eventEmitterService.addListener(PyxoEvent.PostHubixMoves, this.handleMove);
    reaction(
      () => [this.gameboardStore.attachedGameId, this.navigationService.isOnGameboard] as const,
      ([gameId, isOnGameboard]) => {
        if (gameId !== this.shownOrActionedForGameId || !isOnGameboard) this.shownOrActionedForGameId = undefined;
      },
      { name: 'OutOfPowerUpsUIStore.visit', equals: ([a, b], [c, d]) => a === c && b === d },
    );
  };

  private readonly handleMove = action(({ move }: { readonly move?: StoredMove }): void => {
    if (!move || !this.navigationService.isOnGameboard) return;
    this.shownOrActionedForGameId = move.game_id;
    const isSolo = (gameType: GameType | undefined) => gameType === GameType.SoloSeries;
    if (MoveUtils.isValidLocalPlayerPvpMove(move)) this.debugIncreaseMoveCount(GameType.Classic);
    else if (MoveUtils.isValidLocalPlayerMove(move, isSolo)) this.debugIncreaseMoveCount(GameType.SoloSeries);
  });

  // What the servers say

  private get tuning() {
    if (!this.initialized) return undefined;
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.OutOfPowerUps);
  }

  get isEnabledForClassic(): boolean {
    return Boolean(this.tuning?.getVariable('feature_enable_pvp'));
  }

  get isEnabledForSoloChallenge(): boolean {
    return Boolean(this.tuning?.getVariable('feature_enable_sochal'));
  }

  /** How many moves a game has before the first offer. */
  get gameMovesThreshold(): ByMode<number> | undefined {
    return this.tuning?.getVariable('new_game_suppression');
  }

  get totalMovesCooldown(): ByMode<number> | undefined {
    return this.tuning?.getVariable('dialog_cooldown');
  }

  /** With at most this many pieces a player counts as run out. */
  get powerUpCountThreshold(): ByMode<number> | undefined {
    return this.tuning?.getVariable('inventory_display');
  }

  /** By product, in the order of the offers: the packages for it. */
  get powerUpConfiguration(): ByMode<Readonly<Record<string, readonly string[]>>> | undefined {
    return this.tuning?.getVariable('boost_priority');
  }

  // Whether the offer is due

  stateOf(gameType: GameType | undefined): FeatureSurfacingState | undefined {
    return this.surfacingStates.find(state => state.gameType === gameType);
  }

  private packagesIn(gameType: GameType): Readonly<Record<string, readonly string[]>> {
    const key = this.stateOf(gameType)?.experimentGameTypeKey;
    return (key && this.powerUpConfiguration?.[key]) || {};
  }

  /** The next one that has run out, after the one that was offered last. */
  productIdToSurfaceForGameType(gameType: GameType): string | null {
    const state = this.stateOf(gameType);
    const most = state && this.powerUpCountThreshold?.[state.experimentGameTypeKey];
    if (!state || most === undefined) return null;
    const productIds = Object.keys(this.packagesIn(gameType));
    const next = productIds.indexOf(state.lastSurfacedPowerUpId ?? '') + 1;
    const inTurn = [...productIds.slice(next), ...productIds.slice(0, next)];
    return inTurn.find(id => (this.economyStore.inventoryItemMap.get(id)?.uses ?? Infinity) <= most) ?? null;
  }

  supportsGameType({ gameType, isPracticeMode }: GameModel): boolean {
    return (gameType === GameType.Classic && !isPracticeMode) || gameType === GameType.SoloSeries;
  }

  isEnabledForGameType({ gameType }: GameModel): boolean {
    if (gameType === GameType.Classic) return this.isEnabledForClassic;
    return gameType === GameType.SoloSeries && this.isEnabledForSoloChallenge;
  }

  canShowForGameType(gameType: GameType): boolean {
    const state = this.stateOf(gameType);
    if (!state) return false;
    const { experimentGameTypeKey: key, moveSurfaceCooldown } = state;
    const moveCount = this.gameboardStore.attachedGame?.moves_count ?? 0;
    const isLongEnough = moveCount >= (this.gameMovesThreshold?.[key] ?? 0);
    return isLongEnough && moveSurfaceCooldown >= (this.totalMovesCooldown?.[key] ?? 0);
  }

  /** Whether there is something to offer in the game on the board. */
  get shouldShowDialog(): boolean {
    const { attachedGame: game } = this.gameboardStore;
    if (!game?.gameType || !this.supportsGameType(game) || !this.isEnabledForGameType(game)) return false;
    return this.productIdToSurfaceForGameType(game.gameType) !== null;
  }

  /** And whether now is the time. */
  get shouldShowDialogWithCooldown(): boolean {
    const { attachedGame: game, gameUIState } = this.gameboardStore;
    if (!game?.gameType || game.isGameOver || game.id === this.shownOrActionedForGameId) return false;
    const isQuiet = quietStates.has(gameUIState?.gameStatePrevious);
    return isQuiet && this.shouldShowDialog && this.canShowForGameType(game.gameType);
  }

  // The offer

  async showDialogFromGameboard(): Promise<void> {
    const { attachedGame: game } = this.gameboardStore;
    await TimeUtils.sleep(kPause);
    const isStillThere = this.navigationService.isOnGameboard && this.gameboardStore.attachedGame === game;
    const productId = isStillThere && game?.gameType && this.productIdToSurfaceForGameType(game.gameType);
    if (productId) await this.showDialogForGameTypeProductId(game.gameType!, productId);
  }

  async showDialogForGameTypeProductId(gameType: GameType, productId: string): Promise<void> {
    const { OutOfPowerUpsDialog } = await loadedWithTexts(import('./OutOfPowerUpsDialog'));
    runInAction(() => (this.shownOrActionedForGameId = this.gameboardStore.attachedGameId));
    const controller = this.dialogUIStore.show(
      () => (
        <OutOfPowerUpsDialog
          productId={productId}
          onBuyPressed={() => this.openMiniStore(gameType, productId, controller.whenDismissed)}
          onClosePressed={() => OutOfPowerUpsTaxonomy.trackUpsellDialog(Taxonomy.close, gameType, productId)}
        />
      ),
      { blockerType: BlockerType.Gameboard },
    );
    OutOfPowerUpsTaxonomy.trackUpsellDialog(Taxonomy.view, gameType, productId);
    this.changeState(gameType, () => ({ lastSurfacedPowerUpId: productId, moveSurfaceCooldown: 0 }));
  }

  /** Over the board, once the offer has gone. */
  private async openMiniStore(gameType: GameType, productId: string, whenGone: Promise<void>): Promise<void> {
    OutOfPowerUpsTaxonomy.trackUpsellDialog(Taxonomy.click, gameType, productId);
    const packageIds = this.packagesIn(gameType)[productId] ?? [];
    if (packageIds.length === 0) return;
    if (!(await staysFor(whenGone))) return;
    this.storeScreenStore.showMinistoreForPackageIds(
      packageIds,
      OutOfPowerUpsFeatureTaxonomy.iapQuickHits,
      ({ package_identifier: id }) =>
        OutOfPowerUpsTaxonomy.trackBoostMinistore(Taxonomy.click, gameType, productId, id),
      () => OutOfPowerUpsTaxonomy.trackBoostMinistore(Taxonomy.close, gameType, productId),
    );
    OutOfPowerUpsTaxonomy.trackBoostMinistore(Taxonomy.view, gameType, productId);
  }

  // What is counted

  @action private changeState(
    gameType: GameType,
    change: (state: FeatureSurfacingState) => Partial<FeatureSurfacingState>,
  ): void {
    this.surfacingStates = this.surfacingStates.map(state =>
      state.gameType === gameType ? { ...state, ...change(state) } : state,
    );
  }

  debugIncreaseMoveCount(gameType: GameType): void {
    this.changeState(gameType, ({ moveSurfaceCooldown }) => ({ moveSurfaceCooldown: moveSurfaceCooldown + 1 }));
  }

  debugResetSurfaceStates(gameType: GameType): void {
    this.changeState(gameType, () => fresh);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    OutOfPowerUpsUIStore: OutOfPowerUpsUIStore;
  }
}
