import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import type { QuickPlayGameboardRequest } from '@/core/bridge/QuickPlayGameboardRequest';
import type { RNGameboardBridge } from '@/core/bridge/RNGameboardBridge';
import { inject, InjectableBase, ScreenStoreTypes, ServiceTypes, token } from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';
import { boardSteps } from '../slots';

export const kQuickPlayBoardRequests = token<QuickPlayBoardRequests>('QuickPlayBoardRequests');

/** Leads on from the end of a game on the board. */
export class QuickPlayBoardRequests extends InjectableBase {
  constructor(
    quickPlayEventsUIStore = inject(ScreenStoreTypes.QuickPlayEvents),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {
    super(kQuickPlayBoardRequests);
    this.awaitDependenciesAndInit([quickPlayEventsUIStore]);
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(HybridAppEvents.QuickPlayGameboardRequest, this.handleRequest);
  }

  /** The board waits for each answer: there is one in any case. */
  private readonly handleRequest = async (request: QuickPlayGameboardRequest): Promise<void> => {
    const { action, callbackId, data, table } = request;
    let answer = '';
    try {
      await this.whenInitialized;
      const step = boardSteps.find(`${table} ${action}`);
      if (!step) this.loggingService.error(this.name, `Nobody knows ${table} ${action}`);
      answer = String((await step?.(data)) ?? '');
    } catch (error) {
      this.loggingService.error(`${this.name} ${table} ${action}`, error);
    } finally {
      if (callbackId !== undefined)
        nativeModule<RNGameboardBridge>('RNGameboardBridge')?.callback?.(callbackId, answer);
    }
  };
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.QuickPlayGameboardRequest]: [request: QuickPlayGameboardRequest];
  }
}
