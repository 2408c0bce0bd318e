import { computed } from 'mobx';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loadedWithTexts } from '@/core/text/translations';
import { nativeModule } from '@/core/native/nativeModule';
import type { RNAdsBridge } from '@/core/native/RNAdsBridge';
import { isVessikError, VessikError, vessikErrorDataOf } from '@/net/identity/VessikError';
import type { FacebookUser } from '@/net/login/FacebookUser';
import type { RNSocialBridge } from '@/net/login/RNSocialBridge';
import type { LinkRefusal } from '../dialogs/showLinkRefusal';

const kHidingReason = 'FacebookLogin';

const socialBridge = () => nativeModule<RNSocialBridge>('RNSocialBridge');

/** Connects the signed-in player's account to the social network, and disconnects it. */
export class FacebookUIStore extends InjectableBase {
  constructor(
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly identityUIStore = inject(ScreenStoreTypes.VantrelIdentity),
    private readonly identityStore = inject(DomainStoreTypes.VantrelIdentity),
    private readonly facebookService = inject(ServiceTypes.Facebook),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {
    super(ScreenStoreTypes.Facebook);
    this.awaitDependenciesAndInit();
  }

  @computed get includeInFeatureCarousel(): boolean {
    return this.userStore.loggedInUser !== null && this.initialized && !this.loginStore.isLoggedInToFacebook;
  }

  get shouldShowFriendInvite(): boolean {
    return DependencyContainer.find(DomainStoreTypes.Config)?.getBoolean('ShouldShowFacebookFriendInvite') ?? false;
  }

  /**
   * Whether the player is connected now. `source` names the place from which they asked. A refusal is explained here;
   * other failures reach the caller.
   */
  async connectToFacebook(source: string): Promise<boolean> {
    if (!this.identityUIStore.facebookConnectEnabled) return this.connectNatively(source);
    // The player may sign out meanwhile, and the next one must be neither connected nor disconnected.
    const isSamePlayer = samePlayer();
    try {
      const user = await this.signInWithoutAds();
      if (!isSamePlayer()) await this.loginStore.leaveFacebook();
      if (!user?.accessToken || !isSamePlayer()) return false;
      await this.identityStore.attachFacebook(user);
      if (!isSamePlayer()) return false;
      this.loginStore.setFacebookUser(user);
      return true;
    } catch (error) {
      if (!isSamePlayer()) return false;
      this.disconnectFromFacebook();
      if (this.explain(error)) return false;
      this.loggingService.error('FacebookUIStore attach FB to VESSIK', error);
      throw error;
    }
  }

  /** The same for buttons: the player can press them again after a failure, which is logged. */
  async tryToConnect(source: string): Promise<boolean> {
    try {
      return await this.connectToFacebook(source);
    } catch (error) {
      this.loggingService.warn(`FacebookUIStore ${source}`, error);
      return false;
    }
  }

  /** Never fails. */
  disconnectFromFacebook(): void {
    const bridge = socialBridge();
    try {
      if (this.identityUIStore.facebookConnectEnabled) this.disconnectHere();
      else if (bridge) bridge.disconnectFromFacebook?.();
      else return;
      DependencyContainer.find(DomainStoreTypes.IncentivizedFbConnect)?.resetNumColdLaunches();
    } catch (error) {
      this.loggingService.warn('FacebookUIStore disconnectFromFacebook', error);
    }
  }

  private async connectNatively(source: string): Promise<boolean> {
    try {
      return (await socialBridge()?.invokeFacebookConnect?.(source)) ?? false;
    } catch (error) {
      this.loggingService.warn('FacebookUIStore attach FB via bridge', error);
      throw error;
    }
  }

  private disconnectHere(): void {
    void this.loginStore.leaveFacebook();
    this.loginStore.setFacebookUser();
    this.userStore.facebookFriends.clearCurrentFacebookUser();
  }

  private async signInWithoutAds(): Promise<FacebookUser | undefined> {
    const ads = nativeModule<RNAdsBridge>('RNAdsBridge');
    ads?.hideAdsWithReason?.(kHidingReason);
    try {
      return await this.facebookService.attemptLogin();
    } finally {
      ads?.unhideAdsWithReason?.(kHidingReason);
    }
  }

  /** Tells the player of a refusal of the identity service. False for any other failure. */
  private explain(error: unknown): boolean {
    if (isVessikError(error, VessikError.AttachedToDifferentAccount)) {
      const holder = this.userStore.getUserByPlid(Number(vessikErrorDataOf(error)?.detail?.game_account_id));
      void this.showRefusal({ reason: 'heldByAnother', userName: holder?.name });
      return true;
    }
    if (!isVessikError(error, VessikError.FacebookAlreadyAttached)) return false;
    void this.showRefusal({ reason: 'otherConnected' });
    return true;
  }

  private async showRefusal(refusal: LinkRefusal): Promise<void> {
    const { showLinkRefusal } = await loadedWithTexts(import('../dialogs/showLinkRefusal'));
    showLinkRefusal(refusal);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    FacebookUIStore: FacebookUIStore;
  }
}
