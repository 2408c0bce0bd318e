import { computed, observable, runInAction } from 'mobx';
import { createElement } from 'react';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { GameType } from '@/core/bridge/GameType';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import type { RNGameListBridge } from '@/core/bridge/RNGameListBridge';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer, staysFor } from '@/core/life-cycle/samePlayer';
import { serialisable } from '@/core/model';
import { nativeModule } from '@/core/native/nativeModule';
import { LocaleCode } from '@/core/text/LocaleCode';
import { loc } from '@/core/text/loc';
import { LocUtils } from '@/core/text/LocUtils';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { JoinedFlows } from '@/core/utils/JoinedFlows';
import { onceWithin } from '@/core/utils/onceWithin';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { askForKindOfGame, GameDataModel, GameModel, GameUtils } from '@/features/games';
import { leavingResults } from '@/features/games/later';
import { UserGroup } from '@/features/players';
import type { DeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { DeepLinkGame } from '@/shell/links/vocabulary/deepLinkNames';
import { AvatarSize } from '@/ui/theme/tokens';
import '../texts/botTexts';
import { PracticeModeAvatar } from './PracticeModeAvatar';
import { PracticeModeSource, PracticeModeTaxonomy } from './PracticeModeTaxonomy';

const kCreateType = 'offline_solo_play';

/** The native part repeats itself: requests that follow one another more closely are one. */
const kRematchPause = kSecondInMillis;
/** Without an answer of the native part the game begins all the same. */
const kNativePatience = 5 * kSecondInMillis;

type NewGame = Promise<GameModel | undefined>;

interface GameChoice {
  readonly gameType: GameType;
  readonly locale: LocaleCode;
}

const gameListBridge = () => nativeModule<RNGameListBridge>('RNGameListBridge');

/** Another record with the same values, down to the last list. */
const copyOf = (data: object): GameDataModel => GameDataModel.fromJson(JSON.parse(JSON.stringify(data)));

/**
 * Games against the device. No server knows them: the native part keeps them and plays the bot. Requests at the same
 * time begin one game.
 */
export class PracticeModeUIStore extends InjectableBase {
  /** Where the search for a free id begins. It only goes down. */
  @serialisable() @observable accessor nextPracticeModeGameId = -1;

  private readonly joinedFlows = new JoinedFlows<GameModel | undefined>();
  private readonly isNewRematchRequest = onceWithin(kRematchPause);

  constructor(
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly gameStore = inject(DomainStoreTypes.Game),
  ) {
    super(ScreenStoreTypes.PracticeMode);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(HybridAppEvents.RematchRequested, this.handleRematchRequest);
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
  }

  override forgetPlayer(): void {
    this.joinedFlows.forget();
  }

  @computed get hasRoomForMoreGames(): boolean {
    const limit = this.configStore.getNumber('OfflineSoloPlayMaxGames');
    return limit < 0 || this.gameStore.getActiveGames(game => game.isPracticeMode).length < limit;
  }

  /** Asks for language and kind, and opens the new game. With a `source` the analytics hear of it. */
  startCreatePracticeModeFlow(gameData?: object | null, source?: string): NewGame {
    return this.begin(async () => {
      const choice = await this.askForChoice();
      return choice && this.createAndCacheLocalGame(choice, copyOf(gameData ?? {}), source);
    }, source);
  }

  /** Makes the scripted first game, with its first words laid. The caller opens it. */
  async startOnboardingGame(): Promise<GameModel> {
    const locale = this.getDefaultCreateGameLocaleCode();
    const { kOnboardingExtraRules } = await import('./onboardingExtraRules');
    const extra_rules = kOnboardingExtraRules[locale];
    if (!extra_rules) throw new Error(`No scripted game rules available for locale: ${locale}`);
    const gameData = copyOf({ extra_rules, immediate_playback: true, is_onboarding: true });
    const choice = { gameType: GameType.Classic, locale };
    const game = await this.createAndCacheLocalGame(choice, gameData, PracticeModeSource.Onboarding);
    if (!game) throw new Error('Could not create on-boarding game');
    return game;
  }

  /** Another game of the same kind, in the same language and by the same rules. */
  async startRematchFlow(game: GameModel | undefined): NewGame {
    if (!game?.isPracticeMode) return undefined;
    const { game_data, gameType, language: locale } = game;
    const rematch = () =>
      this.createAndCacheLocalGame({ gameType, locale }, copyOf(game_data), PracticeModeSource.Rematch);
    return this.begin(() => leavingResults(game, rematch), PracticeModeSource.Rematch);
  }

  async showMaxGamesDialog(): Promise<void> {
    PracticeModeTaxonomy.trackPracticeModeMaxGamesErrorDialogView();
    const { MaxGamesDialog } = await loadedWithTexts(import('./MaxGamesDialog'));
    await this.dialogUIStore.show(() => createElement(MaxGamesDialog)).whenDismissed;
    PracticeModeTaxonomy.trackPracticeModeMaxGamesErrorDialogClick();
  }

  /** Makes a game and keeps it, here and in the native list. Takes the given data over as the game's own. */
  async createAndCacheLocalGame(
    { gameType, locale = this.getDefaultCreateGameLocaleCode() }: Partial<GameChoice>,
    gameData = new GameDataModel(),
    source?: string,
  ): NewGame {
    const isSamePlayer = samePlayer();
    const isFast = gameType === GameType.FastPlay;
    runInAction(() => gameData.update({ game_lang: locale, game_version: 0 }));
    const id = await this.nextFreeLocalGameId();
    const game = isSamePlayer() ? this.buildGame(id, isFast, gameData) : undefined;
    if (!game) return undefined;
    const synced = gameListBridge()?.syncPracticeGameToNative?.({
      id,
      game_data: JSON.parse(JSON.stringify(gameData)) as object,
      is_fast_play: isFast,
      language: locale,
      random_seed: game.random_seed,
    });
    if (synced) await promiseWithTimeout(synced, kNativePatience);
    if (!isSamePlayer()) return undefined;
    this.gameStore.cacheLocalGame(game);
    if (source) {
      PracticeModeTaxonomy.trackPracticeModeCreateSuccess(source, locale);
      PracticeModeTaxonomy.trackPracticeModeFirstMove(source, locale);
    }
    return game;
  }

  /** The app's language. British English is played as English. */
  getDefaultCreateGameLocaleCode(): LocaleCode {
    const locale = LocUtils.getCurrentLocaleCode();
    return locale === LocaleCode.GB ? LocaleCode.EN : locale;
  }

  async nextFreeLocalGameId(): Promise<number> {
    let id = this.nextPracticeModeGameId;
    while (!(await this.isGameIdAvailable(id))) id -= 1;
    return id;
  }

  /** An id can be taken here or in the native list. */
  async isGameIdAvailable(id: number): Promise<boolean> {
    if (this.gameStore.getGame(id)) return false;
    const answer = gameListBridge()?.isGameIdAvailable?.(id);
    return answer ? promiseWithTimeout(answer, kNativePatience, true) : true;
  }

  canHandleDeepLink({ info }: DeepLinkInfo): boolean {
    return Boolean(info.qv_game);
  }

  async executeDeepLink({ info }: DeepLinkInfo): Promise<void> {
    if (info.qv_game === DeepLinkGame.PracticeMode) await this.startCreatePracticeModeFlow();
  }

  /**
   * Makes one game for all callers that ask at the same time, and opens it. Without room for another game it tells the
   * player.
   */
  private begin(create: () => NewGame, source?: string): NewGame {
    return this.joinedFlows.run('practice game', async () => {
      if (!(await staysFor(Promise.all([this.whenInitialized, this.userStore.whenLoggedInUser])))) return undefined;
      if (!this.hasRoomForMoreGames) {
        if (source) {
          PracticeModeTaxonomy.trackPracticeModeCreateFailedTooMany(source, this.getDefaultCreateGameLocaleCode());
        }
        void this.showMaxGamesDialog();
        return undefined;
      }
      const game = await create();
      if (game) this.gameStore.openGame(game.id);
      return game;
    });
  }

  private async askForChoice(): Promise<GameChoice | undefined> {
    const isSamePlayer = samePlayer();
    const choice = await askForKindOfGame({
      locales: LocUtils.supportedLocales,
      defaultLocale: this.userStore.loggedInUser?.defaultLocale ?? this.getDefaultCreateGameLocaleCode(),
      title: loc('create_game_solo_play_dialog_title'),
      subtitle: loc('create_game_solo_play_dialog_message'),
      createType: GameCreateType.OfflineSoloPlay,
      opponentPicture: createElement(PracticeModeAvatar, { size: AvatarSize.Large }),
    });
    return (isSamePlayer() && choice) || undefined;
  }

  private buildGame(id: number, isFast: boolean, gameData: GameDataModel): GameModel | undefined {
    const player = this.userStore.loggedInUser;
    if (!player) return undefined;
    const botId = player.flavor?.practiceModeBotId ?? this.configStore.getNumber('PracticeModeBotUserId');
    const bot = this.userStore.getOrAddUser(botId, UserGroup.Miscellaneous);
    return runInAction(() => {
      this.nextPracticeModeGameId -= 1;
      const game = new GameModel();
      game.users = [player, bot];
      game.game_data = gameData;
      game.update({
        id,
        create_type: isFast ? `fast_${kCreateType}` : kCreateType,
        created_at: new Date().toISOString(),
        created_by_user_id: player.id,
        current_move_user_id: player.id,
        is_matchmaking: false,
        was_matchmaking: false,
        moves_count: 0,
        random_seed: GameUtils.getRandomSeed(),
      });
      return game;
    });
  }

  private readonly handleRematchRequest = async ({ gameId }: { readonly gameId: number }): Promise<void> => {
    if (!this.isNewRematchRequest()) return;
    await this.whenInitialized;
    await this.startRematchFlow(this.gameStore.getGame(gameId));
  };
}

declare module '@/core/container/Token' {
  interface Bound {
    PracticeModeUIStore: PracticeModeUIStore;
  }
}
