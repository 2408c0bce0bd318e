import { GameCreateType } from '@/core/bridge/GameCreateType';
import { GameType } from '@/core/bridge/GameType';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { JoinedFlows } from '@/core/utils/JoinedFlows';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import type { UserModel } from '@/features/players';
import { hasGoneOn } from '@/ui/loading/hasLeft';
import { getHubixCreateType } from '../../models/createTypes';
import type { GameModel } from '../../models/GameModel';
import { GameUtils } from '../../models/GameUtils';
import { practicePartnerFlows } from '../../slots';
import type { CreateGameFlowOptions } from '../CreateGameFlowOptions';
import { leavingResults } from '../leavingResults';
import { limitOf } from '../limits';
import * as neighbours from '../neighbours';
import { GameRequests } from './GameRequests';

const kTag = 'UserGameUIStore';
/** How long a player who wants to begin looks at the loading screen for the list of games. */
const kPatienceForGames = 5 * kSecondInMillis;

const gameDialogs = () => loadedWithTexts(import('../dialogs/gameDialogs'));

type NewGame = Promise<GameModel | undefined>;

type CreationOptions = Partial<Pick<CreateGameFlowOptions, 'suppressGameNavigation' | 'onFailure'>> & {
  readonly tellFailure?: (failure: unknown) => void;
};

/**
 * Begins games against a chosen player. Every flow answers the new game, or nothing; none fails, and what goes wrong
 * the player is told.
 */
