import { when } from 'mobx';
import { GameType } from '@/core/bridge/GameType';
import { GameUIState } from '@/core/bridge/GameUIState';
import { GameboardEvents, type RNGameboardBridge } from '@/core/bridge/RNGameboardBridge';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { nativeModule } from '@/core/native/nativeModule';
import { loadedWithTexts } from '@/core/text/translations';
import { GameboardNotificationDialogType } from '@/features/board';
import type { ContentSurfacingController } from '@/ui/dialog/stack/ContentSurfacingController';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import { hasContentAbove } from '@/ui/popups/queueOpener';
import type { AfterTurnPressResult } from '../slots';
import type { ShownCellData } from '../models/AfterTurnCellData';
import { AfterTurnCellType, AfterTurnNavigationSource } from '../models/AfterTurnCellType';
import type { AfterTurnConfig } from '../models/AfterTurnConfigModel';
import { kInterrupted } from '../models/kInterrupted';
import type { AfterTurnDialogMetadata } from './AfterTurnDialogMetadata';
import { ChosenCards } from './ChosenCards';

const staying: AfterTurnPressResult = { shouldRemoveCell: false };

/** Suggests what to play next when the player has moved. */
export class AfterTurnUIStore extends InjectableBase {
  readonly isEnabled: boolean = true;
  /** The app draws the drawer, not the board. */
  isRNEnabled: boolean = true;

  /** The suggested player with whom the next drawer begins. */
  currentDiscoverIndex = 0;

  private readonly cards = new ChosenCards();
  private drawer: ContentSurfacingController<typeof kInterrupted> | undefined;
  private readonly pressedCells = new Set<number>();
  /** Unless the moment of the latest drawer has passed. */
  private showAgain = (): void => {};
  private isPreparing = false;

  constructor(
    private readonly afterTurnStore = inject(DomainStoreTypes.AfterTurn),
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly gameListStore = inject(ScreenStoreTypes.GameList),
    private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly popupStore = inject(ScreenStoreTypes.Popup),
    private readonly inlineNotificationUIStore = inject(ScreenStoreTypes.InlineNotification),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly navigationService = inject(ServiceTypes.Navigation),
  ) {
    super(ScreenStoreTypes.AfterTurn);
    this.awaitDependenciesAndInit([afterTurnStore, gameStore, gameListStore, gameboardStore, dialogUIStore]);
  }

  override forgetPlayer(): void {
    this.cards.forgetPlayer();
    this.currentDiscoverIndex = 0;
  }

