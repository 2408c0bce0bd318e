import { compareShallow, computed, observable, runInAction } from 'mobx';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { GameType } from '@/core/bridge/GameType';
import { serialisable } from '@/core/model';
import { LocaleCode } from '@/core/text/LocaleCode';
import { kDayInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { GameUtils, MoveType, type GameModel } from '@/features/games';
import { PartnerPool } from './PartnerPool';
import { PracticePartnersGameContext, PracticePartnersTaxonomy } from './PracticePartnersTaxonomy';

type NewGame = Promise<GameModel | undefined>;

/** Words for the analytics, and game data that goes over the usual. */
interface PartnerGameExtras {
  readonly family?: string;
  readonly genus?: string;
  readonly gameData?: object;
}

export interface PartnerGameOptions extends PartnerGameExtras {
  readonly opponentId: number;
  readonly createType: GameCreateType;
  readonly gameType?: GameType | undefined;
  readonly language?: LocaleCode | undefined;
  /** The bot makes the first move. */
  readonly swapCreator?: boolean;
  readonly suppressBoardDialogs?: boolean;
  readonly context?: PracticePartnersGameContext;
}

const isAgainstPartner = (game: GameModel): boolean =>
  game.isAgainstPracticePartner || game.isAgainstOpenPracticePartner;

/** Games against the bots of one kind: how they begin, and whether it is time for the bots to begin one themselves. */
export abstract class PartnerGames extends PartnerPool {
  /** Games that the bots have begun since the player last answered one. */
  @serialisable() @observable accessor autostartAttemptNumber = 0;
  /** On the server's clock, as are all moments here. */
  @serialisable() @observable accessor lastAutostartTimestamp: number | undefined;
  /** When a new player was first seen. */
  @serialisable() @observable accessor loginTimeForAutostart: number | undefined;
  @observable accessor isLoginTimeForAutostartReady = false;
  /** Features that need the bots to wait add a reason here, and must remove it again. */
  @observable accessor autostartSuppressionReasons = new Set<string>();

  /** Fails as the server does: with 412 the player has enough games. */
  async createGame({
    opponentId,
    createType,
    gameType = GameType.Classic,
    language = LocaleCode.EN,
    swapCreator = false,
    suppressBoardDialogs = false,
    context,
    family,
    genus,
    gameData,
  }: PartnerGameOptions): NewGame {
    const opponent = this.userStore.getUser(opponentId);
    if (!opponent) throw new Error(`Nobody knows the practice partner ${opponentId}`);
    const isOpen = opponent.isOpenPracticePartnerBot;
    const game = await this.gameStore.createGame({
      create_type: GameUtils.getHubixCreateType(createType, gameType),
      game: {
        game_data: {
          game_lang: language,
          max_practice_partner_games: this.activeGameLimit,
          open_practice_partner: isOpen,
          playback_seconds: this.playbackTimer,
          practice_partner: true,
          suppress_gameboard_notification_dialogs: suppressBoardDialogs,
          ...gameData,
        },
      },
      opponent_id: opponent.id,
      swap_creator: swapCreator,
    });
    const { id: botId } = opponent;
    PracticePartnersTaxonomy.trackCreatePracticePartnersGame({
      botId,
      gameId: game?.id,
      context,
      isOpen,
      family,
      genus,
    });
    return game;
  }

  /** With this limit the server refuses the game that another device has just begun, too: one is enough. */
  private get limitForOneMore(): object {
    const isSameKind = ({ game_data }: GameModel) =>
      game_data.practice_partner === true &&
      (game_data.open_practice_partner ?? false) === (this.experiment === 'OpenPracticePartners');
    const count = this.gameStore.getActiveGames(isSameKind).length + 1;
    return { max_practice_partner_games: Math.min(count, this.activeGameLimit) };
  }

  /** The bot begins a game by itself. */
  async autostartPracticePartnerGame(opponentId: number, extras: PartnerGameExtras = {}): NewGame {
    const isSamePlayer = this.localStorageService.samePlayer();
    const game = await this.createGame({
      context: PracticePartnersGameContext.Autostart,
      createType: GameCreateType.ManualBotMatched,
      language: this.userStore.loggedInUser?.defaultLocale,
      opponentId,
      swapCreator: true,
      ...extras,
      gameData: { ...this.limitForOneMore, ...extras.gameData },
    });
    if (!isSamePlayer()) return undefined;
    runInAction(() => {
      this.lastAutostartTimestamp = TimeUtils.serverTime;
      this.autostartAttemptNumber += 1;
    });
    return game;
  }

  /** The bot asks for another game. The old one is marked first: no lost answer brings a second rematch. */
  async autorematchPracticePartnerGame(game: GameModel): Promise<void> {
    const isSamePlayer = this.localStorageService.samePlayer();
    this.markRematched(game, true);
    try {
      await this.createGame({
        context: PracticePartnersGameContext.Autorematch,
        createType: GameCreateType.ManualBotMatched,
        language: game.language,
        opponentId: game.opponent?.id ?? Number.NaN,
        swapCreator: true,
        gameData: this.limitForOneMore,
      });
    } catch (failure) {
      this.markRematched(game, false);
      throw failure;
    }
    if (!isSamePlayer()) return;
    await this.gameStore.updateGameData({ id: game.id, game_data: { practice_partner_rematched: true } });
  }

  /** On this device. */
  protected markRematched({ game_data }: GameModel, practice_partner_rematched: boolean): void {
    runInAction(() => game_data.updatePartially({ practice_partner_rematched }));
  }

  // What the experiment says

  get activeGameLimit(): number {
    return this.variable('active_game_limit');
  }
  get playbackTimer(): number {
    return this.variable('playback_seconds');
  }
  get autostartCooldown(): number {
    return this.variable('autostart_cooldown');
  }
  get autostartCooldownArray(): readonly number[] {
    return this.variable('autostart_cooldown_array');
  }
  get autostartGameCap(): number {
    return this.variable('autostart_game_cap');
  }
  get pvpMoveThreshold(): number {
    return this.variable('pvp_moves_minimum');
  }
  get firstAutostartDelaySeconds(): number {
    return this.variable('first_autostart_delay');
  }
  get allowOptOut(): boolean {
    return this.variable('allow_opt_out');
  }

  // What the player wants, and has before them

  get optedOutOfAutostart(): boolean {
    return this.allowOptOut && (this.userStore.loggedInUser?.playingNowOptOut ?? false);
  }

  /** Against a bot of any kind: one at a time is enough. */
  @computed get pendingAutostartGame(): GameModel | undefined {
    const isWaiting = (game: GameModel) => !game.isCreatedByLocalPlayer && game.moveCountByLocalUser === 0;
    return this.gameStore.getActiveGames().find(game => isAgainstPartner(game) && isWaiting(game));
  }

  /** Games against people. */
  @computed get yourTurnGamesCount(): number {
    return this.gameStore.getActiveGames(game => game.isLocalPlayersTurn && game.isPvp).length;
  }

  /** The bot that begins the next game; NaN when there is none. It stays the same until that game. */
  @computed get nextBotId(): number {
    const { availableUnblockedBotIds, botIdsWithoutActiveGames, lastAutostartTimestamp = 0 } = this;
    const ids = botIdsWithoutActiveGames.length > 0 ? botIdsWithoutActiveGames : availableUnblockedBotIds;
    return ids[lastAutostartTimestamp % ids.length] ?? Number.NaN;
  }

  /** Games that the bot has ended within the last day, and for which it has not asked for a rematch yet. */
  @computed({ equals: compareShallow }) get gameOverRematchEligibleGames(): readonly GameModel[] {
    const isLast = (game: GameModel) =>
      this.validGameType(game) &&
      !game.game_data.practice_partner_rematched &&
      !game.isLastMoveByLocalPlayer &&
      game.lastMoveType === MoveType.GameOver;
    const isRecent = ({ lastGameActionTime }: GameModel) =>
      TimeUtils.serverNow(kMinuteInMillis) - lastGameActionTime < kDayInMillis;
    return this.gameStore.finishedGames.filter(game => isLast(game) && isRecent(game));
  }

  @computed get lastDeclineTimestamp(): number | null {
    const declined = this.gameStore.finishedGames.filter(
      game => game.isDeclinedByLocalPlayer && this.validGameType(game),
    );
    return declined.length > 0 ? Math.max(...declined.map(game => game.lastGameActionTime)) : null;
  }

  // Pauses

  @computed get autostartCooldownInMillis(): number {
    const { autostartAttemptNumber, autostartCooldown, autostartCooldownArray: all } = this;
    const seconds = all[Math.max(autostartAttemptNumber - 1, 0)] ?? all.at(-1) ?? autostartCooldown;
    return seconds * kSecondInMillis;
  }

  @computed get cooldownMillisRemaining(): number {
    const begun = Math.max(this.lastAutostartTimestamp ?? 0, this.lastDeclineTimestamp ?? 0);
    return TimeUtils.timeUntil(begun + this.autostartCooldownInMillis);
  }

  get isAutostartOnCooldown(): boolean {
    return this.cooldownMillisRemaining > 0;
  }

  get shouldSuppressAutostart(): boolean {
    return this.autostartSuppressionReasons.size > 0;
  }

  /** New players find their way first. */
  @computed get isFirstAutostartDelayed(): boolean {
    if (!this.isLoginTimeForAutostartReady) return true;
    const { firstAutostartDelaySeconds, loginTimeForAutostart } = this;
    if (loginTimeForAutostart === undefined) return false;
    return TimeUtils.timeUntil(loginTimeForAutostart + firstAutostartDelaySeconds * kSecondInMillis) > 0;
  }
}
