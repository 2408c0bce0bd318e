import { reaction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { isObject } from '@/core/utils/isObject';
import { SubscriptionId, type WebMessage, WebMessageFlowCommand } from './WebMessage';

const kEmitSubscriptionChangedKey = 'SubscriptionChanged:';

const readers: ReadonlyMap<string, () => unknown> = new Map([
  [SubscriptionId.UserCoin, () => DependencyContainer.get(DomainStoreTypes.Economy).coinBalance],
]);

const idsOf = ({ parameters }: WebMessage): string[] => {
  const ids = isObject(parameters) && Array.isArray(parameters.ids) ? (parameters.ids as unknown[]) : [];
  return [...new Set(ids.filter(id => typeof id === 'string'))];
};

/** Which pages want to hear of which values. Each value is watched once, however many pages there are. */
export class WebBridgeSubscription {
  private readonly webViewSubscriptionMapping = new Map<string, readonly string[]>();
  private readonly reactionMapping = new Map<string, () => void>();

  /** The event that carries the values for one web view: `{ id, type, value }`. */
  static getEmitSubscriptionKey(webViewId: string): string {
    return kEmitSubscriptionChangedKey + webViewId;
  }

  /** The page hears each value at once, also one that its web view has asked for before: it may have been reloaded. */
  addSubscription(message: WebMessage): void {
    const { webViewId } = message;
    const ids = idsOf(message);
    const known = this.webViewSubscriptionMapping.get(webViewId) ?? [];
    this.webViewSubscriptionMapping.set(webViewId, [...new Set([...known, ...ids])]);
    for (const id of ids) {
      const read = readers.get(id);
      if (!read) continue;
      this.watch(id, read);
      this.push(webViewId, id, read());
    }
  }

  removeSubscription(webViewId: string): void {
    const ids = this.webViewSubscriptionMapping.get(webViewId) ?? [];
    this.webViewSubscriptionMapping.delete(webViewId);
    const wanted = new Set([...this.webViewSubscriptionMapping.values()].flat());
    for (const id of ids.filter(each => !wanted.has(each))) {
      this.reactionMapping.get(id)?.();
      this.reactionMapping.delete(id);
    }
  }

  private watch(id: string, read: () => unknown): void {
    if (this.reactionMapping.has(id)) return;
    const pushToAll = (value: unknown) => {
      for (const [webViewId, ids] of this.webViewSubscriptionMapping) {
        if (ids.includes(id)) this.push(webViewId, id, value);
      }
    };
    this.reactionMapping.set(id, reaction(read, pushToAll, { name: `WebBridgeSubscription.${id}` }));
  }

  private push(webViewId: string, id: string, value: unknown): void {
    const event = WebBridgeSubscription.getEmitSubscriptionKey(webViewId);
    const payload = { id, type: WebMessageFlowCommand.Subscribe, value };
    DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(event, payload);
  }
}
