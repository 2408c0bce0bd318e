/*
 * Lets the player pick one member as the next club leader and hands the pick back as an account id
 * string. askForNextLeader loads the rows, shows the dialog and waits until it is dismissed, then
 * reads the result that the dialog has set on its controller. Inside the dialog, the rows share
 * one observable map of check marks. The selected id, the state of the button and the confirmed
 * member are all derived from that map.
 */
import { observable, runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { FlatList, Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { LeaderboardModel } from '@/features/leaderboards';
import { type UserModel, UserSelectorCell } from '@/features/players';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { smoothList } from '@/ui/layout/smoothList';
import { DividerColors, NeutralColors } from '@/ui/theme/tokens';
import { useEndWithClub } from '../../controls/ClubDialog';
import { GuildsTrophyCount } from '../../controls/GuildsTrophyCount';
import { hasLeagues } from '../../neighbours';
import { GuildsTaxonomy } from '../../taxonomy/GuildsTaxonomy';
import '../texts/ownTexts';

interface LeaderSelectionProps {
  readonly title: string;
  readonly message: string;
  /** In the order in which they stand. */
  readonly members: readonly UserModel[];
  /**
   * Source of the trophy counts. Without a board the rows show a count of 0 where there are
   * leagues.
   */
  readonly board: LeaderboardModel | undefined;
}

/** Answers the account of the next leader. Nothing where the player closes the dialog. */
export async function askForNextLeader(
  members: readonly UserModel[],
  board: LeaderboardModel | undefined,
): Promise<string | undefined> {
  // The dialog comes up with its rows.
  await UserSelectorCell.load();
  const controller = DependencyContainer.get(ScreenStoreTypes.Dialog).show<number>(() => (
    <GuildsLeaderSelectionDialog
      title={loc('guilds_leave_leader_selection_dialog_title')}
      message={loc('guilds_leave_leader_selection_dialog_message')}
      members={members}
      board={board}
    />
  ));
  await controller.whenDismissed;
  // Compared with undefined and not tested for truth, so a dialog closed without a pick is the one
  // case that answers undefined.
  return controller.result === undefined ? undefined : String(controller.result);
}

const GuildsLeaderSelectionDialog = observer(function GuildsLeaderSelectionDialog({
  title,
  message,
  members,
  board,
}: LeaderSelectionProps) {
  const controller = useDialogController();
  /** By user id. At most one of them is true. */
  const [cellCheckmarkStatus] = useState(() => observable.map<number, boolean>());
  // Worked out anew on each render: a map of [[7, true]] gives 7, while [[7, false]] or an empty
  // map gives undefined. Reading the map here, inside an observer, makes the dialog render again
  // when a mark changes, which is what enables the button.
  const [selectedUserId] = [...cellCheckmarkStatus].flatMap(([id, isChosen]) => (isChosen ? [id] : []));
  useEndWithClub();
  useMountEffect(() => GuildsTaxonomy.trackSelectNewLeaderDialogViewed());
  // replace drops the former entries, which keeps the choice single. With 7 chosen, a tap on 9
  // leaves [[9, true]], and a second tap on 7 leaves [[7, false]], which takes the choice back.
  const toggle = (id: number) => runInAction(() => cellCheckmarkStatus.replace([[id, id !== selectedUserId]]));
  const confirm = () => {
    // Marks go by user id, but the answer is an account, so the member has to be looked up. With
    // no match, nothing is tracked and no result is set.
    const chosen = members.find(({ id }) => id === selectedUserId);
    if (!chosen) return;
    const { vantrel_account_id: account } = chosen;
    const { accountId } = DependencyContainer.get(DomainStoreTypes.Guilds);
    GuildsTaxonomy.trackSelectNewLeaderDialogClicked(accountId, String(account));
    controller?.setResult(account);
  };
  return (
    <StandardDialogWithHeader
      title={title}
      message={message}
      middleContent={
        <FlatList
          {...smoothList}
          data={members}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item, index }) => (
            <View style={index > 0 && styles.next}>
              <UserSelectorCell
                user={item}
                multiSelect={false}
                cellCheckmarkStatus={cellCheckmarkStatus}
                toggle={toggle}
                subtitleContent={hasLeagues() && <Trophies count={board?.findUser(item.vantrel_account_id)?.score} />}
              />
            </View>
          )}
        />
      }
      middleContentStyle={styles.middle}
      buttonText={
        <>
          <Image source={Images.icon_club_leader} style={styles.crown} />{' '}
          {loc('guilds_leave_leader_selection_dialog_button_text')}
        </>
      }
      buttonProps={{
        disabled: selectedUserId === undefined,
        ...(selectedUserId === undefined && { style: styles.flat }),
      }}
      onPress={confirm}
      onClosePress={GuildsTaxonomy.trackSelectNewLeaderDialogDismiss}
    />
  );
});

/**
 * A member whom the board does not list arrives here with an undefined score, which the default
 * turns into 0.
 */
const Trophies = ({ count = 0 }: { readonly count: number | undefined }) => (
  <GuildsTrophyCount count={count} hideBackground textStyle={styles.trophies} />
);

const styles = StyleSheet.create({
  middle: { width: '100%', marginHorizontal: 0 },
  next: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: DividerColors.grey },
  trophies: { color: NeutralColors.slate },
  crown: { width: 20, height: 20 },
  flat: { opacity: 0.5 },
});
