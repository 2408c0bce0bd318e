import { action, computed } from 'mobx';
import type { SwapPlusStats } from '@/core/bridge/PowerupGameboardRequest';
import { kStoreSwapPlusProductId } from '@/core/catalogue/productIds';
import { DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import type { ClientDataBlobProducer } from '@/core/remote-storage/ClientDataBlobProducer';
import type { PackageModel } from '@/features/economy';
import { type GameMode, modeOf } from '../models/gameModes';
import { SwapPlusTaxonomy } from '../SwapPlusTaxonomy';
import { followOtherDevices } from './followOtherDevices';
import { type SharedPrompts, UpgradeStore } from './UpgradeStore';

/** By mode: its switch, its price until the package is known, and the package. */
const supercharges = {
  classic: {
    isEnabled: 'swap_supercharge_enabled_pvp',
    coinCost: 'lrm3_swap_supercharge_classic_coin_cost',
    packageId: 'lrm3_swap_supercharge_classic',
  },
  solo_challenge: {
    isEnabled: 'swap_supercharge_enabled_sochal',
    coinCost: 'lrm3_swap_supercharge_sochal_coin_cost',
    packageId: 'lrm3_swap_supercharge_sochal',
  },
  daily_word_play: undefined,
} as const;

const superchargeIn = (mode: GameMode | undefined) => mode && supercharges[mode.key];

/** Swap plus, which the board plays by itself, and its supercharge: the new tiles are better ones. */
export class SwapPlusStore extends UpgradeStore implements ClientDataBlobProducer {
  constructor(
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    protected readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
  ) {
    super(DomainStoreTypes.SwapPlus);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    followOtherDevices(kStoreSwapPlusProductId);
  }

  private get tuning() {
    const { initialized, optimizationStore } = this;
    return initialized ? optimizationStore.getOptimization(ColdLaunchOptimizations.SwapPlusSupercharge) : undefined;
  }

  private get supercharge() {
    return superchargeIn(modeOf(this.gameboardStore.attachedGameType));
  }

  /** It is paid at once: without a network there is none. */
  protected isUpgradeSoldIn(mode: GameMode): boolean {
    const supercharge = superchargeIn(mode);
    return this.connectivityStore.isOnline && !!supercharge && Boolean(this.tuning?.getVariable(supercharge.isEnabled));
  }

  get swapPlusSuperchargeEnabled(): boolean {
    return this.upgradeMode !== undefined;
  }

  /** What the player pays, as the board shows it. */
  @computed get superchargeCoinCost(): number {
    const { supercharge, tuning } = this;
    if (!supercharge || !tuning) return 0;
    return this.swapPlusSuperchargePackage?.coin_cost ?? tuning.getVariable(supercharge.coinCost) ?? 0;
  }

  /** An empty text where there is none. */
  get swapPlusSuperchargePackageId(): string {
    return this.supercharge?.packageId ?? '';
  }

  get swapPlusSuperchargePackage(): PackageModel | undefined {
    return this.economyStore.getPackageModel(this.swapPlusSuperchargePackageId);
  }

  get autoPromptSurfaceDelay(): number {
    return this.tuning?.getVariable('swap_supercharge_autoprompt_surfacedelay') ?? 0;
  }

  get autoPromptCooldowns() {
    return this.tuning?.getVariable('swap_supercharge_cooldown_autoprompt');
  }

  get tooltipEnabled(): boolean {
    return this.tuning?.getVariable('swap_supercharge_tooltip_toggle') ?? false;
  }

  /** How many letters the bag must hold. */
  get tilebagLettersRequired(): number {
    return this.tuning?.getVariable('swap_supercharge_min_letters_left') ?? 0;
  }

  trackSwapPlusSuperchargePurchased(stats: SwapPlusStats | undefined): void {
    if (stats) SwapPlusTaxonomy.trackSwapPlusSuperchargeUpgradeStats(stats);
  }

  // On every device of the player

  buildLocalData(): SharedPrompts {
    const { autoPromptData, autoPromptSurfaceTurnDelay } = this;
    return { autoPromptData, autoPromptSurfaceTurnDelay };
  }

  @action mergeStorageBlobWithLocal(part: SharedPrompts): void {
    this.mergeAutoPrompts(part);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    SwapPlusStore: SwapPlusStore;
  }
}
