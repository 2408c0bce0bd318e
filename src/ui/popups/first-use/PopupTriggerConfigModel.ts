import { observable, observableRef, runInAction } from 'mobx';
import { list, Model, serialisable } from '@/core/model';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { PopupContentKey } from './PopupContentKey';

/** How often a moment may bring a popup, and which. */
export class PopupTriggerConfigModel extends Model {
  /** The most important first. */
  @serialisable(list()) @observableRef accessor popupPriority: readonly PopupContentKey[] = [];
  @serialisable() @observable accessor cooldownMins = 5;

  constructor(config: Partial<Pick<PopupTriggerConfigModel, 'popupPriority' | 'cooldownMins'>> = {}) {
    super();
    runInAction(() => {
      this.popupPriority = config.popupPriority ?? this.popupPriority;
      this.cooldownMins = config.cooldownMins ?? this.cooldownMins;
    });
  }

  get cooldownMillis(): number {
    return this.cooldownMins * kMinuteInMillis;
  }

  canTrigger(lastTriggerTime: number): boolean {
    return TimeUtils.serverTime > lastTriggerTime + this.cooldownMillis;
  }
}
