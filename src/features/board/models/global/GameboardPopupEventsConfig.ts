import { computedStruct } from 'mobx';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { inject } from '@/core/container/inject';
import { InjectableBase } from '@/core/container/InjectableBase';
import { UtilTypes } from '@/core/container/UtilTypes';

/** Whether first-use popups come over the board. */
export class GameboardPopupEventsConfig extends InjectableBase {
  constructor(private readonly popupEventsStore = inject(DomainStoreTypes.PopupEvents)) {
    super(UtilTypes.GameboardPopupEventsConfig);
    this.awaitDependenciesAndInit([popupEventsStore]);
  }

  @computedStruct get serializedModel(): object {
    return { isGameboardPopupEventsEnabled: this.popupEventsStore.isGameboardPopupEventsEnabled };
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GameboardPopupEventsConfig: GameboardPopupEventsConfig;
  }
}
