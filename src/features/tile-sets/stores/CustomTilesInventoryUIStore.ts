import { action, observable } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { serialisable, set } from '@/core/model';
import { CustomizationSection } from '@/features/economy';

/** What the list of tile sets explains above the sets that are begun. */
export enum InventoryTooltipType {
  None = 'None',
  TopOff = 'TopOff',
  FeaturedTileFTUE = 'FeaturedTileFTUE',
  LearnHowToUnlock = 'LearnHowToUnlock',
}
const { FeaturedTileFTUE, LearnHowToUnlock, None, TopOff } = InventoryTooltipType;

/** What the screens of tile sets share: what they have explained, and the way to buy what is missing of a set. */
export class CustomTilesInventoryUIStore extends InjectableBase {
  @observable accessor showTutorialTooltip = false;
  @serialisable() @observable accessor hasSeenInventoryFTUE = false;
  @serialisable(set()) private readonly shownTutorials = observable.set<InventoryTooltipType>();

  /** The running purchase: a second tap joins it. */
  private purchase: Promise<void> | undefined;

  constructor(
    private readonly customTilesStore = inject(DomainStoreTypes.CustomTiles),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {
    super(ScreenStoreTypes.CustomTilesInventory);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
  }

  override forgetPlayer(): void {
    this.showTutorialTooltip = false;
    this.purchase = undefined;
  }

  /**
   * The first tooltip that the player has not seen. Players who come for the sets that are begun learn how to go on
   * with them.
   */
  getInventoryTooltipType(scrollToSection?: string): InventoryTooltipType {
    const { inProgressFeaturedTilesets, inProgressTilesets, numTilesetsToBadgeForTopOffability } =
      this.customTilesStore;
    const wanted: readonly (readonly [InventoryTooltipType, boolean])[] = [
      [FeaturedTileFTUE, inProgressFeaturedTilesets.length > 0],
      [TopOff, numTilesetsToBadgeForTopOffability > 0],
      [LearnHowToUnlock, scrollToSection === CustomizationSection.InProgress && inProgressTilesets.length > 0],
    ];
    return wanted.find(([type, isWanted]) => isWanted && !this.shownTutorials.has(type))?.[0] ?? None;
  }

  /** What shows has been seen. */
  @action setShowTutorialTooltip(isShowing: boolean): void {
    if (isShowing) this.shownTutorials.add(this.getInventoryTooltipType(CustomizationSection.InProgress));
    this.showTutorialTooltip = isShowing;
  }

  @action markInventoryFTUESeen(): void {
    this.hasSeenInventoryFTUE = true;
  }

  /** Asks whether to buy what is missing of a set, and does. Settles when all of it is over; never fails. */
  promptDesperateBuyForTileset(tilesetId: string): Promise<void> {
    this.purchase ??= this.buyRest(tilesetId).finally(() => (this.purchase = undefined));
    return this.purchase;
  }

  private async buyRest(tilesetId: string): Promise<void> {
    try {
      const { buyRestOfTileset } = await import('./buyRestOfTileset');
      await buyRestOfTileset(tilesetId);
    } catch (error) {
      this.loggingService.error('CustomTilesInventoryUIStore promptDesperateBuyForTileset', error);
    }
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    CustomTilesInventoryUIStore: CustomTilesInventoryUIStore;
  }
}
