import { action, computed, observable } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { serialisable } from '@/core/model';
import { loc } from '@/core/text/loc';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { UserModel } from '@/features/players';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { PopupSurfacingEvent } from '@/ui/popups/PopupSurfacingEvent';
import { Fonts, NeutralColors } from '@/ui/theme/tokens';
import { PlayerSafetyTaxonomy } from '../PlayerSafetyTaxonomy';
import { DeclinedGames } from './DeclinedGames';
import { queueChatRestoredDialog } from './queueChatRestoredDialog';

/** In points. */
const kWidestTooltip = 450;
const kTooltipReading = 3 * kSecondInMillis;

/**
 * Whether the player and one opponent may chat, and what players are told when that changes. All times are milliseconds
 * on the server's clock, 0 for never.
 */
export class PlayerSafetyUIStore extends InjectableBase {
  @serialisable() @observable accessor lastTransitionedToSuspiciousState = 0;
  @serialisable() @observable accessor lastTransitionedToNonSuspiciousState = 0;
  @serialisable() @observable accessor lastTimePlayerSawChatRestrictedDialog = 0;
  @serialisable() @observable accessor lastTimePlayerSawChatRestoredDialog = 0;
  @serialisable() @observable accessor lastTimePlayerSawChatReenabledTooltip = 0;
  /** For developers: the tooltip is due at every board. */
  @observable accessor debugChatReenabledTooltip = false;

  private readonly declinedGames = new DeclinedGames();

  constructor(
    private readonly playerSafetyStore = inject(DomainStoreTypes.PlayerSafety),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly navigationService = inject(ServiceTypes.Navigation),
  ) {
    super(ScreenStoreTypes.PlayerSafety);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(HybridAppEvents.OnPlayerAccepted, this.declinedGames.handleAccepted);
    this.eventEmitterService.addListener(HybridAppEvents.OnPlayerDeclined, this.declinedGames.handleDeclined);
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    const isAtHome = () => this.navigationService.currentRoute === NavigationRouteName.GameList;
    const isWayFree = () => DependencyContainer.find(ScreenStoreTypes.Popup)?.isWayFree === true;
    this.follow('suspicious', () => this.suspicious, this.checkForSuspiciousness);
    this.follow(
      'game',
      () => DependencyContainer.find(ScreenStoreTypes.Gameboard)?.attachedGame,
      this.declinedGames.noteGame,
    );
    this.follow(
      'chatRestored',
      () => this.shouldShowChatRestoredDialog && isAtHome(),
      isDue => isDue && queueChatRestoredDialog(this, isAtHome),
    );
    this.follow(
      'bannedOpponents',
      () => isAtHome() && isWayFree() && this.playerSafetyStore.shouldShowInformOnBannedOpponentsDialog,
      this.tellBans,
    );
  }

  override forgetPlayer(): void {
    this.declinedGames.forgetPlayer();
  }

  /** Games vanish before the player's eyes: the explanation does not wait until they come home again. */
  private readonly tellBans = (isDue: boolean): void => {
    const { NavigateToGameList } = PopupSurfacingEvent;
    if (isDue) void DependencyContainer.get(ScreenStoreTypes.Popup).triggerPopupSurfacingEvent(NavigateToGameList);
  };

  // Who may chat

  isChatRestrictedForOpponent(opponent: UserModel): boolean {
    return this.playerSafetyStore.isChatRestricted && !opponent.isFacebookFriend;
  }

  /** Whether the player hears at all that the opponent writes. */
  showChatIndicationsFromOpponent(opponent: UserModel): boolean {
    return this.playerSafetyStore.chatEnabled && !this.isChatRestrictedForOpponent(opponent);
  }

  // What is due

  private get isSwitchedOn(): boolean {
    return this.initialized && this.playerSafetyStore.suspiciousPlayerChatBlockEnabled;
  }

  /** The last thing that happened is that the player may chat again. */
  private get isChatRestored(): boolean {
    const { lastTransitionedToNonSuspiciousState: end, lastTransitionedToSuspiciousState: begin } = this;
    return begin > 0 && end > begin;
  }

  @computed get shouldShowChatRestrictedDialog(): boolean {
    if (!this.isSwitchedOn || !this.playerSafetyStore.currentPlayerIsSuspicious) return false;
    return this.lastTimePlayerSawChatRestrictedDialog < this.lastTransitionedToSuspiciousState;
  }

  @computed get shouldShowChatRestoredDialog(): boolean {
    const { currentPlayerIsSuspicious } = this.playerSafetyStore;
    if (!this.isSwitchedOn || !this.userStore.loggedInUser || currentPlayerIsSuspicious) return false;
    return this.isChatRestored && this.lastTimePlayerSawChatRestoredDialog < this.lastTransitionedToNonSuspiciousState;
  }

  @computed get shouldShowChatReenabledTooltip(): boolean {
    if (!this.isSwitchedOn) return false;
    if (this.debugChatReenabledTooltip) return true;
    return (
      this.isChatRestored && this.lastTimePlayerSawChatReenabledTooltip < this.lastTransitionedToNonSuspiciousState
    );
  }

