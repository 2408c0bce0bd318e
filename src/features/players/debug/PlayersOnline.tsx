/*
 * Lists the signed-in player first and the other known players by name, each with groups and a
 * current state. Typing notices arrive through a chat listener that lives as long as the list, and
 * are kept as a set of account ids. Each row looks itself up there; a row that isn't typing asks
 * the presence store instead.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { debugMenuStyles } from '@/debug/menu/debugMenuStyles';
import { TouchableCard } from '@/debug/menu/TouchableCard';
import { WhirraCommandiChatType } from '@/net/realtime/WhirraCommand';
import type { WhirraChatEvent } from '@/net/realtime/WhirraListeners';
import { Avatar } from '@/ui/players/Avatar';
import { AvatarSize, NeutralColors } from '@/ui/theme/tokens';
import { UserGroup } from '../models/UserGroup';
import type { UserModel } from '../models/UserModel';

const kTypingTime = 3 * kSecondInMillis;
const type = WhirraCommandiChatType.user_is_typing;

const byName = (a: UserModel, b: UserModel) => a.displayName.localeCompare(b.displayName);

/** A press sends the player a typing notice. */
export const PlayersOnline = observer(function PlayersOnline() {
  const { loggedInUser, users } = DependencyContainer.get(DomainStoreTypes.User);
  const typing = useTypingPlayers();
  // Spreading the values makes a new array, so sorting leaves the store's map alone.
  const others = [...users.values()].sort(byName);
  // Rows are keyed by user id, while typing is looked up by account id; the two must not be mixed.
  // The signed-in player must not be among the others as well, or two rows would share a key.
  return [...(loggedInUser ? [loggedInUser] : []), ...others].map(user => (
    <PlayerRow key={user.id} user={user} isTyping={typing.has(user.vantrel_account_id)} />
  ));
});

const PlayerRow = observer(function PlayerRow({ user, isTyping }: { user: UserModel; isTyping: boolean }) {
  const whirraService = DependencyContainer.get(ServiceTypes.Whirra);
  const { vantrel_account_id: uid, isCurrentUser } = user;
  const send = (is_typing: boolean) => whirraService.oChatMessage({ uid, msg: { type, is_typing } });
  const typeTo = () => {
    // The notice that typing has ended follows after three seconds. The timer is not tied to the
    // row, so it is sent even if the menu has been closed by then.
    void send(true);
    setTimeout(() => void send(false), kTypingTime);
  };
  // Turns the group values into their names. With no groups the text is empty, and the row says
  // "No group".
  const groups = [...user.userGroups].map(group => UserGroup[group]).join(', ');
  return (
    <TouchableCard onPress={uid && !isCurrentUser ? typeTo : undefined} style={styles.row}>
      <Avatar user={user} size={AvatarSize.XSmall} />
      <View style={styles.texts}>
        <Text style={debugMenuStyles.cellHeadingText}>{user.displayName}</Text>
        <Text style={debugMenuStyles.cellBodyText}>{isCurrentUser ? 'You' : groups || 'No group'}</Text>
      </View>
      {isTyping ? <Text style={styles.state}>is typing…</Text> : <OnlineState id={user.id} />}
    </TouchableCard>
  );
});

/** By itself, so that the clock redraws nothing else of the row. */
const OnlineState = observer(({ id }: { id: number }) =>
  DependencyContainer.get(DomainStoreTypes.Presence).isOnline(id) ? <Text style={styles.state}>online</Text> : null,
);

/** By account id. */
function useTypingPlayers(): ReadonlySet<number> {
  const whirraService = DependencyContainer.get(ServiceTypes.Whirra);
  const [typing, setTyping] = useState<ReadonlySet<number>>(new Set());
  useEffect(() => {
    // An identity for this listener: the same object must be given when unregistering, so each run
    // of the effect makes its own.
    const object = {};
    // Adds the sender, then keeps them only if the notice says they are typing. From {5}, a start
    // from 7 gives {5, 7}, and a stop from 5 then gives {7}. The new set makes React redraw, and
    // the updater form always works on the latest one.
    const onResponse = ({ uid, msg }: WhirraChatEvent) =>
      setTyping(ids => new Set([...ids, uid].filter(id => id !== uid || msg.is_typing === true)));
    whirraService.registeriChatListener({ object, type, onResponse });
    return () => whirraService.unregisteriChatListenerObject(object, type);
  }, [whirraService]);
  return typing;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1 },
  state: { ...debugMenuStyles.cellBodyText, width: undefined, color: NeutralColors.slate },
});
