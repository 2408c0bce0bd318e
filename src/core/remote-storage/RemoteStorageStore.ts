import { compareStructural, observable, observableRef, reaction, runInAction } from 'mobx';
import { DomainStoreTypes } from '../container/DomainStoreTypes';
import { inject } from '../container/inject';
import { InjectableBase } from '../container/InjectableBase';
import { ServiceTypes } from '../container/ServiceTypes';
import { AppLifeCycleEvent } from '../events/AppLifeCycleEvent';
import { CatchUp } from '../life-cycle/CatchUp';
import { insist } from '../life-cycle/insist';
import { object, serialisable } from '../model';
import { kHourInMillis, kSecondInMillis } from '../time/TimeConstants';
import { comesTrue } from '../utils/comesTrue';
import { isObject } from '../utils/isObject';
import { jsonOrText } from '../utils/jsonOrText';
import { BlobParts } from './BlobParts';
import { RemoteStorageBlobModel } from './RemoteStorageBlobModel';
import type { PrivateBlobResult, RemoteStorageReply } from './RemoteStorageService';
import { RemoteStorageStatusCodes } from './RemoteStorageStatusCodes';

export const RemoteStorageBlobs = { ClientData: 'ClientData' } as const;

const { Success, NotModified, Failure } = RemoteStorageStatusCodes;
const expectedCodes: readonly string[] = [Success, NotModified, Failure];

/** Changes within this time are saved together. */
const kSaveDelay = 5 * kSecondInMillis;
/** How long something that players should see once, on whichever device, waits for the others' state. */
const kPatience = 5 * kSecondInMillis;
const kMaxLength = 1_000_000;
/** How often a save may lose against other devices before it waits for another occasion. */
const kMaxRaces = 5;

/** The player whose document is exchanged. Each sign-in makes another object. */
type Owner = {
  readonly userId: string;
  /** The version of the document that this device could not read, and when it came first. */
  unreadable?: { readonly cas: string | undefined; readonly since: number };
};

interface Exchange {
  readonly isFetchDue?: boolean;
  /** Save also where nothing has changed. */
  readonly force?: boolean;
}

/**
 * Keeps a part of many stores' state with the player, on every device: one document, which the stores build and merge.
 * At launch and on each return it is fetched. Changes are saved some seconds later, and merged first where another
 * device was faster.
 */
export class RemoteStorageStore extends InjectableBase {
  @serialisable(object(RemoteStorageBlobModel)) @observableRef accessor clientData = new RemoteStorageBlobModel();
  /** The stores have what other devices have saved of this player, or it can't be read. Nobody waits for it without an end. */
  @observable accessor isFirstFetchComplete = false;
  @observable accessor isSyncInProgress = false;
  @observable private accessor needsSync = false;

  readonly catchUp = new CatchUp(() => this.syncBlob());
  private readonly parts: BlobParts;
  private owner: Owner | undefined;
  private lastExchange: Promise<void> = Promise.resolve();

  constructor(
    private readonly appLifeCycleStore = inject(DomainStoreTypes.AppLifeCycle),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly remoteStorageService = inject(ServiceTypes.RemoteStorage),
  ) {
    super(DomainStoreTypes.RemoteStorage);
    this.parts = new BlobParts(() => this.clientData, localStorageService, loggingService);
    this.awaitDependenciesAndInit([configStore, connectivityStore, loginStore, localStorageService]);
  }

  override async init(): Promise<void> {
    // Otherwise it may name parts as agreed that their stores have lost, and the server's would be written over.
    await this.localStorageService.hydrate(this.name, this, null, { writtenLast: true });
    this.parts.gather();
    this.eventEmitterService.addListener(AppLifeCycleEvent.WarmLaunch, this.requestSync);
    this.loginStore.beforeSignOut.add(this.saveBeforeSignOut);
    this.follow('accountId', () => this.accountId, this.handlePlayer);
    reaction(
      () => this.needsSync && this.canExchange,
      isTime => isTime && void this.syncBlob(),
      { name: '[RemoteStorageStore] fetchBlob' },
    );
    reaction(
      () => [this.parts.document, this.canExchange],
      () => this.canExchange && this.isSaveDue && void this.saveBlob(),
      { name: '[RemoteStorageStore] saveBlob', delay: kSaveDelay, equals: compareStructural },
    );
  }

