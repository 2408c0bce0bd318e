import { count } from '@/core/analytics/count';
import type { CountWords } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';

/** The words of player safety. */
export const PlayerSafetyFeatureTaxonomy = {
  accountBanned: 'account_banned',
  block: 'block',
  blockDialog: 'block_dialog',
  centerPhylum: 'safety_center',
  chatReenabled: 'chat_reenabled',
  chatRestored: 'chat_restored',
  chatRestricted: 'chat_restricted',
  communityGuidelines: 'community_guidelines',
  confirmDisableGlobalChat: 'confirm_disable_global_chat',
  deleteAllMessages: 'delete_all_messages',
  deleteAllMessagesDialog: 'delete_all_messages_dialog',
  globalChat: 'global_chat',
  globalChatSettings: 'global_chat_settings',
  goBack: 'go_back',
  learnMore: 'learn_more',
  missingGames: 'missing_games',
  mute: 'mute',
  report: 'report',
  terms: 'terms',
  turnOff: 'turn_off',
  unmute: 'unmute',
} as const;
const words = PlayerSafetyFeatureTaxonomy;

const countSafety = (record: CountWords): void => count({ counter: Taxonomy.playerSafety, ...record });

const clicked = (kingdom: string, phylum: string) => (): void =>
  countSafety({ kingdom, phylum, class: Taxonomy.click });

/** What players do about one opponent. The value is the opponent's account id. */
const clickedAbout = (kingdom: string, phylum: string) => (value: number) =>
  countSafety({ kingdom, phylum, class: Taxonomy.click, value });

/** What players do to be safe among the others, and what they are told about it. */
export class PlayerSafetyTaxonomy {
  static trackChatRestricted = (isRestricted: boolean): void =>
    countSafety({ kingdom: words.chatRestricted, class: isRestricted ? Taxonomy.on : Taxonomy.off });

  // About an opponent

  static trackPlayerSafetyMutesOpponent = clickedAbout(words.mute, words.centerPhylum);
  static trackPlayerSafetyUnmutesOpponent = clickedAbout(words.unmute, words.centerPhylum);
  static trackPlayerSafetyReportOpponent = clickedAbout(words.report, words.centerPhylum);
  static trackPlayerSafetyBlockOpponent = clickedAbout(words.block, words.centerPhylum);
  static trackPlayerSafetyLearnMore = clickedAbout(words.learnMore, words.centerPhylum);
  static trackPlayerSafetyDeleteAllMessages = clickedAbout(words.deleteAllMessages, words.centerPhylum);
  static trackPlayerSafetyDeleteAllMessagesConfirm = clickedAbout(Taxonomy.confirm, words.deleteAllMessagesDialog);
  static trackGoToGlobalChatFromChatSafety = clicked(words.globalChat, words.centerPhylum);

  /** `fromScreen` is where the block was offered, if not on the page about the opponent. */
  static trackBlockUserDialog = (action: string, value: number, fromScreen?: string): void =>
    countSafety({
      kingdom: words.blockDialog,
      phylum: action,
      class: Taxonomy.click,
      ...(fromScreen !== undefined && { family: fromScreen }),
      value,
    });

  // Chat with everybody

  static trackGoToGlobalChatFromSettings = clicked(words.globalChat, Taxonomy.settings);
  static trackGlobalChatSwitchToggled = (isOn: boolean): void =>
    countSafety({ kingdom: words.globalChatSettings, class: isOn ? Taxonomy.on : Taxonomy.off });
  static trackGlobalChatSettingsHelpshiftClicked = clicked(words.learnMore, words.globalChatSettings);
  static trackGlobalChatSettingsGoBack = clicked(words.goBack, words.globalChatSettings);

  static trackConfirmDisableGlobalChatDialogAction = (action: string, isClicked = false): void =>
    countSafety({
      kingdom: words.confirmDisableGlobalChat,
      ...(isClicked && { phylum: action }),
      class: isClicked ? Taxonomy.click : Taxonomy.view,
    });
  static trackConfirmDisableGlobalChatDialogView = (): void =>
    this.trackConfirmDisableGlobalChatDialogAction(Taxonomy.view);
  static trackConfirmDisableGlobalChatDialogGoBack = (): void =>
    this.trackConfirmDisableGlobalChatDialogAction(words.goBack, true);
  static trackConfirmDisableGlobalChatDialogDismiss = (): void =>
    this.trackConfirmDisableGlobalChatDialogAction(Taxonomy.dismiss, true);
  static trackConfirmDisableGlobalChatDialogTurnOff = (): void =>
    this.trackConfirmDisableGlobalChatDialogAction(words.turnOff, true);

  // The guidelines of chats

  static trackPlayerSafetyDismissGuidelines = clicked(Taxonomy.dismiss, words.communityGuidelines);
  static trackPlayerSafetyContinueToChat = clicked(Taxonomy.continue, words.communityGuidelines);
  static trackPlayerSafetyLearnMoreLinkClicked = clicked(words.learnMore, words.communityGuidelines);

  // What players are told

  static trackPlayerSafetyMissingGameDialogContinue = clicked(Taxonomy.continue, words.missingGames);
  static trackPlayerSafetyMissingGameDialogLearnMore = clicked(words.learnMore, words.missingGames);
  static trackPlayerSafetyMissingGameDialogDismiss = clicked(Taxonomy.dismiss, words.missingGames);
  static trackChatRestoredDialogClick = clicked(Taxonomy.continue, words.chatRestored);
  static trackChatReenabledTooltipView = (): void =>
    countSafety({ kingdom: words.chatReenabled, class: Taxonomy.view });
  static trackPlayerSafetyBannedPlayerDialogTOSClicked = clicked(words.terms, words.accountBanned);
  static trackPlayerSafetyBannedPlayerDialogContinue = clicked(Taxonomy.continue, words.accountBanned);
}
