import { runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { ExplainedNumberValueFactory } from '@/core/explained/ExplainedNumberValueFactory';
import type { ExplainedValue } from '@/core/explained/ExplainedValue';
import { kDayInMillis, kHourInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import type { GuildsUIStore } from './GuildsUIStore';

/** Players who have done without a club for longer than this are left in peace. */
const kPatience = 30 * kDayInMillis;

/** Reminds players without a club of the clubs, a day after they have last looked there. */
export class JoinBadge {
  /** Players who lose their club see the others then, without having looked for them. */
  private hasJustLeft = false;

  constructor(
    private readonly store: GuildsUIStore,
    private readonly guildsStore = inject(DomainStoreTypes.Guilds),
  ) {}

  /** Observable. */
  get count(): ExplainedValue<number> {
    const { permHideNewJoinBadgeTimeAt: end, resurfaceNewJoinBadgeTimeAt: start } = this.store;
    const now = TimeUtils.serverNow(kHourInMillis);
    const isItsTurn = DependencyContainer.find(DomainStoreTypes.Game)?.firstWeek.mayCount('Clubs') ?? true;
    const isDue = isItsTurn && this.guildsStore.isEnabled && end !== null && start < now && now < end;
    const factory = new ExplainedNumberValueFactory();
    factory.addValue({ explanation: 'new join badge', value: isDue ? 1 : 0 });
    return factory.create();
  }

  /** The player has no club. `hasJustLeft`: they had one a moment ago. */
  readonly begin = (hasJustLeft: boolean): void => {
    if (!hasJustLeft && this.store.permHideNewJoinBadgeTimeAt !== null) return;
    this.hasJustLeft = hasJustLeft;
    runInAction(() => {
      this.store.permHideNewJoinBadgeTimeAt = TimeUtils.serverTime + kPatience;
      this.store.resurfaceNewJoinBadgeTimeAt = TimeUtils.serverTime;
    });
  };

  /** Observable. */
  readonly isLookedAt = (): boolean =>
    DependencyContainer.get(ServiceTypes.Navigation).currentRoute === NavigationRouteName.Guilds;

  readonly rest = (): void => {
    const isCounted = !this.hasJustLeft && !this.guildsStore.hasCurrentGuild;
    this.hasJustLeft = false;
    if (isCounted) runInAction(() => (this.store.resurfaceNewJoinBadgeTimeAt = TimeUtils.serverTime + kDayInMillis));
  };
}