  override forgetPlayer(): void {
    this.isFirstFetchComplete = false;
    this.needsSync = false;
    this.catchUp.forget();
  }

  get isDisabled(): boolean {
    return this.configStore.getBoolean('DisableStorageService');
  }

  /** Waits some seconds for the other devices' state, and answers whether it is there. Never fails. */
  knowsOtherDevices(): Promise<boolean> {
    return comesTrue(() => this.isFirstFetchComplete, kPatience);
  }

  /** Fetches what other devices have saved, and saves what they do not have. Never fails. */
  syncBlob(): Promise<void> {
    runInAction(() => (this.needsSync = false));
    return this.exchange('syncBlob', { isFetchDue: true });
  }

  /** Saves what has changed here; with `force` also where nothing has. Never fails. */
  saveBlob(force = false): Promise<void> {
    return this.exchange('saveBlob', { force });
  }

  /** The account of the player who is here, once the app has been launched. */
  private get accountId(): number | undefined {
    const { isLoggedInToHubix, currentUserPlid } = this.loginStore;
    return isLoggedInToHubix && !this.appLifeCycleStore.isColdLaunching ? currentUserPlid : undefined;
  }

  private get canExchange(): boolean {
    return this.isFirstFetchComplete && this.connectivityStore.isOnline;
  }

  private get isSaveDue(): boolean {
    return this.parts.hasChanges || this.clientData.unconfirmed !== null;
  }

  private readonly requestSync = (): void => {
    runInAction(() => (this.needsSync = true));
  };

  private readonly handlePlayer = async (accountId: number | undefined): Promise<void> => {
    // What is still on its way for the last player is not waited for.
    this.lastExchange = Promise.resolve();
    this.owner = accountId ? { userId: String(accountId) } : undefined;
    runInAction(() => (this.isSyncInProgress = false));
    const { owner } = this;
    if (!owner) return this.parts.end();
    this.parts.begin();
    const learn = async () => {
      await this.syncBlob();
      if (!this.isFirstFetchComplete) throw new Error('The other devices are not known yet');
    };
    return insist(learn, { isWanted: () => this.owner === owner });
  };

  private readonly saveBeforeSignOut = (): Promise<void> | undefined =>
    this.owner && this.connectivityStore.isOnline && this.isSaveDue ? this.saveBlob() : undefined;

  /** One after the other, so that no device races with itself. */
  private exchange(name: string, wanted: Exchange): Promise<void> {
    this.lastExchange = this.lastExchange.then(() => this.attempt(name, wanted));
    return this.lastExchange;
  }

  private async attempt(name: string, wanted: Exchange): Promise<void> {
    const { owner } = this;
    if (!owner) return;
    const tag = `RemoteStorageStore ${name}`;
    if (this.isDisabled) {
      const reason = 'Service is disabled via config';
      runInAction(() => (this.isFirstFetchComplete = true));
      this.catchUp.note();
      return this.loggingService.leaveBreadcrumb(tag, { message: 'Skipped', reason });
    }
    runInAction(() => (this.isSyncInProgress = true));
    try {
      await this.makeEqual(owner, wanted);
    } catch (error) {
      if (this.owner !== owner) return;
      this.loggingService.error(tag, error);
      // Made up for as soon as there is a network.
      if (wanted.isFetchDue && !this.connectivityStore.isOnline) this.requestSync();
    }
    if (this.owner === owner) runInAction(() => (this.isSyncInProgress = false));
  }

