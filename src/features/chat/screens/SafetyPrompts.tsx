import { observable, runInAction, when } from 'mobx';
import { isAndroid } from '@/core/build/isAndroid';
import { DependencyContainer, DomainStoreTypes, follow, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { ScreenSize } from '@/core/device/ScreenSize';
import { loc } from '@/core/text/loc';
import { kTabletGameboardSidePanelWidth } from '@/shell/tablet/TabletUIStore';
import '../texts/chatTexts';
import { Fonts, NeutralColors } from '@/ui/theme/tokens';
import { ConversationState } from '../models/ConversationState';
import { ConversationUtils } from '../models/ConversationUtils';
import { type ChatSession, isGateEnabled } from '../stores/ChatSession';

enum PlayerSafetyDialogStep {
  ExplainRestriction,
  ShowChatOptIn,
  ChangeToLandscapeMode,
  ShowGuidelines,
  ShowTooltip,
}
const { ExplainRestriction, ShowChatOptIn, ChangeToLandscapeMode, ShowGuidelines, ShowTooltip } =
  PlayerSafetyDialogStep;

/** In milliseconds. The chat comes first. */
const kPlayerSafetyPromptDelay = 600;
const kTooltipTime = 5000;

/** What a player is told of good manners: the guidelines once, a tip once a chat. */
export class SafetyPrompts {
  private readonly conversationStore = DependencyContainer.get(DomainStoreTypes.Conversation);
  private readonly tabletUIStore = DependencyContainer.get(ScreenStoreTypes.Tablet);
  /** Whether the player has held the tablet upright since the chat last made room for the board. */
  private wasPortrait = false;
  private timer: ReturnType<typeof setTimeout> | undefined;
  private stopWaiting = () => {};
  private isHere = false;
  /** Whether no other screen lies over the chat. */
  @observable private accessor isInFront = true;
  /** What has been shown and may still be there. */
  private guidelines: { dismiss(): unknown } | undefined;
  private tooltip: { dismiss(): unknown } | undefined;

  constructor(
    private readonly session: ChatSession,
    private readonly isTabletSidePanel: boolean,
  ) {}

  /** Answers what ends it. */
  begin(): () => void {
    this.isHere = true;
    const stopWatching = follow(
      'SafetyPrompts.wasPortrait',
      () => this.tabletUIStore.isPortrait,
      isPortrait => void (this.wasPortrait ||= isPortrait),
    );
    const stop = follow('Player Safety Dialogs', () => this.dueStep, this.take);
    return () => {
      this.isHere = false;
      stopWatching();
      stop();
      clearTimeout(this.timer);
      this.stopWaiting();
      this.guidelines?.dismiss();
      this.tooltip?.dismiss();
    };
  }

  setInFront(isInFront: boolean): void {
    runInAction(() => (this.isInFront = isInFront));
  }

  private get isNotOptedIn(): boolean {
    return this.session.chatState === ConversationState.NotOptedIn;
  }

  private get step(): PlayerSafetyDialogStep | undefined {
    const { conversation, user } = this.session;
    // A chat in which the player cannot write needs no guidelines.
    if (!conversation || this.session.chatState === ConversationState.Unavailable) return undefined;
    if (this.session.chatState === ConversationState.Restricted) {
      const safety = DependencyContainer.find(ScreenStoreTypes.PlayerSafety);
      return safety?.shouldShowChatRestrictedDialog ? ExplainRestriction : undefined;
    }
    if (this.isNotOptedIn && !isGateEnabled()) return ShowChatOptIn;
    if (this.isNewlyInLandscape) return ChangeToLandscapeMode;
    if (!this.conversationStore.hasShownCommunityGuidelinesDialog) return ShowGuidelines;
    if (this.isNotOptedIn && !user.isFacebookFriend) return ShowChatOptIn;
    return conversation.hasSeenSafetyTooltip ? undefined : ShowTooltip;
  }

  /** Nothing covers the screen to which the player has gone on: it waits until they are back. */
  private get dueStep(): PlayerSafetyDialogStep | undefined {
    const { step } = this;
    return this.isInFront || step === ChangeToLandscapeMode ? step : undefined;
  }

  /** In landscape the chat has its place beside the board. */
  private get isNewlyInLandscape(): boolean {
    if (isAndroid() || !DeviceInfoService.usesTabletUI() || this.isTabletSidePanel) return false;
    return !this.tabletUIStore.isPortrait && this.wasPortrait;
  }

  private readonly take = (step: PlayerSafetyDialogStep | undefined): void => {
    clearTimeout(this.timer);
    // The player may have agreed on another device: the tip would lie over the dialog.
    if (step !== ShowGuidelines) this.guidelines?.dismiss();
    if (step === ExplainRestriction) this.timer = setTimeout(this.explainRestriction, kPlayerSafetyPromptDelay);
    if (step === ShowGuidelines) this.timer = setTimeout(this.showCommunityGuidelinesDialog, kPlayerSafetyPromptDelay);
    if (step === ShowTooltip) this.timer = setTimeout(this.showPlayerSafetyIconTooltip, kPlayerSafetyPromptDelay);
    if (step !== ChangeToLandscapeMode) return;
    this.wasPortrait = false;
    void DependencyContainer.get(ScreenStoreTypes.Dialog).dismissAll();
    DependencyContainer.get(ServiceTypes.Navigation).navigateToRoot();
  };

  private readonly explainRestriction = (): void =>
    void DependencyContainer.find(ScreenStoreTypes.PlayerSafety)?.showChatRestrictedDialog();

  private waitFor(name: string, isTime: () => boolean, act: () => unknown): void {
    this.stopWaiting();
    this.stopWaiting = when(isTime, act, { name: `ConversationScreen.${name}` });
  }

  private readonly showCommunityGuidelinesDialog = (): void =>
    this.waitFor(
      'whenChatAcceptGateEnabledOrNoLongerNotOptedIn',
      () => isGateEnabled() || !this.isNotOptedIn,
      async () => {
        const { GuidelinesDialog } = await import('../dialogs/GuidelinesDialog');
        if (!this.isHere || this.dueStep !== ShowGuidelines) return;
        this.guidelines = DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <GuidelinesDialog />);
      },
    );

  /** It points at the options of the chat. */
  private readonly showPlayerSafetyIconTooltip = (): void =>
    this.waitFor(
      'whenNoLongerNotOptedIn',
      () => !this.isNotOptedIn,
      () =>
        DependencyContainer.get(ScreenStoreTypes.Tooltip).showTooltip({
          debugName: 'PlayerSafetyIconTooltip',
          tooltipEventProps: { canShowTooltip: () => this.isHere },
          tooltipProps: {
            tooltipText: loc('chat_view_player_safety_tooltip'),
            tooltipTextStyle: { ...Fonts.label2, textAlign: 'center', color: NeutralColors.quillInk },
            tooltipPosition: 'below',
            verticalDistanceFromTopOrBottom: this.tooltipTop,
            tooltipStyle: { right: 8, maxWidth: Math.min(450, this.roomForTooltip) },
            backgroundColor: NeutralColors.white,
            arrowAlignment: 'absolute-right',
            arrowHorizontalOffset: 10,
            // A player who has come to write need not read it first.
            goesAfterMS: kTooltipTime,
            onTooltipShown: ({ dialogController }) => {
              this.tooltip = dialogController;
              this.session.conversation?.setPlayerSafetyTooltipFlag(true);
            },
          },
        }),
    );

  private get tooltipTop(): number {
    if (!DeviceInfoService.usesTabletUI()) return 67;
    if (this.tabletUIStore.isPortrait) return 160;
    return this.isTabletSidePanel ? 110 : 67;
  }

  /** In points, from the side on which the options are. */
  private get roomForTooltip(): number {
    if (!DeviceInfoService.usesTabletUI()) return ScreenSize.windowWidth() - 16;
    const { isPortrait, sidePanelWidth } = this.tabletUIStore;
    return (isPortrait ? sidePanelWidth : kTabletGameboardSidePanelWidth) - 10;
  }
}

/** Accepts the chat for a player who has written in it on another device. */
export const acceptWhereWritten = (session: ChatSession): (() => void) => {
  const conversationStore = DependencyContainer.get(DomainStoreTypes.Conversation);
  const { currentUser } = DependencyContainer.get(DomainStoreTypes.User);
  const { conversation } = session;
  return when(
    () =>
      session.chatState === ConversationState.NotOptedIn &&
      ConversationUtils.canUserImplicitlyOptIn(session.conversation, currentUser.vantrel_account_id),
    () => conversationStore.optIntoConversation((conversation ?? session.conversation)!.convId),
    { name: 'ChatControl.whenIsEligibleForOptin' },
  );
};
