/*
 * Turns what happens in a season into analytics records and hands them to count. The static
 * methods of the class mostly go through tell, which adds the season's id and the player's level,
 * or through tellSeason, which leaves the level out; a few build their record themselves because
 * its fields mean something else. The stores are looked up when an event is counted, so a record
 * shows the state of that moment.
 */
import { count } from '@/core/analytics/count';
import type { CountRecord } from '@/core/analytics/CountRecord';
import { Taxonomy as shared } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { getCellTypeAbbreviation } from '@/features/after-turn';
import type { SeasonReward } from '@/features/challenges';
import { FeatureSource, type PackageProductInstanceModel } from '@/features/economy';
import {
  FeatureTaxonomy as words,
  type PassOrigin,
  type SeasonPassDialogTaxonomy,
  type SeasonPassDisabledReason,
  SeasonPassPurchaseDialogTaxonomy,
  type SeasonPassPurchaseDialogVariant,
} from './words';

/**
 * Hides TypeScript's own Record type in this module: here it is a count record of which any field
 * may be left out.
 */
type Record = Partial<CountRecord>;
type CellTypes = readonly Parameters<typeof getCellTypeAbbreviation>[0][];
type Origin = PassOrigin;

const { click, claim, flows, grant, hud, notification, scroll, seasonPass, view } = shared;

/**
 * May find no store, which is why its readers go on with ?. and a fallback: counting must not fail
 * before the season is there.
 */
const store = () => DependencyContainer.find(DomainStoreTypes.SeasonPass);

/**
 * Empty without a season, so that the record is still sent.
 */
const currentSeasonId = (): string => String(store()?.currentSeasonPassChallenge?.id ?? '');
/** From 1, as players read it. */
const displayLevel = (level: number): string => String(level + 1);
/**
 * A season on level 0 gives 1, and no season gives unknown_level, so the two cannot be confused.
 */
const currentPlayerLevel = (): string => {
  const season = store()?.currentSeasonPassChallenge;
  return season ? displayLevel(season.level) : 'unknown_level';
};
/** Bonus levels count as the last regular one. */
export const lastSeasonPlayerLevel = (): string => {
  // With 30 regular levels, level 34 would read as 35 and is reported as 30.
  const season = store()?.lastSeasonPassChallenge;
  return season ? String(Math.min(season.level + 1, season.numberOfLevels)) : 'unknown_level';
};

/** The first coin of a collection that a reward holds. */
export const getCollectionCoinProduct = ({ packageModel }: SeasonReward): PackageProductInstanceModel | null =>
  packageModel?.package_products.find(({ product }) => product.featureSource === FeatureSource.Collections) ?? null;

/**
 * The origin is itself the family, except for a premium goal, which is split by whether the goals
 * are shown as a mystery.
 */
export function getFamilyForPurchaseOverlay(origin: Origin): string {
  if (origin !== SeasonPassPurchaseDialogTaxonomy.PremiumGoal) return origin;
  const isMystery = DependencyContainer.find(ScreenStoreTypes.PersonalGoals)?.isPremiumGoalsMysteryEnabled;
  // Without the goals store the flag is undefined, and the origin counts as direct.
  return isMystery ? words.premiumGoalIndirect : words.premiumGoalDirect;
}

/** Under the season's counter, with the season and the player's level in it. */
const tell = (kingdom: string, phylum: string, more: Record = {}): void =>
  count({ counter: seasonPass, kingdom, phylum, class: currentSeasonId(), genus: currentPlayerLevel(), ...more });

/** The same without the level. */
const tellSeason = (kingdom: string, phylum: string, more: Record = {}): void =>
  count({ counter: seasonPass, kingdom, phylum, class: currentSeasonId(), ...more });

/**
 * A second record, under the counter of collections, for rewards that hold a coin. It comes in
 * addition to the season's own record of the same act.
 */
