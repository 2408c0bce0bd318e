import { compareStructural, computed } from 'mobx';
import { BridgeObservable } from '@/core/bridge/BridgeObservable';
import { BridgeObservableNames } from '@/core/bridge/BridgeObservableNames';
import { GameType } from '@/core/bridge/GameType';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { onReturn } from '@/core/events/onReturn';
import { nativeModule } from '@/core/native/nativeModule';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { GameUtils, MoveType, type GameModel } from '@/features/games';
import { IOSWidgetCellType } from '../IOSWidgetCellType';
import type { RNWidgetBridge } from '../RNWidgetBridge';
import '../texts/widgetTexts';
import type { WidgetCell, WidgetData, WidgetGame } from '../widgetData';
import { getDeeplinkForGame } from '../widgetLinks';
import { widgetWays } from '../slots';

const { CasualGame, DWP, MOTD, NewGame, PracticeMode, PracticePartners, QPE, Social, SoloChallenge, WOTD } =
  IOSWidgetCellType;

/** As many games, and as many ways of each kind, as there is room for. */
const kRoom = 2;
const kPicture = 100;
/** Changes that follow one another more closely are one write. */
const kBurst = 250;

const otherGameModes = [SoloChallenge, DWP, QPE, CasualGame, PracticePartners, PracticeMode, WOTD];
const pvpGameModes = [MOTD, NewGame, Social];

const descriptions: Readonly<Record<IOSWidgetCellType, string>> = {
  [CasualGame]: 'lrm3_widget_word_wheel_description',
  [DWP]: 'lrm3_widget_dwp_description',
  [MOTD]: 'lrm3_widget_match_of_the_day_description',
  [NewGame]: 'lrm3_widget_new_game',
  [PracticeMode]: 'lrm3_widget_practice_mode_description',
  [PracticePartners]: 'lrm3_widget_practice_partners_description',
  [QPE]: 'lrm3_widget_qpe_description',
  [Social]: 'lrm3_widget_social',
  [SoloChallenge]: 'lrm3_widget_solo_challenge_description',
  [WOTD]: 'lrm3_widget_wotd_description',
};

/** A move that was pushed while the game here may not know it yet. */
interface PushedMove {
  readonly game: GameModel;
  readonly points: number;
  readonly word: string | undefined;
}

const bridge = () => nativeModule<RNWidgetBridge>('RNWidgetBridge');

/** Tells the widget on the device's home screen what to show. Without a widget nothing of it is worked out. */
export class WidgetUIStore extends InjectableBase {
  private isIOSWidgetInstalled!: BridgeObservable<boolean>;
  /** It stands first until the player comes back, whatever else changes meanwhile. */
  private pushedMove: PushedMove | undefined;

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly gameListStore = inject(ScreenStoreTypes.GameList),
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {
    super(ScreenStoreTypes.Widget);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.isIOSWidgetInstalled = new BridgeObservable(BridgeObservableNames.IsIOSWidgetInstalled, false, false);
  }

  override async init(): Promise<void> {
    const askForWidget = () => bridge()?.isWidgetInstalled?.();
    const save = (data: WidgetData) => bridge()?.saveWidgetData?.(this.withPushedMove(data));
    this.eventEmitterService.addListener(HybridAppEvents.GetWidgetDataForYourMovePN, this.handleYourTurnPNData);
    onReturn(() => {
      askForWidget();
      if (!this.pushedMove) return;
      this.pushedMove = undefined;
      save(this.widgetData);
    });
    askForWidget();
    this.follow(
      'widgetData',
      () => (this.isIOSWidgetInstalled.value ? this.widgetData : undefined),
      data => data && save(data),
      { delay: kBurst },
    );
  }

  override forgetPlayer(): void {
    this.pushedMove = undefined;
  }

  @computed({ equals: compareStructural }) private get widgetData(): WidgetData {
    return this.buildWidgetData();
  }

  /** Without a player there is nothing to play. */
  buildWidgetData(): WidgetData {
    if (!this.userStore.loggedInUser) return { yourTurnGames: [], otherGameModes: [], pvpGameModes: [] };
    return {
      yourTurnGames: this.gameListStore.yourTurnGames
        .slice(0, kRoom)
        .filter(({ gameType }) => gameType === GameType.Classic || gameType === GameType.FastPlay)
        .filter(game => !game.isPracticeMode)
        .map(game => this.getYourTurnModelFromGame(game)),
      otherGameModes: this.buildOtherGameModeData(),
      pvpGameModes: this.buildPVPModeData(),
    };
  }

