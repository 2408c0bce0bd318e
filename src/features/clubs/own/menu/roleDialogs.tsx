/*
 * Takes four changes to a club member from the question to the outcome. Three ask through confirm
 * first, while the promotion to officer goes straight to the request. Each hands its request to
 * changeMember and calls close only when that answers true, so after a refusal or a failure the
 * menu behind it stays open. The two officer changes then put up a success dialog that reports to
 * tracking what the player does with it.
 */
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { UserModel } from '@/features/players';
import { StandardDialog, type StandardDialogProps } from '@/ui/dialog/standard/StandardDialog';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { ClubDialog } from '../../controls/ClubDialog';
import { GuildRole } from '../../models/guildNames';
import { GuildsTaxonomy } from '../../taxonomy/GuildsTaxonomy';
import '../texts/ownTexts';
import { changeMember } from './memberActions';

type Close = () => unknown;

const dialogUIStore = () => DependencyContainer.get(ScreenStoreTypes.Dialog);
const guildsStore = () => DependencyContainer.get(DomainStoreTypes.Guilds);
/**
 * Read when a question is put together. Without a club the text gets an empty name.
 */
const guildName = () => guildsStore().currentGuild?.name ?? '';

async function confirm(props: StandardDialogProps): Promise<boolean> {
  // The handler refers to the constant being declared here, which works because a press can come
  // only after show has returned. It also follows the spread, so it replaces an onPress passed in
  // the props.
  const controller = dialogUIStore().show<boolean>(() => (
    <ClubDialog {...props} onPress={() => controller.setResult(true)} />
  ));
  await controller.whenDismissed;
  // A dialog closed in another way leaves the result unset, which counts as a no.
  return controller.result === true;
}

/**
 * Serves as the image's size and as the height reported to the dialog, so that the two stay equal.
 */
const kSign = 64;

interface SuccessDialogProps extends StandardDialogProps {
  readonly onMount?: () => void;
}

/** Something has come about. */
const SuccessDialog = ({ onMount, ...props }: SuccessDialogProps) => {
  // onMount is taken out of the props and does not reach StandardDialog. The remaining props are
  // spread last there, so a caller can override the sign and the button text.
  useMountEffect(() => onMount?.());
  return (
    <StandardDialog
      topOverflowContent={<Image source={Images.icon_checkmark} style={styles.sign} />}
      topOverflowContentHeight={kSign}
      buttonText={loc('dialog_continue')}
      {...props}
    />
  );
};

/** `track` is told what the player does with the dialog. */
const showSuccess = (title: string, message: string, track: (action: string) => void): unknown =>
  dialogUIStore().show(() => (
    <SuccessDialog
      title={title}
      message={message}
      onMount={() => track(Taxonomy.view)}
      onPress={() => track(Taxonomy.click)}
      onClosePress={() => track(Taxonomy.dismiss)}
    />
  ));

export async function promoteToLeader(member: UserModel, close: Close): Promise<void> {
  const isSure = await confirm({
    title: sprintf(loc('guilds_promote_to_leader_confirmation_dialog_title'), member.name),
    message: sprintf(loc('guilds_promote_to_leader_confirmation_dialog_message'), guildName()),
    buttonText: loc('guilds_promote_to_leader_button_title'),
  });
  if (!isSure) return;
  // The store's method is handed over detached and later called as change.run, so it must not
  // depend on being called on the store. The same goes for the removal further down.
  const isDone = await changeMember(member, {
    debugMessage: ['Error promoting user ', ' to leader'],
    loggingTag: 'promoteToLeader',
    run: guildsStore().promotePlayerToLeader,
  });
  if (isDone) close();
}

export async function promoteToOfficer(member: UserModel, close: Close): Promise<void> {
  // Tracking takes the account as it stands on the member, while changeMember passes it to the
  // store as a string.
  const { vantrel_account_id: id } = member;
  GuildsTaxonomy.trackPromoteToOfficerClick(id);
  const isDone = await changeMember(member, {
    debugMessage: ['Error promoting user ', ' to Officer'],
    loggingTag: 'promoteToOfficer',
    run: playerId => guildsStore().addRoleToPlayer(playerId, GuildRole.Officer),
  });
  if (!isDone) return;
  // The menu is told to close before the success dialog is shown, so the new dialog is not left on
  // top of a menu with outdated actions.
  close();
  // Looks up the keys ending in success_title and success_message, in that order. Two fixed parts
  // give two texts, which is why the non-null marks on the next line hold.
  const [title, message] = ['title', 'message'].map(part => loc(`guilds_promote_to_officer_success_${part}`));
  showSuccess(title!, message!, action => GuildsTaxonomy.trackPromoteToOfficerSuccessScreen(id, action));
}

export async function demoteFromOfficer(member: UserModel, close: Close): Promise<void> {
  const { name, vantrel_account_id: id } = member;
  GuildsTaxonomy.trackDemoteOfficerClick(id);
  const track = (action: string) => GuildsTaxonomy.trackOfficerDemotionConfirmation(id, action);
  // Deliberately not awaited yet. confirm shows its dialog before its own first await, so the view
  // is tracked while the question is open; awaiting here would track it after the answer.
  const answer = confirm({
    title: loc('guilds_demote_from_officer_confirmation_dialog_title'),
    message: sprintf(loc('guilds_demote_from_officer_confirmation_dialog_message'), name),
    buttonText: loc('guilds_demote_from_officer_confirmation_button_title'),
    onClosePress: () => track(Taxonomy.dismiss),
  });
  track(Taxonomy.view);
  if (!(await answer)) return;
  // Reached only after a yes. Closing the question is tracked through onClosePress instead, so the
  // two outcomes stay apart.
  track(Taxonomy.click);
  const isDone = await changeMember(member, {
    debugMessage: ['Error demoting user ', ' from Officer'],
    loggingTag: 'demoteFromOfficer',
    run: playerId => guildsStore().removeRoleFromPlayer(playerId, GuildRole.Officer),
  });
  if (!isDone) return;
  close();
  const message = sprintf(loc('guilds_demote_from_officer_success_message'), name);
  showSuccess(loc('guilds_demote_from_officer_success_title'), message, action =>
    GuildsTaxonomy.trackDemoteOfficerSuccessScreen(id, action),
  );
}

export async function removeMember(member: UserModel, close: Close): Promise<void> {
  const isSure = await confirm({
    title: sprintf(loc('guilds_remove_member_confirmation_dialog_title'), member.name),
    message: sprintf(loc('guilds_remove_member_confirmation_dialog_message'), guildName()),
    buttonText: loc('guilds_remove_button_title'),
  });
  if (!isSure) return;
  const isDone = await changeMember(member, {
    debugMessage: ['Error removing user ', ' from guild'],
    loggingTag: 'removeMember',
    run: guildsStore().removePlayerFromCurrentGuild,
  });
  // No success dialog follows a removal; the menu just closes.
  if (isDone) close();
}

const styles = StyleSheet.create({ sign: { width: kSign, height: kSign } });
