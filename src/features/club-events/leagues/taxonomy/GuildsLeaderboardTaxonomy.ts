/*
 * Turns player actions around the clubs' leagues, trophies and store into analytics counts. The
 * static methods pass their words to track, which leaves out the levels that are undefined and
 * adds the id of the player's current club as the value. Since track takes its levels by position,
 * an undefined in the middle of a call holds a place so that later words land on the right level.
 * Rank, tier, score and boost are read from the domain stores at the moment of the call, so a
 * method reports the state as it is then, not as it was when the class was loaded.
 */
import { count } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import type { GuildModel } from '@/features/clubs';
import type { GuildRolloverEvaluationSummary } from '../models/WeekSummary';
import { GuildsLeaderboardFeatureTaxonomy as words } from './GuildsLeaderboardFeatureTaxonomy';

/**
 * Taken out of their objects once, so these are plain shared words. In most calls the action
 * stands as kingdom, in the introductions it comes last.
 */
const { click, dismiss, fail, no, sessionStats, success, view, yes } = Taxonomy;
const { clubLeaderboard, clubs, clubsStore, leaderboardFTUE, storeFtue, trophyEarnFTUE } = words;

/**
 * Undefined means that the level is left out of the count altogether, not sent as an empty word.
 */
type Word = string | undefined;
type Summary = GuildRolloverEvaluationSummary | undefined;
/**
 * A closed set, so the compiler refuses any other word for the kind of reward.
 */
type RewardWord = 'single_reward' | 'mystery_box' | 'combined_reward';

/** Words from the coarse to the fine. What it is about is always the player's club. */
const track = (counter: string, kingdom: string, phylum?: Word, ofClass?: Word, family?: Word, genus?: Word): void =>
  count({
    counter,
    kingdom,
    ...(phylum !== undefined && { phylum }),
    ...(ofClass !== undefined && { class: ofClass }),
    ...(family !== undefined && { family }),
    ...(genus !== undefined && { genus }),
    value: DependencyContainer.find(DomainStoreTypes.Guilds)?.currentGuild?.guildId,
  });

/**
 * Looked up anew on each call, and the optional chaining in the helpers below lets a count go out
 * even where there is no store.
 */
const store = () => DependencyContainer.find(DomainStoreTypes.GuildsLeaderboard);
const row = () => store()?.currentGuildLeaderboardUserModel;
/**
 * Keeps a missing number missing: undefined stays undefined, while 0 becomes '0' and is sent.
 */
const textOf = (value: number | undefined): Word => (value === undefined ? undefined : String(value));
/**
 * Unlike textOf, this always gives a word: with no row or no rank the count says '0'.
 */
const rank = (): string => String(row()?.rank ?? 0);
/**
 * A missing trophy store counts as no boost, so the answer is always one of the two words.
 */
const boost = (): string => (DependencyContainer.find(DomainStoreTypes.GuildsTrophy)?.isTrophyBoostActive ? yes : no);

/** What players do with the clubs' leagues, their trophies and their store. */
export class GuildsLeaderboardTaxonomy {
  // Leagues

