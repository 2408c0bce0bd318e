import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { HudWithRewardDrawerEvent } from '@/core/events/HudWithRewardDrawerEvent';

/** What popups ask of the reward drawer, which opens by itself once a session. */
export interface RewardDrawer {
  /** Settles when the drawer that opened by itself has been closed again; always the same promise. */
  getDrawerAutopoppedAndClosedPromise(): Promise<unknown>;
}

export function openRewardDrawer(): Promise<unknown> {
  DependencyContainer.get(ServiceTypes.EventEmitter).emit(HudWithRewardDrawerEvent.OpenDrawer);
  return DependencyContainer.get(ScreenStoreTypes.RewardDrawer).getDrawerAutopoppedAndClosedPromise();
}

declare module '@/core/container/Token' {
  interface Expected {
    rewardPopups: {};
  }
}