function tellCoins(reward: SeasonReward, kingdom: string, phylum: string): void {
  const coin = getCollectionCoinProduct(reward);
  // Rewards without a collection coin are no concern of that counter.
  if (!coin) return;
  count({
    counter: words.collectionsRewardsPass,
    kingdom,
    phylum,
    class: reward.isVip ? words.rewardPremium : words.rewardFree,
    // Each collection has a coin of its own.
    family: coin.product.product_identifier,
    genus: String(reward.displayLevel),
    value: coin.quantity,
  });
}

const tellOverlay = (kingdom: string, origin: Origin, more: Record): void => {
  // Only the repeated start dialog has a number to report: how often it has been seen, or 0
  // without the store. For other origins the value stays empty.
  const isRepop = origin === SeasonPassPurchaseDialogTaxonomy.StartOfSeasonRepop;
  const value = isRepop ? (DependencyContainer.find(ScreenStoreTypes.SeasonPass)?.timesSeenSeasonStartDialog ?? 0) : '';
  // What the caller passes comes last and wins over the family and the value set here.
  tell(kingdom, words.purchaseOverlay, { family: getFamilyForPurchaseOverlay(origin), value, ...more });
};

/**
 * Takes the phylum first and returns the function that counts. The season is read when that
 * function is called, not when it is made.
 */
const tellAfterTurn = (phylum: string) => (cellTypes: CellTypes) =>
  count({
    counter: flows,
    kingdom: words.afterTurn,
    phylum,
    class: currentSeasonId(),
    family: words.seasonPassUpgrade,
    genus: cellTypes.map(getCellTypeAbbreviation).join('-'),
  });

/** With the goal that the tour explains, and how far it is. */
function tellTour(kingdom: string, phylum: string, tourClass: string): void {
  // There may be no unfinished goal, or no store yet. The type is then empty and the progress 0.
  const goal = DependencyContainer.find(ScreenStoreTypes.PersonalGoals)?.nextUnfinishedGoal?.personalGoalModel;
  const about = { genus: goal?.type ?? '', value: goal?.progress ?? 0 };
  count({ counter: words.rpNuxFtue, kingdom, phylum, class: tourClass, ...about });
}

/**
 * Takes any thrown thing. An error without a response, as when the phone is offline, gives 0,
 * which tells it from a failure that the server answered.
 */
const statusOf = (error: unknown): number =>
  Number((error as { readonly response?: { readonly status?: number } } | null)?.response?.status ?? 0);

/** What players do in a season. */
export class SeasonPassTaxonomy {
  // The season itself

  static trackEnabled = (isEnabled: boolean, reason?: SeasonPassDisabledReason, detail?: string) =>
    tellSeason(shared.status, isEnabled ? shared.on : shared.off, { family: reason ?? '', attribute: detail ?? '' });
  /**
   * Without the level, as that is the very thing that is missing.
   */
  static trackMaxedOutStateNoLevelData = () => tellSeason(view, words.nullHUD, { family: 'no_level_data' });
  static trackPackageNotFoundError = (what: string) =>
    tell(words.purchaseFail, 'package_not_found', { attribute: what });

  // The screen and its path

  static trackGoalsTabSelected = () => tell(click, 'goals_tab');
  static trackRewardsTabSelected = () => tell(click, 'rewards_tab');
  static trackExitGoalsScreen = () => tellSeason(click, words.exitScreen, { family: words.fromGoals });
  /**
   * Shares its phylum with the exit from the goals; the family tells which of the two tabs was
   * left.
   */
  static trackExitRewardsScreen = () => tellSeason(click, words.exitScreen, { family: words.fromRewards });
  /** Levels count from 1 here. */
  static trackScrollLevelDisplayed = (level: number, byUser: boolean) =>
    tell(scroll, words.levelDisplayed, { family: byUser ? words.userScroll : words.autoScroll, value: level });
  /** From goods in the inventory to their level. */
  static trackSeasonPassTabDeeplink = (attribute: string) =>
    tell(click, words.inventoryItem, { family: words.itemDeeplink, attribute });
  static trackUpgradeBannerClicked = (family = '') => tell(click, words.premiumUpgrade, { family });

  // Home's card

