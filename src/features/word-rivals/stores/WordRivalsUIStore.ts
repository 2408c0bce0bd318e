import { reaction } from 'mobx';
import { GameUIState } from '@/core/bridge/GameUIState';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { askToResign, GameOpening, leadToLobby, QuickPlayGame } from '@/features/quick-play';
import { addBackListener } from '@/ui/platform/hardwareBack';
import { WordRivalsFlowState } from '../models/rivalsWords';
import { RunningGame } from '../start/RunningGame';
import { rivalsDialogs, WayToBoard } from '../start/WayToBoard';

const { Idle, Playing } = WordRivalsFlowState;

/** Leads the player into a game of word rivals, and out of it. */
export class WordRivalsUIStore extends InjectableBase {
  private readonly runningGame = new RunningGame();
  private wayToBoard: WayToBoard | undefined;
  /** The player wants its rival once more. */
  private previousGameId: number | undefined;
  /** The player has agreed to lose it for another game that is still to open. */
  private givenUpGameId: number | null = null;
  private releaseBackButton: (() => void) | undefined;

  constructor(
    private readonly wordRivalsStore = inject(DomainStoreTypes.WordRivals),
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
    private readonly quickPlayEventsStore = inject(DomainStoreTypes.QuickPlayEvents),
    private readonly quickPlayEventsUIStore = inject(ScreenStoreTypes.QuickPlayEvents),
  ) {
    super(ScreenStoreTypes.WordRivals);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    const { connectivityStore, quickPlayEventsStore, wordRivalsStore } = this;
    // The app may have been closed in a game.
    this.follow(
      'isOffered',
      () => quickPlayEventsStore.isGameTypeEnabled(QuickPlayGame.WordRivals.gameType),
      isOffered => isOffered && void this.findRunningGame(),
    );
    this.loginStore.beforeSignOut.add(this.handleSignOut);
    reaction(() => this.isOnBoard, this.handleBoardLeft, {
      name: 'WordRivalsUIStore.isOnBoard',
      // When a game is opened anew, the board has none for a moment.
      scheduler: run => void setTimeout(run),
    });
    this.follow(
      'isOnline',
      () => connectivityStore.isOnline,
      isOnline => isOnline && wordRivalsStore.handleWarmLaunch(),
    );
    this.follow('backButton', () => this.isPlaying, this.keepBackButton);
    this.follow(
      'isGameGone',
      () => wordRivalsStore.isGameGone,
      isGone => isGone && void this.leaveGoneGame(),
    );
  }

  override forgetPlayer(): void {
    this.wayToBoard?.turnBack();
    this.runningGame.note(false);
    this.previousGameId = undefined;
    this.givenUpGameId = null;
  }

  private readonly handleSignOut = (): Promise<void> | undefined => {
    const leaving = this.wordRivalsStore.state === Idle ? undefined : this.wordRivalsStore.leave();
    this.wayToBoard?.turnBack();
    return leaving;
  };

  // Into a game

  /** Observable. */
  get isGameRunning(): boolean {
    const { game, state } = this.wordRivalsStore;
    return state === Playing ? game?.isActive === true : this.runningGame.isKnown;
  }

  /** Asks the server, too. */
  async findRunningGame(): Promise<boolean> {
    if (this.wordRivalsStore.state === Idle) await this.runningGame.find();
    return this.isGameRunning;
  }

  /** The ticket is paid on this device; the server takes it when the game begins. */
  async openGame(isRematch: boolean): Promise<GameOpening> {
    const challengeId = this.quickPlayEventsStore.currentChallenge?.challengeModel.id;
    const { previousGameId } = this;
    this.previousGameId = undefined;
    if (challengeId === undefined) return GameOpening.Failed;
    const isSamePlayer = samePlayer();
    const isRunning = this.isGameRunning;
    // The end page of the last game makes room.
    if (this.wordRivalsStore.state !== Idle) this.wordRivalsStore.gameEnded();
    const way = (this.wayToBoard = new WayToBoard());
    const opening = await way.go(challengeId, { previousGameId, isRunning });
    if (!isSamePlayer()) return GameOpening.Failed;
    if (opening !== GameOpening.Failed) this.runningGame.note(false);
    else void this.leadBack(way, isRematch);
    return opening;
  }

