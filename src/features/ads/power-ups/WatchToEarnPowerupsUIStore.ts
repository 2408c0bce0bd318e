import { computed } from 'mobx';
import { kStoreWordFinderProductId } from '@/core/catalogue/productIds';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  token,
} from '@/core/container';
import { WatchToEarnPowerupsTaxonomy } from './WatchToEarnPowerupsTaxonomy';

const kShown = 'The offer may be shown';

/** A film pays for the word finder of one move, for players who have none left. */
export class WatchToEarnPowerupsUIStore extends InjectableBase {
  constructor(
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
    private readonly watchToEarnUIStore = inject(ScreenStoreTypes.WatchToEarn),
  ) {
    super(kWatchToEarnPowerupsUIStore);
    this.awaitDependenciesAndInit();
  }

  /** Why the offer may be shown now or not: also for developers. */
  @computed get reasonNotShown(): string {
    const { economyStore, gameboardStore, watchToEarnUIStore } = this;
    if (!gameboardStore.isAttachedToClassic || !gameboardStore.attachedGame) return 'No classic game is open';
    if (economyStore.hasProduct(kStoreWordFinderProductId)) return 'The player has word finders';
    if (this.visionStore?.isVisionActivated ?? true) return 'The move has its word finder';
    return watchToEarnUIStore.validSurfacingPoints.has('WatchToEarnPowerups')
      ? kShown
      : 'There are no films left today';
  }

  get isOffered(): boolean {
    return this.reasonNotShown === kShown;
  }

  get filmsToday(): number {
    return this.watchToEarnUIStore.viewCounts.WatchToEarnPowerups;
  }

  private get visionStore() {
    return DependencyContainer.find(DomainStoreTypes.Vision);
  }

  /** True when the move that the player was at has its word finder. */
  async watch(): Promise<boolean> {
    if (!this.isOffered) return false;
    const { attachedGame: game, attachedGameType: gameType } = this.gameboardStore;
    const moveIndex = game?.currentMoveIndex;
    const hasEarned = await this.watchToEarnUIStore.showWatchToEarn('WatchToEarnPowerups');
    // The opponent may have resigned, or the time run out.
    if (!hasEarned || !game || game.currentMoveIndex !== moveIndex) return false;
    void this.visionStore?.activate({ game, gameType });
    WatchToEarnPowerupsTaxonomy.trackWatchToEarnPowerupsVisionGranted(this.filmsToday);
    return true;
  }
}

export const kWatchToEarnPowerupsUIStore = token<WatchToEarnPowerupsUIStore>('WatchToEarnPowerupsUIStore');
