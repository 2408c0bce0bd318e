import { custom, lazyObservable, Model, serialisable } from '@/core/model';

/** What a profile asks of a badge. The achievements know the rest. */
export interface PlayerBadge {
  readonly badge_id: number;
}

/** Handed to the restore of whoever keeps profiles. */
interface RestoreContext {
  readonly badgeStore?: { readonly badgeMap: ReadonlyMap<number, PlayerBadge> } | undefined;
}

/** A badge that a player has been awarded. It is kept as its id. */
export class BadgeUserDataModel extends Model {
  @serialisable(
    custom(
      (badge: PlayerBadge | undefined) => badge?.badge_id,
      (id, { args }) => (args as RestoreContext).badgeStore?.badgeMap.get(id as number),
    ),
  )
  @lazyObservable
  accessor badge: PlayerBadge | undefined;
  /** In ISO form. */
  @serialisable() @lazyObservable accessor awarded_at = '';
}
