import { runInAction } from 'mobx';
import { AppInfoService } from '@/core/build/AppInfoService';
import { inject, ServiceTypes } from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';
import { isObject } from '@/core/utils/isObject';
import { jsonOrText } from '@/core/utils/jsonOrText';
import { extractResponseFromMessage, splitAtBlank } from './messageFields';
import { parseiChatMessage } from './parseiChatMessage';
import { WhirraCommand, WhirraCommandiChatType, WhirraCommandiPubType } from './WhirraCommand';
import { IWhirraiSysErrorCode } from './WhirraErrorCodes';
import {
  withoutListener,
  type WhirraMessageListener,
  type WhirraPresenceListener,
  type WhirraPublicationListener,
} from './WhirraListeners';

/** The native part's ear on the realtime channel: for the board and the games list. */
export interface RNWhirraBridge {
  processMessage(line: string): void;
}

const kTag = 'WhirraServiceInbound';

/** These are the board's own, and it hears them another way. */
const kNativeOnlyPrefix = 'wl|';

const isOneOf = (table: Readonly<Record<string, string>>, type: string): boolean => Object.values(table).includes(type);

/** What a session hears of itself. */
interface Session {
  /** `playerId` is missing when the server refuses the session. */
  processSession(playerId: string | undefined): void;
  handleInvalidToken(): void;
}

/** Reads what the server sends and hands it to those who registered for it, and to the native part. */
export class WhirraDispatcher {
  private presenceListeners: readonly WhirraPresenceListener[] = [];
  private ipubListeners: readonly WhirraPublicationListener[] = [];
  private iChatListeners: readonly WhirraMessageListener[] = [];

