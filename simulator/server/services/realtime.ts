/*
 * Speaks the line protocol of the realtime socket. A connection is registered, and each of its
 * lines is split into a command and its arguments; `session` has to succeed before any other
 * command is heard. Connections, sessions and the troubles set on the panel all lie in
 * `realtime.now`, which is read anew for each line, so a switch also affects sockets that are
 * already open.
 */
import { IWhirraiSysErrorCode as ErrorCode } from '@/net/realtime/WhirraErrorCodes';
import { lineTroubles } from '../lineTrouble';
import { chat, closeSession, follow, openSession, realtime, sessionAnswers, type Session } from '../realtime';
import { action, choice, note, service, toggle, type Connection } from '../service';

/**
 * The session is absent until `begin` has opened one.
 */
type Client = { readonly connection: Connection; session?: Session | undefined };

function refuse({ connection }: Client, cmd: string, errorCode: ErrorCode): void {
  // The message is the name of the code, read back from the enum by its number.
  const error = { cmd, errorCode, errorMessage: ErrorCode[errorCode] };
  connection.send(`isys error:${JSON.stringify(error)}`);
}

function begin(client: Client, fields: string): void {
  // Token and client id may be empty in the pattern, so that each can be refused with its own
  // code. A line that does not fit at all leaves both undefined and is answered as a missing
  // token.
  const [, token, clientId] = /^access_token:(\S*) cid:(\S*) hide:false notif:true$/.exec(fields) ?? [];
  if (client.session) return refuse(client, 'session', ErrorCode.SessionAlreadyEstablished);
  if (!token) return refuse(client, 'session', ErrorCode.MissingAccessToken);
  if (!clientId) return refuse(client, 'session', ErrorCode.MissingClientId);
  const { sessionsAre } = realtime.now;
  if (sessionsAre === 'stay unanswered') return undefined;
  if (sessionsAre === 'are opened') client.session = openSession(client.connection, token);
  // Reached without a session when the panel wants none opened or `openSession` gave none: the
  // device then gets an empty uid.
  if (!client.session) client.connection.send('session uid:');
  return undefined;
}

/** What a session's device may ask for. */
const commands: Readonly<Record<string, (session: Session, args: string) => unknown>> = {
  ping: ({ send }) => realtime.now.answersPings && send('pong'),
  friendlist: (session, args) => follow(session, args.replace('add:', '').split(',').map(Number)),
  ochat(session, args) {
    const [, to, message] = /^to:(\d+) msg:(\{.*\})$/.exec(args) ?? [];
    if (to && message) chat(session, Number(to), message);
    else note('socket', `${session.player.name} → ochat that makes no sense: ${args}`);
  },
};

function answer(client: Client, line: string): void {
  // '5 ping' gives the command 'ping' and empty arguments. A line of another form gives an empty
  // command, which is noted but runs nothing.
  const [, command = '', args = ''] = /^5 (\w+) ?(.*)$/.exec(line) ?? [];
  if (command === 'session') return begin(client, args);
  const { session } = client;
  // After a new start nobody knows it any more.
  if (!session || !realtime.now.sessions.has(session)) return client.connection.cut();
  if (command !== 'ping') note('socket', `${session.player.name} → ${command} ${args}`);
  commands[command]?.(session, args);
  return undefined;
}

function accept(connection: Connection): void {
  const client: Client = { connection };
  const { connections, isDown } = realtime.now;
  // Cut before it is registered, so there is nothing to tidy up afterwards.
  if (isDown) return connection.cut();
  connections.add(connection);
  connection.onMessage(line => answer(client, line));
  connection.onClose(() => {
    connections.delete(connection);
    if (client.session) closeSession(client.session);
  });
}

/**
 * Closing removes a connection from this very set, which a set allows while it is being walked
 * through.
 */
const dropEverybody = () => realtime.now.connections.forEach(connection => connection.cut());

export default service({
  title: 'Realtime',
  sockets: { realtime: accept },
  switches: {
    Down: toggle(
      () => realtime.now.isDown,
      isDown => {
        // Set before anybody is dropped, so that devices which come back at once are turned away
        // by `accept`.
        realtime.now.isDown = isDown;
        if (isDown) dropEverybody();
      },
    ),
    Sessions: choice(
      sessionAnswers,
      () => realtime.now.sessionsAre,
      answered => (realtime.now.sessionsAre = answered),
    ),
    Lines: choice(
      lineTroubles,
      () => realtime.now.linesMeet,
      trouble => (realtime.now.linesMeet = trouble),
    ),
    'Pings are answered': toggle(
      () => realtime.now.answersPings,
      answersPings => (realtime.now.answersPings = answersPings),
    ),
    'Drop everybody': action(dropEverybody),
  },
});