  static trackHeaderLeagueButtonClick = () => track(clubs, click, words.clubMain, words.rewards, rank());
  /**
   * The rank goes into family, after the button as class.
   */
  static trackHeaderTrophyButtonClick = () => track(clubs, click, words.clubMain, words.trophy, rank());
  /**
   * With no current tier, the class is left out and the view is still counted.
   */
  static trackLeagueScreenViewed = () => track(clubs, view, words.tierLadderPage, store()?.currentTier);
  /**
   * Two clubs are in this count: the pressed one goes into genus, while track puts the player's
   * own club into value. For rank 3, family is '3'; class stays empty.
   */
  static trackLeaderboardRankClicked = ({ guildId }: GuildModel, pressedRank: number | undefined) =>
    track(clubLeaderboard, words.clickRank, words.infoStanding, undefined, textOf(pressedRank), guildId);
  /**
   * The summary is the class, and is left out where it is undefined.
   */
  static trackLeaderboardResultViewed = (summary: Summary) =>
    track(clubLeaderboard, view, words.leaderboardTierAnnouncement, summary);
  static trackLeaderboardResultClicked = (summary: Summary) =>
    track(clubLeaderboard, click, words.leaderboardTierAnnouncement, summary);
  /**
   * Adds the kind of reward as family, one level below the summary.
   */
  static trackLeaderboardResultRewardViewed = (summary: Summary, word: RewardWord) =>
    track(clubLeaderboard, view, words.rewards, summary, word);
  static trackLeaderboardResultRewardClicked = (summary: Summary, word: RewardWord) =>
    track(clubLeaderboard, click, words.rewards, summary, word);
  /**
   * Tier, rank and score fill phylum, class and family. Rank goes through textOf here, so a club
   * without a row sends no rank, where the header buttons would send '0'.
   */
  static trackGuildLeaderboardSession = () =>
    track(
      sessionStats,
      words.leagues,
      store()?.currentGuildLeaderboard?.tier,
      textOf(row()?.rank),
      textOf(row()?.score),
    );
  static trackLeaderboardFailScreenViewed = () => track(clubLeaderboard, view, fail);
  static trackLeaderboardFailScreenClicked = () => track(clubLeaderboard, click, fail);

  /**
   * In the introductions the kingdom is the introduction itself, the phylum the step, and the
   * action moves down to class.
   */
  static trackLeaderboardIntroFTUEViewed = (phylum: string) => track(clubs, leaderboardFTUE, phylum, view);
  static trackLeaderboardIntroFTUEClicked = (phylum: string) => track(clubs, leaderboardFTUE, phylum, click);
  static trackLeaderboardTrophyTooltipFTUEViewed = () => track(clubs, leaderboardFTUE, words.trophyTooltip, view);
  static trackLeaderboardTrophyTooltipFTUEClicked = () => track(clubs, leaderboardFTUE, words.trophyTooltip, click);
  static trackLeaderboardLeagueTooltipFTUEViewed = () => track(clubs, leaderboardFTUE, words.leagueTooltip, view);

  // Trophies

  static trackSummedTrophyTooltipShown = ({ guildId }: GuildModel) =>
    track(clubs, view, words.trophyTooltip, undefined, undefined, guildId);
  /**
   * The passed value becomes the class, beneath the trophy word.
   */
  static trackTrophyAnimationSkipped = (value: string) => track(clubs, dismiss, words.trophy, value);
  static trackTrophyScreenViewMoreClicked = (sourceType: string) =>
    track(clubs, words.clickViewMore, words.trophyTab, sourceType);
  static trackTrophyScreenGoClicked = (sourceType: string) => track(clubs, words.clickGo, words.trophyTab, sourceType);
  /**
   * Reads the cap of views when the tooltip is shown. The cap is the class, and phylum is left
   * out; without a store or a cap the class is '0'.
   */
  static trackWatchToEarnTooltipShown(): void {
    const cap = DependencyContainer.find(ScreenStoreTypes.WatchToEarn)?.viewCaps.GuildLeaderboard;
    track(words.w2e, words.clubsMaxCap, undefined, String(cap ?? 0));
  }
  /**
   * Here trophy is the counter, not a lower level as in the calls above.
   */
  static trackSoloChallengeGuildTooltipShown = (sequenceType: string) =>
    track(words.trophy, words.viewClubTooltip, words.soloSeries, sequenceType);
  static trackTrophyEarnFTUEViewed = () => track(clubs, trophyEarnFTUE, words.classicGame, view);
  static trackTrophyEarnFTUEClicked = () => track(clubs, trophyEarnFTUE, words.classicGame, click);
  static trackTrophyEarnFTUEGoToGameboardViewed = () =>
    track(clubs, trophyEarnFTUE, words.classicGame, words.viewGoToGameboard);
  static trackTrophyEarnFTUEGoToGameboardClicked = () =>
    track(clubs, trophyEarnFTUE, words.classicGame, words.clickGoToGameboard);
  static trackTrophyBoostFTUEViewed = () => track(clubs, words.boostFTUE, words.clubTrophyBoosts, view);
  /**
   * Class is skipped so that yes or no stands in family, the same level as in the count for the
   * rules tooltip below.
   */
  static trackTrophyBoostWidgetClicked = () => track(clubLeaderboard, click, words.trophyBoost, undefined, boost());
  static trackTrophyBoostRulesTooltipViewed = () =>
    track(clubLeaderboard, view, words.knowRulesTooltip, words.trophyBoost, boost());

