/*
 * Shows a dialog in which the player ticks suggested opponents and begins a game with each. The
 * ticks live in one observable map from user id to boolean: the list toggles them, and the dialog
 * counts them for its button and the analytics. When other players come to lead the list, the map
 * is filled anew. The button hands the ticked ids to playSelected, and callbacks in the props
 * learn how it went.
 */
import { observable, runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import type { GameCreateType } from '@/core/bridge/GameCreateType';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { UserSelectorCell, type UserModel } from '@/features/players';
import type { DialogHeaderSectionProps } from '@/ui/dialog/standard/DialogHeaderSection';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { LoadingSpinner } from '@/ui/loading/LoadingSpinner';
import { FontNames, MainColors, NeutralColors } from '@/ui/theme/tokens';
import './texts/firstGamesTexts';
import { MultiOpponentSelectorFbConnectCell } from './MultiOpponentSelectorFbConnectCell';
import { playSelected } from './playSelected';

/** Told how many opponents are ticked. */
type Track = (numSelected: number) => unknown;

interface MultiOpponentSelectorDialogProps {
  readonly title: ReactNode;
  readonly message: ReactNode;
  readonly headerSectionOverrides?: DialogHeaderSectionProps;
  /** Without any the dialog waits for them. */
  readonly users: readonly UserModel[];
  /** Somebody else would like to stand there, too. Told who is ticked by then. */
  readonly onLatecomer?: ((selected: readonly UserModel[]) => void) | undefined;
  /** How many are ticked at first, and again when others come to stand there. */
  readonly preselectNumber: number;
  readonly showFbConnect: boolean;
  /** For older players the list says when they joined. */
  readonly userSubtitleUsesDaysSince: boolean;
  /** On the button while nobody is ticked. */
  readonly buttonTextNone: string;
  readonly gameCreateType: GameCreateType;
  readonly getUserType: (user: UserModel) => string;
  readonly trackDialogViewed: Track;
  readonly trackDialogStartClicked: Track;
  readonly trackSuccessDialogPlayGameClicked: Track;
  readonly trackFacebookConnectClicked: Track;
  readonly onDialogDismiss: Track;
  /** Games have begun with these opponents, or with some of them. */
  readonly onBegun: (opponentIds: readonly number[]) => void;
  /** No game could begin. */
  readonly onNone: () => void;
}

/** Suggests several opponents at once, and begins a game with each who is ticked. */
export const MultiOpponentSelectorDialog = observer((props: MultiOpponentSelectorDialogProps) => {
  const { users, getUserType } = props;
  // Fetched while rendering, because a hook cannot be called from the press handler that needs it.
  const whenClosed = useDialogController()?.whenDismissed;
  const marks = useMarks(users, props.preselectNumber);
  // Filtering the users, instead of listing the map, keeps the order of the list and leaves out
  // marks of anybody who is no longer in it.
  const selected = users.filter(({ id }) => marks.get(id));
  const { length: count } = selected;
  // Reports the count at the start: with two users and a preselectNumber of 3 it is 2, and while
  // the dialog still waits for users it is 0.
  useMountEffect(() => void props.trackDialogViewed(count));
  // An effect event sees the selection of the latest render without being a dependency. Were
  // selected a dependency, each tick would call onLatecomer again.
  const admit = useEffectEvent(() => props.onLatecomer?.(selected));
  // Runs on mount and whenever another callback is passed. A missing callback does nothing.
  useEffect(() => admit(), [props.onLatecomer]);
  // The button is disabled while nobody is ticked, so at least one id is passed on.
  const play = () => {
    props.trackDialogStartClicked(count);
    const { gameCreateType: createType, trackSuccessDialogPlayGameClicked: trackOpening } = props;
    // Fixed at the press. Ticks set afterwards change neither the games asked for nor the ids and
    // the count that onBegun and onOpen report.
    const opponentIds = selected.map(({ id }) => id);
    void playSelected({
      opponentIds,
      createType,
      getUserType,
      whenClosed,
      onBegun: () => props.onBegun(opponentIds),
      onNone: props.onNone,
      onOpen: () => void trackOpening(count),
    });
  };
  return (
    <StandardDialogWithHeader
      title={props.title}
      message={props.message}
      headerSectionOverrides={props.headerSectionOverrides}
      middleContent={
        users.length === 0 ? (
          <View style={styles.waiting}>
            <LoadingSpinner />
          </View>
        ) : (
          <Opponents {...props} marks={marks} />
        )
      }
      middleContentStyle={styles.middle}
      buttonText={
        count > 0 ? sprintf(loc('new_react_dialog_start_new_game_button', { count }), count) : props.buttonTextNone
      }
      buttonProps={{ disabled: count === 0 }}
      onPress={play}
      onClosePress={() => props.onDialogDismiss(count)}
    />
  );
});

/** The ticked players, by user id. While the same ones stand above, the marks stay as the player has set them. */
function useMarks(users: readonly UserModel[], preselectNumber: number) {
  // With a preselectNumber of 2 and the users 7, 8 and 9 this gives 7 and 8 ticked and 9 not.
  const preselected = () => users.map(({ id }, index) => [id, index < preselectNumber] as const);
  // The initialiser runs only on the first render, so the same map lasts as long as the dialog,
  // and observers of it stay subscribed.
  const [marks] = useState(() => observable.map<number, boolean>(preselected()));
  const first = users.slice(0, preselectNumber).map(({ id }) => id);
  // A string, because effects compare dependencies by identity. A fresh array would reset the
  // ticks on each render, whereas '7,8' equals '7,8'. Order counts: '8,7' resets them.
  const ids = first.join();
  // Replaces the whole map, so ids that have left the list go too. A player who joins below the
  // preselected ones does not trigger this; having no entry, that player counts as not ticked.
  const preselect = useEffectEvent(() => runInAction(() => void marks.replace(preselected())));
  // A layout effect runs before the screen is painted, so new players are not seen with the old
  // ticks for a moment.
  useLayoutEffect(() => preselect(), [ids]);
  return marks;
}

const Opponents = observer(function Opponents({
  marks,
  showFbConnect,
  trackFacebookConnectClicked,
  users,
  userSubtitleUsesDaysSince: usesDaysSince,
}: MultiOpponentSelectorDialogProps & { readonly marks: ReturnType<typeof useMarks> }) {
  // Toggling negates the entry, so a player without one becomes ticked. Each row but the topmost
  // has a divider above it; with the connect cell on top, the first player gets one as well.
  return (
    <View style={styles.list}>
      {showFbConnect && (
        <MultiOpponentSelectorFbConnectCell
          onFbConnectPress={() => void trackFacebookConnectClicked(users.filter(({ id }) => marks.get(id)).length)}
        />
      )}
      {users.map((user, index) => (
        <UserSelectorCell
          key={user.id}
          multiSelect
          user={user}
          cellCheckmarkStatus={marks}
          toggle={id => runInAction(() => marks.set(id, !marks.get(id)))}
          offImage={Images.icon_welcome_wagon_plus}
          subtitleContent={<Subtitle user={user} usesDaysSince={usesDaysSince} />}
          style={(index > 0 || showFbConnect) && styles.next}
        />
      ))}
    </View>
  );
});

/**
 * An observer of its own, so that a change of presence redraws this one line and not the list.
 */
const Subtitle = observer(({ user, usesDaysSince }: { user: UserModel; usesDaysSince: boolean }) => (
  <Text numberOfLines={1} style={styles.subtitle}>
    {describe(user, usesDaysSince)}
  </Text>
));

function describe(user: UserModel, usesDaysSince: boolean): string {
  // Asked before the join date, so for these players the date never matters.
  if (user.isReact) {
    const isOnline = DependencyContainer.get(DomainStoreTypes.Presence).isOnline(user.id);
    return loc(isOnline ? 'user_presence_online_now' : 'new_react_dialog_react_user_trait');
  }
  // Whole days, rounded down: 23 hours give 0 and 36 hours give 1. A start date ahead of the
  // server's clock gives a negative number and counts as new, too. An invalid date gives NaN,
  // which fails both comparisons below and ends at the subtitle.
  const days = Math.floor((TimeUtils.serverTime - user.startDate.getTime()) / kDayInMillis);
  if (days < 1) return loc('new_react_dialog_new_user_trait');
  if (usesDaysSince && days > 0) return sprintf(loc('new_react_dialog_joined_date', { count: days }), days);
  return DependencyContainer.get(DomainStoreTypes.Discover).getSubtitle(user);
}

const styles = StyleSheet.create({
  middle: { width: '100%', marginHorizontal: 0 },
  list: { width: '100%' },
  waiting: { alignItems: 'center', justifyContent: 'center', height: 200 },
  next: { borderTopWidth: 1, borderTopColor: MainColors.cellDivider },
  subtitle: { fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 19, color: NeutralColors.slate },
});
