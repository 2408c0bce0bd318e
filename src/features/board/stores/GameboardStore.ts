import { action, computed, computedStruct, observable, observableRef, reaction } from 'mobx';
import type { GameboardLayout, GameboardReport } from '@/core/bridge/GameboardReport';
import { GameType } from '@/core/bridge/GameType';
import { GameUIState } from '@/core/bridge/GameUIState';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { AppEvents } from '@/core/events/AppEvents';
import type { GameModel } from '@/features/games';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import type { BoardPositionProps } from '@/ui/dialog/blockers/GameboardPositionableContent';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import { PopupTriggerKey } from '@/ui/popups/first-use/PopupTriggerKey';

/** Comes with `SetGameUIState`. */
interface UIStateReport extends Pick<GameboardUIState, 'gameState' | 'gameType'> {
  /** The laid tiles make a move that counts. */
  readonly hasValidMove?: boolean;
}

/** What the board is doing, and what it did before. */
export interface GameboardUIState {
  readonly gameState: GameUIState;
  readonly gameStatePrevious: GameUIState;
  readonly gameType: GameType;
}

const kNoBoard: GameboardReport = { isShowingAd: false, canShowPopups: false, isReady: false };
const kAtRest: GameboardUIState = {
  gameState: GameUIState.Inactive,
  gameStatePrevious: GameUIState.Inactive,
  gameType: GameType.Classic,
};

/** By these names the analytics of power-ups tell games apart. */
const modes: readonly (GameType | undefined)[] = [GameType.Classic, GameType.SoloSeries, GameType.DailyChallenge];

/** The native board, as the script sees it. Other stores may read it, and only the board's reports change it. */
export class GameboardStore extends InjectableBase {
  @observableRef private accessor report = kNoBoard;
  @observableRef private accessor uiState: GameboardUIState | undefined;
  /** A word lies on the board that can be played. */
  @observable accessor hasValidMove = false;

  constructor(
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly gameStore = inject(DomainStoreTypes.Game),
  ) {
    super(ScreenStoreTypes.Gameboard);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(HybridAppEvents.GameboardChanged, this.handleReport);
    this.eventEmitterService.addListener(HybridAppEvents.SetGameUIState, this.handleUIState);
  }

  override async init(): Promise<void> {
    // A game that is still to come has nothing to show.
    this.follow('showBoard', () => this.report.gameId && this.attachedGameId, this.showBoard);
    // On a tablet a column can lie over the board: an empty one is left as soon as it shows.
    reaction(() => this.navigationService.isOnGameboard && this.report.gameId === undefined, this.leaveScreen, {
      name: 'GameboardStore.leaveScreen',
      // Between two games the board has none for a moment.
      scheduler: run => void setTimeout(run),
    });
  }

  /** The game on the board was the last player's. */
  override forgetPlayer(): void {
    this.report = { ...kNoBoard, isReady: this.report.isReady };
    this.uiState = this.uiState && kAtRest;
    this.hasValidMove = false;
  }

  /** The game on the board. */
  @computed get attachedGame(): GameModel | undefined {
    return this.gameStore.getGame(this.report.gameId);
  }

  get attachedGameId(): number | undefined {
    return this.attachedGame?.id;
  }

  @computed get attachedGameType(): GameType | undefined {
    return this.attachedGame?.gameType ?? this.report.gameType;
  }

  @computed get isAttachedToGameboard(): boolean {
    return this.attachedGame !== undefined;
  }

  get isAttachedToClassic(): boolean {
    return this.attachedGameType === GameType.Classic;
  }

  get isAttachedToSoloChallenge(): boolean {
    return this.attachedGameType === GameType.SoloSeries;
  }

  get isAttachedToDailyChallenge(): boolean {
    return this.attachedGameType === GameType.DailyChallenge;
  }

  /** The scripted first game has no kind of its own. */
  get isAttachedToOnboarding(): boolean {
    return this.attachedGame?.game_data.is_onboarding ?? false;
  }

  get isAttachedToLightningRound(): boolean {
    return this.attachedGameType === GameType.LightningRound;
  }

  get isAttachedToLightningDuel(): boolean {
    return this.attachedGameType === GameType.LightningDuel;
  }

  get isAttachedToWordRivals(): boolean {
    return this.attachedGameType === GameType.WordRivals;
  }

  get isAttachedToQuickPlayEventGame(): boolean {
    return this.attachedGameType === GameType.UnknownQPE;
  }

  /** Whoever looks away from such a game loses time: nothing unasked may cover the board. */
  get isAgainstClock(): boolean {
    return this.isAttachedToLightningRound || this.isAttachedToLightningDuel || this.isAttachedToWordRivals;
  }

  get gameUIState(): GameboardUIState | undefined {
    return this.uiState;
  }

  /** Its rise is the moment after a move of the player's, also where no ad comes. */
  @computed get isShowingAd(): boolean {
    return this.report.isShowingAd;
  }

  @computed get canShowPopups(): boolean {
    return this.report.canShowPopups;
  }

  /** Whether the board takes calls. */
  @computed get isGameboardBridgeReady(): boolean {
    return this.report.isReady;
  }

  /** The game's mode in the analytics of power-ups. */
  get gameModeFromMatch(): GameType | undefined {
    return modes.includes(this.attachedGameType) ? this.attachedGameType : undefined;
  }

  /** Where the board's parts are, in shares of its own view. */
  @computedStruct get gameboardLayoutInfo(): GameboardLayout | undefined {
    return this.report.layout;
  }

  /** What a dialog's dim layer covers; nothing for the whole board. */
  getPositionPropsForBlocker(blockerType: BlockerType): BoardPositionProps | undefined {
    return blockerType === BlockerType.GameboardAboveRack ? this.gameboardLayoutInfo?.aboveRackBlockerProps : undefined;
  }

  private readonly handleReport = action((report: GameboardReport): void => {
    // The board shows another game. What it reported before no longer counts.
    if (report.gameId !== this.report.gameId) this.uiState = this.uiState && kAtRest;
    this.report = report;
  });

  private readonly handleUIState = action(({ gameState, gameType, hasValidMove = false }: UIStateReport): void => {
    if (hasValidMove && !this.hasValidMove) {
      this.eventEmitterService.emit(AppEvents.TriggerPopup, { trigger: PopupTriggerKey.OnValidMovePlaced });
    }
    this.hasValidMove = hasValidMove;
    const { gameState: last, gameStatePrevious } = this.uiState ?? kAtRest;
    this.uiState = { gameState, gameStatePrevious: gameState === last ? gameStatePrevious : last, gameType };
  });

  /** Other screens open games in the native part. This brings the board's screen to the front then. */
  private readonly showBoard = async (gameId: number | undefined): Promise<void> => {
    const { isOnGameboard } = this.navigationService;
    if (gameId === undefined || isOnGameboard) return;
    const { Gameboard, TabletGameboard } = NavigationRouteName;
    await this.navigationService.navigate({
      routeName: DeviceInfoService.usesTabletUI() ? TabletGameboard : Gameboard,
    });
  };

  private readonly leaveScreen = (isEmpty: boolean): void => {
    if (isEmpty) this.navigationService.navigateBack();
  };
}

export type IGameboardStore = Pick<GameboardStore, keyof GameboardStore>;

declare module '@/core/container/Token' {
  interface Bound {
    GameboardStore: IGameboardStore;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.SetGameUIState]: [report: UIStateReport];
  }
}
