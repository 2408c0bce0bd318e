import { when } from 'mobx';
import type { RNGameboardBridge } from '@/core/bridge/RNGameboardBridge';
import { DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { GameboardGameSerializer } from '@/features/board';
import type { GameModel } from '@/features/games';
import type { SoloChallengeStore } from './SoloChallengeStore';

const kTag = 'SoloChallengeUIStore automateBotMoves';
const kPause = kSecondInMillis;

/** The native board plays the bots. Where it does not show the game, the app asks it to. */
export class BotTurns {
  private isAutomatingBotMoves = false;

  constructor(
    private readonly soloChallengeStore: SoloChallengeStore,
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  /** The game in which the bot owes a move that nobody plays. Observable. */
  get gameToPlay(): GameModel | undefined {
    const { mostRecentGame: game } = this.soloChallengeStore;
    if (!game || game.isGameOver || game.isLocalPlayersTurn || game.hasPendingMove) return undefined;
    if (game.isWaitingForDesperateBuyDecision || !this.gameStore.isGameSupported(game)) return undefined;
    const isOnBoard = this.navigationService.isOnGameboard && this.gameboardStore.isAttachedToSoloChallenge;
    return isOnBoard ? undefined : game;
  }

  /** Asks once, however often it is called meanwhile. Never fails. */
  async automate(): Promise<void> {
    if (this.isAutomatingBotMoves) return;
    this.isAutomatingBotMoves = true;
    try {
      await when(() => this.gameboardStore.isGameboardBridgeReady);
      if (!this.gameToPlay) return;
      this.loggingService.leaveBreadcrumb('Scheduling SC move automation', { gameId: this.gameToPlay.id });
      await TimeUtils.sleep(kPause);
      // The player may have opened the game meanwhile, where the board plays by itself.
      if (this.gameToPlay) this.ask(this.gameToPlay);
    } catch (error) {
      this.loggingService.error(kTag, error);
    } finally {
      this.isAutomatingBotMoves = false;
    }
  }

  private ask(game: GameModel): void {
    if (game.users.length < 2) {
      const ids = JSON.stringify(game.users.map(({ id }) => id));
      return this.loggingService.error(kTag, `Missing users gid=${game.id} users=${ids}`);
    }
    const { serializedModel } = new GameboardGameSerializer(game);
    const bridge = nativeModule<RNGameboardBridge>('RNGameboardBridge');
    return bridge?.call?.('AutomateSoloChallengeBotMoves', JSON.stringify([serializedModel]));
  }
}
