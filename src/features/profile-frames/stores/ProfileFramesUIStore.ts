import { action, computed, observable } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { AppInfoService } from '@/core/build/AppInfoService';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import {
  CoinProductModel,
  CustomizationSection,
  InventoryTaxonomy,
  kDefaultProfileFrameId,
  type PackageModel,
} from '@/features/economy';
import { rememberPlace } from '@/shell/navigation/rememberPlace';
import { showErrorDialog } from '@/ui/dialog/error/showErrorDialog';
import { getDeviceScaleFactor } from '@/ui/pictures/pictureSizes';
import { FrameChoice } from './FrameChoice';
import { NoFrameCoinProductModel } from './NoFrameCoinProductModel';

/** Packages of the old store that sell a frame begin with it. */
export const kProfileFrameIdentifier = 'lrm2_profile_frame_';

/** A frame, or a package, which names its picture. */
export type Pictured = CoinProductModel | { readonly thumbnail_image?: string | undefined };

const noFrame = new NoFrameCoinProductModel();

/** The frames around players' pictures: those that the player has or can win, and the one that they wear. */
export class ProfileFramesUIStore extends InjectableBase {
  /** For developers. */
  @observable accessor profileFrameBaseUrlOverride: string | null = null;
  private choice: FrameChoice | undefined;

