import { playerOf } from './accounts';
import { troubledWay, type LineTrouble } from './lineTrouble';
import { clubFolk } from './clubs/clubFolk';
import { playerById, players, type Player } from './players';
import { memory, note, now, type Connection } from './service';

/** One device of a signed-in player on the realtime channel. */
export type Session = { readonly player: Player; readonly send: (line: string) => void };

/** The state of the realtime server. */
export const realtime = memory(() => ({
  connections: new Set<Connection>(),
  sessions: new Set<Session>(),
  /** By account id, whose presence the player follows. It lasts from session to session. */
  friends: new Map<number, Set<number>>(),
  /** By account id, who plays on a device that is not simulated. */
  guests: new Set([
    ...players.now.flatMap(({ plid, away }) => (away === 0 ? plid : [])),
    ...clubFolk.flatMap(({ id, away }) => (away === 0 ? playerById(id)!.plid : [])),
  ]),
  /** By account id, when somebody left, in milliseconds. */
  leftAt: new Map<number, number>(),
  /** By account id, for how many days somebody will have been away once they have left. */
  absences: new Map<number, number>(),
  isDown: false,
  begun: now(),
  sessionsAre: 'are opened' as SessionAnswer,
  linesMeet: 'arrive as sent' as LineTrouble,
  answersPings: true,
}));

type SessionAnswer = 'are opened' | 'are refused' | 'stay unanswered';
export const sessionAnswers: readonly SessionAnswer[] = ['are opened', 'are refused', 'stay unanswered'];

const sessionsOf = (plid: number) => [...realtime.now.sessions].filter(({ player }) => player.plid === plid);

export const isOnline = ({ plid }: Pick<Player, 'plid'>): boolean =>
  sessionsOf(plid).length > 0 || realtime.now.guests.has(plid);

const kHour = 3_600_000;
const kLapse = 100 * 24 * kHour;

/** In milliseconds. Players of old have not been here for months, and bots are always there. */
export function lastSeen(player: Pick<Player, 'id' | 'plid'>): number {
  if (isOnline(player) || player.id < 100) return now();
  const away = (playerById(player.id)?.away ?? 0) * 24 * kHour;
  const ago = away || (player.plid ? ((player.id * 37) % 60) * kHour + kHour : kLapse);
  return realtime.now.leftAt.get(player.plid) ?? realtime.now.begun - ago;
}

/** Days that will have passed when the player opens the app the next time. */
export const plannedAbsence = ({ plid }: Player): number => realtime.now.absences.get(plid) ?? 0;

export function leaveFor(player: Player, days: number): void {
  const { absences, leftAt } = realtime.now;
  absences.set(player.plid, days);
  if (!isOnline(player)) leftAt.set(player.plid, now() - days * 24 * kHour);
}

/** Somebody comes online or leaves, without a device here. */
export function setGuest(player: Player, isHere: boolean): void {
  const { guests } = realtime.now;
  const wasOnline = isOnline(player);
  if (isHere) guests.add(player.plid);
  else guests.delete(player.plid);
  if (isOnline(player) !== wasOnline) tellFriends(player, isHere);
}

/** Publishes a message to every device of a player: what the other services have to tell at once. */
export function publish(plid: number, type: string, message: object): void {
  for (const session of sessionsOf(plid)) session.send(`ipub type:${type} msg:${JSON.stringify(message)}`);
}

/** The player whom the token names has a session from now on; nothing where it names nobody. */
export function openSession(connection: Connection, token: string): Session | undefined {
  const player = playerOf({ headers: { authorization: token } });
  if (!player) return undefined;
  const deliver = (line: string) => {
    if (line !== 'pong') note('socket', `${player.name} ← ${line}`);
    connection.send(line);
  };
  const session = { player, send: troubledWay(() => realtime.now.linesMeet, deliver) };
  const wasOnline = isOnline(player);
  realtime.now.sessions.add(session);
  session.send(`session uid:${player.plid}`);
  tellWhoIsOnline(session, realtime.now.friends.get(player.plid) ?? []);
  if (!wasOnline) tellFriends(player, true);
  return session;
}

export function closeSession(session: Session): void {
  const { player } = session;
  if (!realtime.now.sessions.delete(session)) return;
  note('socket', `${player.name} leaves`);
  if (!isOnline(player)) tellFriends(player, false);
}

export function follow(session: Session, plids: readonly number[]): void {
  const { friends } = realtime.now;
  const { plid } = session.player;
  friends.set(plid, new Set([...(friends.get(plid) ?? []), ...plids]));
  tellWhoIsOnline(session, plids);
}

/** To every device of another player; the sender learns when there is none. */
export function chat(session: Session, to: number, message: string): void {
  const line = (sender: number, text: string) => `ichat private ${sender} ${encodeURIComponent(text)}`;
  const receivers = sessionsOf(to);
  for (const receiver of receivers) receiver.send(line(session.player.plid, message));
  if (receivers.length === 0) session.send(line(to, '[User is not online right now.]'));
}

function tellWhoIsOnline(session: Session, plids: Iterable<number>): void {
  const online = [...plids].filter(plid => isOnline({ plid }));
  if (online.length > 0) session.send(`pres uid:${online.join()} online:1`);
}

function tellFriends({ plid }: Player, isHere: boolean): void {
  const { absences, friends, leftAt, sessions } = realtime.now;
  if (isHere) absences.delete(plid);
  else leftAt.set(plid, now() - (absences.get(plid) ?? 0) * 24 * kHour);
  for (const { player, send } of sessions) {
    if (friends.get(player.plid)?.has(plid)) send(`pres uid:${plid} online:${isHere ? 1 : 0}`);
  }
}
