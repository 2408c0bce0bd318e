import { runInAction } from 'mobx';
import type { RNGameListBridge } from '@/core/bridge/RNGameListBridge';
import type { RNGameboardBridge } from '@/core/bridge/RNGameboardBridge';
import { isAndroid } from '@/core/build/isAndroid';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';
import { askTwice } from '@/net/request/askTwice';
import type { RequestFailure } from '@/net/request/RequestFailure';
import type { UseParameters, UseRequest } from '../models/economyAnswers';
import { EconomyTaxonomy } from '../EconomyTaxonomy';
import type { EconomyStore } from './EconomyStore';

type CallbackId = UseRequest['callbackId'];

const kNothingLeft = -1;
const kNoNetwork = 601;

/** Spends the player's items, also those that the board uses while there is no network. */
export class ItemUses {
  constructor(
    private readonly store: EconomyStore,
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly economyService = inject(ServiceTypes.Economy),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
  ) {}

  /** False when nothing was used. The board has its answer by then, or gets it from the server. */
  readonly useInventoryItem = async (request: UseRequest): Promise<boolean> => {
    const { params, locallyDecrement, queueIfNoNetwork, callbackId } = request;
    const { store, connectivityStore } = this;
    await store.whenInitialized;
    if (locallyDecrement && !store.hasProduct(params.product_identifier)) return this.refuse(kNothingLeft, callbackId);
    const { isOnline } = connectivityStore;
    if (!isOnline && !queueIfNoNetwork) return this.refuse(kNoNetwork, callbackId);
    if (locallyDecrement) store.locallyDecrementInventoryItem(params);
    if (isOnline) void this.sendInventoryUseRequest(params, callbackId);
    else this.queueInventoryUseRequest(params);
    return true;
  };

  queueInventoryUseRequest(params: UseParameters): void {
    runInAction(() => this.store.pendingInventoryUseRequests.push(params));
  }

  /** Never fails. A use that the server refuses comes back with the next record. */
  private async sendInventoryUseRequest(params: UseParameters, callbackId?: CallbackId): Promise<void> {
    try {
      const answer = await askTwice(() => this.economyService.useInventoryItem(params));
      if (!isAndroid() && answer)
        await nativeModule<RNGameListBridge>('RNGameListBridge')?.onUseInventoryItem?.(answer);
      answerBoard(callbackId, answer);
    } catch (error) {
      this.handleFailure(error as RequestFailure, params, callbackId);
    }
  }

  /** Sends each waiting use once. The board no longer waits for them. */
  readonly flushPendingInventoryUseRequests = async (): Promise<void> => {
    await this.userStore.whenLoggedInUser;
    const { pendingInventoryUseRequests } = this.store;
    if (!this.connectivityStore.isOnline) return;
    for (const params of pendingInventoryUseRequests) void this.sendInventoryUseRequest(params);
    runInAction(() => pendingInventoryUseRequests.clear());
  };

  private refuse(errorCode: number, callbackId: CallbackId): false {
    answerBoard(callbackId, { error: { errorCode } });
    return false;
  }

  private handleFailure(error: RequestFailure, params: UseParameters, callbackId: CallbackId): void {
    const errorCode = codeOf(error);
    const { product_identifier } = params;
    answerBoard(callbackId, { error: { errorCode } });
    const uses = this.store.inventoryItemMap.get(product_identifier)?.uses ?? 0;
    EconomyTaxonomy.trackSpendFailed(product_identifier, uses, errorCode);
    this.loggingService.error('EconomyStore sendInventoryUseRequest', `${String(error)} ${JSON.stringify(params)}`);
  }
}

/** The server's status, else the failure's own number. A failure with a text for a code never reached the server. */
const codeOf = ({ response, code }: Pick<RequestFailure, 'response' | 'code'>): number | undefined => {
  if (response) return response.status;
  if (code === undefined) return undefined;
  return typeof code === 'number' ? code : kNoNetwork;
};

function answerBoard(callbackId: CallbackId, answer: object | null): void {
  if (callbackId === undefined || callbackId === null) return;
  nativeModule<RNGameboardBridge>('RNGameboardBridge')?.callback?.(callbackId, JSON.stringify(answer));
}