  get optimization() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.AfterTurnUX);
  }

  // Which cards there are

  /** The cards of the latest drawer, from left to right. */
  get cellData(): readonly ShownCellData[] {
    return this.cards.cellData;
  }

  get cellOrderType(): readonly AfterTurnCellType[] {
    return this.cellData.map(({ cellType }) => cellType);
  }

  get config(): AfterTurnConfig {
    return this.cards.config;
  }

  /** Stays until the app starts anew. */
  readonly setConfig = this.cards.setConfig;
  readonly setDefaultConfig = this.cards.setDefaultConfig;
  /** Whether a card of this kind can be built now. Never fails, and never takes long. */
  readonly shouldShowCellType = this.cards.shouldShowCellType;
  readonly setCellData = this.cards.setCellData;
  readonly cardOf = this.cards.cardOf;
  readonly isCardOver = (cell: ShownCellData): boolean => this.cardOf(cell.cellType)?.isOver?.(cell) ?? false;

  // Whether there is something to suggest

  /** The key under which the board may show the drawer; null when there is nothing to suggest. */
  async getDialogKeyToShow(): Promise<GameboardNotificationDialogType | null> {
    if (!(await this.shouldShowDialog())) return null;
    const isFirstMove = this.gameStore.numLifetimePvpMovesMadeByLocalPlayer <= 1;
    return isFirstMove
      ? GameboardNotificationDialogType.AfterTurnUXFirstMove
      : GameboardNotificationDialogType.AfterTurnUX;
  }

  /** The first kind that has something to show ends the search. */
  async shouldShowDialog(): Promise<boolean> {
    if (!this.isEnabled || !this.isGameBetweenTwo || this.isGameEnding) return false;
    const mustWait = this.optimization.getVariable('only_show_on_no_turn');
    if (mustWait && this.gameListStore.getNumberOfGamesInSection('YourTurn') > 0) return false;
    for (const cellType of this.cards.cellTypes) if (await this.shouldShowCellType(cellType)) return true;
    return false;
  }

  // The drawer

  /**
   * Does nothing offline, over another dialog, without a card, or when the moment has passed before the cards are there.
   * Answers whether there is a drawer.
   */
  async showDialog(source: AfterTurnNavigationSource, metadata?: AfterTurnDialogMetadata): Promise<boolean> {
    if (this.isPreparing || !this.isFree) return false;
    this.isPreparing = true;
    const isSameMoment = this.rememberMoment(source);
    try {
      const [{ AfterTurnDialog }] = await Promise.all([
        loadedWithTexts(import('../dialog/AfterTurnDialog')),
        this.setCellData(metadata, source),
      ]);
      // What the move has brought is told first.
      await when(() => !this.inlineNotificationUIStore.currentNotification);
      const { cellData } = this;
      if (cellData.length === 0 || !this.isFree || !isSameMoment()) return false;
      if (!this.isRNEnabled) {
        this.showOnBoard(metadata);
        return true;
      }
      const { blockerType = BlockerType.Gameboard, headerText } = metadata ?? {};
      const draw = () => <AfterTurnDialog cellData={cellData} headerText={headerText} navigationSource={source} />;
      const show = () => this.dialogUIStore.show<typeof kInterrupted>(draw, { blockerType });
      this.showAgain = () => {
        // What was passed over has been counted.
        if (this.isFree && isSameMoment()) void this.followDrawer(show(), []);
      };
      void this.followDrawer(show(), cellData);
      return true;
    } finally {
      this.isPreparing = false;
    }
  }

  /** Does what the card says. Once a tap has closed the drawer no other counts. Never fails. */
  async onCellPress(cell: ShownCellData): Promise<AfterTurnPressResult> {
    const card = this.cardOf(cell.cellType);
    if (!card || this.isCardOver(cell) || this.drawer?.isAnimatingOut || this.drawer?.isDismissed) return staying;
    this.pressedCells.add(cell.index);
    try {
      const press = () => card.press(cell);
      const result = (await (card.leavesDrawer ? this.leaveDrawer(press) : press())) ?? staying;
      if (result.isInVain) void this.whenNoDialogIsLeft().then(this.showAgain);
      // Waits until nothing covers the drawer, so that the player sees the card go.
      if (result.shouldRemoveCell) await when(() => this.isDrawerOnTop);
      return result;
    } catch (error) {
      this.loggingService.error(`${this.name} onCellPress ${cell.cellType}`, error);
      return staying;
    }
  }

  /** Games begin only when no dialog is left, not even one on its way out, and popups would come between. */
  private async leaveDrawer<T>(begin: () => T): Promise<Awaited<T>> {
    this.popupStore.suppressPopups(true, this.name);
    try {
      await this.drawer?.dismiss();
      return await begin();
    } finally {
      this.popupStore.suppressPopups(false, this.name);
    }
  }

  private whenNoDialogIsLeft(): Promise<void> {
    return when(() => !this.dialogUIStore.isShowingDialog);
  }

  private get isFree(): boolean {
    return this.connectivityStore.isOnline && !hasContentAbove();
  }

  /** Nothing lies over the drawer, or it is gone. */
  private get isDrawerOnTop(): boolean {
    return !this.drawer?.isOnScreen || this.dialogUIStore.dialogsOnScreen.at(-1) === this.drawer;
  }

  /** Practice and the scripted first game have no kind of their own. */
  private get isGameBetweenTwo(): boolean {
    const { attachedGame, attachedGameType, isAttachedToOnboarding } = this.gameboardStore;
    const isOfKind = attachedGameType === GameType.Classic || attachedGameType === GameType.FastPlay;
    return isOfKind && !isAttachedToOnboarding && !attachedGame?.isPracticeMode;
  }

  private get isGameEnding(): boolean {
    const state = this.gameboardStore.gameUIState?.gameState;
    return state === GameUIState.EOG || state === GameUIState.Resign;
  }

  /**
   * Remembers the player, the board and the game. Later it says whether all three are still the same, whether the board
   * is in front without a dialog of its own, and whether the game still waits for the opponent.
   */
  private rememberMoment(source: AfterTurnNavigationSource): () => boolean {
    const isSamePlayer = samePlayer();
    const { attachedGameId } = this.gameboardStore;
    const isAfterMove = source === AfterTurnNavigationSource.Gameboard;
    return () => {
      const { attachedGame: game, canShowPopups } = this.gameboardStore;
      if (!isSamePlayer() || game?.id !== attachedGameId) return false;
      if (!isAfterMove) return true;
      // Chat and dictionary lie over the board.
      const isInFront = this.navigationService.isOnGameboard && canShowPopups;
      return game !== undefined && isInFront && !this.isGameEnding && !game.isLocalPlayersTurn;
    };
  }

  private showOnBoard(metadata: AfterTurnDialogMetadata | undefined): void {
    const details = JSON.stringify({ cellData: this.cellData, metadata });
    nativeModule<RNGameboardBridge>('RNGameboardBridge')?.call?.(GameboardEvents.AfterTurnShowDialog, details);
  }

  /** Games that wait for the player and were left alone count as passed over, unless the drawer went by itself. */
  private async followDrawer(drawer: NonNullable<typeof this.drawer>, cells: readonly ShownCellData[]): Promise<void> {
    const isSamePlayer = samePlayer();
    this.drawer = drawer;
    this.pressedCells.clear();
    await drawer.whenDismissed;
    if (drawer.result === kInterrupted || !isSamePlayer()) return;
    const ignored = cells.filter(
      cell =>
        cell.cellType === AfterTurnCellType.YourMove && !this.pressedCells.has(cell.index) && !this.isCardOver(cell),
    );
    this.afterTurnStore.incrementIgnoreCount(ignored.flatMap(({ gameId }) => gameId ?? []));
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    AfterTurnUIStore: AfterTurnUIStore;
  }
}