  constructor(
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly profileStore = inject(DomainStoreTypes.Profile),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {
    super(ScreenStoreTypes.ProfileFrames);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(HybridAppEvents.ProfileUpdated, this.refresh);
  }

  override async init(): Promise<void> {
    // What was there before the player is no news to them.
    const isOldNews = () => this.userStore.loggedInUser?.isOnFirstDay === true && this.unseenCount > 0;
    this.follow('thereBefore', isOldNews, isOld => isOld && this.markPackagesAsSeen());
  }

  override forgetPlayer(): void {
    this.choice = undefined;
  }

  /** The player may have put on another frame on another device. */
  private readonly refresh = async (): Promise<void> => {
    const accountId = this.userStore.loggedInUser?.vantrel_account_id;
    if (!accountId) return;
    await this.userStore.fetchUserProfiles([accountId], true, true);
    this.choice?.keep();
  };

  get isReady(): boolean {
    return this.initialized;
  }

  // Which version players have

  get optimization() {
    return this.initialized ? this.optimizationStore.getOptimization(ColdLaunchOptimizations.Inventory) : null;
  }

  get isProfileFrameAchievementsEnabled(): boolean {
    return this.isOn('profile_frame_achievements');
  }

  get isProfileFrameSeasonPassEnabled(): boolean {
    return this.isOn('profile_frame_season_pass');
  }

  get isProfileFramesV2(): boolean {
    return this.isProfileFrameAchievementsEnabled || this.isProfileFrameSeasonPassEnabled;
  }

  private isOn(name: 'profile_frame_achievements' | 'profile_frame_season_pass'): boolean {
    return Boolean(this.optimization?.getVariable('enabled') && this.optimization.getVariable(name));
  }

  // Which frames there are

  private get rewards(): ReadonlyMap<string, PackageModel> {
    return DependencyContainer.find(DomainStoreTypes.Achievements)?.profileFrameRewards ?? new Map();
  }

  @computed get packages(): readonly PackageModel[] {
    if (this.isProfileFramesV2) return this.isProfileFrameAchievementsEnabled ? [...this.rewards.values()] : [];
    const packages = [...this.economyStore.packageMap.values()];
    return packages.filter(({ package_identifier }) => package_identifier.startsWith(kProfileFrameIdentifier));
  }

  @computed get unseenCount(): number {
    return this.packages.filter(({ isSeen }) => !isSeen).length;
  }

  markPackagesAsSeen(): void {
    const unseen = this.packages.filter(({ isSeen }) => !isSeen);
    this.economyStore.markPackagesAsSeen(unseen.map(each => each.package_identifier));
  }

  unmarkPackagesAsSeen(): void {
    const seen = this.packages.filter(({ isSeen }) => isSeen);
    this.economyStore.unmarkPackagesAsSeen(seen.map(each => each.package_identifier));
  }

  /** The player has seen them all. */
  readonly acknowledgeFrames = action((): void => {
    this.markPackagesAsSeen();
    for (const product of this.ownedProfileFrames) product.markViewed(CustomizationSection.Owned);
  });

  /** The newest first, and last the entry for those who want none. */
  @computed get ownedProfileFrames(): readonly CoinProductModel[] {
    const { inventoryItemMap, productMap } = this.economyStore;
    const frames = [...inventoryItemMap.values()].flatMap(({ product_identifier: id, created_at, uses }) => {
      const product = productMap.get(id);
      const isOwned = product && uses > 0 && this.economyStore.isProductCustomProfileFrame(id);
      return isOwned ? { product, time: Date.parse(created_at ?? '') || 0 } : [];
    });
    return [...frames.sort((a, b) => b.time - a.time).map(({ product }) => product), noFrame];
  }

  isProfileFrameOwned(productId: string): boolean {
    return this.ownedProfileFrames.some(({ product_identifier }) => product_identifier === productId);
  }

  /** Rewards of levels that the player has yet to reach. */
  @computed get lockedProfileFrames(): readonly PackageModel[] {
    return [...this.rewards].flatMap(([productId, reward]) => (this.economyStore.hasProduct(productId) ? [] : reward));
  }

  // Wearing one

  /** The signed-in player's frame; the entry for none where they wear none. */
  get wornFrameId(): string {
    return String(this.userStore.loggedInUser?.profile?.profile_frame_id || kDefaultProfileFrameId);
  }

  isWorn(productId: string): boolean {
    return this.wornFrameId === productId;
  }

  /** Puts a frame on or, if the player wears it, takes it off. */
  readonly toggleProfileFrame = async (productId: string | undefined, source: string): Promise<void> => {
    const wasWorn = productId !== undefined && this.isWorn(productId);
    const takesOff = wasWorn || productId === kDefaultProfileFrameId;
    const isDone = await (takesOff ? this.unequipProfileFrame() : this.equipProfileFrameWithProductId(productId));
    const { inventoryIconDialog: place } = InventoryTaxonomy;
    if (isDone) InventoryTaxonomy.trackEquipProfileFrame(productId!, wasWorn, place, source);
    else InventoryTaxonomy.trackEquipProfileFrameFailed(productId || 'no_product', wasWorn);
  };

  /** Shows at once. False when the server refuses: the last frame is back then, and players who are still there hear why. */
  async equipProfileFrameWithProductId(productId: string | undefined): Promise<boolean> {
    if (productId === kDefaultProfileFrameId) return this.unequipProfileFrame();
    if (productId) return this.wear(productId);
    this.loggingService.error('ProfileFramesUIStore', 'Invalid profile frame id supplied');
    return false;
  }

  async equipProfileFrame(found: PackageModel | undefined): Promise<boolean> {
    const productId = found?.firstProduct?.product_identifier;
    if (productId) return this.equipProfileFrameWithProductId(productId);
    this.loggingService.leaveBreadcrumb('Profile frame id not found', { package: found?.package_identifier });
    return false;
  }

  unequipProfileFrame(): Promise<boolean> {
    return this.wear(null);
  }

  private async wear(frameId: string | null): Promise<boolean> {
    const profile = this.userStore.loggedInUser?.profile;
    if (!profile) {
      this.loggingService.leaveBreadcrumb(`Cannot ${frameId ? 'equip' : 'unequip'} profile frame. User not logged in`);
      return false;
    }
    if (frameId) this.loggingService.leaveBreadcrumb('Equipping profile frame', { product_identifier: frameId });
    else {
      this.loggingService.leaveBreadcrumb('Unequipping profile frame', {
        previousEquippedFrame: profile.profile_frame_id,
      });
    }
    if (this.choice?.profile !== profile) {
      // What waits when the player leaves must not reach the next one.
      const isHere = () => this.userStore.loggedInUser?.profile === profile;
      this.choice = new FrameChoice(profile, async id => isHere() && this.updateProfileFrame(id));
    }
    const { choice } = this;
    const isStillHere = rememberPlace();
    if (await choice.choose(frameId)) return true;
    // The answer alone may have been lost: others see the new frame then.
    await this.refresh();
    if ((profile.profile_frame_id || null) === frameId) return true;
    if (!choice.isSaving && isStillHere()) void showErrorDialog({ loggingTag: 'ProfileFramesUIStore wear' });
    return false;
  }

  readonly updateProfileFrame = async (frameId: string): Promise<boolean> => {
    const profile = this.userStore.loggedInUser?.profile;
    if (!profile) return false;
    try {
      return (await this.profileStore.updateProfile(profile, { profile_frame_id: frameId })) !== undefined;
    } catch (error) {
      this.loggingService.error('ProfileFramesUIStore updateProfileFrame', error);
      return false;
    }
  };

  // Pictures

  get profileFramesBaseUrl(): string {
    return this.profileFrameBaseUrlOverride ?? this.configStore.getString('ProfileFrameBaseImageUrl');
  }

  debugSetProfileFrameBaseUrlOverrideToSize100 = (): void => this.overrideBaseUrl('lrm/profile_frames_100/');
  debugSetProfileFrameBaseUrlOverrideToSize110 = (): void => this.overrideBaseUrl('lrm/profile_frames_110/');
  debugClearProfileFrameBaseUrlOverride = (): void => this.overrideBaseUrl(null);

  /** Players' builds take their frames only from where the configuration says. */
  @action private overrideBaseUrl(path: string | null): void {
    if (!DependencyContainer.get(DomainStoreTypes.Debug).supportsDebugMenu) return;
    this.profileFrameBaseUrlOverride = path && `https://${AppInfoService.webDomain()}/${path}`;
  }

  uriForProfileFrameThumbnail(goods: Pictured): { readonly uri: string } {
    if (goods instanceof CoinProductModel) return { uri: goods.imageSource };
    const { thumbnail_image = '' } = goods;
    return { uri: `${this.profileFramesBaseUrl}${thumbnail_image}_lrm3@${getDeviceScaleFactor()}x.png` };
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    ProfileFramesUIStore: ProfileFramesUIStore;
  }
}
