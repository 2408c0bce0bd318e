import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { DebugMenuCell } from '@/debug/menu/DebugMenuCell';
import { WhirraCommandiChatType } from '@/net/realtime/WhirraCommand';
import type { WhirraChatEvent } from '@/net/realtime/WhirraListeners';
import { useDependency } from '@/ui/hooks/useDependency';

/** The account ids of everybody in the developers' world. */
const kPlayers = [9101, 9102, 9103, 9104, 9105, 9106, 9107];
const kTypingTime = 3 * kSecondInMillis;
const type = WhirraCommandiChatType.user_is_typing;

type Ids = ReadonlySet<number>;

/** Each session begins by telling who is online. */
export const PlayersOnline = observer(function PlayersOnline() {
  const { hasSession } = useDependency(ServiceTypes.Whirra);
  return hasSession ? <OtherPlayers /> : <DebugMenuCell body="The realtime channel is closed." />;
});

/** Whoever is pressed gets a typing notice. */
const OtherPlayers = observer(function OtherPlayers() {
  const whirraService = useDependency(ServiceTypes.Whirra);
  const { loggedInUser } = useDependency(DomainStoreTypes.User);
  const names = useNames();
  const { online, typing } = useNotices();
  const send = (uid: number, is_typing: boolean) => whirraService.oChatMessage({ uid, msg: { type, is_typing } });
  const typeTo = (uid: number) => {
    void send(uid, true);
    setTimeout(() => void send(uid, false), kTypingTime);
  };
  return kPlayers
    .filter(id => id !== loggedInUser?.vantrel_account_id)
    .map(id => (
      <DebugMenuCell
        key={id}
        title={names[id] ?? String(id)}
        body={typing.has(id) ? 'is typing…' : online.has(id) ? 'online' : 'away'}
        onPress={() => typeTo(id)}
      />
    ));
});

const changed = (ids: Ids, id: number, isIn: boolean): Ids =>
  new Set([...ids, id].filter(other => isIn || other !== id));

function useNotices() {
  const whirraService = useDependency(ServiceTypes.Whirra);
  const [online, setOnline] = useState<Ids>(new Set());
  const [typing, setTyping] = useState<Ids>(new Set());
  useEffect(() => {
    const object = {};
    const onPresenceChanged = (id: number, isOnline: boolean) => setOnline(ids => changed(ids, id, isOnline));
    const onResponse = ({ uid, msg }: WhirraChatEvent) => setTyping(ids => changed(ids, uid, msg.is_typing === true));
    whirraService.registerPresenceListener({ object, onPresenceChanged });
    whirraService.registeriChatListener({ object, type, onResponse });
    void whirraService.addFriends(kPlayers);
    return () => {
      whirraService.unregisterPresenceListenerObject(object);
      whirraService.unregisteriChatListenerObject(object, type);
    };
  }, [whirraService]);
  return { online, typing };
}

function useNames(): Readonly<Record<string, string>> {
  const networkAccountService = useDependency(ServiceTypes.NetworkAccount);
  const loggingService = useDependency(ServiceTypes.Logging);
  const [names, setNames] = useState({});
  useEffect(() => {
    networkAccountService
      .fetchProfiles({ fields: ['username'], plids: kPlayers })
      .then(answer => {
        const profiles = Object.entries(answer?.profiles ?? {});
        setNames(Object.fromEntries(profiles.map(([id, { username }]) => [id, username])));
      })
      .catch((error: unknown) => loggingService.warn('PlayersOnline useNames', error));
  }, [networkAccountService, loggingService]);
  return names;
}
