/*
 * Begins games against the famous bot, whether it invites the player, the player starts one or
 * wants a rematch. All these ways end in create, which checks the bot and the language before it
 * asks the game store. What the player asks for passes through openOrBegin first: it opens a
 * running game if there is one, and otherwise waits for a pending invitation, so that the two do
 * not each create a game.
 */
import { runInAction } from 'mobx';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { GameType } from '@/core/bridge/GameType';
import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import type { LocaleCode } from '@/core/text/LocaleCode';
import { LocUtils } from '@/core/text/LocUtils';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { JoinedFlows } from '@/core/utils/JoinedFlows';
import { comesTrue } from '@/core/utils/comesTrue';
import { GameUtils, type GameModel } from '@/features/games';
import { leavingResults } from '@/features/games/later';
import { UserGroup } from '@/features/players';
import { PracticePartnersGameContext } from '../partners/PracticePartnersTaxonomy';
import type { CelebribotsStore } from './CelebribotsStore';
import { CelebribotsTaxonomy } from './CelebribotsTaxonomy';

type NewGame = Promise<GameModel | undefined>;

/** How long a link waits for the games, of which one may be the bot's. */
const kGamesPatience = 5 * kSecondInMillis;

/** How games against the famous bot begin: by itself, or because the player asks for one. */
export class CelebribotGames {
  private readonly joinedFlows = new JoinedFlows<GameModel | undefined>();
  /** Settles when no game is being begun for the player. */
  private invitation: Promise<unknown> = Promise.resolve();

