import { compareShallow, computed, runInAction } from 'mobx';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { GameType } from '@/core/bridge/GameType';
import { DomainStoreTypes, inject } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { LocaleCode } from '@/core/text/LocaleCode';
import { kDayInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { GameUtils, MoveType, type GameModel } from '@/features/games';
import type { BasePracticePartnersStore } from './BasePracticePartnersStore';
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

/** Games against the bots of one kind: those that there are, and how another one begins. */
export class PartnerGames {
  constructor(
    private readonly store: BasePracticePartnersStore,
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {}

  @computed({ equals: compareShallow }) get activeGames(): readonly GameModel[] {
    return this.gameStore.getActiveGames(game => this.store.validGameType(game));
  }

  /** Against a bot of any kind: one at a time is enough. */
  @computed get pendingAutostartGame(): GameModel | undefined {
    const isWaiting = (game: GameModel) => !game.isCreatedByLocalPlayer && game.moveCountByLocalUser === 0;
    return this.gameStore.getActiveGames().find(game => isAgainstPartner(game) && isWaiting(game));
  }

  /** Games that the bot has ended within the last day, and for which it has not asked for a rematch yet. */
  @computed({ equals: compareShallow }) get gameOverRematchEligibleGames(): readonly GameModel[] {
    const isLast = (game: GameModel) =>
      this.store.validGameType(game) &&
      !game.game_data.practice_partner_rematched &&
      !game.isLastMoveByLocalPlayer &&
      game.lastMoveType === MoveType.GameOver;
    const isRecent = ({ lastGameActionTime }: GameModel) =>
      TimeUtils.serverNow(kMinuteInMillis) - lastGameActionTime < kDayInMillis;
    return this.gameStore.finishedGames.filter(game => isLast(game) && isRecent(game));
  }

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
    const { activeGameLimit, playbackTimer } = this.store.settings;
    const game = await this.gameStore.createGame({
      create_type: GameUtils.getHubixCreateType(createType, gameType),
      game: {
        game_data: {
          game_lang: language,
          max_practice_partner_games: activeGameLimit,
          open_practice_partner: isOpen,
          playback_seconds: playbackTimer,
          practice_partner: true,
          suppress_gameboard_notification_dialogs: suppressBoardDialogs,
          ...gameData,
        },
      },
      opponent_id: opponent.id,
      swap_creator: swapCreator,
    });
    const { id: botId } = opponent;
    const event = { botId, gameId: game?.id, context, isOpen, family, genus };
    PracticePartnersTaxonomy.trackCreatePracticePartnersGame(event);
    return game;
  }

  /** The bot begins a game by itself. */
  async autostartPracticePartnerGame(opponentId: number, extras: PartnerGameExtras = {}): NewGame {
    const isSamePlayer = samePlayer();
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
      this.store.lastAutostartTimestamp = TimeUtils.serverTime;
      this.store.autostartAttemptNumber += 1;
    });
    return game;
  }

  /** The bot asks for another game. The old one is marked first: no lost answer brings a second rematch. */
  async autorematchPracticePartnerGame(game: GameModel): Promise<void> {
    const isSamePlayer = samePlayer();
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
  markRematched({ game_data }: GameModel, practice_partner_rematched: boolean): void {
    runInAction(() => game_data.updatePartially({ practice_partner_rematched }));
  }

  /** With this limit the server refuses the game that another device has just begun, too: one is enough. */
  private get limitForOneMore(): object {
    const { experiment, settings } = this.store;
    const isSameKind = ({ game_data }: GameModel) =>
      game_data.practice_partner === true &&
      (game_data.open_practice_partner ?? false) === (experiment === 'OpenPracticePartners');
    const count = this.gameStore.getActiveGames(isSameKind).length + 1;
    return { max_practice_partner_games: Math.min(count, settings.activeGameLimit) };
  }
}