  static trackHudCellView = (isSeasonHud: boolean, alertState = '') =>
    tell(view, isSeasonHud ? words.seasonHUD : words.nullHUD, { family: alertState });
  /**
   * A tap on the card that led to a dialog and not to the season counts as a failed click, with
   * the dialog as its family.
   */
  static trackNullHudCellClick = (dialog: SeasonPassDialogTaxonomy) =>
    tell(words.clickFail, words.nullHUD, { family: dialog });
  static trackGamesListHudClicked = (alertState: string) => tell(click, hud, { family: alertState });
  static trackUnsupportedVersionBannerViewed = () => tell(view, 'unsupported_version_banner');
  static trackUnsupportedVersionUpdateClick = (platformName: string) =>
    tell(click, 'unsupported_version_update', { attribute: platformName });

  // Rewards

  static trackRewardClaim = (reward: SeasonReward) => {
    // A reward with a collection coin gives two records, this one and the season's below.
    tellCoins(reward, claim, words.collectionsTokens);
    // The level of the reward. The player's own level is added by tell as genus, and it may be
    // higher when an older reward is claimed.
    const value = String(reward.displayLevel);
    tell(claim, words.reward, { family: words.manual, value, attribute: reward.packageIdentifier });
  };
  /**
   * One record for the whole claim: with 3 free and 2 VIP rewards the value is 3 and the attribute
   * 2.
   */
  static trackRewardClaimAll = (freeCount: number, vipCount: number) =>
    tell(claim, words.reward, { family: words.claimAll, value: freeCount, attribute: String(vipCount) });
  static trackRewardTooltipViewed = (reward: SeasonReward) => {
    // The coin counts as viewed, while the season's record below counts the tap that opened the
    // tooltip.
    tellCoins(reward, view, words.tokenTooltip);
    // Joins the package and the type of the reward with a colon, since the level already takes the
    // value.
    const attribute = `${reward.packageIdentifier}:${reward.type}`;
    tell(click, words.rewardTooltip, { value: String(reward.displayLevel), attribute });
  };
  static trackExclusivePreviewClicked = (reward: SeasonReward) =>
    tell(click, words.reward, { value: String(reward.displayLevel), attribute: reward.packageIdentifier });
  /** `page` from 1. */
  static trackRewardPageViewed = (page: number) => tell(words.swipe, words.rewardCarousel, { family: String(page) });
  /**
   * Put on the moment it was claimed. The answer not to do so has a phylum of its own below.
   */
  static trackRewardClaimEquipImmediate = (productId: string) => tell(click, shared.equip, { attribute: productId });
  static trackRewardClaimEquipNotNow = (productId: string) => tell(click, words.notNow, { attribute: productId });
  /**
   * Goes through tellSeason because the genus carries the caller's word for the step that failed,
   * where tell would put the player's level.
   */
  static trackClaimUnlockedRewardError = (genus: string, error?: unknown) =>
    tellSeason(words.reward, words.claimUnlockedRewardError, { genus, value: statusOf(error) });
  /**
   * Has the same kingdom and phylum as a claim that failed, so only the family keeps the two
   * apart. No request status is given here, and the genus names the package.
   */
  static trackClaimableNotFoundError = ({ packageIdentifier }: SeasonReward) =>
    tellSeason(words.reward, words.claimUnlockedRewardError, {
      family: words.claimableNotFound,
      genus: packageIdentifier,
    });
  /** Without a level for bonus levels. */
  static trackEndOfSeasonRewardClaimed = (packageId: string, seasonId: string, claimedLevel?: number) =>
    tell(claim, words.reward, {
      class: seasonId,
      family: words.autoAll,
      genus: lastSeasonPlayerLevel(),
      value: claimedLevel ? displayLevel(claimedLevel) : '',
      attribute: packageId,
    });
  /**
   * Counted by product and not by reward, so the class holds the type of the product where other
   * records have the season, and the player's level is left out.
   */
  static trackAutoClaimReward = (productId: string, claimType: string, productType: string, quantity: number) =>
    count({
      counter: seasonPass,
      kingdom: grant,
      phylum: claimType,
      class: productType,
      family: words.autoClaim,
      value: quantity,
      attribute: productId,
    });

  // Dialogs

