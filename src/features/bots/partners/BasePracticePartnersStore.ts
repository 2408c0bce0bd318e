import { computed, observable, runInAction, when } from 'mobx';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { serialisable } from '@/core/model';
import { kHourInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { MoveType, MoveUtils, type GameModel, type MoveRecord } from '@/features/games';
import { CurrentUserType } from '@/features/players';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { RequestFailure } from '@/net/request/RequestFailure';
import { PartnerGames } from './PartnerGames';
import { PracticePartnersTaxonomy } from './PracticePartnersTaxonomy';

const kRetries = 3;
const kRetryDelay = kMinuteInMillis;
/** The server has refused. It would give the same answer at once. */
const kRefusalPause = kHourInMillis;

type MoveEvent = { readonly move?: Partial<MoveRecord> };

/** Whether another try can help: no answer came, or the server had trouble. */
const isRetryable = (failure: unknown): boolean => {
  const status = failure instanceof RequestFailure ? failure.status : undefined;
  return failure instanceof RequestFailure && (status === undefined || status >= 500);
};

/** Both kinds of bots share this, so that only one bot at a time begins a game. */
const creation = observable({ isUnderWay: false });

/**
 * Bots that the game server plays. Besides the games that players ask for, they begin some by themselves: one for a
 * player with little to do, and another one after a game that was played to its end.
 */
export abstract class BasePracticePartnersStore extends PartnerGames {
  @observable accessor isAutoGameCreateRetryInCooldown = false;
  @serialisable() @observable accessor autoGameCreateRetryCount = 0;
  @observable private accessor isRefused = false;
  private pause: ReturnType<typeof setTimeout> | undefined;

  override initDefaultValues(): void {
    const listener = MoveUtils.filterGameMoveCreateEvent(event => this.handleOwnMove(event as MoveEvent));
    this.eventEmitterService.addListener(PyxoEvent.PostHubixMoves, listener);
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.follow(
      'loggedInUser',
      () => this.userStore.loggedInUser?.id,
      playerId => playerId && void this.updateLoginTimeForAutostart(),
    );
    this.followBotPool();
    this.follow('shouldAutorematch', () => this.isEligibleForAutorematch, this.autorematch);
    this.follow('shouldAutostart', () => this.isEligibleForAutostart, this.autostart);
  }

  override forgetPlayer(): void {
    clearTimeout(this.pause);
    this.isLoginTimeForAutostartReady = false;
    this.isAutoGameCreateRetryInCooldown = false;
    this.isRefused = false;
    this.autostartSuppressionReasons = new Set();
  }

  /** Whether a bot may begin a game at all. */
  @computed get isEligibleForAutoGameCreate(): boolean {
    return (
      this.initialized &&
      this.isEnabled &&
      this.userStore.loggedInUser !== null &&
      this.gameStore.hasFetchedGamesSinceColdLaunch &&
      !this.gameStore.isAtMaxGames &&
      !creation.isUnderWay &&
      !this.pendingAutostartGame &&
      !this.isAutoGameCreateRetryInCooldown &&
      !this.isRefused
    );
  }

  /** The developers' menu lists these in the same order. */
  @computed get isEligibleForAutostart(): boolean {
    return (
      this.isEligibleForAutoGameCreate &&
      !this.optedOutOfAutostart &&
      this.activeGames.length < this.autostartGameCap &&
      Boolean(this.nextBotId) &&
      this.yourTurnGamesCount <= this.pvpMoveThreshold &&
      !this.shouldSuppressAutostart &&
      !this.isAutostartOnCooldown &&
      !this.isFirstAutostartDelayed
    );
  }

  @computed get isEligibleForAutorematch(): boolean {
    return (
      this.isEligibleForAutoGameCreate &&
      !this.optedOutOfAutostart &&
      this.activeGames.length < this.activeGameLimit &&
      this.gameOverRematchEligibleGames.length > 0
    );
  }

  /** The game that this bot has begun, or is just beginning, and that waits for the player's first move. */
  async whenBegunBy(botId: number): Promise<GameModel | undefined> {
    await when(() => !creation.isUnderWay, { name: `${this.logTag}.whenBegunBy` });
    const { pendingAutostartGame: game } = this;
    return game?.opponent?.id === botId ? game : undefined;
  }

  private readonly autorematch = (isTime: boolean): void => {
    const [game] = this.gameOverRematchEligibleGames;
    if (!isTime || !game) return;
    const ask = () => this.autorematchPracticePartnerGame(game);
    void this.begin('autorematchPracticePartnerGame', ask, () => this.markRematched(game, true));
  };

  private readonly autostart = (isTime: boolean): void => {
    if (isTime)
      void this.begin('autostartPracticePartnerGame', () => this.autostartPracticePartnerGame(this.nextBotId));
  };

  private async begin(
    methodName: string,
    create: () => Promise<unknown>,
    onBegunElsewhere?: () => void,
  ): Promise<void> {
    const isSamePlayer = this.localStorageService.samePlayer();
    runInAction(() => (creation.isUnderWay = true));
    try {
      await create();
      if (isSamePlayer()) this.handleAutoGameCreateSuccess();
    } catch (failure) {
      const isBegun = isSamePlayer() && (await this.isBegunElsewhere(failure));
      if (!isSamePlayer()) return;
      if (isBegun) onBegunElsewhere?.();
      else this.handleAutoGameCreateError(failure, methodName);
    } finally {
      runInAction(() => (creation.isUnderWay = false));
    }
  }

  /** The server refuses a game that another device of the player has begun in the same moment. */
  private async isBegunElsewhere(failure: unknown): Promise<boolean> {
    if (!(failure instanceof RequestFailure) || failure.status !== HttpStatusCodes.PreconditionFailed412) return false;
    await this.gameStore.fetchGames({ forceRefresh: true });
    return this.pendingAutostartGame !== undefined;
  }

  private handleAutoGameCreateSuccess(): void {
    runInAction(() => (this.autoGameCreateRetryCount = 0));
  }

  /** Logs the failure, and tries again where that can help. The player sees nothing of it. */
  handleAutoGameCreateError(failure: unknown, methodName: string): void {
    const tag = `${this.logTag} ${methodName}`;
    if (!isRetryable(failure)) {
      this.loggingService.error(tag, failure);
      this.wait('isRefused', kRefusalPause);
    } else if (this.isAutoGameCreateRetryInCooldown) {
      return;
    } else if (this.autoGameCreateRetryCount < kRetries) {
      runInAction(() => (this.autoGameCreateRetryCount += 1));
      this.wait('isAutoGameCreateRetryInCooldown', kRetryDelay);
    } else {
      runInAction(() => (this.autoGameCreateRetryCount = 0));
      this.loggingService.error(`${tag} max retry reached`, describe(failure));
      this.wait('isRefused', kRefusalPause);
    }
  }

  /** Sets the reason for a pause, and removes it when the pause is over. */
  private wait(reason: 'isRefused' | 'isAutoGameCreateRetryInCooldown', milliseconds: number): void {
    runInAction(() => (this[reason] = true));
    clearTimeout(this.pause);
    this.pause = setTimeout(() => runInAction(() => (this[reason] = false)), milliseconds);
  }

  /** The player has answered a game that a bot has begun: the next pause is a short one again. */
  shouldResetAutostartAttemptNumber({ move }: MoveEvent): boolean {
    if (!move || !((move.id ?? 0) > 0) || move.move_index !== 1) return false;
    const isOwn = move.user_id === this.userStore.loggedInUser?.id;
    return isOwn && MoveUtils.getMoveType(move as never) !== MoveType.Decline && this.validGameType(this.gameOf(move));
  }

  private gameOf({ game_id }: Partial<MoveRecord>): GameModel | undefined {
    return this.gameStore.getGame(game_id);
  }

  private async handleOwnMove(event: MoveEvent): Promise<void> {
    await this.whenInitialized;
    const { move } = event;
    const game = move && this.gameOf(move);
    if (!move || !this.validGameType(game)) return;
    const isOpen = game?.isAgainstOpenPracticePartner ?? false;
    PracticePartnersTaxonomy.trackPracticePartnersMoveMade(String(move.game_id), game?.opponent?.id ?? 0, isOpen);
    if (this.shouldResetAutostartAttemptNumber(event)) runInAction(() => (this.autostartAttemptNumber = 0));
  }

  /** Notes when a new player was first seen. */
  async updateLoginTimeForAutostart(): Promise<void> {
    const isSamePlayer = this.localStorageService.samePlayer();
    await this.userStore.whenLoggedInUserType;
    if (!isSamePlayer()) return;
    if (this.userStore.loggedInUser?.type === CurrentUserType.New) {
      runInAction(() => (this.loginTimeForAutostart ??= TimeUtils.serverTime));
      const name = `${this.logTag}.updateLoginTimeForAutostart.whenVariantDefined`;
      await when(() => !isSamePlayer() || this.isOptimizationKnown, { name });
    }
    if (isSamePlayer()) runInAction(() => (this.isLoginTimeForAutostartReady = true));
  }
}

const describe = (failure: unknown): unknown => {
  const { response } = failure as RequestFailure;
  if (!response) return failure;
  return `status code: ${response.status}, error body: ${JSON.stringify(response.data)}`;
};
