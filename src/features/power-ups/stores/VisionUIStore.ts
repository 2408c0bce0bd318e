import type { VisionReply } from '@/core/bridge/PowerupGameboardRequest';
import { GameboardEvents } from '@/core/bridge/RNGameboardBridge';
import { DomainStoreTypes, inject, ScreenStoreTypes } from '@/core/container';
import { MovePowerUpUIStore } from './MovePowerUpUIStore';

export class VisionUIStore extends MovePowerUpUIStore<VisionReply> {
  constructor(visionStore = inject(DomainStoreTypes.Vision)) {
    const names = {
      animationCall: GameboardEvents.VisionAnimationRequest,
      storeContext: '',
      upgradeContext: 'VisionPlus',
      texts: 'vision',
    } as const;
    super(ScreenStoreTypes.Vision, names, visionStore);
  }

  protected replyWith(shouldAutoPrompt: boolean, shouldShowVision: boolean, shouldShowVisionPlus: boolean) {
    return { shouldAutoPrompt, shouldShowVision, shouldShowVisionPlus };
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    VisionUIStore: VisionUIStore;
  }
}