  static trackDialogViewed = (dialog: SeasonPassDialogTaxonomy, origin = '') =>
    tell(view, words.overlay, { family: dialog, attribute: origin });
  /**
   * Matches the view of the same dialog by its family. The attribute holds what was tapped here,
   * and where the dialog came from there.
   */
  static trackDialogClick = (dialog: SeasonPassDialogTaxonomy, action = '') =>
    tell(click, words.overlay, { family: dialog, attribute: action });

  // The VIP side and its bundles

  static trackPurchaseDialogViewed = (origin: Origin, variant?: SeasonPassPurchaseDialogVariant) =>
    tellOverlay(view, origin, variant ? { attribute: variant } : {});
  /**
   * View, click and success share tellOverlay, so the three steps of a purchase carry the same
   * family and can be set against each other.
   */
  static trackPurchaseClicked = (origin: Origin, packageId: string) =>
    tellOverlay(click, origin, { attribute: packageId });
  static trackPurchaseSucceeded = (origin: Origin, packageId: string) =>
    tellOverlay(words.purchaseSuccess, origin, { attribute: packageId });
  /**
   * Does not go through tellOverlay: the family is the bare origin, so a premium goal is not split
   * into direct and indirect as it is in the other steps.
   */
  static trackVIPPurchaseFailed = (packageId: string, origin: Origin) =>
    tell(words.purchase, words.purchaseFail, { family: origin, attribute: packageId });
  /**
   * The family is taken by the package here, so the origin moves to the value and the place in the
   * list to the attribute.
   */
  static trackPassBundleViewed = (packageId: string, origin: Origin, index: number) =>
    tell(shared.viewPackageStats, words.overlay, { family: packageId, value: origin, attribute: String(index) });
  /**
   * Made once when the class is loaded, so tellAfterTurn has to be defined above the class.
   * Callers pass the cell types, whose abbreviations are joined with dashes.
   */
  static trackRewardPassATUXBannerView = tellAfterTurn(view);
  static trackRewardPassATUXBannerClicked = tellAfterTurn(shared.clicked);

  // Levels for coins

  /** `caughtUp`: no further level can be bought. */
  static trackPurchaseTierWithCoins = (levelBefore: number, caughtUp: boolean) =>
    count({
      counter: shared.currency,
      kingdom: shared.outflow,
      phylum: words.tierUpgrade,
      class: currentSeasonId(),
      family: String(!caughtUp),
      genus: String(levelBefore),
      value: levelBefore + 1,
    });
  /**
   * The steps on the way to buying levels are told apart by phylum: this tooltip, the tap on
   * catch_up, and the dialog.
   */
  static trackCoinCatchupTooltipSurfaced = () => tell(view, words.catchUpTooltip);
  static trackCoinCatchupClick = () => tell(click, 'catch_up');
  static trackCoinCatchupDialogView = () => tell(view, 'catch_up_dialog');
  /**
   * Uses the phylum of the dialog's view, so the kingdom alone separates seeing the dialog from
   * buying in it.
   */
  static trackClickPurchaseTierWithCoins = () => tell(click, 'catch_up_dialog');

  // Notifications and tours

  static trackNotificationScheduled = (type: string) => tell(notification, shared.scheduled, { family: type });
  /**
   * Has the same family as the record of its scheduling, so taps can be compared with what was
   * planned.
   */
  static trackNotificationClicked = (type: string) => tell(notification, shared.clicked, { family: type });
  static trackNuxBaseFTUESurfaced = (tourClass: string) => tellTour(view, words.baseFtue, tourClass);
  /**
   * The goal is looked up again at the end, so its progress may differ from the one sent at the
   * start of the tour.
   */
  static trackNuxBaseFTUEFinished = (tourClass: string) => tellTour(shared.complete, words.baseFtue, tourClass);
  /**
   * Built by itself because the caller gives the value, where tellTour would send the progress of
   * a goal.
   */
  static trackNuxPremiumRewardPassFTUEFinished = (tourClass: string, value: string | number) =>
    count({
      counter: words.rpNuxFtue,
      kingdom: shared.complete,
      phylum: words.premiumUpsellFTUE,
      class: tourClass,
      value,
    });
}
