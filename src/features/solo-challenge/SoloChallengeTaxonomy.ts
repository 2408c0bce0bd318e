import { count } from '@/core/analytics/count';
import type { CountRecord } from '@/core/analytics/CountRecord';
import { Taxonomy as shared } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { LocUtils } from '@/core/text/LocUtils';
import { kHourInMillis } from '@/core/time/TimeConstants';
import { EnergyType } from '@/features/energy';
import type { GameModel } from '@/features/games';
import { configOf, type SoloGoal, tokenCostOf } from './models/goals';
import { SoloChallengeCtaStatus as Status } from './models/SoloChallengeCtaStatus';
import { SoloChallengeMultiType } from './models/SoloChallengeMultiType';
import type { SoloChallengeSequence } from './models/SoloChallengeSequence';
import { SoloChallengeStreakState } from './models/winStreak';
import { SoloChallengeFeatureTaxonomy as words } from './SoloChallengeFeatureTaxonomy';

/** Where a game began that was paid with tickets. `NoTickets`: the player had to get some first. */
export const SoloChallengeEnergyCreateGame = {
  SoloLadderTickets: 'solo_ladder_tickets',
  SoloLadderNoTickets: 'solo_ladder_no_tickets',
  GamelistTickets: 'gamelist_tickets',
  GamelistNoTickets: 'gamelist_no_tickets',
  Autostart: 'autostart',
  EOG: 'eog',
} as const;
export type SoloChallengeEnergyCreateGame =
  (typeof SoloChallengeEnergyCreateGame)[keyof typeof SoloChallengeEnergyCreateGame];

export const SoloChallengeTokensSpendSource = { SoloChallengeLadder: 'ladder', DeepLink: 'deep_link' } as const;
export const SoloChallengeTokensGrantType = { FTUE: 'ftue' } as const;

/** An event and a goal on its ladders, as `getEventAndLevelString` tells them. */
type Level = string | null;
type Kind = SoloChallengeMultiType;
type Word = string | null | undefined;

/** From the coarse to the fine, as in the server's tables. What is undefined is left out; null is sent. */
function tell(
  counter: string,
  kingdom?: Word,
  phylum?: Word,
  class_?: Word,
  family?: Word,
  genus?: Word,
  value?: number | string,
  attribute?: Word,
): void {
  const all = { counter, kingdom, phylum, class: class_, family, genus, value, attribute };
  count(Object.fromEntries(Object.entries(all).filter(([, word]) => word !== undefined)) as CountRecord);
}

const { click, clicked, close, currency, flows, ftue, gamesList, view, viewed } = shared;
const { fastSoloSeries: solo, fastSoloSeriesPlus: streaks, ladder, mastery, sochalTokens } = words;
const none = undefined;
const textOf = (value: number | undefined): Word => (value === undefined ? none : String(value));
const country = () => LocUtils.getCurrentLocaleCountryCode();

const commonStore = () => DependencyContainer.get(DomainStoreTypes.SoloChallengeCommon);
const coins = () => DependencyContainer.get(DomainStoreTypes.Economy).coinBalance;
const tokenCount = () => DependencyContainer.get(DomainStoreTypes.SoloChallenge).tokenCount;
const gameOnBoard = () => textOf(DependencyContainer.get(ScreenStoreTypes.Gameboard).attachedGameId);
export const hoursUntil = (goal: SoloGoal | undefined) => (goal?.nextAttemptRemainingTimeInMillis ?? 0) / kHourInMillis;
const seasonPassStatus = () =>
  DependencyContainer.find(DomainStoreTypes.SeasonPass)?.hasVIPForCurrentSeason
    ? words.seasonpassPaid
    : words.seasonpassFree;

const payTypes: Partial<Record<Status, string>> = {
  [Status.Free]: words.payTypeFree,
  [Status.Pay]: words.payTypeCoins,
  [Status.Tokens]: words.payTypeTokens,
  [Status.WatchToEarn]: words.payTypeWatchToEarn,
};
const intervals = [words.masteryFirstInterval, words.masterySecondInterval, words.masteryThirdInterval];

