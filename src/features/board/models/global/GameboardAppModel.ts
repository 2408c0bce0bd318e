import { computedStruct } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes, UtilTypes } from '@/core/container';
import { TimeUtils } from '@/core/time/TimeUtils';

/** The server's clock and the network. */
export class GameboardAppModel extends InjectableBase {
  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
  ) {
    super(UtilTypes.GameboardAppModel);
    this.awaitDependenciesAndInit();
  }

  @computedStruct get serializedModel(): object {
    try {
      return { clientServerOffsetMs: TimeUtils.clientServerOffset, isOnline: this.connectivityStore.isOnline };
    } catch (error) {
      this.loggingService.warn(this.name, `Error while serializing model: ${JSON.stringify(error)}`);
      return { clientServerOffsetMs: 0, isOnline: true };
    }
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GameboardAppModel: GameboardAppModel;
  }
}
