import { action, compareShallow, computed, observable } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import type { OptimizationModel } from '@/core/experiments/OptimizationModel';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { mapAsArray, object, serialisable } from '@/core/model';
import { recordsOf } from '@/core/utils/isObject';
import {
  type ClaimableItemModel,
  type ClaimAnswer,
  CoinProductType,
  PackageUtils,
  type RollPreview,
} from '@/features/economy';
import { kMysteryBoxPackageMarker, kMysteryBoxProductPrefix } from '../boxes/boxProducts';
import { isNormalMBReward } from '../boxes/isNormalMBReward';
import { currentDooberEvent } from '../models/DooberEventChallenge';
import { BoxMark, MysteryBoxModel } from '../models/MysteryBoxModel';
import { type MysteryBoxNormalReward, MysteryBoxRewardsData } from '../models/MysteryBoxRewardsData';
import { findGrantedBoxes, findSpecialReward } from '../slots';

type Products = Readonly<Record<string, unknown>>;

const countsOf = (products: Products): readonly (readonly [string, number])[] =>
  Object.entries(products).filter((entry): entry is [string, number] => typeof entry[1] === 'number' && entry[1] > 0);

/** The player's boxes that wait to be opened, and what was in those that are open. */
export class MysteryBoxStore extends InjectableBase {
  readonly mysteryBoxMap = observable.map<number, MysteryBoxModel>([], { deep: false });
  @serialisable(mapAsArray(object(BoxMark), 'id')) readonly marks = observable.map<number, BoxMark>([], {
    deep: false,
  });
  /** For the reward that fills up the event. */
  dooberEventCollectionProgressBeforeLastClaim = 0;