const passPerks = () => DependencyContainer.find(DomainStoreTypes.SeasonPass)?.passPerks;
const tokenCap = () => String(passPerks()?.soloChallengeTokenCap ?? 0);
const tokenPurchaseCount = () => String(passPerks()?.soloChallengeTokensPurchaseGrant ?? 0);
const tokenRechargeCount = () => String(passPerks()?.soloChallengeTokensWeeklyGrant ?? 0);

/** A dialog about tokens, or the pill with their number, and where it stands. */
const aboutTokens =
  (what: string, family?: () => string) =>
  (verb: string) =>
  (source = '') =>
    tell(sochalTokens, verb, source, what, family?.(), seasonPassStatus(), tokenCount(), tokenCap());
const tokensWallet = aboutTokens(words.tokensWallet);
const tokensInfo = aboutTokens(words.overlayCTADialog);
const tokensUpsell = aboutTokens(words.seasonpassUpsellDialog, tokenPurchaseCount);
const tokensRefill = aboutTokens(words.weeklyRefillOverlay, tokenRechargeCount);

/** The card on home that begins a game. */
const createCell = (verb: string) => (isYourMove: boolean, status: Status, goal: SoloGoal | undefined) =>
  tell(
    words.batch3,
    verb,
    isYourMove ? words.gamesListYourMove : words.gamesListTheirMove,
    SoloChallengeTaxonomy.payTypeFromCta(status),
    String(hoursUntil(goal)),
    textOf(goal?.index),
    coins(),
  );

/** What players do in the solo series. */
export class SoloChallengeTaxonomy {
  static payTypeFromCta = (status: Status): string => payTypes[status] ?? words.payTypeUnknown;
  static getMasteryIntervalStringFromCount = (count: number): string => intervals[count - 1] ?? shared.unknown;
  static getSoloChallengeStreakState = (kind: Kind): string =>
    commonStore().getStoreByMultiType(kind).streakState === SoloChallengeStreakState.Active
      ? words.active
      : words.inactive;
  /** -1 where wins belong to no event. */
  static getSoloChallengeStreakProgress = (kind: Kind): number => {
    const { currentChallengeSequence, currentStreak } = commonStore().getStoreByMultiType(kind);
    return currentChallengeSequence?.sequenceChallengeModel ? currentStreak : -1;
  };

  // The ladder

  static trackChallengeCompleted = (level: Level) => tell(flows, ladder, viewed, solo, words.challengeCompleted, level);
  static trackTierCompletion = (level: Level) => tell(flows, ladder, words.tierCompletion, solo, none, level);
  /** `isFilm`: a film opens it, too. */
  static trackLadderCellCoinsFirstMatchView = (level: Level, cost: number, isFilm: boolean) =>
    tell(currency, solo, ladder, words.advanceAvailableCost, view, level, isFilm ? 0 : cost, isFilm ? words.w2e : null);
  static trackLadderCellCoinsFirstMatchClick = (level: Level, cost: number, isFilm: boolean) =>
    tell(
      currency,
      solo,
      ladder,
      words.advanceAvailableCost,
      click,
      level,
      isFilm ? 0 : cost,
      isFilm ? words.w2e : null,
    );
  static trackLadderCellCoinsRematchView = (level: Level, cost: number) =>
    tell(currency, solo, ladder, words.rematchAvailableCost, view, level, cost);
  static trackLadderCellCoinsRematchClick = (level: Level, cost: number) =>
    tell(currency, solo, ladder, words.rematchAvailableCost, click, level, cost);
  static trackCellInteraction = (
    verb: string,
    family: string,
    level: Level,
    kingdom: string,
    cost?: number,
    seconds?: number,
  ) => tell(flows, kingdom, verb, solo, family, level, textOf(seconds) ?? none, textOf(cost));
  static trackLadderTabClicked = (index: number, isUnlocked: boolean, family: Word) =>
    tell(solo, click, String(index), isUnlocked ? words.unlocked : words.locked, family, country());
  static trackStreaksLadderIconClicked = (kind: Kind) =>
    tell(
      streaks,
      words.streaksIcon,
      click,
      SoloChallengeTaxonomy.getSoloChallengeStreakState(kind),
      none,
      ladder,
      SoloChallengeTaxonomy.getSoloChallengeStreakProgress(kind),
    );

