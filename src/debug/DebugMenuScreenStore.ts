import { action, computed, observableRef, runInAction } from 'mobx';
import { inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { map, serialisable } from '@/core/model';
import type { LocalNotificationIdentifier } from '@/shell/notifications/local/LocalNotificationIdentifier';
import type {
  LocalNotificationConfig,
  LocalNotificationProvider,
} from '@/shell/notifications/local/LocalNotificationProvider';
import type { DebugMenuItemModel } from './menu/DebugMenuItemModel';
import { testNotifications } from './testNotifications';

export const kMaxRecentDebugSections = 5;

/** The sections of the developers' menu, and which of them were used lately. */
export class DebugMenuScreenStore extends InjectableBase implements LocalNotificationProvider {
  /** As the stores were when the menu was opened. */
  @observableRef accessor sections: readonly DebugMenuItemModel[] = [];
  /** By title, when the section was last opened: milliseconds of the device's clock. */
  @serialisable(map(), { deviceOwned: true })
  @observableRef
  accessor recentlyUsedSectionKeys: ReadonlyMap<string, number> = new Map();

  constructor(private readonly localStorageService = inject(ServiceTypes.LocalStorage)) {
    super(ScreenStoreTypes.Debug);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
  }

  /** The latest first. */
  @computed get recentlyUsedSections(): readonly DebugMenuItemModel[] {
    const lastUse = ({ title }: DebugMenuItemModel) => this.recentlyUsedSectionKeys.get(title) ?? 0;
    return this.sections.filter(lastUse).toSorted((a, b) => lastUse(b) - lastUse(a));
  }

  /** Loads the sections on the first call, and builds them anew on each. */
  async buildSections(): Promise<void> {
    const { buildSections } = await import('./menu/buildSections');
    const sections = await buildSections();
    runInAction(() => (this.sections = sections));
  }

  getLocalNotificationConfig({ type }: LocalNotificationIdentifier): LocalNotificationConfig | null {
    return testNotifications[type] ?? null;
  }

  @action updateRecentSections(title: string): void {
    this.recentlyUsedSectionKeys = new Map(this.recentlyUsedSectionKeys).set(title, Date.now());
    const forgotten = this.recentlyUsedSections.slice(kMaxRecentDebugSections).map(section => section.title);
    if (forgotten.length === 0) return;
    const kept = [...this.recentlyUsedSectionKeys].filter(([key]) => !forgotten.includes(key));
    this.recentlyUsedSectionKeys = new Map(kept);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    DebugMenuScreenStore: DebugMenuScreenStore;
  }
}
