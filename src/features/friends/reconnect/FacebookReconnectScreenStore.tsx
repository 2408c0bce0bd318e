import { observable, runInAction } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { nativeModule } from '@/core/native/nativeModule';
import { loadedWithTexts } from '@/core/text/translations';
import { SocialTaxonomy } from '@/features/discover';
import type { RNSocialBridge } from '@/net/login/RNSocialBridge';
import { FacebookReconnectionType } from './FacebookReconnectionType';

const socialBridge = () => nativeModule<RNSocialBridge>('RNSocialBridge');

/** Brings players back to the social network whose connection has gone, or no longer shows their friends. */
export class FacebookReconnectScreenStore extends InjectableBase {
  /** Nothing as long as the native part has not said it of this player. */
  @observable accessor isDataAccessExpired: boolean | undefined;
  private playerAtLaunch: number | null = null;

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
  ) {
    super(ScreenStoreTypes.FacebookReconnect);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.loginStore.loginStateLoaded;
    this.playerAtLaunch = this.loginStore.currentUserId;
    this.follow('connectedPlayer', () => this.connectedPlayer, this.checkDataAccess);
  }

  override forgetPlayer(): void {
    this.isDataAccessExpired = undefined;
  }

  private get connectedPlayer(): number | undefined {
    return this.loginStore.isLoggedInToFacebook ? this.userStore.loggedInUser?.id : undefined;
  }

  private readonly checkDataAccess = async (playerId: number | undefined): Promise<void> => {
    runInAction(() => (this.isDataAccessExpired = undefined));
    if (playerId === undefined) return;
    try {
      const isExpired = await socialBridge()?.isDataAccessExpired?.();
      if (this.connectedPlayer === playerId) runInAction(() => (this.isDataAccessExpired = isExpired));
    } catch (error) {
      this.loggingService.warn('FacebookReconnectScreenStore isDataAccessExpired', error);
    }
  };

  /** The account was connected once, and is not now. */
  get isReconnectAvailable(): boolean {
    return Boolean(this.loginStore.currentUserFbId) && !this.loginStore.isLoggedInToFacebook;
  }

  get isDataReauthorizationEnabled(): boolean {
    const { FacebookDataReauthorization } = ColdLaunchOptimizations;
    return (
      this.initialized && this.optimizationStore.getOptimization(FacebookDataReauthorization).getVariable('enabled')
    );
  }

  shouldShowDialog(): boolean {
    if (!this.userStore.loggedInUser || !this.initialized) return false;
    return this.isReconnectAvailable || (this.isDataReauthorizationEnabled && this.isDataAccessExpired === true);
  }

  /** Players who have just signed in without the network have made their choice for today. */
  get isReminderDue(): boolean {
    const hasJustChosen = this.isReconnectAvailable && this.loginStore.currentUserId !== this.playerAtLaunch;
    return !hasJustChosen && this.shouldShowDialog();
  }

  async showDialog(): Promise<void> {
    const { FacebookReconnectDialog } = await loadedWithTexts(import('./FacebookReconnectDialog'));
    // Other popups wait for a dialog, or for a failure.
    if (!this.userStore.loggedInUser) throw new Error('The player has gone');
    const { DataReauthorization, Reconnect } = FacebookReconnectionType;
    const connectType = this.isReconnectAvailable ? Reconnect : DataReauthorization;
    this.dialogUIStore.show(() => <FacebookReconnectDialog connectType={connectType} />);
  }

  /** Has the player renew the app's access to their data. Never fails. */
  async reauthorizeDataAccess(): Promise<void> {
    try {
      const isRenewed = await socialBridge()?.reauthorizeDataAccess?.();
      if (!isRenewed) return SocialTaxonomy.trackFacebookReauthFail();
      runInAction(() => (this.isDataAccessExpired = false));
      SocialTaxonomy.trackFacebookReauthSuccess();
    } catch (error) {
      this.loggingService.error('FacebookReconnectScreenStore reauthorizeDataAccess', error);
      SocialTaxonomy.trackFacebookReauthError();
    }
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    FacebookReconnectScreenStore: FacebookReconnectScreenStore;
  }
}