  /** Nothing is written over a version that this device has not merged, unless it stays unreadable. */
  private async makeEqual(owner: Owner, { force, isFetchDue }: Exchange): Promise<void> {
    for (let races = 0; races < kMaxRaces; races += 1) {
      const { cas, unconfirmed } = this.clientData;
      if ((isFetchDue && races === 0) || cas === null || unconfirmed) await this.fetch(owner);
      const isSaveDue = force || this.parts.hasChanges;
      if (this.owner !== owner || !isSaveDue || (await this.save(owner))) return;
    }
    throw new Error('CAS mismatch on save.');
  }

  private async fetch(owner: Owner): Promise<void> {
    const { cas } = this.clientData;
    const askedAt = Date.now();
    const reply = await this.remoteStorageService.fetchPrivateBlob({ ...this.requestFor(owner), cas, casOnly: false });
    if (this.owner !== owner) return;
    const { status_code: code, data } = this.resultOf(reply, owner) ?? fail('Invalid response on fetch.');
    if (code === Success && data?.cas !== cas) this.merge(owner, data);
    if (code !== NotModified) this.clientData.setVersion(data?.cas ?? null);
    runInAction(() => (this.isFirstFetchComplete = true));
    this.catchUp.note(askedAt);
  }

  /**
   * A document may be damaged on its way, or its server be at fault for a while. After the second answer nobody waits for
   * it any longer, and after an hour it is lost: the next save takes its place.
   */
  private merge(owner: Owner, { blob, cas }: PrivateBlobResult['data'] = {}): void {
    const document = jsonOrText(blob);
    if (isObject(document)) return this.parts.merge(document);
    const known = owner.unreadable?.cas === cas ? owner.unreadable : undefined;
    owner.unreadable = known ?? { cas, since: Date.now() };
    if (known) runInAction(() => (this.isFirstFetchComplete = true));
    if (Date.now() - owner.unreadable.since < kHourInMillis) fail('Invalid response on fetch.');
  }

  /** False when another device has saved meanwhile: the version stays, so that the next fetch brings its changes. */
  private async save(owner: Owner): Promise<boolean> {
    const { document } = this.parts;
    const { cas } = this.clientData;
    const value = JSON.stringify(document);
    if (value.length > kMaxLength) {
      this.loggingService.error('RemoteStorageStore', `isBlobValid - blobOverOneMB: ${value.length} Bytes`);
      fail('Cannot issue save w/ invalid blob.');
    }
    runInAction(() => (this.clientData.unconfirmed = document));
    const request = { ...this.requestFor(owner), cas: cas ?? '', createOnNull: 'true', value } as const;
    const reply = await this.remoteStorageService.savePrivateBlob(request);
    if (this.owner !== owner) return true;
    const { status_code: code, data } = this.resultOf(reply, owner) ?? fail('Invalid response on save.');
    if (code === Failure) {
      const details = { blobName: request.blobName, localCAS: cas, remoteCAS: data?.cas ?? null };
      this.loggingService.leaveBreadcrumb('RemoteStorageStore', { ...details, message: 'CAS Mismatch on save' });
      return false;
    }
    this.clientData.agree(document);
    this.clientData.setVersion(data?.cas || cas);
    return true;
  }

  private requestFor({ userId }: Owner) {
    return { authorization: `token ${this.loginStore.authToken}`, blobName: RemoteStorageBlobs.ClientData, userId };
  }

  /** Nothing where the server could not do what was asked. */
  private resultOf(reply: RemoteStorageReply | undefined, { userId }: Owner): PrivateBlobResult | undefined {
    const result = reply?.data?.[RemoteStorageBlobs.ClientData]?.[userId];
    if (!result || expectedCodes.includes(result.status_code)) return result;
    const { error_data: error } = result;
    if (error && 'reason' in error) this.loggingService.warn(`RemoteStorageStore isUnknownError:  ${error.reason}`);
    return undefined;
  }
}

function fail(message: string): never {
  throw new Error(message);
}

declare module '@/core/container/Token' {
  interface Bound {
    RemoteStorageStore: RemoteStorageStore;
  }
}