  /** After a rematch the board still shows the last game. The way to the lobby closes all dialogs. */
  private async leadBack({ tellWhy }: WayToBoard, isRematch: boolean): Promise<void> {
    const isSamePlayer = samePlayer();
    if (isRematch) await leadToLobby();
    if (isSamePlayer()) await tellWhy?.();
  }

  /** What players see before a game, without one. For developers. */
  readonly navigateToStartOfGame = async (): Promise<void> => {
    const { announce } = await rivalsDialogs();
    const announcement = announce(() => void announcement.dismiss());
  };

  readonly rematch = (): Promise<boolean> => {
    this.previousGameId = this.gameboardStore.attachedGameId;
    return this.quickPlayEventsUIStore.startGame(QuickPlayGame.WordRivals, { isRematch: true });
  };

  // Out of it

  private get isOnBoard(): boolean {
    const { gameId } = this.wordRivalsStore;
    return gameId !== null && this.gameboardStore.attachedGameId === gameId;
  }

  private get isPlaying(): boolean {
    return this.isOnBoard && this.wordRivalsStore.game?.isActive === true;
  }

  /** Another game takes the board: while this one runs, the player is asked once. */
  mayLeaveForGame(): true | Promise<boolean> {
    return !this.isPlaying || this.wordRivalsStore.gameId === this.givenUpGameId || this.askToLeave();
  }

  /** The hardware's button leaves a running game as the board's own does: after a question. */
  private readonly keepBackButton = (isPlaying: boolean): void => {
    this.releaseBackButton?.();
    this.releaseBackButton = isPlaying ? addBackListener(this.handleBackButton) : undefined;
  };

  private readonly handleBackButton = (): boolean => {
    // Another screen may lie over the board.
    const { isOnGameboard } = DependencyContainer.get(ServiceTypes.Navigation);
    if (isOnGameboard) void this.askToLeave().then(isLeaving => (isLeaving ? this.leaveGame() : undefined));
    return isOnGameboard;
  };

  private async askToLeave(): Promise<boolean> {
    const { gameId } = this.wordRivalsStore;
    const isLeaving = await askToResign();
    if (isLeaving) this.givenUpGameId = gameId;
    return isLeaving;
  }

  /** A game that still runs goes on without the player, who can return to it from the lobby. */
  private readonly handleBoardLeft = (isOnBoard: boolean): void => {
    const { wordRivalsStore } = this;
    if (isOnBoard || wordRivalsStore.state !== Playing) return undefined;
    const { game, gameId } = wordRivalsStore;
    if (game?.isActive && gameId === this.givenUpGameId) return void wordRivalsStore.leave();
    this.runningGame.note(game?.isActive === true);
    return wordRivalsStore.gameEnded();
  };

  /** The board has put the game away. */
  readonly handleCleanup = (): void => {
    if (this.wordRivalsStore.game?.isGameOver) this.wordRivalsStore.gameEnded();
  };

  /** The board has asked the player. */
  readonly leaveGame = async (): Promise<void> => {
    if (this.wordRivalsStore.state === Playing) void this.wordRivalsStore.leave();
    await leadToLobby();
  };

  /** Its end got lost. The end page stays, where the board has got that far. */
  private async leaveGoneGame(): Promise<void> {
    if (this.gameboardStore.gameUIState?.gameState === GameUIState.EOG) return;
    const isSamePlayer = samePlayer();
    const { tellThatGameIsOver } = await rivalsDialogs();
    if (!isSamePlayer()) return;
    this.wordRivalsStore.gameEnded();
    await leadToLobby();
    void tellThatGameIsOver();
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    WordRivalsUIStore: WordRivalsUIStore;
  }
}
