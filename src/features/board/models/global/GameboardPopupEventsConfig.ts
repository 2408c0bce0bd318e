import { computedStruct } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, UtilTypes } from '@/core/container';

/** Whether first-use popups come over the board. */
export class GameboardPopupEventsConfig extends InjectableBase {
  constructor(private readonly popupEventsStore = inject(DomainStoreTypes.PopupEvents)) {
    super(UtilTypes.GameboardPopupEventsConfig);
    this.awaitDependenciesAndInit();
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