  /** Tells a player who comes to a chat why it is closed. */
  async showChatRestrictedDialog(): Promise<void> {
    const { showChatRestrictedDialog } = await loadedWithTexts(import('../dialogs/chatDialogs'));
    if (this.shouldShowChatRestrictedDialog) showChatRestrictedDialog();
  }

  @action markPlayerHasSeenChatRestrictedDialog(): void {
    this.lastTimePlayerSawChatRestrictedDialog = nowAfter(this.lastTransitionedToSuspiciousState);
  }

  @action markPlayerHasSeenChatRestoredDialog(): void {
    this.lastTimePlayerSawChatRestoredDialog = nowAfter(this.lastTransitionedToNonSuspiciousState);
  }

  @action markPlayerHasSeenChatReenabledTooltip(): void {
    this.lastTimePlayerSawChatReenabledTooltip = nowAfter(this.lastTransitionedToNonSuspiciousState);
  }

  // The tooltip at the chat

  /** The chat beside a tablet's board is the script's own. Where it is closed, the board's button leads to it. */
  shouldShowChatReenabledTooltipThroughGameboard(): boolean {
    if (!DeviceInfoService.usesTabletUI()) return true;
    const { gameboardSidePanelWidth, isPortrait } = DependencyContainer.get(ScreenStoreTypes.Tablet);
    return isPortrait || gameboardSidePanelWidth === 0;
  }

  showChatReenabledTooltipForLandscapeTablet(): void {
    const { gameboardSidePanelWidth } = DependencyContainer.get(ScreenStoreTypes.Tablet);
    const width = Math.min(gameboardSidePanelWidth - 10, kWidestTooltip);
    DependencyContainer.get(ScreenStoreTypes.Tooltip).showTooltip({
      debugName: 'PlayerSafetyChatReenabledTooltip',
      tooltipProps: {
        tooltipText: loc('suspicious_player_chat_reenabled_tooltip_body'),
        tooltipTextStyle: { ...Fonts.label2, fontSize: 19, textAlign: 'center', color: NeutralColors.quillInk },
        tooltipPosition: 'below',
        verticalDistanceFromTopOrBottom: 45,
        // Under the panel's left tab, which is the chat.
        arrowAlignment: 'absolute-left',
        arrowHorizontalOffset: gameboardSidePanelWidth / 4,
        tooltipStyle: { right: 5, width, maxWidth: width },
        backgroundTooltipStyle: { alignSelf: 'stretch' },
        backgroundColor: NeutralColors.white,
        minTimeOnScreenMS: kTooltipReading,
        onTooltipShown: () => this.markPlayerHasSeenChatReenabledTooltip(),
      },
    });
  }

  /** Offers to block somebody whose games the player keeps declining. */
  readonly showBlockDialog = this.declinedGames.showBlockDialog;

  // How the server's mind changes

  /** In seconds, since when it doubts the player; null for a player in good standing, undefined until it has told. */
  private get suspicious(): number | boolean | null | undefined {
    const { loggedInUser, userData } = this.userStore;
    // What the server has cleared is missing in its answer.
    const isTold = Object.keys(userData).length > 0;
    return loggedInUser ? (loggedInUser.suspicious ?? (isTold ? null : undefined)) : undefined;
  }

  readonly checkForSuspiciousness = (value: number | boolean | null | undefined): void => {
    if (value === undefined) return;
    const flagTime = Number(value) * kSecondInMillis;
    const { lastTransitionedToNonSuspiciousState: end, lastTransitionedToSuspiciousState: begin } = this;
    const isNews = flagTime ? end === 0 || end > begin || flagTime > begin : begin > end;
    if (!isNews) return;
    this.markSuspiciousStateTransition(flagTime);
    PlayerSafetyTaxonomy.trackChatRestricted(flagTime > 0);
    if (!flagTime) void showGuidelinesAgain();
  };

  /**
   * What this device has learnt last is the latest, whatever the clocks say: the server may have doubted the player again
   * before the device heard that it had stopped.
   */
  @action private markSuspiciousStateTransition(flagTime: number): void {
    if (flagTime) {
      this.lastTransitionedToSuspiciousState = Math.max(flagTime, this.lastTransitionedToNonSuspiciousState + 1);
    } else {
      this.lastTransitionedToNonSuspiciousState = nowAfter(this.lastTransitionedToSuspiciousState + 1);
    }
  }
}

const nowAfter = (time: number): number => Math.max(TimeUtils.serverTime, time);

/** The next chat begins with them. */
async function showGuidelinesAgain(): Promise<void> {
  const isSamePlayer = samePlayer();
  const conversationStore = DependencyContainer.find(DomainStoreTypes.Conversation);
  await conversationStore?.whenInitialized;
  if (isSamePlayer()) conversationStore?.setGuidelinesDialogFlag(false);
}

declare module '@/core/container/Token' {
  interface Bound {
    PlayerSafetyUIStore: PlayerSafetyUIStore;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.OnPlayerAccepted]: [game: { readonly gameId?: number }];
    [HybridAppEvents.OnPlayerDeclined]: [game: { readonly gameId?: number }];
  }
}