  /** `index` is that of the ladder that has opened. */
  static trackUnlockedLadder = (index: number, family: Word) =>
    tell(solo, words.unlock, String(index), none, family, country());

  // Prizes and stars

  static trackBadgeGrantView = (badgeId: string, level: Level) =>
    tell(words.badge, view, words.granted, solo, badgeId, level);
  static trackBadgeGrantClick = (badgeId: string, level: Level) =>
    tell(words.badge, click, words.granted, solo, badgeId, level);
  static trackMasteryRewardsMiniDialogViewed = (id: number) =>
    tell(solo, mastery, words.masteryRewardsInfo, viewed, none, String(id));
  static trackMasteryRewardsMiniDialogClicked = (id: number) =>
    tell(solo, mastery, words.masteryRewardsInfo, clicked, none, String(id));
  static trackMasteryRewardsMiniDialogClosed = (id: number) =>
    tell(solo, mastery, words.masteryRewardsInfo, close, none, String(id));

  // First use

  static trackMasteryFTUEOverlayViewed = () => tell(flows, ftue, mastery, viewed, none, solo);
  static trackMasteryFTUEOverlayClicked = () => tell(flows, ftue, mastery, clicked, none, solo);
  static trackFTUEDialogView = () => tell(flows, ftue, `${solo}_1`, view, none, solo);
  static trackFTUEDialogClick = () => tell(flows, ftue, `${solo}_1`, words.gotIt, clicked, solo);
  static trackGameListFTUEView = () => tell(flows, ftue, `${solo}_2`, view, none, solo);
  static trackCarouselFTUEClick = () => tell(flows, ftue, `${solo}_2`, words.featureCarousel, clicked, solo);
  static trackFTUELadderViewed = () => tell(flows, ftue, `${solo}_3`, words.ladderPlay, viewed, solo);
  static trackFTUELadderClicked = () => tell(flows, ftue, `${solo}_3`, words.ladderPlay, clicked, solo);
  static trackFTUEOverCapTooltipViewed = (tickets: number) =>
    tell(flows, words.ftueOverCap, shared.fast_solo_series_1, view, none, String(tickets));
  static trackMasteryIntroFTUEDisplayed = (level: Level) =>
    tell(solo, words.display, words.ftueStarOverlap, none, level, country());
  static trackPrestigeFTUEDisplayed = (what: string, level: Level) =>
    tell(solo, words.display, words.ftuePrestigeLadder, what, level, country());
  static trackMiniLaddersFTUEOverlay = () => tell(flows, ftue, words.miniLadders, viewed, none, solo);
  static trackFlashSoloChallengeUpsellEvent = (what: string, { latestUnlockedLadder }: SoloChallengeSequence) => {
    const { challengeModel, latestPlayableGoalIndex } = latestUnlockedLadder;
    tell(flows, 'flash_solo_challenge', 'solo_intro_iad', what, `${challengeModel.id}-${latestPlayableGoalIndex}`);
  };

  // Home

  static trackGameListCreateCellViewed = createCell(view);
  static trackGameListCreateCellClicked = createCell(click);
  static trackGameListCellClicked = (genus: string, level: Level, gameId: number | undefined, kind: Kind) =>
    tell(
      flows,
      gamesList,
      kind === SoloChallengeMultiType.MAIN ? 'solo_series' : 'flash_solo_series',
      clicked,
      level,
      genus,
      none,
      textOf(gameId),
    );
  static trackMasteryCellViewed = (level: Level) => tell(flows, gamesList, words.tryNowMastery, solo, level, viewed);
  static trackMasteryCellClicked = (level: Level) => tell(flows, gamesList, words.tryNowMastery, solo, level, clicked);
  static trackCarouselCellViewed = () => tell(flows, words.featureCarousel, viewed, solo);

  // Games

