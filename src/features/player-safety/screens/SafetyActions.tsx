/*
 * Lists what a player can do about another: mute, report, block, change global chat and read the
 * help. Each row tracks the press first and then hands over to a store, a dialog, another screen
 * or the help desk. `SafetyActions` decides which rows appear, from the permission to chat and a
 * feature switch. What the rows show is read from observable stores, so they follow changes made
 * elsewhere without state of their own.
 */
import { observer } from 'mobx-react-lite';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { UserModel } from '@/features/players';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { PlayerSafetyCell } from '@/ui/controls/PlayerSafetyCell';
import { SettingsSectionDivider } from '@/ui/controls/SettingsSectionDivider';
import { Toggle } from '@/ui/controls/Toggle';
import { BlockUserDialog } from '../dialogs/BlockUserDialog';
import { openSafetyHelp } from '../openSafetyHelp';
import { PlayerSafetyTaxonomy } from '../PlayerSafetyTaxonomy';
import '../texts/safetyTexts';
import { canChatWith, conversationWith } from './canChatWith';
import { SafetyCard } from './SafetyCard';

interface AboutUser {
  readonly user: UserModel;
}

/**
 * Starts the navigation without waiting for it, so it can stand as the last step of a press
 * handler.
 */
const navigate = (routeName: NavigationRouteName, params?: object) =>
  void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName, params });

/**
 * The row itself takes no press; only the toggle in it does. Its value is the store's `isMuted`,
 * and false as long as there is no conversation.
 */
const MuteRow = observer(function MuteRow({ user }: AboutUser) {
  const title = sprintf(loc('player_safety_section_mute_title'), user.displayName);
  const accountId = user.vantrel_account_id;
  // The conversation has to be there before it is muted, so it is created first. That happens for
  // unmuting as well, where an existing one is simply used.
  const change = (isWanted: boolean) => {
    const conversationStore = DependencyContainer.get(DomainStoreTypes.Conversation);
    // They may never have written to each other.
    conversationStore.getOrCreateConversation(conversationStore.getConversationId(accountId));
    if (isWanted) PlayerSafetyTaxonomy.trackPlayerSafetyMutesOpponent(accountId);
    else PlayerSafetyTaxonomy.trackPlayerSafetyUnmutesOpponent(accountId);
    // Not waited for: the toggle shows what the store says, not what was pressed.
    void (isWanted ? conversationStore.muteConversation(accountId) : conversationStore.unMuteConversation(accountId));
  };
  return (
    <PlayerSafetyCell
      disabled
      sign={Images.sign_safety_mute}
      title={title}
      description={loc('player_safety_section_mute_subtitle')}
    >
      <Toggle value={conversationWith(user)?.isMuted ?? false} onValueChange={change} accessibilityLabel={title} />
    </PlayerSafetyCell>
  );
});

/**
 * Opens the report page inside the app rather than sending a report itself.
 */
const ReportRow = observer(function ReportRow({ user }: AboutUser) {
  const report = () => {
    PlayerSafetyTaxonomy.trackPlayerSafetyReportOpponent(user.vantrel_account_id);
    // The page gets `name`, while the row's title shows `displayName`; the two are separate fields
    // and must not be swapped here.
    navigate(NavigationRouteName.ReportAbuse, { username: user.name });
  };
  return (
    <PlayerSafetyCell
      sign={Images.sign_safety_report}
      title={sprintf(loc('player_safety_section_report_title'), user.displayName)}
      description={loc('player_safety_section_report_subtitle')}
      onPress={report}
    />
  );
});

/**
 * A press blocks nobody yet: it opens a dialog, which is given the user and told to go to the
 * games list.
 */
const BlockRow = observer(function BlockRow({ user }: AboutUser) {
  const block = () => {
    PlayerSafetyTaxonomy.trackPlayerSafetyBlockOpponent(user.vantrel_account_id);
    DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
      <BlockUserDialog user={user} shouldNavigateToGamesList />
    ));
  };
  return (
    <PlayerSafetyCell
      sign={Images.sign_safety_block}
      title={sprintf(loc('player_safety_section_block_title'), user.displayName)}
      description={loc('player_safety_section_block_subtitle')}
      onPress={block}
    />
  );
});

/**
 * Needs no user, since the setting is about the player's own chats. The row only leads to the
 * settings screen, and its description tells whether global chat is on or off.
 */
const GlobalChatRow = observer(function GlobalChatRow() {
  const { globalChatEnabled } = DependencyContainer.get(DomainStoreTypes.Settings);
  const open = () => {
    PlayerSafetyTaxonomy.trackGoToGlobalChatFromChatSafety();
    navigate(NavigationRouteName.GlobalChatSettings);
  };
  return (
    <PlayerSafetyCell
      sign={Images.sign_safety_world}
      title={loc('player_safety_section_global_chat_title')}
      description={loc(
        globalChatEnabled ? 'player_safety_section_global_chat_subtitle' : 'player_safety_section_global_chat_off',
      )}
      onPress={open}
    />
  );
});

/**
 * The user serves for tracking alone; the help section is the same for everyone.
 */
const HelpRow = observer(function HelpRow({ user }: AboutUser) {
  const learn = () => {
    PlayerSafetyTaxonomy.trackPlayerSafetyLearnMore(user.vantrel_account_id);
    openSafetyHelp();
  };
  return (
    <PlayerSafetyCell
      sign={Images.sign_setting_help}
      title={loc('player_safety_section_learn_title')}
      description={loc('player_safety_section_learn_subtitle')}
      onPress={learn}
    />
  );
});

/** Mute, report, block, and where to learn more. */
export const SafetyActions = observer(function SafetyActions({ user }: AboutUser) {
  // Each optional row brings its own divider, so none is left at an end or doubled. With all five
  // rows there are four dividers; without mute and global chat, report, block and help have two
  // between them. Reporting and blocking do not depend on the permission to chat.
  const { globalChatSwitchEnabled } = DependencyContainer.get(DomainStoreTypes.PlayerSafety);
  return (
    <SafetyCard title={loc('player_safety_center')}>
      {canChatWith(user) && (
        <>
          <MuteRow user={user} />
          <SettingsSectionDivider />
        </>
      )}
      <ReportRow user={user} />
      <SettingsSectionDivider />
      <BlockRow user={user} />
      {globalChatSwitchEnabled && (
        <>
          <SettingsSectionDivider />
          <GlobalChatRow />
        </>
      )}
      <SettingsSectionDivider />
      <HelpRow user={user} />
    </SafetyCard>
  );
});
