import { observable } from 'mobx';
import { identifier, Model, serialisable } from '@/core/model';
import type { ScheduledPopup } from './ScheduledPopup';

/** How often a scheduled popup has shown, and when: milliseconds, 0 for never. */
export class ScheduledPopupShownData extends Model {
  @serialisable(identifier()) @observable accessor key: ScheduledPopup | undefined;
  /** Since the count was last begun anew. */
  @serialisable() @observable accessor timesShown = 0;
  @serialisable() @observable accessor lastViewCapReachedTime = 0;
  @serialisable() @observable accessor lastShownTime = 0;
}