  // The store, when it is introduced

  static trackStoreFreeCoinFTUEViewed = () => track(clubs, storeFtue, words.freeCoinOverlay, view);
  static trackStoreFreeCoinFTUEClicked = () => track(clubs, storeFtue, words.freeCoinOverlay, click);
  static trackStoreFreePowerUpFTUEViewed = () => track(clubs, storeFtue, words.freePowerUp, view);
  static trackStoreFreePowerUpFTUEClicked = () => track(clubs, storeFtue, words.freePowerUp, click);
  static trackStorePurchaseOverlayFTUEViewed = () => track(clubs, storeFtue, words.purchaseOverlay, view);
  static trackStorePurchaseOverlayFTUEClicked = () => track(clubs, storeFtue, words.purchaseOverlay, click);
  static trackStoreGetMoreClubCoinFTUEViewed = () => track(clubs, storeFtue, words.getMoreClubCoin, view);
  static trackStoreGetMoreClubCoinFTUEClicked = () => track(clubs, storeFtue, words.getMoreClubCoin, click);

  // The store

  static trackStoreTabView = () => track(clubsStore, view, words.clubMain);
  /**
   * This count and the next one go to the clubs counter, although they concern the store; the
   * cells and dialogs below use the store's own counter.
   */
  static trackStoreInfoButtonClick = () => track(clubs, click, words.infoButton, words.clubsGuide);
  static trackStoreCoinCapsuleClick = () =>
    track(clubs, click, words.coinCapsule, undefined, words.howToEarnCoinDialog);
  /**
   * The passed word goes straight to genus, with class and family left out, which is where the
   * counts below put the product.
   */
  static trackStoreCellCTAClick = (genus: string) =>
    track(clubsStore, words.buy, words.ctaButton, undefined, undefined, genus);
  static trackStoreItemDialogView = (product: string) =>
    track(clubsStore, view, words.rewardDetailDialog, undefined, undefined, product);
  static trackStoreItemDialogDismiss = (product: string) =>
    track(clubsStore, dismiss, words.rewardDetailDialog, undefined, undefined, product);
  /**
   * Success and failure share one shape and differ only in class, so they can be compared for the
   * same source and product.
   */
  static trackStoreItemPurchase = (source: string, isSuccess: boolean, product: string) =>
    track(clubsStore, words.buy, source, isSuccess ? success : fail, undefined, product);
  /**
   * The product is the last argument to track although it is the first parameter here; both are
   * strings, so the compiler would not notice a swap.
   */
  static trackStoreEquipItem = (product: string, source: string) =>
    track(clubsStore, click, source, words.equipedItem, undefined, product);
  /**
   * Going to the inventory is always the family; the class is there only when the item is
   * equipped. An item not yet equipped thus sends source, family and product, without a class.
   */
  static trackStoreGoToInventory = (product: string, isEquipped: boolean, source: string) =>
    track(clubsStore, click, source, isEquipped ? words.equipedItem : undefined, words.goToInventory, product);
  static trackPurchaseOverlayView = (product: string) =>
    track(clubsStore, view, words.purchaseOverlay, undefined, undefined, product);
  static trackPurchaseOverlayDismiss = (product: string) =>
    track(clubsStore, dismiss, words.purchaseOverlay, undefined, undefined, product);
  static trackPurchaseOverlayPlayToTryOut = (product: string) =>
    track(clubsStore, click, words.playToTryOut, words.purchased, undefined, product);
  /**
   * The family comes from the caller, and class is skipped to keep it on that level.
   */
  static trackHowToEarnCoinsDialogView = (family: string) =>
    track(clubsStore, view, words.howToEarnCoinDialog, undefined, family);
  static trackHowToEarnCoinsDialogDismiss = (family: string) =>
    track(clubsStore, dismiss, words.howToEarnCoinDialog, undefined, family);
}