  constructor(
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {
    super(DomainStoreTypes.MysteryBox);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.follow(
      'pruneAndCreateMysteryBoxes',
      () => this.economyStore.rewards.claimableItems.filter(item => this.isMysteryBox(item)),
      claimables => this.pruneAndCreateMysteryBoxes(claimables),
      { equals: compareShallow },
    );
  }

  override forgetPlayer(): void {
    this.dooberEventCollectionProgressBeforeLastClaim = 0;
  }

  @action private pruneAndCreateMysteryBoxes(claimables: readonly ClaimableItemModel[]): void {
    for (const claimable of claimables) {
      const box = this.mysteryBoxMap.get(claimable.id);
      if (box) box.update(claimable);
      else this.mysteryBoxMap.set(claimable.id, this.createBox(claimable));
    }
    const waiting = new Set(claimables.map(({ id }) => id));
    for (const id of this.mysteryBoxMap.keys()) if (!waiting.has(id)) this.mysteryBoxMap.delete(id);
    // Before the first record of a launch a box may only seem to be gone.
    if (!this.economyStore.hasFetchedInventorySinceColdLaunch) return;
    for (const id of this.marks.keys()) if (!waiting.has(id)) this.marks.delete(id);
  }

  private createBox(claimable: ClaimableItemModel): MysteryBoxModel {
    const mark = this.marks.get(claimable.id) ?? new BoxMark(claimable.id);
    this.marks.set(claimable.id, mark);
    const granted = findGrantedBoxes(claimable.data.claim_type);
    if (granted && !mark.contextualData) {
      mark.contextualData = {
        feature: granted.feature,
        title: granted.title(),
        subtitle: granted.subtitle?.() ?? '',
      };
    }
    return new MysteryBoxModel(claimable, mark);
  }

  // Which boxes there are

  @computed get unclaimedMysteryBoxes(): readonly MysteryBoxModel[] {
    return [...this.mysteryBoxMap.values()];
  }

  getUnclaimedMysteryBoxes(
    packageIds: readonly string[],
    claimType?: string | null,
    isAcknowledged?: boolean | null,
  ): MysteryBoxModel[] {
    return this.unclaimedMysteryBoxes.filter(
      box =>
        packageIds.includes(box.packageId) &&
        (claimType == null || box.claimable.data.claim_type === claimType) &&
        (isAcknowledged == null || box.isAcknowledged === isAcknowledged),
    );
  }

  getMysteryBoxFromClaimableId(claimableId: number): MysteryBoxModel | undefined {
    return this.mysteryBoxMap.get(claimableId);
  }

  markMysteryBoxAsAcknowledged(claimableId: number): void {
    this.mysteryBoxMap.get(claimableId)?.markAcknowledged();
  }

  isMysteryBoxPackageId(packageId: string | null | undefined): boolean {
    return Boolean(packageId?.includes(kMysteryBoxPackageMarker));
  }

  isMysteryBox({ data }: ClaimableItemModel): boolean {
    return this.isMysteryBoxPackageId(data.package_identifier);
  }

  /** What a box looks like: the name that its package has as its picture. */
  getMysteryBoxAssetName(packageId: unknown): string | undefined {
    return typeof packageId === 'string' && this.isMysteryBoxPackageId(packageId)
      ? this.economyStore.getPackageModel(packageId)?.thumbnail_image
      : undefined;
  }

  // What may be inside

  @computed get mysteryBoxPackageToProductMap(): ReadonlyMap<string, string> {
    const products = new Map<string, string>();
    for (const [packageId, { package_products }] of this.economyStore.packageMap) {
      const box = package_products.find(
        ({ product }) =>
          product.product_type === CoinProductType.IVRA &&
          product.product_identifier.startsWith(kMysteryBoxProductPrefix),
      );
      if (box) products.set(packageId, box.product.product_identifier);
    }
    return products;
  }

  get soloMysteryBoxOptimization() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.MysteryBoxSoloSeries);
  }

  getMysteryBoxPreviewRewards(packageId: string): readonly RollPreview[] | null {
    const preview = this.getRollPreviewDataForMysteryBoxPackageId(packageId, this.soloMysteryBoxOptimization);
    if (!preview) {
      this.loggingService.warn('MysteryBoxStore Optimization parse issue', `There is no preview for ${packageId}`);
      return null;
    }
    return preview;
  }

  /** For features whose boxes have an experiment of their own. */
  getRollPreviewDataForMysteryBoxPackageId(
    packageId: string,
    experiment: Pick<OptimizationModel, 'getVariable'> | null | undefined,
  ): readonly RollPreview[] | undefined {
    const product = this.mysteryBoxPackageToProductMap.get(packageId);
    const variable = product && (experiment?.getVariable(product) as { roll_preview?: RollPreview[] } | undefined);
    return (variable || undefined)?.roll_preview;
  }

  // What was inside

  /** Fails when the claim does. Unless it is automatic, what it brings waits until it has shown: call `markShown` then. */
  async claim(claimableIds: readonly string[], isAutomatic = false): Promise<MysteryBoxRewardsData> {
    const rewards = new MysteryBoxRewardsData();
    if (claimableIds.length === 0) return rewards;
    this.dooberEventCollectionProgressBeforeLastClaim = currentDooberEvent()?.progress ?? 0;
    rewards.coinBalanceBefore = this.economyStore.coinBalance;
    const ids = claimableIds.map(Number);
    const { claimClaimableInventoryItems, unseenRewards } = this.economyStore;
    const answer = await (isAutomatic ? claimClaimableInventoryItems(ids) : unseenRewards.claim(ids));
    if (!claimableIds.some(id => answer?.[id])) throw new Error('None of the rewards was there any more');
    rewards.claimResponse = answer;
    await this.populateRewardsData(rewards, productsIn(answer));
    return rewards;
  }

  /** The player sees what was in them. */
  markShown({ claimResponse }: MysteryBoxRewardsData): void {
    this.economyStore.unseenRewards.release(Object.keys(claimResponse ?? {}).map(Number));
  }

  /** What waiting rewards will give. */
  populatePreviewRewardsDataFromClaimables(
    rewards: MysteryBoxRewardsData,
    claimables: readonly Pick<ClaimableItemModel, 'data'>[],
  ): void {
    for (const { data } of claimables) {
      const { package_identifier: packageId = '' } = data;
      const contents = PackageUtils.createProductMap(this.economyStore.getPackageModel(packageId));
      if (this.isMysteryBoxPackageId(packageId)) {
        const grantedCount = 1 + countIn(rewards.normalRewards, packageId);
        this.addReward({ productIdentifier: packageId, grantedCount }, rewards.normalRewards);
      } else if (data.coin_products) this.populateRewardsDataWithoutUserSync(rewards, data.coin_products);
      else if (data.product_id) this.populateRewardsDataWithoutUserSync(rewards, { [data.product_id]: 1 });
      else if (contents) this.populateRewardsDataWithoutUserSync(rewards, contents);
    }
  }

  /** Brings up to date first what the rewards fill up. */
  async populateRewardsData(rewards: MysteryBoxRewardsData, products: Products): Promise<void> {
    const kinds = new Set(countsOf(products).map(([productId]) => findSpecialReward(productId)));
    const refresh = async () => Promise.all([...kinds].map(async kind => kind?.refresh?.()));
    await refresh().catch((error: unknown) => this.loggingService.warn('MysteryBoxStore populateRewardsData', error));
    this.populateRewardsDataWithoutUserSync(rewards, products);
  }

  populateRewardsDataWithoutUserSync(rewards: MysteryBoxRewardsData, products: Products): void {
    for (const [productId, count] of countsOf(products)) {
      const special = findSpecialReward(productId);
      if (special) {
        const total = count + countIn(rewards.specialRewards, productId);
        this.addReward(special.create(productId, total), rewards.specialRewards);
        continue;
      }
      const list = this.listFor(productId, rewards);
      if (list) this.addReward(this.normalReward(productId, count + countIn(list, productId)), list);
    }
  }

  /** Takes the place of what the list already holds of the product. */
  addReward<Reward extends MysteryBoxNormalReward>(reward: Reward, rewards: Reward[]): void {
    const place = rewards.findIndex(({ productIdentifier }) => productIdentifier === reward.productIdentifier);
    if (place < 0) rewards.push(reward);
    else rewards[place] = reward;
  }

  private normalReward(productIdentifier: string, grantedCount: number): MysteryBoxNormalReward {
    const uri = this.economyStore.getOrAddCoinProduct(productIdentifier).imageSource;
    return { productIdentifier, grantedCount, dooberFastImageSource: uri ? { uri } : undefined };
  }

  /** Nothing for what players do not see, such as the marks of a package. */
  private listFor(productId: string, rewards: MysteryBoxRewardsData): MysteryBoxNormalReward[] | undefined {
    const { economyStore } = this;
    const { normalRewards, badgeRewards, profileFrameRewards, stickerRewards } = rewards;
    if (isNormalMBReward(productId, economyStore)) return normalRewards;
    if (economyStore.isProductCustomProfileFrame(productId)) return profileFrameRewards ?? normalRewards;
    if (economyStore.isProductSticker(productId)) return stickerRewards ?? normalRewards;
    const isBadge = economyStore.productMap.get(productId)?.product_type === CoinProductType.Badge;
    if (isBadge) return badgeRewards ?? normalRewards;
    const isShown = economyStore.isProductNoAds(productId) || economyStore.isProductPersonalPointsDoober(productId);
    return isShown ? normalRewards : undefined;
  }
}

const countIn = (rewards: readonly MysteryBoxNormalReward[], productId: string): number =>
  rewards.find(({ productIdentifier }) => productIdentifier === productId)?.grantedCount ?? 0;

/** All that a claim has brought, each product once. */
function productsIn(answer: ClaimAnswer | null): Record<string, number> {
  const sums: Record<string, number> = {};
  for (const { data, package: contents } of recordsOf(Object.values(answer ?? {}).flat())) {
    for (const [productId, count] of countsOf(data?.coin_products ?? contents ?? {})) {
      sums[productId] = (sums[productId] ?? 0) + count;
    }
  }
  return sums;
}

declare module '@/core/container/Token' {
  interface Bound {
    MysteryBoxStore: MysteryBoxStore;
  }
}
