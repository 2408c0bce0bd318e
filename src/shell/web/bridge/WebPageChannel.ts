import { isAndroid } from '@/core/build/isAndroid';
import { isSecureAddress } from '@/core/build/isSecureAddress';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { originOf } from '@/core/utils/addresses';
import { uniqueId } from '@/core/utils/identifiers';
import { isObject } from '@/core/utils/isObject';
import { WebBridgeSubscription } from './WebBridgeSubscription';
import { kWebBridgeStoreLogTag, WebMessageType, type WebMessage, type WebMessageReply } from './WebMessage';

/** A message as the web view reports it: a text, and the document that has sent it. */
interface ReceivedText {
  readonly data: string;
  readonly url: string;
}

/** The web view at the other end. */
interface BridgedView {
  /** Hands a text to the view's document. */
  post(text: string): void;
  /** Hears what a trusted page says of itself. */
  onFlow(command: unknown): void;
}

/** Only listed origins, and only encrypted ones. */
const isTrusted = (origin: string): boolean => {
  const origins: readonly unknown[] = DependencyContainer.get(DomainStoreTypes.Config).getValue('WebBridgeOrigins');
  return origins.includes(origin) && isSecureAddress(origin);
};

const parse = (text: string): object | undefined => {
  try {
    const message: unknown = JSON.parse(text);
    return isObject(message) ? message : undefined;
  } catch {
    return undefined;
  }
};

/** A page would wait for ever for an answer that cannot be written. */
const textOf = (reply: WebMessageReply): string => {
  try {
    return JSON.stringify(reply);
  } catch {
    return JSON.stringify({ message: reply.message, success: false });
  }
};

/**
 * What passes between one web view and the app. A web view can be led anywhere: each message must come from the view's
 * own document, not from a frame inside it, and from a trusted origin; each answer goes to that origin or to nobody.
 */
export class WebPageChannel {
  private readonly webViewId = uniqueId();
  private readonly event = WebBridgeSubscription.getEmitSubscriptionKey(this.webViewId);
  /** The origin of the document that the view shows. */
  private origin: string | undefined;

  private view: BridgedView | undefined;

  open(view: BridgedView): void {
    this.view = view;
    DependencyContainer.get(ServiceTypes.EventEmitter).addListener(this.event, this.push);
  }

  close(): void {
    this.view = undefined;
    DependencyContainer.get(ServiceTypes.EventEmitter).removeListener(this.event, this.push);
    this.store.onUnsubscribe(this.webViewId);
  }

  /** The view tells where it is with each of its events. */
  noteLocation(url: string): void {
    const origin = originOf(url);
    if (origin === this.origin) return;
    this.origin = origin;
    this.store.onUnsubscribe(this.webViewId);
  }

  async receive({ data, url }: ReceivedText): Promise<void> {
    const origin = this.senderOf(url);
    const content = origin && parse(data);
    if (!content) return;
    const message: WebMessage = { ...content, webViewId: this.webViewId };
    const answer = textOf(await this.store.onMessage(message));
    // The view may show another page by now.
    if (origin === this.origin) this.view?.post(answer);
    if (message.type === WebMessageType.Flow) this.view?.onFlow(message.command);
  }

  private get store() {
    return DependencyContainer.get(DomainStoreTypes.WebBridge);
  }

  private senderOf(url: string): string | undefined {
    const origin = originOf(url);
    // Old engines of Android name the page around a frame in place of the frame, and with its path.
    const isExact = !isAndroid() || url === origin;
    if (origin && origin === this.origin && isExact && isTrusted(origin)) return origin;
    const message = `A page that may not speak with the app has tried to: ${origin ?? 'unknown'}`;
    DependencyContainer.get(ServiceTypes.Logging).warn(kWebBridgeStoreLogTag, message);
    return undefined;
  }

  /** Only to a trusted page: with the page its subscriptions go too. */
  private readonly push = (payload: unknown): void => this.view?.post(JSON.stringify(payload));
}
