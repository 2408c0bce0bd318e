import { observable, runInAction, when } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes, type Token } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { serialisable } from '@/core/model';
import type { LocaleCode } from '@/core/text/LocaleCode';
import { LocUtils } from '@/core/text/LocUtils';
import { TimeUtils } from '@/core/time/TimeUtils';
import { MoveType, MoveUtils, type GameModel, type MoveRecord } from '@/features/games';
import { CurrentUserType, type UserGroup, type UserModel } from '@/features/players';
import { AutostartConditions } from './AutostartConditions';
import { Autostarts } from './Autostarts';
import { PartnerBots } from './PartnerBots';
import { PartnerGames } from './PartnerGames';
import { PartnerSettings } from './PartnerSettings';
import { PracticePartnersTaxonomy } from './PracticePartnersTaxonomy';

type MoveEvent = { readonly move?: Partial<MoveRecord> };

/**
 * Bots that the game server plays. Besides the games that players ask for, they begin some by themselves. There are two
 * kinds, each with a store of its own.
 */
export abstract class BasePracticePartnersStore extends InjectableBase {
  /** Games that the bots have begun since the player last answered one. */
  @serialisable() @observable accessor autostartAttemptNumber = 0;
  /** On the server's clock, as are all moments here. */
  @serialisable() @observable accessor lastAutostartTimestamp: number | undefined;
  /** When a new player was first seen. */
  @serialisable() @observable accessor loginTimeForAutostart: number | undefined;
  @serialisable() @observable accessor autoGameCreateRetryCount = 0;

  /** Features that need the bots to wait add a reason here, and must remove it again. */
  @observable accessor autostartSuppressionReasons = new Set<string>();
  @observable accessor isLoginTimeForAutostartReady = false;
  @observable accessor isAutoGameCreateRetryInCooldown = false;
  @observable accessor isRefused = false;

  readonly settings = new PartnerSettings(this);
  readonly bots = new PartnerBots(this);
  readonly games = new PartnerGames(this);
  readonly conditions = new AutostartConditions(this);
  readonly autostarts = new Autostarts(this);

  // What the kinds answer differently

  abstract readonly logTag: string;
  abstract readonly experiment: 'PracticePartners' | 'OpenPracticePartners';
  /** The group under which the player store holds the bots. */
  abstract readonly userGroup: UserGroup;
  /** The ids of the remote configuration. */
  abstract readonly configBotList: readonly number[];
  /** Whether it is against one of these bots. */
  abstract validGameType(game: GameModel | undefined): boolean;
  abstract validBotType(user: UserModel | undefined): boolean;

  constructor(
    name: Token<unknown>,
    protected readonly configStore = inject(DomainStoreTypes.Config),
    protected readonly userStore = inject(DomainStoreTypes.User),
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {
    super(name);
    this.awaitDependenciesAndInit();
  }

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
    this.bots.keepKnown();
    this.autostarts.begin();
  }

  override forgetPlayer(): void {
    this.autostarts.forgetPlayer();
    this.isLoginTimeForAutostartReady = false;
    this.isAutoGameCreateRetryInCooldown = false;
    this.isRefused = false;
    this.autostartSuppressionReasons = new Set();
  }

  get isEnabled(): boolean {
    return this.initialized && this.settings.isEnabled;
  }

  /** The languages in which games against them can begin. */
  get enabledLocales(): readonly LocaleCode[] {
    return LocUtils.supportedLocales;
  }

  /** Any bot of this kind, also one whom the experiment leaves out. */
  isAvailablePracticePartnerId(playerId: number): boolean {
    return this.configBotList.includes(playerId);
  }

  private async handleOwnMove(event: MoveEvent): Promise<void> {
    await this.whenInitialized;
    const { move } = event;
    const game = this.gameStore.getGame(move?.game_id);
    if (!move || !this.validGameType(game)) return;
    const isOpen = game?.isAgainstOpenPracticePartner ?? false;
    PracticePartnersTaxonomy.trackPracticePartnersMoveMade(String(move.game_id), game?.opponent?.id ?? 0, isOpen);
    if (this.shouldResetAutostartAttemptNumber(move)) runInAction(() => (this.autostartAttemptNumber = 0));
  }

  /** The player has answered a game that a bot has begun: the next pause is a short one again. */
  private shouldResetAutostartAttemptNumber(move: Partial<MoveRecord>): boolean {
    const isOwn = move.user_id === this.userStore.loggedInUser?.id;
    const isAnswer = (move.id ?? 0) > 0 && move.move_index === 1;
    return isOwn && isAnswer && MoveUtils.getMoveType(move) !== MoveType.Decline;
  }

  /** Notes when a new player was first seen. */
  private async updateLoginTimeForAutostart(): Promise<void> {
    const isSamePlayer = samePlayer();
    await this.userStore.whenLoggedInUserType;
    if (!isSamePlayer()) return;
    if (this.userStore.loggedInUser?.type === CurrentUserType.New) {
      runInAction(() => (this.loginTimeForAutostart ??= TimeUtils.serverTime));
      const name = `${this.logTag}.updateLoginTimeForAutostart.whenVariantDefined`;
      await when(() => !isSamePlayer() || this.settings.isOptimizationKnown, { name });
    }
    if (isSamePlayer()) runInAction(() => (this.isLoginTimeForAutostartReady = true));
  }
}
