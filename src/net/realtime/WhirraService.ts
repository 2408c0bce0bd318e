import { action, observable, observableRef, when } from 'mobx';
import { AppInfoService } from '@/core/build/AppInfoService';
import { isSecureAddress } from '@/core/build/isSecureAddress';
import { inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kHourInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { Heartbeat } from './Heartbeat';
import { splitAtBlank } from './messageFields';
import { MissedMessages } from './MissedMessages';
import { WhirraCommand } from './WhirraCommand';
import { WhirraDispatcher } from './WhirraDispatcher';
import { IWhirraWebSocketClosedErrorCode } from './WhirraErrorCodes';
import type { WhirraChatEvent } from './WhirraListeners';

export enum WhirraConnectionStatus {
  Disconnected = 'Disconnected',
  /** From the first step until the server has opened a session. */
  Connecting = 'Connecting',
  Connected = 'Connected',
  Disconnecting = 'Disconnecting',
}

/** How the realtime channel behaves, as the remote configuration says. Changes apply from the next connection on. */
export interface WhirraFlavor {
  /** The whole address of the server. */
  readonly hostname: string;
  /** Seconds between two signs of life. */
  readonly pingTimeInterval: number;
  /** The n-th attempt to reconnect waits this many seconds to the power of n, or a little less. */
  readonly reconnectDelay: number;
  readonly maxReconnectAttempts: number;
}

const { Disconnected, Connecting, Connected, Disconnecting } = WhirraConnectionStatus;

/** How long a socket may take to open a session, and how long to close. */
const kPatience = 15 * kSecondInMillis;

/** Everybody loses a server at the same moment, but not everybody should return at the same one. */
const withJitter = (delay: number): number => delay * (0.5 + Math.random() / 2);

const chatLine = ({ uid, msg }: WhirraChatEvent): string =>
  `5 ${WhirraCommand.ochat} to:${uid} msg:${JSON.stringify(msg)}`;

const expectedCloseCodes: readonly number[] = [
  0,
  IWhirraWebSocketClosedErrorCode.NormalClosure,
  IWhirraWebSocketClosedErrorCode.GoingAway,
];
const expectedErrors =
  /^(client is null|The operation couldn’t be completed|failed to connect to)|error during system call/;

/**
 * The realtime channel: one web socket at most, with a session on it for the player. After a loss it returns by itself,
 * with growing pauses; `WhirraStore` says when it may be open at all.
 */
export class WhirraService {
  @observableRef accessor flavor: WhirraFlavor | undefined;
  @observable accessor connectionStatus: WhirraConnectionStatus = Disconnected;
  @observableRef private accessor ws: WebSocket | undefined;
  @observableRef private accessor reconnectTimeout: ReturnType<typeof setTimeout> | undefined;
  /** All attempts are used up, or a developer has ended the session. */
  @observable private accessor isResting = false;
  /** Not tried again until the player, or the network, has been away. */
  @observable private accessor refusedToken: string | null = null;

  private accessToken: string | null = null;
  private intentionallyDisconnected = false;
  private reconnectAttempts = 0;
  private readonly heartbeat = new Heartbeat(
    () => this.send(`5 ${WhirraCommand.ping}`),
    () => this.giveUpSocket(),
  );
  private patience: ReturnType<typeof setTimeout> | undefined;

  private readonly dispatcher = new WhirraDispatcher(this);
  private readonly missedMessages = new MissedMessages(() => this.dispatcher.questions);

  constructor(private readonly loggingService = inject(ServiceTypes.Logging)) {}

  readonly registerPresenceListener = this.dispatcher.registerPresenceListener;
  readonly unregisterPresenceListenerObject = this.dispatcher.unregisterPresenceListenerObject;
  /** For messages that the server publishes; their types are in `WhirraCommandiPubType`. */
  readonly registeriPubListener = this.dispatcher.registeriPubListener;
  readonly unregisteriPubListenerObject = this.dispatcher.unregisteriPubListenerObject;
  /** For messages from player to player; their types are in `WhirraCommandiChatType`. */
  readonly registeriChatListener = this.dispatcher.registeriChatListener;
  readonly unregisteriChatListenerObject = this.dispatcher.unregisteriChatListenerObject;

  get hasSession(): boolean {
    return this.connectionStatus === Connected;
  }

  /** False while a socket is there, or comes back by itself, and after a refusal. */
  canConnect(accessToken: string | null): boolean {
    return !this.ws && !this.reconnectTimeout && !this.isResting && accessToken !== this.refusedToken;
  }

  connect(accessToken: string | null): void {
    if (!accessToken || !this.canConnect(accessToken)) return;
    const socket = this.openSocket();
    if (!socket) return;
    this.listen(socket, accessToken);
    this.hold(socket, accessToken);
  }

  /** The player is here, and learns soon what has happened meanwhile: with the line, or without it. */
  awaitLine(): void {
    this.missedMessages.awaitLine();
  }

  /** Closes the socket for good, and forgets all attempts and refusals. The next connection begins without them. */
  @action disconnect(): void {
    this.missedMessages.stop();
    clearTimeout(this.reconnectTimeout);
    this.reconnectTimeout = undefined;
    this.reconnectAttempts = 0;
    this.isResting = false;
    this.refusedToken = null;
    this.closeSocket();
  }

  /** For developers: ends the session until they ask for it again. */
  @action toggleSession(): void {
    const { hasSession } = this;
    if (hasSession) this.disconnect();
    this.isResting = hasSession;
  }

  /**
   * Tells the server which players' presence to report, by account id. Resolves when that is sent, and also when the
   * player has signed out meanwhile.
   */
  async addFriends(ids: readonly number[]): Promise<void> {
    if (ids.length === 0) return;
    await this.sendInSession(`5 ${WhirraCommand.friendlist} add:${ids.join()}`, 'AddingFriends');
  }

  /** Sends a message to another player. Resolves when it is sent, and also when the player has signed out meanwhile. */
  async oChatMessage(event: WhirraChatEvent): Promise<void> {
    await this.sendInSession(chatLine(event), 'SendingOChat');
  }

  /** For a message that means nothing later: without a session it is dropped. */
  oChatMessageNow(event: WhirraChatEvent): void {
    if (this.hasSession) this.send(chatLine(event));
  }

  @action forgetPlayer(): void {
    this.disconnect();
    this.accessToken = null;
  }

  processSession(playerId: string | undefined): void {
    // A line may still arrive on a socket that is closing.
    if (this.connectionStatus === Disconnecting) return;
    this.loggingService.log('WhirraServiceInbound', `user ${playerId} connected=${Boolean(playerId)}`);
    if (!playerId) {
      this.forgetToken();
      return this.closeSocket();
    }
    if (!this.hasSession) this.missedMessages.catchUp();
    this.setConnectionStatus(Connected);
    this.reconnectAttempts = 0;
    this.heartbeat.start(this.flavor!.pingTimeInterval);
  }

  /** A session that holds lasts as long as its socket. */
  handleInvalidToken(): void {
    this.forgetToken();
    if (!this.hasSession) this.closeSocket();
  }

  @action private forgetToken(): void {
    // `disconnect` has forgotten all refusals. This late one is forgotten, too.
    if (this.connectionStatus === Disconnecting) return;
    this.refusedToken = this.accessToken ?? this.refusedToken;
    this.accessToken = null;
  }

  @action private closeSocket(): void {
    if (this.connectionStatus === Disconnected || this.connectionStatus === Disconnecting) return;
    this.setConnectionStatus(Disconnecting);
    this.intentionallyDisconnected = true;
    this.ws?.close();
  }

  private openSocket(): WebSocket | undefined {
    const { hostname } = this.flavor ?? {};
    try {
      // The player's token goes there.
      if (!isSecureAddress(hostname)) throw new Error('The address is not secure');
      return new WebSocket(hostname);
    } catch (error) {
      this.loggingService.error('WhirraService connect', error);
      return undefined;
    }
  }

  /** What a socket says that has been given up or replaced is of no interest. */
  private listen(socket: WebSocket, accessToken: string): void {
    const whileHeld =
      <Given>(handle: (event: Given) => void) =>
      (event: Given) => {
        if (this.ws === socket) handle(event);
      };
    socket.onopen = whileHeld(() => this.sendSession(accessToken));
    socket.onmessage = whileHeld(({ data, timeStamp }: MessageEvent<string>) => {
      this.heartbeat.hear(splitAtBlank(data)[0] === WhirraCommand.pong);
      this.loggingService.log('WhirraServiceInbound', `Message: ${data}`);
      this.dispatcher.processMessage(data, timeStamp);
    });
    socket.onerror = whileHeld(event => this.logError((event as { message?: string }).message));
    socket.onclose = whileHeld(({ code, reason }: CloseEvent) => this.handleClose(code, reason));
  }

  @action private hold(socket: WebSocket, accessToken: string): void {
    this.ws = socket;
    this.accessToken = accessToken;
    this.setConnectionStatus(Connecting);
  }

  private sendSession(accessToken: string): void {
    const line = (token: string) =>
      `5 ${WhirraCommand.session} access_token:${token} cid:${AppInfoService.clientId()} hide:false notif:true`;
    this.send(line(accessToken), line(''));
  }

  /** `shown` is what the log may hold of it. */
  private send(line: string, shown = line): void {
    this.loggingService.log('WhirraServiceOutbound', `sending: ${shown}`);
    this.ws?.send(line);
  }

  /** Waits for a session, through any number of losses, unless the player leaves. */
  private async sendInSession(line: string, purpose: string): Promise<void> {
    const isSamePlayer = samePlayer();
    const name = `WhirraService.whenHasSession${purpose}`;
    await when(() => this.hasSession || !isSamePlayer(), { name });
    if (isSamePlayer()) this.send(line);
  }

  @action private setConnectionStatus(status: WhirraConnectionStatus): void {
    this.connectionStatus = status;
    clearTimeout(this.patience);
    const isPassing = status === Connecting || status === Disconnecting;
    this.patience = isPassing ? setTimeout(this.giveUpSocket, kPatience) : undefined;
  }

  /** A dead line neither answers nor closes. */
  private readonly giveUpSocket = (): void => {
    const { ws } = this;
    this.handleClose(0, 'no answer');
    ws?.close();
  };

  private handleClose(code: number, reason: string): void {
    const { intentionallyDisconnected } = this;
    this.cleanup();
    if (intentionallyDisconnected) return;
    if (!code || expectedCloseCodes.includes(code)) {
      this.loggingService.leaveBreadcrumb('WhirraService onclose', { code });
    } else {
      this.loggingService.error(`WhirraService onclose code ${code}`, `closed websocket with reason: ${reason}`);
    }
    this.reconnect();
  }

  @action private cleanup(): void {
    this.heartbeat.stop();
    this.ws = undefined;
    this.intentionallyDisconnected = false;
    this.setConnectionStatus(Disconnected);
  }

  @action private reconnect(): void {
    if (!this.accessToken || !this.flavor) return;
    const { maxReconnectAttempts, reconnectDelay } = this.flavor;
    this.isResting = this.reconnectAttempts >= maxReconnectAttempts;
    if (this.isResting) return;
    this.reconnectAttempts += 1;
    const delay = Math.min(reconnectDelay ** this.reconnectAttempts * kSecondInMillis, kHourInMillis);
    this.reconnectTimeout = setTimeout(this.handleReconnect, withJitter(delay));
  }

  private readonly handleReconnect = action((): void => {
    this.reconnectTimeout = undefined;
    this.connect(this.accessToken);
  });

  /** The close that follows an error does the rest. */
  private logError(message: string | undefined): void {
    if (!message) return;
    if (expectedErrors.test(message)) this.loggingService.leaveBreadcrumb('WhirraService onerror', { message });
    else this.loggingService.error('WhirraService onerror', message);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    WhirraService: WhirraService;
  }
}
