import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { type PowerupGameboardRequest, PowerupType } from '@/core/bridge/PowerupGameboardRequest';
import type { RNGameboardBridge } from '@/core/bridge/RNGameboardBridge';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes, token } from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';
import {
  heatMapOperations,
  type Operation,
  type Operations,
  swapPlusOperations,
  movePowerUpUse,
  swapPlusUse,
  visionOperations,
} from './powerupOperations';

export const kPowerupRequests = token<PowerupRequests>('PowerupRequests');

/** Leads what the board asks of power-ups to the stores that know. */
export class PowerupRequests extends InjectableBase {
  private readonly operations: ReadonlyMap<string, Operation>;

  constructor(
    heatMap = inject(DomainStoreTypes.HeatMap),
    vision = inject(DomainStoreTypes.Vision),
    swapPlus = inject(DomainStoreTypes.SwapPlus),
    heatMapUI = inject(ScreenStoreTypes.HeatMap),
    visionUI = inject(ScreenStoreTypes.Vision),
    swapPlusUI = inject(ScreenStoreTypes.SwapPlus),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {
    super(kPowerupRequests);
    this.operations = byName({
      [`powerup ${PowerupType.HeatMap}`]: movePowerUpUse(heatMap, heatMapUI),
      [`powerup ${PowerupType.Vision}`]: movePowerUpUse(vision, visionUI),
      [`powerup ${PowerupType.SwapPlus}`]: swapPlusUse(swapPlusUI),
      heatMap: heatMapOperations(heatMap, heatMapUI),
      vision: visionOperations(vision, visionUI),
      swapPlus: swapPlusOperations(swapPlus, swapPlusUI),
    });
    this.awaitDependenciesAndInit([heatMapUI, visionUI, swapPlusUI]);
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(HybridAppEvents.PowerupGameboardRequest, this.handleRequest);
  }

  /** The board waits for each answer: there is one in any case. */
  private readonly handleRequest = async (request: PowerupGameboardRequest): Promise<void> => {
    const { table, action, powerup, data, callbackId } = request;
    const name = [table, powerup, action].filter(Boolean).join(' ');
    let answer = '';
    try {
      // Answers without a wait where it can. The board's next message may be the player's move.
      if (!this.initialized) await this.whenInitialized;
      const operation = this.operations.get(name);
      if (!operation) this.loggingService.error('PowerupRequests', `Nobody knows ${name}`);
      const reply = await operation?.(data as never);
      if (reply) answer = JSON.stringify(reply);
    } catch (error) {
      this.loggingService.error(`PowerupRequests ${name}`, error);
    } finally {
      if (callbackId !== undefined)
        nativeModule<RNGameboardBridge>('RNGameboardBridge')?.callback?.(callbackId, answer);
    }
  };
}

const byName = (tables: Readonly<Record<string, Operations>>): ReadonlyMap<string, Operation> =>
  new Map(
    Object.entries(tables).flatMap(([table, operations]) =>
      Object.entries(operations).map(([action, operation]) => [`${table} ${action}`, operation] as const),
    ),
  );

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.PowerupGameboardRequest]: [request: PowerupGameboardRequest];
  }
}
