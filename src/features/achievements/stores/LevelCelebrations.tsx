import { observable, runInAction, when } from 'mobx';
import {
  DependencyContainer,
  DomainStoreTypes,
  follow,
  inject,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { isTurnOfDevice } from '@/core/remote-storage/DeviceTurns';
import { loadedWithTexts } from '@/core/text/translations';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { rememberPlace } from '@/shell/navigation/rememberPlace';
import { SurfacingStatus } from '@/ui/dialog/stack/ContentSurfacingController';
import { loadedAtHome } from '@/ui/popups/loadedAtHome';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { PopupSurfacingEvent } from '@/ui/popups/PopupSurfacingEvent';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { AchievementTaxonomy, FeatureTaxonomy } from '../AchievementTaxonomy';
import { AchievementUtils } from '../AchievementUtils';

/** What the device keeps of it. */
interface Memory {
  /** 0 as long as the device has not met the player. */
  celebratedLevel: number;
  hasLevelUpBadge: boolean;
  shouldBadgeForRecentUpdateOrAuth: boolean;
}

const kTag = 'AchievementScreenStore showLevelUpDialogForLevel';

/** Celebrates new levels, and introduces players to them. */
export class LevelCelebrations {
  /** Another device celebrates it at present. */
  @observable private accessor levelElsewhere = 0;

  constructor(
    private readonly memory: Memory,
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly achievementsStore = inject(DomainStoreTypes.Achievements),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly popupStore = inject(ScreenStoreTypes.Popup),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
  ) {}

  follow(): void {
    follow('AchievementScreenStore.level', () => this.level, this.noteLevel);
    follow('AchievementScreenStore.promisedLevel', () => this.promisedLevel, this.notePromise);
    follow(
      'AchievementScreenStore.isNewsDue',
      () => this.isNewsDue && this.freeRoute,
      route => {
        if (route === GameList) void this.popupStore.triggerPopupSurfacingEvent(PopupSurfacingEvent.NavigateToGameList);
        else if (route) this.queueLevelUp();
      },
    );
  }

  private get level(): number {
    return this.userStore.loggedInUser?.level ?? 0;
  }

  /** Levels that the player had before they came to this device are no news. */
  private readonly noteLevel = (level: number): void => {
    const { celebratedLevel } = this.memory;
    runInAction(() => {
      if (level > 0 && celebratedLevel === 0) this.memory.celebratedLevel = level;
      else if (level > celebratedLevel) this.memory.hasLevelUpBadge = true;
    });
  };

  /** The highest whose reward waits. On another device the player may have reached it already. */
  private get promisedLevel(): number {
    const levels = this.economyStore.rewards.unclaimedAchievementRewardsItems.map(
      ({ data }) => Number(data.granting_level) || 0,
    );
    return Math.max(0, ...levels);
  }

  private readonly notePromise = (level: number): void => {
    if (this.level === 0 || level <= this.level) return;
    this.userStore.updateCurrentUserFromLevels({ level });
    void this.userStore.fetchUserData({ force: true, fields: ['xp_for_current_level'] });
  };

  // New levels

  /** A new level that has a book, as long as the player can go there. */
  get shouldShowLevelupDialog(): boolean {
    const { level } = this;
    const { maxLevel } = this.achievementsStore;
    const hasBook = AchievementUtils.getGenreTierFromLevel(level) < AchievementUtils.countGenres(maxLevel);
    const isNew = this.memory.celebratedLevel > 0 && level > this.memory.celebratedLevel;
    return isNew && level <= maxLevel && hasBook && this.levelMap?.flavor?.enableMap === true;
  }

  /** Popups surface when the player comes home. News may also come while they are there. */
  private get isNewsDue(): boolean {
    const hasCredit = this.economyStore.rewards.unclaimedLevelRewardBackfillItem !== null && this.isIntroductionDue;
    return (this.shouldShowLevelupDialog && this.level !== this.levelElsewhere) || hasCredit;
  }

  /** Where the player is, as long as nothing else is before them. */
  private get freeRoute(): NavigationRouteName | undefined {
    if (!this.popupStore.isWayFree) return undefined;
    const { currentRoute } = this.navigationService;
    return currentRoute === GameList || currentRoute === AchievementList ? currentRoute : undefined;
  }

  private queueLevelUp(): void {
    if (!this.shouldShowLevelupDialog) return;
    this.popupStore.queueDynamicPopup({
      group: PopupGroup.Owed,
      uniqueKey: ScheduledPopup.AchievementLevelUp,
      show: this.celebrateNewLevel,
      endsWithShow: true,
    });
  }

  /**
   * Unless it has come on another device meanwhile. Who has not seen it there, or has gone on while the others were asked, is
   * told when they come home again.
   */
  readonly celebrateNewLevel = async (): Promise<void> => {
    const isStillHere = rememberPlace();
    const isDue = () => isStillHere() && this.shouldShowLevelupDialog;
    if (!isDue()) return;
    const { level } = this;
    const isOurs = await isTurnOfDevice(`level_${level}`);
    if (!isDue()) return;
    if (isOurs) await this.showAchievementLevelUpDialog();
    else runInAction(() => (this.levelElsewhere = level));
  };

  readonly showAchievementLevelUpDialog = (): Promise<void> => this.showLevelUpDialogForLevel(this.level);

  /** Settles when the player has left it. */
  async showLevelUpDialogForLevel(level: number): Promise<void> {
    const { maxLevel } = this.achievementsStore;
    this.loggingService.leaveBreadcrumb('Show Level Up Dialog', { level, maxLevel });
    const genre = level > 1 && level <= maxLevel ? this.levelMap?.getGenreDefinitionFromLevel(level) : null;
    if (!genre) return this.loggingService.error(kTag, 'Not showing level up dialog');
    const isSamePlayer = samePlayer();
    const dialogs = await loadedAtHome(import('../levelUp/AchievementLevelUpDialog'));
    if (!dialogs || !isSamePlayer()) return;
    const { AchievementLevelUpDialog } = dialogs;
    AchievementTaxonomy.trackLevelUpDialogShown(level);
    const dialog = this.dialogUIStore.show<boolean>(() => <AchievementLevelUpDialog level={level} />);
    // A player who closes the app instead of the dialog is told again.
    await when(() => dialog.status >= SurfacingStatus.AnimatingOut);
    if (isSamePlayer()) {
      runInAction(() => (this.memory.celebratedLevel = Math.max(level, this.memory.celebratedLevel)));
    }
    await dialog.whenDismissed;
    // Going there closes all dialogs: this one is gone by now.
    if (dialog.result === true && isSamePlayer()) this.levelMap?.openMap();
  }

  // The introduction

  get isIntroductionDue(): boolean {
    const { maxLevel, shouldShowAchievementLaunchFTUE } = this.achievementsStore;
    const hasLevels = this.level > 1 || this.economyStore.rewards.unclaimedLevelRewardBackfillItem !== null;
    return shouldShowAchievementLaunchFTUE && hasLevels && maxLevel > 0 && this.levelMap?.flavor?.enableMap === true;
  }

  /** Settles when the player has left it. The list then has a badge, if one is asked for. */
  async showAchievementLaunchFTUE(hasListBadge: boolean): Promise<void> {
    const isSamePlayer = samePlayer();
    const { AchievementNewUserFTUEDialog, AchievementReactivatedUserFTUEDialog } = await loadedWithTexts(
      import('../introduction/introductions'),
    );
    if (!isSamePlayer()) return;
    const isCredited = this.economyStore.rewards.unclaimedLevelRewardBackfillItem !== null;
    const Introduction = isCredited ? AchievementReactivatedUserFTUEDialog : AchievementNewUserFTUEDialog;
    AchievementTaxonomy.trackAchievementFTUEViewed(this.level, FeatureTaxonomy.introduction);
    const dialog = this.dialogUIStore.show<boolean>(() => <Introduction />);
    await dialog.whenDismissed;
    if (!isSamePlayer()) return;
    AchievementTaxonomy.trackAchievementFTUEClicked(this.level, FeatureTaxonomy.introduction);
    if (hasListBadge) runInAction(() => (this.memory.shouldBadgeForRecentUpdateOrAuth = true));
    this.achievementsStore.markAchievementLaunchFTUEShown();
    if (dialog.result === true) this.levelMap?.openMap();
  }

  /** Found late: the map's store starts after this one. */
  private get levelMap() {
    return DependencyContainer.find(ScreenStoreTypes.LevelMap);
  }
}

const { AchievementList, GameList } = NavigationRouteName;
