import { action, compareStructural, computed, observable, observableRef } from 'mobx';
import { AppInfoService } from '@/core/build/AppInfoService';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { insist } from '@/core/life-cycle/insist';
import { serialisable } from '@/core/model';
import { LocaleCode } from '@/core/text/LocaleCode';

/** What the server keeps of a player's languages. Their order counts. */
interface Languages {
  readonly locale: LocaleCode | null;
  readonly enabled_locales: readonly LocaleCode[];
}

const bundleVersion = (): number => Number(AppInfoService.hubixBundleVersion());

/** The event that opens the tooltip at a language's tile. */
export const tooltipEventOf = (locale: LocaleCode): string => `${AppEvents.ShowLanguageFlagTooltip}:${locale}`;

/** The languages that the player plays in, while they choose them. */
export class EnabledLanguagesScreenStore extends InjectableBase {
  /** Those added last come first. */
  @observableRef accessor selectedLocales: readonly LocaleCode[] = [];
  @observable accessor defaultLocale: LocaleCode | null = LocaleCode.EN;
  /** The version of the app in which new languages were last offered. */
  @serialisable() @observable accessor lastSeenVersion = 0;
  private leaving: Languages | undefined;
  private lastUpdate = Promise.resolve();

  constructor(
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {
    super(ScreenStoreTypes.EnabledLanguages);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.follow('saved', () => this.saved, this.keepSaved, { equals: compareStructural });
  }

  override forgetPlayer(): void {
    this.selectedLocales = [];
    this.defaultLocale = LocaleCode.EN;
  }

  /** Players who have been offered new languages on one device are not asked again on the others. */
  buildLocalData(): { readonly lastSeenVersion: number } {
    return { lastSeenVersion: this.lastSeenVersion };
  }

  @action mergeStorageBlobWithLocal({ lastSeenVersion = 0 }: { readonly lastSeenVersion?: number }): void {
    this.lastSeenVersion = Math.max(this.lastSeenVersion, lastSeenVersion);
  }

  @computed get hasLocalChanges(): boolean {
    return this.saved !== null && !this.isChosen(this.saved);
  }

  @computed get newLanguageAvailable(): boolean {
    const newest = this.configStore.getNumber('LastLanguageUpdateVersion');
    return this.lastSeenVersion < newest && bundleVersion() >= newest;
  }

  /** English players have the game as it first was: they look for other languages themselves. */
  @computed get shouldShowDialog(): boolean {
    const canChoose = this.userStore.loggedInUser !== null && this.connectivityStore.isOnline && !this.hasLocalChanges;
    return canChoose && this.defaultLocale !== LocaleCode.EN && this.newLanguageAvailable;
  }

  /** Drops what was not sent. */
  @action initFromCurrentUser(): void {
    if (!this.saved) return;
    this.defaultLocale = this.saved.locale;
    this.selectedLocales = this.saved.enabled_locales;
  }

  onFlagPress = (locale: LocaleCode) =>
    action(() => {
      const { selectedLocales } = this;
      if (!selectedLocales.includes(locale)) {
        this.defaultLocale ??= locale;
        this.selectedLocales = [locale, ...selectedLocales];
      } else if (selectedLocales.length > 1) {
        this.selectedLocales = selectedLocales.filter(other => other !== locale);
        if (this.defaultLocale === locale) this.defaultLocale = this.selectedLocales[0]!;
      } else {
        const atOnce = { bypassPopupStore: true, ignoreExecuteTooltip: true };
        this.eventEmitterService.emit(tooltipEventOf(locale), atOnce);
      }
    });

  onDefaultLanguagePress = (locale: LocaleCode) =>
    action(() => {
      this.defaultLocale = locale;
    });

  @action updateEnabledLanguagesFromLocDialog(locales: readonly LocaleCode[]): void {
    this.selectedLocales = locales;
  }

  /** Sends the choice, again after a failure, until the server has it or the player has made another one. */
  updateUserSettings(): Promise<void> {
    if (!this.hasLocalChanges) return Promise.resolve();
    const languages = { enabled_locales: this.selectedLocales, locale: this.defaultLocale };
    this.leaving = languages;
    const update = async () => {
      if (!(await this.userStore.updateCurrentUserFields(languages))) throw new Error('Not saved');
    };
    const isWanted = () => this.leaving === languages;
    // One after another, so that the newest choice arrives last. Failures stand in the log of the user store.
    this.lastUpdate = this.lastUpdate.then(() => insist(update, { isWanted }));
    return this.lastUpdate;
  }

  @action markLanguageSelectionDialogSeen(): void {
    this.lastSeenVersion = bundleVersion();
  }

  /** Null without a signed-in player. */
  @computed private get saved(): (Languages & { readonly playerId: number }) | null {
    const user = this.userStore.loggedInUser;
    return user && { playerId: user.id, locale: user.defaultLocale, enabled_locales: user.enabledLocales };
  }

  private isChosen({ locale, enabled_locales }: Languages): boolean {
    return this.defaultLocale === locale && compareStructural(this.selectedLocales, enabled_locales);
  }

  /** Each player begins with their own languages, and gets what they chose on another device unless they are choosing. */
  private readonly keepSaved = (saved: typeof this.saved, before?: typeof this.saved): void => {
    if (before?.playerId !== saved?.playerId || (before && this.isChosen(before))) this.initFromCurrentUser();
  };
}

declare module '@/core/container/Token' {
  interface Bound {
    EnabledLanguagesScreenStore: EnabledLanguagesScreenStore;
  }
}