  static trackCreateMiniLaddersSoloGame(
    goal: SoloGoal,
    source: SoloChallengeEnergyCreateGame,
    kind: Kind,
    gameId: number | undefined,
  ): void {
    const store = commonStore().getStoreByMultiType(kind);
    const level = store.currentChallengeSequence?.getAbsoluteGoalIndexInSequenceWithGoal(goal);
    const tickets = DependencyContainer.get(DomainStoreTypes.Energy).energy(EnergyType.SoloSeriesEnergy);
    const cost = textOf(configOf(goal).energy_cost) ?? none;
    const event = store.getEventAndLevelString(level);
    tell(
      shared.newGameCreationsPlusTwo,
      shared.fastSoloSeries,
      words.miniLadders,
      source,
      event,
      String(tickets),
      cost,
      textOf(gameId),
    );
  }
  static trackAutostartGameCreate = (gameId: number, level: Level) =>
    tell(flows, shared.gameCreation, words.soloChallenge, words.autoStart, none, level, none, String(gameId));
  static trackAutoCreateCellClicked = (level: Level, gameId: number) =>
    tell(flows, gamesList, words.tryNow, solo, clicked, level, none, String(gameId));
  static trackFlashSoloChallengeScore = (game: GameModel, sequenceId: number) =>
    tell(
      'score_tracking',
      game.isGameResigned ? 'resigned' : 'completed',
      game.isLocalPlayerWinner ? 'won' : 'not_won',
      solo,
      `${sequenceId}-${game.game_data.goal_index}`,
      String(game.playersScore),
      game.opponentsScore,
      String(game.id),
    );
  static trackStreaksResignAction = (verb: string, family: Word, kind: Kind) =>
    tell(
      streaks,
      shared.resign,
      verb,
      SoloChallengeTaxonomy.getSoloChallengeStreakState(kind),
      family,
      none,
      SoloChallengeTaxonomy.getSoloChallengeStreakProgress(kind),
      gameOnBoard(),
    );
  static trackDesperateBuyView = (cost: number, level: Level) =>
    tell(currency, solo, shared.gameboard, words.desperateBuy, view, level, cost);
  static trackStreaksDesperateBuyAction = (verb: string, family: Word, kind: Kind) =>
    tell(
      streaks,
      words.outOfMoves,
      verb,
      SoloChallengeTaxonomy.getSoloChallengeStreakState(kind),
      family,
      none,
      SoloChallengeTaxonomy.getSoloChallengeStreakProgress(kind),
      gameOnBoard(),
    );

  // Notices

  /** In minutes. */
  static trackBotAvaliableNotifScheduled = (wait: number) =>
    tell(
      shared.game,
      words.notifLocalNotif,
      words.notifBotUnlocked,
      words.notifScheduled,
      wait >= 0 ? String(wait) : null,
      solo,
    );
  static trackBotAvaliableNotifCancelled = () =>
    tell(shared.game, words.notifLocalNotif, words.notifBotUnlocked, words.notifCancelled, none, solo);

  // Tokens

  static trackTokensWalletClick = tokensWallet(click);
  static trackTokensInfoDialogClick = tokensInfo(click);
  static trackTokensInfoDialogClose = tokensInfo(close);
  static trackTokensSeasonPassUpsellDialogShown = tokensUpsell(view);
  static trackTokensSeasonPassUpsellDialogClick = tokensUpsell(click);
  static trackTokensSeasonPassUpsellDialogClose = tokensUpsell(close);
  static trackTokensRechargeDialogShown = tokensRefill(view);
  static trackTokensRechargeDialogClick = tokensRefill(click);
  static trackTokensRechargeDialogClose = tokensRefill(close);
  static trackTokensCellFTUESeen = () =>
    tell(sochalTokens, view, words.sochalLadder, shared.tooltip, none, seasonPassStatus());
  /** Once a day. */
  static trackTokensSessionStart = () =>
    tell(
      currency,
      words.inventory,
      sochalTokens,
      String(tokenCount()),
      tokenRechargeCount(),
      seasonPassStatus(),
      tokenCount(),
      tokenCap(),
    );
  /** `hours`: how long the player would have waited. The game has ended the wait. */
  static trackTokensSpent = (source: string, goal: SoloGoal, hours: number) =>
    tell(
      currency,
      words.spend,
      source,
      goal.attempt_meta ? words.rematch : words.advance,
      String(tokenCostOf(goal)),
      seasonPassStatus(),
      tokenCount(),
      hours.toFixed(2),
    );
  static trackTokensGained = (quantity: number, grantType: string, place: string) =>
    tell(sochalTokens, shared.grant, place, grantType, String(quantity), seasonPassStatus(), tokenCount());
}
