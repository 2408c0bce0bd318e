import { computed } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject } from '@/core/container';
import { LocaleCode } from '@/core/text/LocaleCode';
import type { PackageModel } from '@/features/economy';
import { type StoreExtra, storeExtras } from '../slots';
import { StorePackageSectionModel, StorePackageSectionType } from '../models/StorePackageSectionModel';
import { kTabOrdering, StoreTabType } from '../models/StoreTabType';
import type { StoreScreenStore } from './StoreScreenStore';

/** Stands in the place of all power-ups for players who are to buy them on the board. */
export const kRemovePowerupsSubtabId = 'powerup_remove_ui';

const extraOf = (sectionId: string): StoreExtra | undefined => storeExtras.all().find(({ id }) => id === sectionId);

/** Where packages stand within their tab. */
export class StoreSections {
  constructor(
    private readonly store: StoreScreenStore,
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly bundleStore = inject(DomainStoreTypes.Bundles),
    private readonly offersStore = inject(DomainStoreTypes.Offers),
  ) {}

  @computed private get sectionsByTab(): ReadonlyMap<StoreTabType, readonly StorePackageSectionModel[]> {
    return new Map(kTabOrdering.map(tab => [tab, this.sortSections(tab, this.makeSections(tab))]));
  }

  readonly packageSectionsForTab = (tab: StoreTabType): readonly StorePackageSectionModel[] =>
    this.sectionsByTab.get(tab) ?? [];

  private makeSections(tab: StoreTabType): StorePackageSectionModel[] {
    if (tab === StoreTabType.Powerups && this.store.shouldShowRemovePowerupUI) {
      return [new StorePackageSectionModel(kRemovePowerupsSubtabId, StorePackageSectionType.Default)];
    }
    const sections = new Map<string, StorePackageSectionModel>();
    for (const packageModel of this.store.packagesForTab(tab)) {
      const [id, type] = this.sectionOf(packageModel);
      if (id === undefined) continue;
      const section = sections.get(id) ?? new StorePackageSectionModel(id, type);
      section.addPackage(packageModel);
      sections.set(id, section);
    }
    return [...sections.values(), ...this.extrasOf(tab)];
  }

  private extrasOf(tab: StoreTabType): readonly StorePackageSectionModel[] {
    const shown = storeExtras.all().filter(extra => extra.tab === tab && extra.isShown());
    return shown.map(({ id }) => new StorePackageSectionModel(id, StorePackageSectionType.Extra));
  }

  /** Where the package stands, as `tabKey` of the store's screen. */
  readonly sectionIdOf = (packageId: string): string | undefined => {
    const packageModel = this.economyStore.getPackageModel(packageId);
    return packageModel && this.sectionOf(packageModel)[0];
  };

  /** Each offer has a section of its own, in the order of the offers. */
  private sectionOf(packageModel: PackageModel) {
    const { package_identifier, store_subtab = '' } = packageModel;
    if (this.store.isSeasonPassPremium(packageModel)) {
      const isRunning = DependencyContainer.find(DomainStoreTypes.SeasonPass)?.currentSeasonPassChallenge;
      return [isRunning ? store_subtab : undefined, StorePackageSectionType.SeasonPass] as const;
    }
    if (this.bundleStore.isPackageBundle(package_identifier))
      return [store_subtab, StorePackageSectionType.Bundle] as const;
    if (!this.offersStore.isPackageOffer(package_identifier))
      return [store_subtab, StorePackageSectionType.Default] as const;
    const index = this.offersStore.getStoreIndexForOffer(package_identifier);
    const id = index === -1 ? undefined : `${store_subtab}00/${String(index).padStart(2, '0')}`;
    return [id, StorePackageSectionType.Offer] as const;
  }

  private sortSections(tab: StoreTabType, sections: StorePackageSectionModel[]): readonly StorePackageSectionModel[] {
    const order = this.store.experiment.getVariable('subtab_order')[tab] ?? [];
    const { compare } = new Intl.Collator(LocaleCode.EN, { numeric: true });
    const isFirst = (id: string) => extraOf(id)?.isFirst === true;
    return sections.sort(
      ({ storeSubtabId: a }, { storeSubtabId: b }) =>
        Number(isFirst(b)) - Number(isFirst(a)) || order.indexOf(a) - order.indexOf(b) || compare(a, b),
    );
  }

  /** The experiment's order names all packages that are to show. */
  readonly applyIVRAPackageSort = (section: StorePackageSectionModel): readonly PackageModel[] => {
    const order = this.store.experiment.getVariable('package_order')[section.storeSubtabId] ?? [];
    const found = order.flatMap(id => section.getPackage(id) ?? []);
    return found.length > 0 ? found : section.sortedPackages;
  };

  /** Two at most: those of other features that lead, those that the configuration names, then the first of the others. */
  readonly selectBestOffers = (sections: readonly StorePackageSectionModel[]): readonly StorePackageSectionModel[] => {
    const named = this.store.experiment
      .getVariable('best_offers')
      .flatMap(code => sections.find(({ bestOfferCode }) => bestOfferCode === code) ?? []);
    const leading = sections.filter(({ storeSubtabId }) => extraOf(storeSubtabId)?.isBestOffer?.());
    return [...new Set([...leading, ...named, ...sections])].slice(0, 2);
  };
}
