import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { loc } from '@/core/text/loc';
import { debugSections } from '@/debug/debugSections';
import { featurePart } from '@/ui/featurePart';
import { greetings } from '@/ui/popups/greetings';
import { productNaming } from '@/features/economy';
import { gameListFilters } from '@/features/games-list';
import { linkDialogs } from '@/shell/links/linkDialogs';
import { kCalendarClaim } from './calendar/DailyLoginBonusConstants';
import { DailyLoginBonusScreenStore } from './calendar/DailyLoginBonusScreenStore';
import { DailyLoginBonusStore } from './calendar/DailyLoginBonusStore';
import { registerRewardDrawer } from './drawer/registerRewardDrawer';
import { RewardDrawerStore } from './drawer/RewardDrawerStore';
import type { BoxPictureProps } from './boxes/BoxPicture';
import type { MysteryBoxRewardsDialogProps } from './boxes/MysteryBoxRewardsDialog';
import type { RewardsGrantingDialogProps } from './boxes/RewardsGrantingDialog';
import { experimentDefaults } from './experimentDefaults';
import { grantedBoxes } from './slots';
import { MysteryBoxStore } from './stores/MysteryBoxStore';
import { MysteryBoxUIStore } from './stores/MysteryBoxUIStore';
import { nameOfProduct } from './summary/nameOfProduct';
import './texts/rewardTexts';
import { experimentDefaults as returnDefaults } from './welcome-back/experimentDefaults';
import { RuxStore } from './welcome-back/RuxStore';

export { isBoxAssetName } from './boxes/boxProducts';
export { showBoxPreview } from './boxes/showBoxPreview';
export { getBoxTitle, getTierBoxImage } from './boxes/tierBoxes';
export { GrantFailureReason, GrantResult, kIncentivizedDeepLinkGrantEvent } from './gift-links/GrantResult';
export { DooberEventChallenge, type DooberEventChallengeModel } from './models/DooberEventChallenge';
export { MysteryBoxEventReward } from './models/MysteryBoxEventReward';
export { isWholeTileset } from './models/isWholeTileset';
export type { MysteryBoxContextualData, MysteryBoxModel } from './models/MysteryBoxModel';
export {
  type MysteryBoxNormalReward,
  MysteryBoxRewardsData,
  type MysteryBoxSpecialReward,
} from './models/MysteryBoxRewardsData';
export { MysteryBoxTileReward } from './models/MysteryBoxTileReward';
export { PreviewItemType } from './models/PreviewItemType';
export * from './slots';
export type { MysteryBoxStore, MysteryBoxUIStore };

export { nameOfProduct };
export { DrawerCard } from './drawer/DrawerCard';
export { drawerReminders } from './drawer/drawerReminders';
export { RewardDrawerContentHeader } from './drawer/RewardDrawerContentHeader';
export { RewardDrawerTaxonomy } from './drawer/RewardDrawerTaxonomy';
export { RuxTaxonomy } from './welcome-back/RuxTaxonomy';

/** The month's calendar, for the head of the store. */
export const DailyLoginCalendar = featurePart<object>('DailyLoginCalendar', async () => ({
  default: (await import('./calendar/CalendarInStore')).CalendarInStore,
}));
/** The boxes that wait to be opened. Any screen can show them. */
export const MysteryBoxTray = featurePart('MysteryBoxTray', () => import('./boxes/MysteryBoxTray'));

/** Rewards that are known already, as the content of a dialog. */
export const RewardsSummary = featurePart('RewardsSummary', () => import('./summary/RewardsSummary'));

/** What the player has just been given, as the content of a dialog, with the offer of a film for more. */
export const GivenRewards = featurePart('GivenRewards', () => import('./summary/GivenRewards'));

/** Opens boxes, as the content of a dialog. Its result is what the player has been given: none after a failed claim. */
export const MysteryBoxRewardsDialog = featurePart<MysteryBoxRewardsDialogProps>(
  'MysteryBoxRewardsDialog',
  async () => {
    return { default: (await import('./boxes/MysteryBoxRewardsDialog')).MysteryBoxRewardsDialog };
  },
);

/** Says why rewards come, and claims them. Its result is that of `MysteryBoxRewardsDialog`. */
export const RewardsGrantingDialog = featurePart<RewardsGrantingDialogProps>('RewardsGrantingDialog', async () => {
  return { default: (await import('./boxes/RewardsGrantingDialog')).RewardsGrantingDialog };
});

/** A mystery box that falls, waits or opens. */
export const BoxPicture = featurePart<BoxPictureProps>('BoxPicture', async () => ({
  default: (await import('./boxes/BoxPicture')).BoxPicture,
}));

/** One of the things that a box may hold. */
export const BoxPreviewLine = featurePart('BoxPreviewLine', () => import('./boxes/BoxPreviewLine'));

/** A reward that says what it is good for when it is pressed. The caller draws it. */
export const ExplainedReward = featurePart('ExplainedReward', () => import('./summary/ExplainedReward'));

/** What a package has brought. */
export const MultiProductResultGrid = featurePart(
  'MultiProductResultGrid',
  () => import('./cells/MultiProductResultGrid'),
);

/** What players are given, and the boxes that it comes in. */
export function registerRewards(): void {
  experimentRegistry.register(experimentDefaults);
  debugSections.register(() => import('./debug'));
  grantedBoxes.register(
    { claimType: 'gift', feature: 'gift', title: () => loc('mystery_box_congrats') },
    { claimType: kCalendarClaim, feature: 'daily_login', title: () => loc('mystery_box_congrats') },
  );
  productNaming.register(nameOfProduct);
  registerRewardDrawer();
  registerReturn();
  linkDialogs.register({
    IncentivizedDeepLinkLoadingDialog: () => import('./gift-links/IncentivizedDeepLinkLoadingDialog'),
  });
  DependencyContainer.bind(DomainStoreTypes.MysteryBox, MysteryBoxStore).bind(
    ScreenStoreTypes.MysteryBox,
    MysteryBoxUIStore,
  );
  DependencyContainer.bind(DomainStoreTypes.DailyLoginBonus, DailyLoginBonusStore)
    .bind(ScreenStoreTypes.DailyLoginBonus, DailyLoginBonusScreenStore)
    .bind(ScreenStoreTypes.RewardDrawer, RewardDrawerStore);
}

/** For players who come back after a long time. */
function registerReturn(): void {
  experimentRegistry.register(returnDefaults);
  DependencyContainer.bind(DomainStoreTypes.ReturnUserExperience, RuxStore);
  const store = () => DependencyContainer.get(DomainStoreTypes.ReturnUserExperience);
  greetings.register(() => store().greet());
  gameListFilters.register({
    providerName: 'RuxStore',
    isUrgent: true,
    shouldFilterGame: () => store().shouldFilterGame,
    gameFilter: game => store().gameFilter(game),
    gameListProvidedOrdering: () => store().gameListProvidedOrdering,
  });
}
