import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { loadedWithTexts } from '@/core/text/translations';
import { debugSections } from '@/debug/debugSections';
import { dueDialogs, GameboardNotificationDialogType } from '@/features/board';
import { IncentivizedFbConnectButton, IncentivizedFbConnectCell } from '@/features/discover';
import { carouselPages } from '@/features/games-list';
import { profileShareFlow } from '@/features/profile';
import { linkDialogs } from '@/shell/links/linkDialogs';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { featurePart } from '@/ui/featurePart';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { PopupFrequency } from '@/ui/popups/ScheduledPopupConfig';
import { ScheduledPopupLocalConfig, scheduledPopups } from '@/ui/popups/ScheduledPopupLocalConfig';
import { configDefaults } from './configDefaults';
import { IncentivizedFbConnectStore } from './connect/IncentivizedFbConnectStore';
import { IncentivizedFbConnectUIStore } from './connect/IncentivizedFbConnectUIStore';
import { experimentDefaults } from './experimentDefaults';
import { LapserInviteScreenStore } from './lapsers/LapserInviteScreenStore';
import { registerMemories } from './memories/registerMemories';
import { registerMoments } from './moments/registerMoments';
import { FacebookReconnectScreenStore } from './reconnect/FacebookReconnectScreenStore';
import { registerReferrals } from './referrals/registerReferrals';
import { AllFriendsScreenStore } from './stores/AllFriendsScreenStore';
import { SocialScreenStore } from './stores/SocialScreenStore';
import { registerWaysToPlay } from './waysToPlay';

export { IncentivizedFbConnectTaxonomy } from './connect/IncentivizedFbConnectTaxonomy';
export type { SocialEntry } from './models/SocialEntry';
export type { SocialSectionType } from './models/SocialSectionType';
export { ReferralState } from './referrals/ReferralState';
export type { FacebookReconnectionType } from './reconnect/FacebookReconnectionType';

/** Days without the reminder, once a player has seen it. */
const kReconnectPause = 14;

/** The player's friends, and the ways to invite others. */
export function registerFriends(): void {
  configRegistry.register(configDefaults);
  experimentRegistry.register(experimentDefaults);
  DependencyContainer.bind(DomainStoreTypes.IncentivizedFbConnect, IncentivizedFbConnectStore)
    .bind(ScreenStoreTypes.IncentivizedFbConnect, IncentivizedFbConnectUIStore)
    .bind(ScreenStoreTypes.FacebookReconnect, FacebookReconnectScreenStore)
    .bind(ScreenStoreTypes.LapserInvite, LapserInviteScreenStore)
    .bind(ScreenStoreTypes.AllFriends, AllFriendsScreenStore)
    .bind(ScreenStoreTypes.Social, SocialScreenStore);
  debugSections.register(() => import('./debug'));
  registerScreens();
  registerWaysToPlay();
  registerInvitations();
  registerConnectOffer();
  registerReconnection();
  registerReferrals();
  registerMemories();
  registerMoments();
}

function registerScreens(): void {
  const { AllFriends, Home, LoggedIn, Social } = NavigationRouteName;
  const options = { headerShown: false };
  const load = () => import('./screens/SocialScreen');
  routes.register(Home, { [Social]: { load: async () => ({ default: (await load()).SocialTab }) } });
  routes.register(LoggedIn, {
    [AllFriends]: { load: () => import('./screens/AllFriendsScreen'), options },
    [Social]: { load: async () => ({ default: (await load()).PushedSocialScreen }), options },
  });
}

function registerInvitations(): void {
  linkDialogs.register({
    InviteUnavailableDialog: async () => ({
      default: (await import('./share/inviteDialogs')).InviteUnavailableDialog,
    }),
  });
  profileShareFlow.register(async () => {
    const { showProfileShareFlow } = await loadedWithTexts(import('./share/shareProfile'));
    showProfileShareFlow();
  });
}

const IncentivizedFbConnectCarouselCell = featurePart(
  'IncentivizedFbConnectCarouselCell',
  () => import('./connect/IncentivizedFbConnectCarouselCell'),
);

/** Coins for connecting to the social network. */
function registerConnectOffer(): void {
  const offer = () => DependencyContainer.get(ScreenStoreTypes.IncentivizedFbConnect);
  const isBeginner = () => DependencyContainer.get(DomainStoreTypes.Game).isBeginner;
  IncentivizedFbConnectButton.register(() => import('./connect/IncentivizedFbConnectButton'));
  IncentivizedFbConnectCell.register(() => import('./connect/IncentivizedFbConnectCell'));
  carouselPages.register({
    section: 'IncentivizedFbConnect',
    isShown: () => offer().shouldShow && !isBeginner(),
    Cell: IncentivizedFbConnectCarouselCell,
  });
  scheduledPopups.register(
    ScheduledPopupLocalConfig.createDialogPopupConfigWithCustomShow({
      key: ScheduledPopup.IncentivizedFbConnect,
      config: { Frequency: PopupFrequency.Session, ViewCap: 1 },
      shouldShow: async () => {
        await offer().whenInitialized;
        // On the way back from a game: nobody is asked before they have played.
        const hasPlayed = offer().gameMoveCount > 0;
        return hasPlayed && offer().shouldShow && offer().hasCooldownPassed && !isBeginner();
      },
      show: () => offer().showDialog(),
    }),
  );
  dueDialogs.register({
    group: PopupGroup.Request,
    afterMove: { place: 4, isDue: () => offer().shouldShowDialog && !isBeginner() },
    show: { [GameboardNotificationDialogType.IncentivizedFbConnnect]: () => offer().showDialog() },
  });
}

function registerReconnection(): void {
  const reconnection = () => DependencyContainer.get(ScreenStoreTypes.FacebookReconnect);
  scheduledPopups.register(
    ScheduledPopupLocalConfig.createDialogPopupConfigWithCustomShow({
      key: ScheduledPopup.FacebookReconnect,
      config: { Cooldown: kReconnectPause, ViewCap: 1 },
      shouldShow: async () => {
        await reconnection().whenInitialized;
        return reconnection().isReminderDue;
      },
      show: () => reconnection().showDialog(),
    }),
  );
}
