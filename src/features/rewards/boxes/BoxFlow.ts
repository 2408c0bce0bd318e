import { action, computed, observable, observableRef } from 'mobx';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { MysteryBoxContextualData, MysteryBoxModel } from '../models/MysteryBoxModel';
import type { MysteryBoxRewardsData, MysteryBoxSpecialReward } from '../models/MysteryBoxRewardsData';
import { MysteryBoxTaxonomy } from './MysteryBoxTaxonomy';

export interface BoxFlowRequest {
  /** To be claimed. The flow keeps them: the claim's answer takes them out of their store. */
  readonly mysteryBoxes?: readonly MysteryBoxModel[] | undefined;
  readonly flowType?: 'default' | 'claimAll' | undefined;
  /** In place of what the first box says. */
  readonly title?: string | undefined;
  readonly subtitle?: string | undefined;
  /** Rewards that are known already: nothing is claimed then. */
  readonly rewardsData?: MysteryBoxRewardsData | undefined;
  /** The box that is shown where there are none to claim. */
  readonly assetName?: string | undefined;
  /** Boxes that open with this one. */
  readonly otherAssetNames?: readonly (string | undefined)[] | undefined;
  readonly onClaimResult?: ((rewards: MysteryBoxRewardsData) => unknown) | undefined;
}

/** The pages before those of the special rewards. */
export enum BoxPage {
  Box,
  Loader,
  Grid,
  FirstSpecial,
}

/** Which page of a box's opening shows, and what is known of its rewards. Forwards only. */
export class BoxFlow {
  @observable accessor page = BoxPage.Box;
  @observableRef accessor rewards: MysteryBoxRewardsData | undefined;
  private isOver = false;

  constructor(
    private readonly request: BoxFlowRequest,
    /** There is nothing to show: there was nothing to open, or the claim has failed. */
    private readonly onNothing: (hasFailed: boolean) => unknown,
  ) {
    this.rewards = request.rewardsData;
    if (this.rewards && !this.hasBox) this.show(BoxPage.Grid);
  }

  @action private show(page: number): void {
    this.page = page;
    if (this.rewards && page >= BoxPage.Grid)
      DependencyContainer.get(DomainStoreTypes.MysteryBox).markShown(this.rewards);
  }

  /** Known rewards may have come without one: they show at once. */
  get hasBox(): boolean {
    return this.boxes.length > 0 || Boolean(this.request.assetName);
  }
  get boxes(): readonly MysteryBoxModel[] {
    return this.request.mysteryBoxes ?? [];
  }
  get isClaimingAll(): boolean {
    return this.request.flowType === 'claimAll';
  }
  private get packageIds(): string[] {
    return this.boxes.map(({ packageId }) => packageId);
  }

  get contextualData(): MysteryBoxContextualData {
    const none = { feature: Taxonomy.unknown, title: loc('mystery_box_congrats'), subtitle: '' };
    return this.boxes[0]?.contextualData ?? none;
  }
  get title(): string {
    return this.request.title || this.contextualData.title;
  }
  get subtitle(): string {
    return this.request.subtitle || this.contextualData.subtitle;
  }
  get assetName(): string | undefined {
    return this.boxes.length > 0 ? this.assetNames[0] : this.request.assetName;
  }
  get otherAssetNames(): readonly (string | undefined)[] {
    return this.request.otherAssetNames ?? (this.isClaimingAll ? this.assetNames.slice(1) : []);
  }
  private get assetNames() {
    const mysteryBoxStore = DependencyContainer.get(DomainStoreTypes.MysteryBox);
    return this.packageIds.map(id => mysteryBoxStore.getMysteryBoxAssetName(id));
  }

  @computed get specialRewards(): readonly MysteryBoxSpecialReward[] {
    return this.rewards?.specialRewards ?? [];
  }
  get conclusionPage(): number {
    return BoxPage.FirstSpecial + this.specialRewards.length;
  }
  get currentSpecialReward(): MysteryBoxSpecialReward | undefined {
    return this.specialRewards[this.page - BoxPage.FirstSpecial];
  }
  get isAtEnd(): boolean {
    return Boolean(this.rewards) && this.page === this.conclusionPage;
  }
  /** One page before the end there is nothing left to skip. */
  get canSkip(): boolean {
    return this.page < this.conclusionPage - 1;
  }

  async start(): Promise<void> {
    if (this.rewards) return;
    if (this.boxes.length === 0) this.onNothing(false);
    else await this.claim();
  }

  /** From now on late answers change nothing. */
  end(): void {
    this.isOver = true;
  }

  private async claim(): Promise<void> {
    const ids = this.boxes.map(({ id }) => String(id));
    const claiming = DependencyContainer.get(DomainStoreTypes.MysteryBox).claim(ids);
    const rewards = await claiming.catch(this.handleFailure);
    if (!rewards) return;
    if (!this.isOver) this.setRewards(rewards);
    this.request.onClaimResult?.(rewards);
  }

  private readonly handleFailure = (error: unknown): void => {
    DependencyContainer.get(ServiceTypes.Logging).error('MysteryBoxRewardsDialog.claimItems', error);
    if (this.isOver) return;
    this.trackFailure();
    this.onNothing(true);
  };

  @action private setRewards(rewards: MysteryBoxRewardsData): void {
    this.rewards = rewards;
    if (this.page === BoxPage.Loader) this.show(BoxPage.Grid);
  }

  /**
   * Animations tell when their page is over, some of them twice, and the player may tap meanwhile: only the page that shows
   * is listened to.
   */
  @action advance(from: number = this.page): void {
    if (from !== this.page || this.isOver) return;
    if (!this.rewards) this.show(BoxPage.Loader);
    else if (this.page < BoxPage.Grid) this.show(BoxPage.Grid);
    else if (!this.isAtEnd) this.show(this.page + 1);
  }

  @action skipAll(): void {
    if (this.isOver || !this.rewards || this.isAtEnd) return;
    const pagesSeen = Math.max(0, this.page - BoxPage.Grid);
    MysteryBoxTaxonomy.trackSkipAll(this.packageIds, this.specialRewards.length, pagesSeen);
    this.show(this.conclusionPage);
  }

  trackEnd(): void {
    const [first] = this.packageIds;
    if (first === undefined) return;
    if (this.isClaimingAll) {
      MysteryBoxTaxonomy.trackClaimAllMysteryBoxRewardDialogDismiss(this.packageIds, this.specialRewards.length);
    } else MysteryBoxTaxonomy.trackMysteryBoxRewardsDialogDismiss(first, this.contextualData.feature);
  }

  private trackFailure(): void {
    const [first] = this.packageIds;
    if (this.isClaimingAll) MysteryBoxTaxonomy.trackMysteryBoxRewardsDialogClaimAllError(this.packageIds);
    else if (first !== undefined) {
      MysteryBoxTaxonomy.trackMysteryBoxRewardsDialogClaimError(first, this.contextualData.feature);
    }
  }
}
