import { action, compareStructural, computed, observable, when, type IComputedValue } from 'mobx';
import { DependencyContainer } from '../container/DependencyContainer';
import type { Token } from '../container/Token';
import type { LoggingService } from '../logging/LoggingService';
import type { Json } from '../model/mapping';
import type { LocalStorageService } from '../storage/LocalStorageService';
import { isClientDataBlobProducer, type ClientDataBlobProducer } from './ClientDataBlobProducer';
import { kRemoteStorageKeys } from './kRemoteStorageKeys';
import type { RemoteStorageBlobModel } from './RemoteStorageBlobModel';
import { withLocalChanges } from './withLocalChanges';

/** The document as the stores of this device have it: gathers their parts, and hands them the parts that come. */
export class BlobParts {
  /** By token. A store is here once it has been restored: what it holds before that are defaults. */
  private readonly iBlobComputeds = observable.map<string, IComputedValue<unknown>>({}, { deep: false });
  private hasOwner = false;

  constructor(
    private readonly blob: () => RemoteStorageBlobModel,
    private readonly localStorageService: LocalStorageService,
    private readonly loggingService: LoggingService,
  ) {}

  /** Some stores are bound only after the first screen, some start only after the first fetch: each joins in its own time. */
  gather(): void {
    for (const key of kRemoteStorageKeys) {
      const name = `[RemoteStorageStore] setProducer: ${key}`;
      const isReady = () => this.find(key) !== undefined && this.localStorageService.isRestored(key);
      when(isReady, () => this.add(this.find(key)!), { name });
    }
  }

  /** With the parts of stores that this version of the app does not have, or that are still to start. */
  @computed get document(): Readonly<Json> {
    const { agreed, waiting } = this.blob();
    return { ...agreed, ...this.parts, ...waiting };
  }

  get hasChanges(): boolean {
    return !compareStructural(this.document, this.blob().document);
  }

  /** A player finds the stores as they are now: of what was never saved, only changes from here on are worth it. */
  begin(): void {
    this.hasOwner = true;
    const { document } = this.blob();
    const unsaved = Object.entries(this.parts).filter(([key]) => !(key in document));
    if (unsaved.length > 0) this.blob().agree(Object.fromEntries(unsaved));
  }

  end(): void {
    this.hasOwner = false;
  }

  @action merge(document: Readonly<Json>): void {
    for (const [key, part] of Object.entries(document)) {
      if (this.blob().has(key, part)) continue;
      this.blob().receive(key, part);
      this.handOver(key);
    }
  }

  private get parts(): Readonly<Json> {
    const parts = Array.from(this.iBlobComputeds, ([key, part]) => [key, part.get()]);
    return Object.fromEntries(parts.filter(([, part]) => part !== undefined));
  }

  @action private add(producer: ClientDataBlobProducer): void {
    const { name } = producer;
    this.iBlobComputeds.set(
      name,
      computed(() => this.partOf(producer)),
    );
    // Its defaults would count as this device's latest changes.
    if (this.localStorageService.isDamaged(name)) this.blob().giveAgain(name);
    if (name in this.blob().waiting) this.handOver(name);
    else if (this.hasOwner) this.begin();
  }

  /** As the server will give it back. A store that fails leaves its part as it was. */
  private partOf(producer: ClientDataBlobProducer): unknown {
    try {
      return JSON.parse(JSON.stringify(producer.buildLocalData())) as unknown;
    } catch (error) {
      this.loggingService.error(`RemoteStorageStore buildLocalData(${producer.name})`, error);
      return undefined;
    }
  }

  /** The part waits until the store has taken it, which may be later; a store that refuses it keeps its own. */
  private handOver(key: string): void {
    const blob = this.blob();
    const part = blob.waiting[key];
    const producer = this.localStorageService.isRestored(key) && this.find(key);
    if (!producer) return;
    const known = [blob.agreed, blob.unconfirmed].flatMap(parts => (parts && key in parts ? [parts[key]] : []));
    const settle = () => blob.settle(key, part);
    const fail = (error: unknown) => {
      this.loggingService.error(`RemoteStorageStore mergeStorageBlobWithLocal(${key})`, error);
      settle();
    };
    try {
      const local = this.iBlobComputeds.get(key)?.get();
      const merging = producer.mergeStorageBlobWithLocal(withLocalChanges(part, local, known) as Json);
      if (merging instanceof Promise) merging.then(settle, fail);
      else settle();
    } catch (error) {
      fail(error);
    }
  }

  private find(key: string): ClientDataBlobProducer | undefined {
    const store = DependencyContainer.find(key as Token<unknown>);
    return isClientDataBlobProducer(store) ? store : undefined;
  }
}
