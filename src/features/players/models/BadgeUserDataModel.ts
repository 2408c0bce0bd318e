import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { lazyObservable, Model, serialisable } from '@/core/model';

/** What a profile asks of a badge. The badge store knows the rest. */
export interface PlayerBadge {
  readonly badge_id: number;
}

/** A badge that a player has been awarded. */
export class BadgeUserDataModel extends Model {
  @serialisable() @lazyObservable accessor badge_id: number | undefined;
  /** In ISO form. */
  @serialisable() @lazyObservable accessor awarded_at = '';

  /** The one record of this badge, in the badge store. */
  get badge() {
    const { badge_id } = this;
    return badge_id === undefined
      ? undefined
      : DependencyContainer.find(DomainStoreTypes.Badge)?.badgeMap.get(badge_id);
  }
}
