import { Taxonomy } from '@/core/analytics/Taxonomy';
import type { HeatMapReply } from '@/core/bridge/PowerupGameboardRequest';
import { GameboardEvents } from '@/core/bridge/RNGameboardBridge';
import { DomainStoreTypes, inject, ScreenStoreTypes } from '@/core/container';
import { MovePowerUpUIStore } from './MovePowerUpUIStore';

export class HeatMapUIStore extends MovePowerUpUIStore<HeatMapReply> {
  constructor(heatMapStore = inject(DomainStoreTypes.HeatMap)) {
    const names = {
      animationCall: GameboardEvents.HeatMapAnimationRequest,
      storeContext: Taxonomy.gameboardStore,
      upgradeContext: 'HeatMapPlus',
      texts: 'heat_map',
    } as const;
    super(ScreenStoreTypes.HeatMap, names, heatMapStore);
  }

  protected replyWith(shouldAutoPrompt: boolean, shouldShowHeatMap: boolean, shouldShowHeatMapPlus: boolean) {
    return { shouldAutoPrompt, shouldShowHeatMap, shouldShowHeatMapPlus };
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    HeatMapUIStore: HeatMapUIStore;
  }
}