  buildOtherGameModeData(): readonly WidgetCell[] {
    return this.buildCells(otherGameModes, 'WidgetUIStore Error building othergamemode data');
  }

  buildPVPModeData(): readonly WidgetCell[] {
    return this.buildCells(pvpGameModes, 'WidgetUIStore Error building PVPModeData data');
  }

  /** The first ways that are open. After a failure those found so far will do. */
  private buildCells(types: readonly IOSWidgetCellType[], failure: string): readonly WidgetCell[] {
    const cells: WidgetCell[] = [];
    try {
      const ways = types.flatMap(type => widgetWays.all().filter(way => way.type === type));
      for (const { type, offer } of ways) {
        const offered = cells.length < kRoom ? offer() : undefined;
        if (offered) cells.push({ ...offered, type, description: loc(descriptions[type]) });
      }
    } catch (error) {
      this.loggingService.error(failure, error);
    }
    return cells;
  }

  getYourTurnModelFromGame(game: GameModel, pushed?: Omit<PushedMove, 'game'>): WidgetGame {
    const isPlay = game.lastMoveType === MoveType.Play;
    const word = pushed?.word ?? (isPlay ? game.lastWord : undefined);
    const newPoints = pushed && !isKnown(game, pushed) ? pushed.points : 0;
    const format = this.configStore.getString('FacebookProfileUrlFormatter');
    return {
      deeplink: getDeeplinkForGame(game, 'pvp_game_board'),
      gameId: game.id,
      lastPlayedWord: (word ?? GameUtils.getLastMoveText(game)).toLocaleUpperCase(),
      lastPlayedWordScore: pushed?.word ? pushed.points : game.lastMoveScore,
      name: game.opponent?.displayName ?? '',
      opponentImageUrl: game.opponent?.getImageUrl(kPicture, format) ?? null,
      playersScoreString: sprintf(
        loc('widget_player_score_string'),
        game.playersScore,
        game.opponentsScore + newPoints,
      ),
      showTiles: word !== undefined,
    };
  }

  private withPushedMove(data: WidgetData): WidgetData {
    const { pushedMove } = this;
    if (!pushedMove) return data;
    const pushed = this.getYourTurnModelFromGame(pushedMove.game, pushedMove);
    return { ...data, yourTurnGames: [pushed, ...data.yourTurnGames] };
  }

  /** An opponent has moved while the app was away: their game comes first. */
  readonly handleYourTurnPNData = (payload: unknown): void => {
    try {
      if (!bridge() || !this.isIOSWidgetInstalled.value) return;
      const { game_id, g, mp, wp } = payload as Readonly<Record<string, unknown>>;
      const game = this.gameStore.getGame(wholeNumber(game_id ?? g));
      if (!game) return;
      const word = typeof wp === 'string' && wp ? wp : undefined;
      this.pushedMove = { game, points: wholeNumber(mp) ?? 0, word };
      bridge()?.handleYourTurnPNData?.(this.withPushedMove(this.buildWidgetData()));
    } catch (error) {
      this.loggingService.error('WidgetUIStore Parsing your move PN failed with error ', error);
    }
  };
}

/** Pushes come from outside, and write numbers as texts. */
const wholeNumber = (value: unknown): number | undefined => {
  const number = typeof value === 'string' && value.trim() !== '' ? Number(value) : value;
  return Number.isSafeInteger(number) ? (number as number) : undefined;
};

/** The app may have fetched the move before its push came: its points count once. */
const isKnown = (game: GameModel, { points, word }: Omit<PushedMove, 'game'>): boolean =>
  !game.isLastMoveByLocalPlayer &&
  game.lastMoveScore === points &&
  game.lastWord?.toLowerCase() === word?.toLowerCase();

declare module '@/core/container/Token' {
  interface Bound {
    WidgetUIStore: WidgetUIStore;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.GetWidgetDataForYourMovePN]: [payload: unknown];
  }
}
