import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { isObject } from '@/core/utils/isObject';
import { WebBridgeSubscription } from './WebBridgeSubscription';
import {
  kWebBridgeStoreLogTag,
  WebMessageFlowCommand,
  WebMessageType,
  type WebMessage,
  type WebMessageReply,
} from './WebMessage';

/** Answers the game's own web pages. It does not check the sender: `WebPageChannel` lets only those pages through. */
export class WebBridgeStore extends InjectableBase {
  private readonly subscription = new WebBridgeSubscription();

  constructor(private readonly loggingService = inject(ServiceTypes.Logging)) {
    super(DomainStoreTypes.WebBridge);
    this.awaitDependenciesAndInit();
  }

  /** Never fails: a page that gets no answer would wait for ever. */
  async onMessage(message: WebMessage): Promise<WebMessageReply> {
    if (message.type === WebMessageType.Flow) return { message, success: this.handleMessageCommandFlow(message) };
    if (message.type === WebMessageType.Request) return this.handleMessageCommandRequest(message);
    const reply = { message, success: false };
    this.loggingService.info(kWebBridgeStoreLogTag, 'onMessage: ', reply);
    return reply;
  }

  onSubscribe(message: WebMessage): void {
    this.subscription.addSubscription(message);
  }

  onUnsubscribe(webViewId: string): void {
    this.subscription.removeSubscription(webViewId);
  }

  /** Closing and loading are the business of the page's frame. */
  private handleMessageCommandFlow(message: WebMessage): boolean {
    const { Close, LoadComplete, Subscribe } = WebMessageFlowCommand;
    if (message.command === Subscribe) this.onSubscribe(message);
    return [Close, LoadComplete, Subscribe].some(known => known === message.command);
  }

  private async handleMessageCommandRequest(message: WebMessage): Promise<WebMessageReply> {
    try {
      const { requestCommands } = await import('./requestCommands');
      const command = requestCommands.get(message.command);
      if (!command) return { message, success: false };
      const data = await command.run(isObject(message.parameters) ? message.parameters : {});
      return { data, message, success: command.hasSucceeded?.(data) ?? true };
    } catch (error) {
      this.loggingService.warn(`${kWebBridgeStoreLogTag} ${String(message.command)}`, error);
      return { message, success: false };
    }
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    WebBridgeStore: WebBridgeStore;
  }
}
