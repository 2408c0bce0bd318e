/*
 * Shows the menu for one club member and decides what it offers from the player's role, the
 * member's role and any block between the two. The outer dialog draws the picture, name and block
 * notice, and dismisses itself once the member is no longer found in the club. Actions draws the
 * buttons and wraps their handlers in one of two ways. With change, the menu stays up but inert
 * while the work runs, and the work closes it on success; with leave, the menu is dismissed first
 * and the action follows.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { UserModel } from '@/features/players';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FittingText } from '@/ui/platform/FittingText';
import { Avatar, getProfileFrameSize } from '@/ui/players/Avatar';
import { ProfilePic } from '@/ui/players/ProfilePic';
import { AvatarSize, FontNames, PrimaryColors } from '@/ui/theme/tokens';
import { GuildRole } from '../../models/guildNames';
import { GuildsTaxonomy } from '../../taxonomy/GuildsTaxonomy';
import '../texts/ownTexts';
import { blockOrFree, reportMember, startGame, viewProfile } from './memberActions';
import { demoteFromOfficer, promoteToLeader, promoteToOfficer, removeMember } from './roleDialogs';

export const showMemberMenu = (member: UserModel): unknown =>
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <GuildsMemberActionDialog member={member} />);

/** What can be done about a member of the player's club, as far as it is theirs to do. */
const GuildsMemberActionDialog = observer(function GuildsMemberActionDialog({
  member,
}: {
  readonly member: UserModel;
}) {
  const controller = useDialogController();
  const { currentGuild } = DependencyContainer.get(DomainStoreTypes.Guilds);
  const { currentUser } = DependencyContainer.get(DomainStoreTypes.User);
  // Also false where the player has no club, since the optional chain then gives undefined.
  // Leaving the club thus closes the menu just as the member's departure does.
  const isMember = currentGuild?.findMember(String(member.vantrel_account_id)) !== undefined;
  useMountEffect(() => GuildsTaxonomy.trackOpenContextMenu(member.vantrel_account_id));
  // Either of them has gone meanwhile.
  useEffect(() => {
    // Dismissing is a side effect, so it waits for the effect instead of running during render.
    // The effect also runs after the first render, so a menu opened for someone already gone
    // closes straight away.
    if (!isMember) void controller?.dismiss();
  }, [controller, isMember]);
  // A missing list counts as not blocked.
  const hasBlockedPlayer = currentUser.blocked_by_users?.includes(member.id) ?? false;
  // A block in either direction counts: it hides the member's picture and disables several of the
  // actions.
  const isBlocked = member.isBlockedUser || hasBlockedPlayer;
  // Where both have blocked each other, the player's own block decides the text, so the key ends
  // in unblock. Without a block the value goes unused.
  const description = member.isBlockedUser ? 'unblock' : 'user_blocked';
  return (
    <StandardDialog
      debugBreadcrumbName="GuildsMemberActionDialog"
      topOverflowContent={
        isBlocked ? (
          <ProfilePic profileImageUrl={undefined} nameInitial="?" size={AvatarSize.Large} />
        ) : (
          <Avatar user={member} size={AvatarSize.Large} />
        )
      }
      topOverflowContentHeight={getProfileFrameSize(AvatarSize.Large)}
      title={member.name}
      message={isBlocked && loc(`guilds_context_menu_description_${description}`)}
      middleContent={<Actions member={member} isBlocked={isBlocked} />}
      middleContentStyle={styles.middle}
    />
  );
});

interface ActionsProps {
  readonly member: UserModel;
  /**
   * True for a block in either direction. The block link goes by member.isBlockedUser instead, as
   * the player can undo just their own block.
   */
  readonly isBlocked: boolean;
}