  constructor(
    private readonly session: Session,
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  /** Called after a gap. */
  get questions(): readonly WhirraPublicationListener['afterGap'][] {
    return this.ipubListeners.map(({ afterGap }) => afterGap);
  }

  readonly registerPresenceListener = (listener: WhirraPresenceListener): void => {
    this.presenceListeners = [...withoutListener(this.presenceListeners, listener), listener];
  };

  readonly unregisterPresenceListenerObject = (object: object): void => {
    this.presenceListeners = withoutListener(this.presenceListeners, { object });
  };

  readonly registeriPubListener = (listener: WhirraPublicationListener): void => {
    this.ipubListeners = [...withoutListener(this.ipubListeners, listener), listener];
  };

  readonly unregisteriPubListenerObject = (object: object, type: string): void => {
    this.ipubListeners = withoutListener(this.ipubListeners, { object, type });
  };

  readonly registeriChatListener = (listener: WhirraMessageListener): void => {
    this.iChatListeners = [...withoutListener(this.iChatListeners, listener), listener];
  };

  readonly unregisteriChatListenerObject = (object: object, type: string): void => {
    this.iChatListeners = withoutListener(this.iChatListeners, { object, type });
  };

  /** `receivedAt` tells which of two messages is the newer. */
  processMessage(line: string, receivedAt: number): void {
    const [command, args] = splitAtBlank(line);
    switch (command) {
      case WhirraCommand.session:
        return this.session.processSession(extractResponseFromMessage(args, 'uid').get('uid'));
      case WhirraCommand.pres:
        return this.processPres(args);
      case WhirraCommand.isys:
        return this.processiSys(args);
      case WhirraCommand.ipub:
        return this.processiPub(args, receivedAt);
      case WhirraCommand.ichat:
        return this.processiChat(args);
      case WhirraCommand.pong:
        return undefined;
      default:
        return this.loggingService.warn(kTag, `unsupported command ${command} with message: ${args}`);
    }
  }

  private processPres(args: string): void {
    const fields = extractResponseFromMessage(args, 'online');
    const uid = fields.get('uid');
    if (!uid) return;
    const isOnline = fields.get('online') === '1';
    this.loggingService.log(kTag, `user(s) ${uid} is_online=${isOnline}`);
    const ids = uid.split(',');
    for (const listener of this.presenceListeners) {
      runInAction(() => {
        for (const id of ids) {
          this.attempt('presence', () => listener.onPresenceChanged(Number(id), isOnline));
          this.forwardMessageToPlatform(`pres ${id} ${AppInfoService.appId()} ${isOnline ? 'on' : 'off'}`);
        }
      });
    }
  }

  private processiSys(args: string): void {
    const text = extractResponseFromMessage(args, 'error').get('error');
    const refusal = jsonOrText(text);
    if (!isObject(refusal)) return this.loggingService.error(kTag, `could not decode key error value: ${text}`);
    const { cmd, errorCode, errorMessage } = refusal;
    const error = new Error(String(errorMessage));
    error.name = `isys error: cmd: ${String(cmd)} code: ${String(errorCode)}`;
    this.loggingService.error(`WhirraService isys error ${String(errorCode)}`, error);
    if (Number(errorCode) === IWhirraiSysErrorCode.AuthenticationTokenIsInvalid) this.session.handleInvalidToken();
    return undefined;
  }

  private processiPub(args: string, receivedAt: number): void {
    const fields = extractResponseFromMessage(args, 'msg');
    const type = fields.get('type');
    const msg = fields.get('msg');
    if (!type) return this.loggingService.error(`${kTag} ipub message with no type`, 'received ipub with invalid type');

    let payload: Record<string, unknown> | undefined;
    if (isOneOf(WhirraCommandiPubType, type)) payload = this.decode(type, msg, receivedAt);
    else this.loggingService.warn(kTag, `unsupported ipub type ${type} with message: ${args}`);
    if (payload) this.dispatch(this.ipubListeners, type, payload);

    if (!this.shouldForwardiPubTypeToPlatform(type)) return undefined;
    if (type.startsWith(kNativeOnlyPrefix)) return this.forwardMessageToPlatform(args);
    const fromplid = payload ? payload.actor : null;
    const envelope = { appid: AppInfoService.masterAppId(), fromplid, msg, servicename: type };
    return this.forwardMessageToPlatform(`iovelle from:${type} msg:${JSON.stringify(envelope)}`);
  }

  private decode(type: string, msg: string | undefined, receivedAt: number): Record<string, unknown> | undefined {
    const payload = jsonOrText(msg);
    if (isObject(payload)) return Object.assign(payload, { whirraTimeStamp: receivedAt });
    // Its text may be one player's words to another.
    this.loggingService.error(`${kTag} could not decode ${type} ipub message`, `could not decode ipub type ${type}`);
    return undefined;
  }

  private processiChat(args: string): void {
    const event = parseiChatMessage(args, this.loggingService);
    if (event) this.forwardMessageToPlatform(`ichat private ${event.sender} ${encodeURI(event.text)}`);
    const msg = event?.msg;
    const type = isObject(msg) && msg.type;
    if (!event || !type) return this.loggingService.info(kTag, 'received ichat with invalid type');
    if (!isOneOf(WhirraCommandiChatType, String(type))) {
      return this.loggingService.warn(kTag, `unsupported ichat type ${String(type)} with message`);
    }
    return this.dispatch(this.iChatListeners, String(type), { msg, uid: Number(event.sender) });
  }

  private dispatch(listeners: readonly Partial<WhirraMessageListener>[], type: string, payload: object): void {
    for (const listener of listeners) {
      if (listener.type === type) this.attempt(type, () => listener.onResponse?.(payload as never));
    }
  }

  /** One listener's fault stops neither the others nor the lines to come. */
  private attempt(type: string, call: () => unknown): void {
    try {
      call();
    } catch (error) {
      this.loggingService.error(`${kTag} listener of ${type}`, error);
    }
  }

  private shouldForwardiPubTypeToPlatform(type: string): boolean {
    return type !== WhirraCommandiPubType.hubixPartyMessage;
  }

  private forwardMessageToPlatform(line: string): void {
    const bridge = nativeModule<RNWhirraBridge>('RNWhirraBridge');
    if (!bridge?.processMessage) return;
    this.loggingService.info(kTag, `forwarding v4 message: ${line}`);
    bridge.processMessage(line);
  }
}
