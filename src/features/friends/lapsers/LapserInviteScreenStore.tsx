import { Linking } from 'react-native';
import type { AnyActorRef } from 'xstate';
import { GameType } from '@/core/bridge/GameType';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { comesTrue } from '@/core/utils/comesTrue';
import { uniqueId } from '@/core/utils/identifiers';
import { type GameModel, type MoveRecord, MoveUtils } from '@/features/games';
import type { UserModel } from '@/features/players';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import type { LapserInviteEvent, LapserInviteWork } from './lapserInviteMachine';
import { LapserInviteOption } from './LapserInviteOption';
import { LapserInviteTaxonomy } from './LapserInviteTaxonomy';
import { isFromMemory, openSystemSheet, sendLapserInvite } from './sendLapserInvite';
import type { ShouldShowResult } from './ShouldShowResult';
import './texts/lapserTexts';

/** A new game may arrive after its first move. */
const kGamePatience = 30 * kSecondInMillis;

const betweenTwo: ReadonlySet<GameType> = new Set([GameType.Classic, GameType.FastPlay]);

/** Offers to bring an opponent back who has not been here for long, once the player has begun a game with them. */
export class LapserInviteScreenStore extends InjectableBase implements LapserInviteWork {
  /** Loaded with the first such opponent. */
  interpreter: AnyActorRef | undefined;
  /** Over which the last ad has closed; false while one shows. */
  gameIdAfterShowingAd: number | false | undefined;

