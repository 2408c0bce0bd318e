import { keyedRegistry } from '@/core/slots/keyedRegistry';
import { openRewardDrawer } from './openRewardDrawer';
import { scheduledPopupsInOrder } from './PopupGroup';
import { PopupSurfacingEvent } from './PopupSurfacingEvent';
import { ScheduledPopup } from './ScheduledPopup';
import type { ScheduledPopupCapConfig, ScheduledPopupConfig, SurfacingRequirements } from './ScheduledPopupConfig';
import { showUntilOver } from './showUntilOver';

const kScheduledPopups: readonly ScheduledPopup[] = [
  ScheduledPopup.DailyGoals,
  ScheduledPopup.DailyDripDaily,
  ScheduledPopup.DailyDripWeekly,
  ScheduledPopup.DailyDripMonthly,
  ScheduledPopup.SoloProgressionFtue,
  ScheduledPopup.SKUMigration,
  ScheduledPopup.TieredReferrals,
  ScheduledPopup.StreaksFTUE,
  ScheduledPopup.TOS,
  ScheduledPopup.ReferralsSend,
  ScheduledPopup.FacebookReconnect,
  ScheduledPopup.TavoPrestitial,
  ScheduledPopup.AppTrackingConsentPrompt,
  ScheduledPopup.AppTrackingFakeConsent,
  ScheduledPopup.LocLSD,
  ScheduledPopup.WeeklyChallenge,
  ScheduledPopup.CustomTilesFTUE,
  ScheduledPopup.CustomTilesPerGameFTUE,
  ScheduledPopup.RateMePrompt,
  ScheduledPopup.AchievementLevelUp,
  ScheduledPopup.AchievementsLaunchFTUE,
  ScheduledPopup.InAppDialogs,
  ScheduledPopup.FlashEvent,
  ScheduledPopup.CasualGame,
  ScheduledPopup.CollectionsIntroFTUE,
  ScheduledPopup.CollectionsReminder,
  ScheduledPopup.NewReactDialog,
  ScheduledPopup.AdsFreeForCoins,
  ScheduledPopup.PersonalGoalsGameListFTUE,
  ScheduledPopup.SeasonPassAutoClaimMysteryBox,
  ScheduledPopup.SeasonPassSeasonEnd,
  ScheduledPopup.SeasonPassSeasonEndingSoon,
  ScheduledPopup.SeasonPassSeasonStart,
  ScheduledPopup.SeasonPassAdsFree,
  ScheduledPopup.SeasonPassRepopPurchase,
  ScheduledPopup.CustomTilesInventoryFTUE,
  ScheduledPopup.CustomTilesFavoritingFTUE,
  ScheduledPopup.MatchOfTheDayReward,
  ScheduledPopup.IncentivizedFbConnect,
  ScheduledPopup.PhoneCollection,
  ScheduledPopup.PlayerSafetyInformOnBannedOpponents,
  ScheduledPopup.GuildsIntroductionMainFTUE,
  ScheduledPopup.AfterAdOffers,
];

const onGameList = { screens: ['GameList'] } as const;
const kDefaultRequirements: SurfacingRequirements = {
  [PopupSurfacingEvent.ColdLaunch]: onGameList,
  [PopupSurfacingEvent.WarmLaunch]: onGameList,
  [PopupSurfacingEvent.NavigateToGameList]: onGameList,
};

const registered = keyedRegistry<ScheduledPopup, ScheduledPopupConfig>('scheduledPopups');

/** Until a feature registers its popups, the catalogue answers that they are not to show now. */
export const scheduledPopups = {
  register(...entries: readonly ScheduledPopupConfig[]): void {
    for (const entry of entries) registered.register({ [entry.key]: entry });
  },
  has: (key: ScheduledPopup): boolean => registered.find(key) !== undefined,
};

const notNow = (key: ScheduledPopup): ScheduledPopupConfig => ({
  key,
  shouldShow: async () => false,
  show: async () => {},
  surfacingRequirements: {},
});

interface DialogEntry {
  readonly key: ScheduledPopup;
  readonly config?: ScheduledPopupCapConfig;
  /** Without it the popup always wants to show. */
  readonly shouldShow?: () => boolean | Promise<boolean>;
  /** Puts a dialog up. The popup is over when no dialog is left. */
  readonly show: () => unknown;
  /** The games list at launch, on return and on arrival, unless given. */
  readonly surfacingRequirements?: SurfacingRequirements;
  readonly isIntroduction?: boolean;
}

type DrawerEntry = Required<Pick<DialogEntry, 'key' | 'shouldShow'>>;

/** The catalogue of scheduled popups: when each may surface, whether its feature wants it, and how to show it. */
export class ScheduledPopupLocalConfig {
  static createDialogPopupConfigWithCustomShow(entry: DialogEntry): ScheduledPopupConfig {
    const { shouldShow = () => true, show, surfacingRequirements = kDefaultRequirements } = entry;
    return {
      ...entry,
      shouldShow: async () => shouldShow(),
      show: () => showUntilOver(show),
      surfacingRequirements,
    };
  }

  /** The reward drawer opens by itself. How often, only the experiment says. */
  static createDrawerAutoPopupConfig({ key, shouldShow }: DrawerEntry): ScheduledPopupConfig {
    return {
      key,
      shouldShow: async () => shouldShow(),
      show: openRewardDrawer,
      surfacingRequirements: kDefaultRequirements,
      allowOtherPopups: true,
    };
  }

  getConfigs(): ReadonlyMap<ScheduledPopup, ScheduledPopupConfig> {
    return new Map(kScheduledPopups.map(key => [key, registered.find(key) ?? notNow(key)]));
  }

  /** The entries that belong to an event, the most important first. */
  getDefaultPriority(event: PopupSurfacingEvent): readonly ScheduledPopupConfig[] {
    const configs = this.getConfigs();
    return scheduledPopupsInOrder
      .flatMap(key => configs.get(key) ?? [])
      .filter(entry => entry.surfacingRequirements[event]);
  }
}
