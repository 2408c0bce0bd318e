import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { carouselPages, featureSections } from '@/features/games-list';
import { linkDialogs } from '@/shell/links/linkDialogs';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { featurePart } from '@/ui/featurePart';
import { loadedAtHome } from '@/ui/popups/loadedAtHome';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { PopupFrequency } from '@/ui/popups/ScheduledPopupConfig';
import { ScheduledPopupLocalConfig, scheduledPopups } from '@/ui/popups/ScheduledPopupLocalConfig';
import { configDefaults } from './configDefaults';
import { experimentDefaults } from './experimentDefaults';
import { kTierCardHeight } from './kTierCardHeight';
import { ReferralScreenStore } from './ReferralScreenStore';
import { ReferralService } from './ReferralService';
import { ReferralStore } from './ReferralStore';
import { TieredReferralsState, TieredReferralsStore } from './tiers/TieredReferralsStore';
import { TieredReferralsUIStore } from './tiers/TieredReferralsUIStore';

/** Days between two requests to invite somebody. */
const kSendPause = 14;

const TieredReferralsHomeCell = featurePart('TieredReferralsHomeCell', () => import('./tiers/TieredReferralsHomeCell'));
const ReferralsCarouselCell = featurePart('ReferralsCarouselCell', () => import('./ReferralsCarouselCell'));

const tiers = () => DependencyContainer.get(DomainStoreTypes.TieredReferrals);
const referrals = () => DependencyContainer.get(ScreenStoreTypes.Referral);

/** Invitations that pay. */
export function registerReferrals(): void {
  configRegistry.register(configDefaults);
  experimentRegistry.register(experimentDefaults);
  DependencyContainer.bind(ServiceTypes.Referral, ReferralService)
    .bind(DomainStoreTypes.Referral, ReferralStore)
    .bind(DomainStoreTypes.TieredReferrals, TieredReferralsStore)
    .bind(ScreenStoreTypes.TieredReferrals, TieredReferralsUIStore)
    .bind(ScreenStoreTypes.Referral, ReferralScreenStore);
  linkDialogs.register({
    GameInviteRecipientDialog: () => import('./dialogs/GameInviteRecipientDialog'),
    ReferralSenderDialog: () => import('./dialogs/ReferralSenderDialog'),
  });
  const options = { headerShown: false };
  routes.register(NavigationRouteName.LoggedIn, {
    [NavigationRouteName.InviteFriends]: { load: () => import('./tiers/InviteFriendsScreen'), options },
    [NavigationRouteName.ReferralInfo]: { load: () => import('./ReferralInfoScreen'), options },
  });
  registerOnHome();
  registerPopups();
}

function registerOnHome(): void {
  featureSections.register({
    type: 'TieredReferrals',
    isShown: () => tiers().shouldShowTieredReferrals,
    isWaiting: () => tiers().tierProgressionState === TieredReferralsState.RewardClaimable,
    Cell: TieredReferralsHomeCell,
    height: kTierCardHeight,
  });
  carouselPages.register({
    section: 'Referrals',
    isShown: () => referrals().shouldShowReferrals,
    Cell: ReferralsCarouselCell,
  });
}

function registerPopups(): void {
  scheduledPopups.register(
    ScheduledPopupLocalConfig.createDialogPopupConfigWithCustomShow({
      key: ScheduledPopup.TieredReferrals,
      config: { Frequency: PopupFrequency.LifeTime, ViewCap: 1 },
      shouldShow: async () => {
        await tiers().whenInitialized;
        return tiers().isNewsForPlayer;
      },
      show: async () => {
        const dialogs = await loadedAtHome(import('./showDialogs'));
        return dialogs ? dialogs.showTieredReferralsIntroduction() : false;
      },
    }),
    ScheduledPopupLocalConfig.createDialogPopupConfigWithCustomShow({
      key: ScheduledPopup.ReferralsSend,
      config: { Cooldown: kSendPause, ViewCap: 1 },
      shouldShow: async () => {
        await referrals().whenInitialized;
        return referrals().canShowSendReferralsDialogFirstTime;
      },
      show: async () => {
        const dialogs = await loadedAtHome(import('./showDialogs'));
        return dialogs ? dialogs.showReferralSenderDialog() : false;
      },
    }),
  );
}