  constructor(
    private readonly facebookService = inject(ServiceTypes.Facebook),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly memoriesStore = inject(DomainStoreTypes.Memories),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
    private readonly popupStore = inject(ScreenStoreTypes.Popup),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {
    super(ScreenStoreTypes.LapserInvite);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    this.eventEmitterService.addListener(PyxoEvent.PostHubixMoves, this.handleMove);
    this.startShowingAdReaction();
  }

  override forgetPlayer(): void {
    this.interpreter?.stop();
    this.interpreter = undefined;
    this.gameIdAfterShowingAd = undefined;
  }

  // From the move to the question

  /** Moves of games that nobody knows would be dropped by the filter. */
  private readonly handleMove = async (event: { readonly move?: MoveRecord }): Promise<void> => {
    const { game_id, move_index } = event.move ?? {};
    if (move_index !== 0 || !game_id) return;
    const isSamePlayer = samePlayer();
    const isThere = () => this.gameStore.getGame(game_id) !== undefined;
    await comesTrue(isThere, kGamePatience);
    if (isSamePlayer()) MoveUtils.filterGameMoveCreateEvent(this.handleMoveCreateEvent)(event);
  };

  private readonly handleMoveCreateEvent = async ({ move }: { readonly move?: object }): Promise<void> => {
    const game = this.gameStore.getGame((move as MoveRecord).game_id);
    if (!game) return;
    // Most opponents are there: for them the machine need not load.
    if (!this.interpreter && !this.isUserLapsed(game)) return this.noteRefusal(game);
    const isSamePlayer = samePlayer();
    const interpreter = this.interpreter ?? (await this.startInterpreter(isSamePlayer));
    interpreter?.send({ type: 'MoveCreated', data: game });
  };

  private noteRefusal(game: GameModel): void {
    const reason = this.findFailureReason(game, []);
    if (!reason) return;
    this.logShouldShowFailureReason(reason);
    this.trackDialogNotShown(reason);
  }

  private async startInterpreter(isSamePlayer: () => boolean): Promise<AnyActorRef | undefined> {
    const [{ createActor }, { lapserInviteMachine }] = await Promise.all([
      import('xstate'),
      import('./lapserInviteMachine'),
    ]);
    if (!isSamePlayer()) return undefined;
    if (this.interpreter) return this.interpreter;
    this.interpreter = createActor(lapserInviteMachine(this), {
      inspect: inspected => {
        if (inspected.type !== '@xstate.snapshot' || inspected.actorRef !== this.interpreter) return;
        const { value } = inspected.snapshot as { readonly value?: unknown };
        const message = `interpreter -> state: ${String(value)}, event: ${inspected.event.type}`;
        this.loggingService.info(this.name, message);
      },
    });
    this.interpreter.start();
    return this.interpreter;
  }

  private startShowingAdReaction(): void {
    this.follow(
      'isShowingAd',
      () => this.gameboardStore.isShowingAd,
      isShowingAd => {
        const { attachedGameId = 0 } = this.gameboardStore;
        if (attachedGameId <= 0) return;
        this.gameIdAfterShowingAd = !isShowingAd && attachedGameId;
        if (!isShowingAd) this.interpreter?.send({ type: 'AdDismissed' } satisfies LapserInviteEvent);
      },
    );
  }

  // What the machine asks

  async getShareOptions(): Promise<readonly LapserInviteOption[]> {
    const text = encodeURIComponent(loc('lapser_invite_message'));
    const { Messenger, SMS, WhatsApp } = LapserInviteOption;
    const ways: readonly (readonly [LapserInviteOption, Promise<boolean>])[] = [
      [SMS, Linking.canOpenURL('sms:')],
      [Messenger, this.facebookService.isMessengerAvailable()],
      [WhatsApp, Linking.canOpenURL(`whatsapp://send?text=${text}`)],
    ];
    // A device that cannot tell has no such app.
    const found = await Promise.all(
      ways.map(async ([option, isThere]) => ((await isThere.catch(() => false)) ? option : [])),
    );
    return found.flat();
  }

  /** Only games that began with a memory have one already. */
  async getShareableLink(game: GameModel | undefined): Promise<string | undefined> {
    if (!game || !isFromMemory(game)) return undefined;
    const link = await this.memoriesStore.generateShareableLink(game.id);
    this.memoriesStore.pruneShareableLink(game.id);
    return link;
  }

  private get experiment() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.LapserCreateInvite);
  }

  /** The new dialog also offers the system's own way to share, which works without any other app. */
  get useNewDialog(): boolean {
    return this.initialized && Boolean(this.experiment.getVariable('new_ui'));
  }

  isUserLapsed(game: GameModel | undefined): boolean {
    const opponent = game?.opponent;
    if (!opponent) return false;
    if (isFromMemory(game)) return this.memoriesStore.isUserLapsed(opponent.id);
    const elapsed = this.userStore.getUserLastActiveElapsedTime(opponent.id);
    if (elapsed === null) return false;
    return TimeUtils.getTimeValues(elapsed).d >= this.experiment.getVariable('lapser_eligibility_days');
  }

  shouldShowDialog(
    game: GameModel | undefined,
    shareOptions: readonly LapserInviteOption[],
  ): Promise<ShouldShowResult> {
    return this.resolveWithShouldShowResult(this.findFailureReason(game, shareOptions));
  }

  private resolveWithShouldShowResult = async (failureReason: string | undefined): Promise<ShouldShowResult> => ({
    shouldShow: failureReason === undefined,
    failureReason,
  });

  private findFailureReason(game: GameModel | undefined, shareOptions: readonly LapserInviteOption[]) {
    if (!this.experiment.getVariable('show_dialog')) return 'experiment is disabled';
    if (!game || !this.isUserLapsed(game)) return 'opponent is not lapsed';
    if (!this.useNewDialog && shareOptions.length === 0) return 'no share options available';
    const games = this.gameStore.getActiveGames(({ opponent }) => opponent?.id === game.opponent?.id);
    if (games.length > 1) {
      return `Dont show another lapser dialog since there are ${games.length} games against this opponent`;
    }
    if (!betweenTwo.has(game.gameType)) return 'game type is not classic or fast play';
    return game.isAgainstBot ? 'opponent is a bot' : undefined;
  }

  hasShownAdForGame(game: GameModel | undefined): boolean {
    return game !== undefined && this.gameIdAfterShowingAd === game.id;
  }

  logShouldShowFailureReason(reason: string): void {
    this.loggingService.info(this.name, reason);
  }

  trackDialogNotShown(reason: string): void {
    LapserInviteTaxonomy.trackDialogNotShown(reason);
  }

  queueDialog(game: GameModel, deeplink: string | undefined, shareOptions: readonly LapserInviteOption[]): void {
    const isSamePlayer = samePlayer();
    const show = async () => {
      const { LapserInviteDialog } = await loadedWithTexts(import('./LapserInviteDialog'));
      const opponent = this.userStore.getUser(game.opponent?.id ?? 0) ?? game.opponent;
      if (!opponent || !isSamePlayer()) throw new Error('The opponent is not known any more');
      this.dialogUIStore.show(() => (
        <LapserInviteDialog deeplink={deeplink} game={game} opponent={opponent} shareOptions={shareOptions} />
      ));
    };
    const uniqueKey = `LapserInviteScreenStore_${uniqueId()}`;
    this.popupStore.queueDynamicPopup({ uniqueKey, group: PopupGroup.Request, show });
  }

  /** Settles once the other app has the invitation. Never fails. */
  async openShareFlow(
    option: LapserInviteOption,
    deeplink: string | undefined,
    opponent: UserModel,
    game: GameModel,
  ): Promise<void> {
    try {
      await sendLapserInvite(option, { deeplink, opponent, game });
    } catch (error) {
      this.loggingService.error(`LapserInviteScreenStore.${option}`, error);
    }
  }

  /** Never fails. */
  async showInviteFriendsOSDialog(message: string, link: string): Promise<void> {
    try {
      await openSystemSheet(message, link);
    } catch (error) {
      this.loggingService.error('LapserInviteScreenStore.inviteFriends', error);
    }
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    LapserInviteScreenStore: LapserInviteScreenStore;
  }
}