export class UserGameUIStore extends InjectableBase {
  private readonly joinedFlows = new JoinedFlows<GameModel | undefined>();
  /** The player has accepted this game before its board opens, which need not ask again. */
  agreedGameId: number | undefined;
  private isAskingForOpponent = false;
  private readonly requests = new GameRequests(this);

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
  ) {
    super(ScreenStoreTypes.UserGame);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(HybridAppEvents.CreateGameWithUser, this.requests.handleGameRequest);
    this.eventEmitterService.addListener(HybridAppEvents.RematchRequested, this.requests.handleRematchRequest);
    this.eventEmitterService.addListener(HybridAppEvents.ShowCreateGameDialog, this.executeShowCreateGameDialog);
  }

  override forgetPlayer(): void {
    this.joinedFlows.forget();
    this.agreedGameId = undefined;
  }

  // What the native part and links ask for
  readonly executeShowCreateGameDialog = this.requests.executeShowCreateGameDialog;
  readonly canHandleDeepLink = this.requests.canHandleDeepLink;
  readonly executeDeepLink = this.requests.executeDeepLink;

  /** Asks for a player's name, then for the kind of game. */
  async startCreateGameByUsernameFlow(isFromFab = false, createType = GameCreateType.UsernameSearch): NewGame {
    const opponent = await this.askForOpponent();
    if (!opponent) return undefined;
    const botFlows = opponent.isOpenPracticePartnerBot ? neighbours.openPracticePartnerFlows() : undefined;
    if (botFlows) return botFlows.startCreateOpenPracticePartnersFlow?.(createType, isFromFab, opponent.id);
    return this.startCreateGameWithConfigDialogFlow({ createType, isFromFab, opponentId: opponent.id });
  }

  private async askForOpponent(): Promise<UserModel | undefined> {
    if (this.isAskingForOpponent) return undefined;
    this.isAskingForOpponent = true;
    try {
      const { askForOpponent } = await gameDialogs();
      return await askForOpponent();
    } finally {
      this.isAskingForOpponent = false;
    }
  }

  /** Asks for language and kind of game. Does nothing over another dialog. */
  async startCreateGameWithConfigDialogFlow(options: CreateGameFlowOptions): NewGame {
    const opponent = this.userStore.getUser(options.opponentId);
    if (!opponent || opponent.isCurrentUser) return undefined;
    const botFlows = opponent.isPracticePartnerBot ? practicePartnerFlows.get() : undefined;
    if (botFlows) return botFlows.startCreateGameWithConfigDialogFlow(opponent);
    const { askForKindOfGame } = await gameDialogs();
    await this.whenClosingDialogsAreGone();
    if (this.dialogUIStore.isShowingDialog) return undefined;
    const choice = await askForKindOfGame({
      title: options.dialogTitle,
      subtitle: options.dialogSubtitle,
      opponent,
      locales: opponent.enabledLocales,
      defaultLocale: this.languageWith(opponent),
      createType: options.createType ?? GameCreateType.Unknown,
      taxonomyFromFAB: options.isFromFab,
    });
    if (!choice) return undefined;
    return this.startCreateGameFlow({ ...options, gameType: choice.gameType, language: choice.locale });
  }

  /** Begins a game at once, also against practice partners. */
  async startCreateGameWithPracticePartnerCheckFlow(options: CreateGameFlowOptions): NewGame {
    const game = await this.startGameWithAnybody(options);
    if (game?.isMotd) neighbours.matchOfTheDay()?.recordGameCreate();
    return game;
  }

  private startGameWithAnybody(options: CreateGameFlowOptions): NewGame {
    const { createType = GameCreateType.Unknown, opponentId } = options;
    const botFlows = neighbours.practicePartners()?.isAvailablePracticePartnerId?.(opponentId)
      ? practicePartnerFlows.get()
      : neighbours.openPracticePartners()?.isAvailablePracticePartnerId?.(opponentId)
        ? neighbours.openPracticePartnerFlows()
        : undefined;
    return botFlows?.startCreateGameFlow?.({ ...options, createType }) ?? this.startCreateGameFlow(options);
  }

  /** Begins a game at once. */
  startCreateGameFlow(options: CreateGameFlowOptions): NewGame {
    const { opponentId, createType = GameCreateType.Unknown, gameType, language } = options;
    return this.joinedFlows.run(`player ${opponentId}`, () =>
      this.create('showCreateGame', options, () =>
        this.oneMatchOnly(options, () => this.gameStore.createStandardGame(opponentId, createType, gameType, language)),
      ),
    );
  }

  /** The match of the day is one game. Another device may have begun it, and this one not heard of it yet. */
  async oneMatchOnly({ createType, opponentId }: CreateGameFlowOptions, begin: () => NewGame): NewGame {
    if (createType !== GameCreateType.Motd) return begin();
    const answer = await promiseWithTimeout(this.gameStore.fetchGames({ forceRefresh: true }), kPatienceForGames);
    if (answer) await promiseWithTimeout(this.gameStore.whenChecked, kPatienceForGames);
    const isBegun = ({ isMotd, opponent }: GameModel) => isMotd && opponent?.id === opponentId;
    return this.gameStore.runningGames.find(isBegun) ?? begin();
  }

  /** Another game with the same opponent, of the same kind and in the same language. */
  async startRematchFlow(game: GameModel | undefined, createType: GameCreateType): NewGame {
    if (!game) return undefined;
    const { language } = game;
    if (game.isAgainstCelebribot) {
      if (game.isOpponentHere) {
        return neighbours.celebribots()?.startRematchFlow(game, createType, GameType.Classic, language);
      }
      this.show(({ showOutOfReach }) => showOutOfReach());
      return undefined;
    }
    if (game.isAgainstOpenPracticePartner) {
      return neighbours.openPracticePartnerFlows()?.startRematchFlow?.(game, createType, GameType.Classic, language);
    }
    if (game.isAgainstPracticePartner) {
      const ownLanguage = this.userStore.loggedInUser?.locale;
      return practicePartnerFlows.get()?.startRematchFlow(game, createType, GameType.Classic, ownLanguage);
    }
    if (game.isPracticeMode) return undefined;
    return this.joinedFlows.run(`rematch ${game.id}`, () => this.rematch(game, createType));
  }

  private rematch(game: GameModel, createType: GameCreateType): NewGame {
    const begin = () =>
      this.gameStore.createGame({
        create_type: getHubixCreateType(createType, game.gameType),
        game: { game_data: { game_lang: game.language } },
        opponent_id: game.opponent?.id,
        previous_game_id: game.id,
        random_seed: GameUtils.getRandomSeed(),
      });
    return this.create('createGameCommon', {}, () => leavingResults(game, begin));
  }

  /** Begins whatever game is asked for, while the player waits, and opens it. Features can tell failures themselves. */
  async create(
    name: string,
    { suppressGameNavigation: isSilent = false, onFailure, tellFailure = this.tellFailure }: CreationOptions,
    ask: () => NewGame,
  ): NewGame {
    const isSamePlayer = samePlayer();
    const loading = isSilent ? undefined : (await gameDialogs()).showLoadingScreen();
    let hasGone = false;
    try {
      const game = await ask().finally(() => (hasGone = hasGoneOn(loading)));
      await loading?.dismiss();
      if (!isSamePlayer()) return undefined;
      if (!game) throw new Error('The answer is no game');
      // A player who has gone finds the game on home.
      if (!isSilent && !hasGone) this.gameStore.openGame(game.id);
      return game;
    } catch (failure) {
      void loading?.dismiss();
      if (!isSamePlayer()) return undefined;
      if (!limitOf(failure)) this.loggingService.error(`${kTag} ${name}`, failure);
      if (isSilent) onFailure?.(failure);
      else if (hasGone) this.show(({ showLateFailure }) => showLateFailure());
      else tellFailure(failure);
      return undefined;
    }
  }

  /** Tells the player which of the two has too many games. Answers false for any other failure. */
  showCreateGameError(failure: unknown): boolean {
    const limit = limitOf(failure);
    if (limit) this.show(({ showLimit }) => showLimit(limit));
    return limit !== undefined;
  }

  /** Tells the player why there is no game, whatever the reason. */
  readonly tellFailure = (failure: unknown): void => {
    if (!this.showCreateGameError(failure)) this.show(({ showFailure }) => showFailure(failure));
  };

  private show(tell: (dialogs: Awaited<ReturnType<typeof gameDialogs>>) => void): void {
    gameDialogs()
      .then(tell)
      .catch(error => this.loggingService.error(`${kTag} show`, error));
  }

  /** The opponent must be able to play in it; better still is one's own. */
  private languageWith(opponent: UserModel) {
    const own = this.userStore.loggedInUser?.defaultLocale;
    return own && opponent.enabledLocales.includes(own) ? own : opponent.defaultLocale;
  }

  private async whenClosingDialogsAreGone(): Promise<void> {
    const closing = this.dialogUIStore.dialogsOnScreen.filter(({ isAnimatingOut }) => isAnimatingOut);
    await Promise.all(closing.map(({ whenDismissed }) => whenDismissed));
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    UserGameUIStore: UserGameUIStore;
  }
}
