import { GameCreateType } from '@/core/bridge/GameCreateType';
import { GameType } from '@/core/bridge/GameType';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, type Token } from '@/core/container';
import type { LocaleCode } from '@/core/text/LocaleCode';
import { loc } from '@/core/text/loc';
import { loadedWithTexts } from '@/core/text/translations';
import { JoinedFlows } from '@/core/utils/JoinedFlows';
import { askForKindOfGame, type BotGameOptions, type GameModel, type PracticePartnerFlows } from '@/features/games';
import { leavingResults } from '@/features/games/later';
import type { UserModel } from '@/features/players';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { RequestFailure } from '@/net/request/RequestFailure';
import '../texts/botTexts';
import type { BasePracticePartnersStore } from './BasePracticePartnersStore';
import type { PartnerGameOptions } from './PartnerGames';
import { PracticePartnersGameContext, PracticePartnersTaxonomy } from './PracticePartnersTaxonomy';

type NewGame = Promise<GameModel | undefined>;

/** How players begin games against the bots of one kind. However often a game is asked for at once, it begins once. */
export abstract class BasePartnerFlows extends InjectableBase implements PracticePartnerFlows {
  protected abstract readonly isOpen: boolean;
  private readonly joinedFlows = new JoinedFlows<GameModel | undefined>();

  constructor(
    name: Token<unknown>,
    protected readonly partnersStore: BasePracticePartnersStore,
    protected readonly userStore = inject(DomainStoreTypes.User),
    protected readonly userGameUIStore = inject(ScreenStoreTypes.UserGame),
    private readonly gameStore = inject(DomainStoreTypes.Game),
  ) {
    super(name);
    this.awaitDependenciesAndInit();
  }

  override forgetPlayer(): void {
    this.joinedFlows.forget();
  }

  /** Asks for the language first. */
  startCreateGameWithConfigDialogFlow(
    bot: UserModel,
    createType = GameCreateType.ManualBotMatched,
    isFromFab = false,
    context: PracticePartnersGameContext = PracticePartnersGameContext.Manual,
  ): NewGame {
    return this.joinedFlows.run(`question ${bot.id}`, async () => {
      const choice = await askForKindOfGame({
        title: loc('create_game_list_practice_partner_title'),
        subtitle: loc('open_practice_partners_confirm_dialog_message'),
        opponent: bot,
        locales: this.partnersStore.enabledLocales,
        defaultLocale: this.userStore.loggedInUser?.defaultLocale,
        createType,
        taxonomyFromFAB: isFromFab,
        hideGameModeSelection: true,
      });
      if (!choice) return undefined;
      const { gameType, locale: language } = choice;
      return this.begin({ opponentId: bot.id, createType, gameType, language, context });
    });
  }

  startCreateGameFlow({ suppressGameNavigation, onFailure, ...options }: BotGameOptions): NewGame {
    const language = options.language ?? this.userStore.loggedInUser?.defaultLocale;
    const context = PracticePartnersGameContext.Manual;
    const wanted = { ...options, language, context };
    const begin = () => this.partnersStore.games.createGame(wanted);
    const ask = () => this.userGameUIStore.oneMatchOnly(wanted, begin);
    return this.begin(wanted, { suppressGameNavigation, onFailure }, ask);
  }

  /** The bot may have asked for a rematch first: then that is the one. */
  startRematchFlow(
    game: GameModel,
    createType: GameCreateType,
    gameType: GameType = GameType.Classic,
    language: LocaleCode = game.language,
  ): NewGame {
    const opponentId = game.opponent?.id;
    if (opponentId === undefined) return Promise.resolve(undefined);
    const context = PracticePartnersGameContext.Rematch;
    const options = { opponentId, createType, gameType, language, context };
    const { partnersStore } = this;
    const rematch = async () =>
      (await partnersStore.autostarts.whenBegunBy(opponentId)) ?? partnersStore.games.createGame(options);
    return this.begin(options, {}, () => leavingResults(game, rematch));
  }

  private begin(
    options: PartnerGameOptions,
    silence: Partial<BotGameOptions> = {},
    ask = () => this.partnersStore.games.createGame(options),
  ): NewGame {
    return this.joinedFlows.run(`game ${options.opponentId}`, () =>
      this.userGameUIStore.create('practice partner', { ...silence, tellFailure: this.tellFailure }, ask),
    );
  }

  /**
   * The server refuses with the same status when the player has too many games and when they have too many against
   * bots.
   */
  private readonly tellFailure = (failure: unknown): void => {
    const isRefused = failure instanceof RequestFailure && failure.status === HttpStatusCodes.PreconditionFailed412;
    if (isRefused && !this.gameStore.isAtMaxGames) void this.showLimit();
    else this.userGameUIStore.tellFailure(failure);
  };

  protected async showLimit(): Promise<void> {
    PracticePartnersTaxonomy.trackTooManyGamesError(this.partnersStore.settings.activeGameLimit, this.isOpen);
    const { showPartnerLimit } = await loadedWithTexts(import('./partnerDialogs'));
    showPartnerLimit();
  }
}