const Actions = observer(function Actions({ member, isBlocked }: ActionsProps) {
  const controller = useDialogController();
  const { currentGuild, getPlayerRole, isCurrentGuildLeader, isCurrentGuildOfficer, playerHasGuildRole } =
    DependencyContainer.get(DomainStoreTypes.Guilds);
  const [isBusy, setBusy] = useState(false);
  const account = String(member.vantrel_account_id);
  const isOfficer = playerHasGuildRole(account, currentGuild, GuildRole.Officer);
  // Decides whether an officer may remove this member. The leader gets the remove link regardless
  // of it.
  const isPlain = getPlayerRole(account, currentGuild) === GuildRole.Member;
  /** The menu stays open until the change has come about. */
  const change = (ask: (member: UserModel, close: () => unknown) => Promise<unknown>) => async () => {
    // Once rendered, the busy style takes all touches from the menu, so a second press cannot
    // start another change while this one is waiting for an answer.
    setBusy(true);
    // The role dialogs call the close function themselves, and only after success. When the player
    // declines or the change fails, the menu is still there and the next line makes it usable
    // again. The function passed in has to resolve on failure too, as a rejection would skip that
    // line.
    await ask(member, () => controller?.dismiss());
    setBusy(false);
  };
  /** Where a game may follow, the menu would lie over the board. */
  const leave = (act: (member: UserModel) => unknown) => () => {
    // The dismissal is started but not awaited, so the action begins without waiting for the menu
    // to go.
    void controller?.dismiss();
    return act(member);
  };
  // A leader gets the promotion to leader and, depending on isOfficer, either the demotion or the
  // promotion to officer. A block disables starting a game, both promotions and the profile, while
  // demoting, reporting, blocking and removing stay possible.
  return (
    <View style={[styles.actions, isBusy && styles.busy]}>
      <Action isMain title="guilds_context_menu_start_game" disabled={isBlocked} onPress={leave(startGame)} />
      {isCurrentGuildLeader && (
        <Action title="guilds_promote_to_leader_button_title" disabled={isBlocked} onPress={change(promoteToLeader)} />
      )}
      {isCurrentGuildLeader &&
        (isOfficer ? (
          <Action title="guilds_demote_from_officer_button_title" onPress={change(demoteFromOfficer)} />
        ) : (
          <Action
            title="guilds_promote_to_officer_button_title"
            disabled={isBlocked}
            onPress={change(promoteToOfficer)}
          />
        ))}
      <Action title="guilds_view_profile_button_title" disabled={isBlocked} onPress={leave(viewProfile)} />
      <View style={styles.links}>
        <Link onPress={() => reportMember(member)}>{loc('guilds_context_menu_report')}</Link>
        <Link onPress={() => blockOrFree(member)}>
          {loc(`guilds_context_menu_${member.isBlockedUser ? 'unblock' : 'block'}`)}
        </Link>
        {(isCurrentGuildLeader || (isCurrentGuildOfficer && isPlain)) && (
          <Link onPress={change(removeMember)}>{loc('guilds_context_menu_remove')}</Link>
        )}
      </View>
    </View>
  );
});

interface ActionProps {
  /**
   * A text key, which Action puts through loc itself. Link differs: it takes its finished text as
   * children.
   */
  readonly title: string;
  readonly isMain?: boolean;
  /**
   * Both stops the button and fades it.
   */
  readonly disabled?: boolean;
  readonly onPress: () => unknown;
}

/** All are as wide as the longest of them needs. */
const kButton = 240;

const Action = ({ title, isMain = false, disabled = false, onPress }: ActionProps) => {
  const Button = isMain ? StandardPrimaryButton : StandardSecondaryButton;
  return (
    <Button
      buttonSize="medium"
      fixedWidth={kButton}
      disabled={disabled}
      onPress={onPress}
      style={disabled && styles.blocked}
    >
      {loc(title)}
    </Button>
  );
};

const Link = ({ children, onPress }: { readonly children: ReactNode; readonly onPress: () => unknown }) => (
  <BetterTouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.link}>
    <FittingText numberOfLines={1} style={styles.linkText}>
      {children}
    </FittingText>
  </BetterTouchableOpacity>
);

const styles = StyleSheet.create({
  /** No button follows. */
  middle: { marginBottom: 0 },
  actions: { alignItems: 'center', gap: 12, alignSelf: 'stretch' },
  busy: { opacity: 0.45, pointerEvents: 'none' },
  blocked: { opacity: 0.45 },
  links: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 8 },
  link: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 10 },
  linkText: { fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 22, color: PrimaryColors.denim },
});