  constructor(
    private readonly store: CelebribotsStore,
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  forgetPlayer(): void {
    this.joinedFlows.forget();
  }

  /** The bot asks the player for a game, unless one runs. */
  invite(): void {
    // A failure is caught before the promise is stored, so openOrBegin can await the invitation
    // without failing because of it.
    this.invitation = this.beginFirstGame().catch(error => this.loggingService.warn('CelebribotsStore invite', error));
  }

  private async beginFirstGame(): Promise<void> {
    const { celebribotHubixId: botId } = this.store;
    if (botId === undefined) return;
    // Taken before the first wait and asked again after each one, because another player may be
    // logged in by then, for whom no game should begin and no stats be fetched here.
    const isSamePlayer = samePlayer();
    // The profile has to be there before createGame: isValidBot reads the blocked flag from the
    // user store, and a user not found there counts as not blocked.
    await this.userStore.fetchUsersAndProfilesByHubixIds([botId], UserGroup.PracticePartners);
    if (!isSamePlayer()) return;
    // The running game and the limit are read after the wait, as both can change during it. The
    // stats are refreshed even if no game was begun.
    if (!this.store.hasActiveGame && !this.gameStore.isAtMaxGames) await this.createGame();
    if (isSamePlayer()) await this.store.refreshCelebribotStats();
  }

  /** Answers nothing where the bot plays no such game, or the server refuses. */
  readonly createGame = async (
    opponentId = this.store.celebribotHubixId,
    reason: PracticePartnersGameContext = PracticePartnersGameContext.Autostart,
    createType = GameCreateType.ManualBotMatched,
    gameType: GameType = GameType.Classic,
    language = this.userStore.loggedInUser?.defaultLocale,
  ): NewGame => {
    try {
      // The await is needed: if the promise were returned as it is, a rejection would bypass the
      // catch below.
      return await this.create(opponentId, reason, createType, gameType, language);
    } catch (error) {
      const message = `Failed to create Celebribot game with error: ${String(error)}`;
      this.loggingService.error('CelebribotsStore createGame', message);
      return undefined;
    }
  };

  /** Opens the bot's game, or begins one. The player is told where that fails. */
  readonly startGame = async (opponentId: number | undefined, reason: PracticePartnersGameContext): NewGame => {
    // Before the games have been fetched, a running one may be unknown, and openOrBegin would then
    // begin a second.
    await comesTrue(() => this.gameStore.hasFetchedGamesSinceColdLaunch, kGamesPatience);
    const botId = opponentId ?? this.store.celebribotHubixId;
    if (!this.store.isActiveCelebribot(botId)) return undefined;
    return this.openOrBegin(() => this.create(botId, reason));
  };

  /** Another game against the same bot. One that runs already is opened instead. */
  readonly startRematchFlow = async (
    game: GameModel | undefined,
    createType: GameCreateType,
    gameType: GameType,
    language: LocaleCode,
  ): NewGame => {
    if (!game || !this.store.isEventActive) return undefined;
    // While another game runs, openOrBegin opens that one and never calls the rematch, so
    // leavingResults does not run for the finished game. It is marked as seen here instead.
    if (this.store.activeGame) runInAction(() => (game.hasPlayerSeenGameOver = true));
    const opponentId = game.opponent?.id;
    const rematch = async () => {
      try {
        return await this.create(opponentId, PracticePartnersGameContext.Rematch, createType, gameType, language);
      } catch (error) {
        const kind = `type ${createType} game against ${opponentId}`;
        const message = `Failed to create rematch celebribot game of ${kind} with error: ${String(error)}`;
        this.loggingService.error('CelebribotsStore startCreateGameFlow', message);
        // Thrown again, unlike in createGame, so that a failure stays distinct from undefined,
        // which create answers when the bot or the language does not fit.
        throw error;
      }
    };
    return this.openOrBegin(() => leavingResults(game, rematch));
  };

  private async openOrBegin(begin: () => NewGame): NewGame {
    const flows = DependencyContainer.get(ScreenStoreTypes.UserGame);
    // The player has asked for the game: the board need not ask whether they want it.
    const agree = (game: GameModel | undefined) => {
      // Without a game the id is cleared, so an earlier agreement does not linger.
      flows.agreedGameId = game?.id;
      return game;
    };
    const { activeGame } = this.store;
    if (activeGame) {
      agree(activeGame);
      this.store.gotoGame(activeGame);
      // Undefined means here that no new game was made, although a running one has been opened.
      return undefined;
    }
    return this.joinedFlows.run('game', () =>
      flows.create('celebrity', {}, async () => {
        // The invitation may itself produce a game, so activeGame is read again after it has
        // settled, and begin is called only if there is still none.
        await this.invitation;
        return agree(this.store.activeGame ?? (await begin()));
      }),
    );
  }

  private async create(
    opponentId: number | undefined,
    reason: PracticePartnersGameContext,
    createType = GameCreateType.ManualBotMatched,
    gameType: GameType = GameType.Classic,
    language = this.userStore.loggedInUser?.defaultLocale,
  ): NewGame {
    // Ends without a request if the id is missing or the check fails, so nothing is tracked
    // either.
    if (opponentId === undefined || !this.isValidBot(opponentId, language)) return undefined;
    const game = await this.gameStore.createGame({
      create_type: GameUtils.getHubixCreateType(createType, gameType),
      game: {
        game_data: {
          game_lang: language,
          ignore_practice_partner_invite_limit: true,
          max_practice_partner_games: 999,
          open_practice_partner: true,
          playback_seconds: 0,
          practice_partner: true,
          suppress_gameboard_notification_dialogs: false,
        },
      },
      opponent_id: opponentId,
      swap_creator: true,
    });
    // Reached only when the request did not throw. The game may still be undefined, and is then
    // tracked without an id.
    CelebribotsTaxonomy.trackCreateCelebribotsGame(opponentId, game?.id, reason);
    return game;
  }

  /**
   * A true answer also narrows the language to a supported LocaleCode for the request. A false one
   * need not concern the language: the bot may be inactive or blocked.
   */
  private isValidBot(opponentId: number, language: LocaleCode | undefined): language is LocaleCode {
    const isPlayable = language !== undefined && LocUtils.supportedLocales.includes(language);
    return (
      isPlayable && this.store.isActiveCelebribot(opponentId) && !this.userStore.getUser(opponentId)?.isBlockedUser
    );
  }
}
