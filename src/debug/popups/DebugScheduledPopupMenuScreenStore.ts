import { action, observableRef } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes, token } from '@/core/container';
import { serialisable, set } from '@/core/model';
import { findPopupsToCome, registerStandIn } from './standInPopups';

export const kDebugScheduledPopupMenuScreenStore = token<DebugScheduledPopupMenuScreenStore>(
  'DebugScheduledPopupMenuScreenStore',
);

/** What the pages on popups show: who is playing, and which popups a dialog stands in for. */
export class DebugScheduledPopupMenuScreenStore extends InjectableBase {
  /** Chosen for the next start, since popups are registered when the app starts. */
  @serialisable(set(), { deviceOwned: true }) @observableRef accessor standIns: ReadonlySet<string> = new Set();
  popupsToCome: ReturnType<typeof findPopupsToCome> = { scheduled: [], firstUse: [] };

  constructor(
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {
    super(kDebugScheduledPopupMenuScreenStore);
    this.awaitDependenciesAndInit([localStorageService]);
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.popupsToCome = findPopupsToCome();
    const toCome: readonly string[] = Object.values(this.popupsToCome).flat();
    for (const key of this.standIns) if (toCome.includes(key)) registerStandIn(key);
  }

  get currentUserType(): string {
    return this.userStore.loggedInUser?.type ?? 'nobody';
  }

  @action toggleStandIn(key: string): void {
    const standIns = new Set(this.standIns);
    if (!standIns.delete(key)) standIns.add(key);
    this.standIns = standIns;
  }
}
