import { count, countFlow } from '@/core/analytics/count';
import type { CountWords } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { type EnergyRefillRecord, EnergyType, type RefillCounter } from '@/features/energy';
import { QuickPlayGameType, QuickPlayNavigationTarget } from './models/quickPlayNames';

export const QPEFeatureTaxonomy = {
  badged: 'badged',
  clickLeaderboard: 'click_leaderboard',
  clickPlay: 'click_play',
  endingSoon: 'ending_soon',
  endOfWeek: 'end_of_week',
  energyRefill: 'energy_refill',
  eventLeaderboard: 'event_leaderboard',
  eventLobby: 'event_lobby',
  eventOn: 'event_on',
  eventOver: 'event_over',
  gameLobby: 'game_lobby',
  inRewardZone: 'in_reward_zone',
  matchmaking: 'matchmaking',
  mysteryBoxGranted: 'mystery_box_granted',
  noReward: 'no_reward',
  notBadged: 'not_badged',
  notInRewardZone: 'not_in_reward_zone',
  purchaseSuccessful: 'purchase_successful',
  purchaseUnsuccessful: 'purchase_unsuccessful',
  quickPlayEvents: 'quick_play_events',
  refillButton: 'refill_button',
  viewLeaderboardResult: 'view_leaderboard_result',
} as const;
const Words = QPEFeatureTaxonomy;

const gameWords: Readonly<Record<QuickPlayGameType, string>> = {
  [QuickPlayGameType.LightningDuel]: 'lightning_duel',
  [QuickPlayGameType.WordRivals]: 'word_rivals',
};
const targetWords: Readonly<Record<QuickPlayNavigationTarget, string>> = {
  ...gameWords,
  [QuickPlayNavigationTarget.Lobby]: Words.eventLobby,
};

const leaderboard = () => DependencyContainer.find(DomainStoreTypes.QuickPlayEventsLeaderboard);
const rankText = () => String(leaderboard()?.currentUserLeaderboardModel?.rank ?? 0);
const balanceText = () =>
  String(DependencyContainer.find(DomainStoreTypes.Energy)?.energy(EnergyType.QuickPlayEvent) ?? 0);
const eventWord = (isOn: boolean) => (isOn ? Words.eventOn : Words.eventOver);

const countEvent = (words: CountWords) => count({ counter: Words.quickPlayEvents, ...words });

const homeCell =
  (verb: string) =>
  (isOn: boolean, balance: number, target: QuickPlayNavigationTarget): void =>
    countFlow({
      kingdom: Taxonomy.gamesList,
      phylum: Words.quickPlayEvents,
      class: verb,
      family: eventWord(isOn),
      genus: targetWords[target],
      value: String(balance),
      attribute: rankText(),
    });

const leaderboardResult = (verb: string) => (): void => {
  const { numberOfRewards = 0, previousUserLeaderboardModel } = leaderboard() ?? {};
  const rank = previousUserLeaderboardModel?.rank ?? 0;
  const isRewarded = rank !== 0 && rank < numberOfRewards;
  countEvent({
    kingdom: Words.viewLeaderboardResult,
    phylum: verb,
    class: String(rank),
    family: isRewarded ? Words.mysteryBoxGranted : Words.noReward,
  });
};

/** Counts what players see and do of quick play. */
export class QuickPlayEventsTaxonomy {
  // Ways to it

  static trackGameListCellViewed = homeCell(Taxonomy.view);
  static trackGameListCellClicked = homeCell(Taxonomy.click);

  static trackFeatureCarouselCellClick = (isOn: boolean) =>
    countEvent({
      kingdom: Taxonomy.feature_carousel,
      phylum: eventWord(isOn),
      class: Taxonomy.click,
      genus: balanceText(),
      attribute: rankText(),
    });

  static trackEventTabCellClick = (isOn: boolean, isBadged: boolean, value: string) =>
    countEvent({
      kingdom: Taxonomy.fifthTab,
      phylum: eventWord(isOn),
      class: Taxonomy.click,
      family: isBadged ? Words.badged : Taxonomy.none,
      genus: balanceText(),
      value,
      attribute: rankText(),
    });

  /** `word` says what the notice is about. */
  static trackNotifClicked = (word: string) =>
    countEvent({ kingdom: Taxonomy.localNotif, phylum: word, class: Taxonomy.click });
  static trackInlineNotifViewed = (word: string) =>
    countEvent({ kingdom: Taxonomy.inline, phylum: word, class: Taxonomy.view });

  // The lobby and what it explains

  static trackQuickPlayLobbyViewed = () => countEvent({ kingdom: Words.eventLobby, phylum: Taxonomy.view });
  static trackFTUEIntroOverlayViewed = (taxonomyFrom: string) =>
    countEvent({ kingdom: Taxonomy.ftue, phylum: 'intro', class: Taxonomy.view, family: taxonomyFrom });
  static trackTicketTimerFTUEViewed = (taxonomyFrom: string) =>
    countEvent({ kingdom: Taxonomy.ftue, phylum: 'ticket_timer', class: Taxonomy.view, family: taxonomyFrom });
  static trackRulesDialogViewed = (game: QuickPlayGameType) =>
    countEvent({ kingdom: 'rules', phylum: Taxonomy.view, class: gameWords[game] });

  // Games and their tickets

  static trackPlayClicked = (kingdom: string, game: QuickPlayGameType, energyCost: number, balance: number) =>
    countEvent({
      kingdom,
      phylum: Words.clickPlay,
      class: gameWords[game],
      family: energyCost <= balance ? Taxonomy.success : Taxonomy.fail,
      genus: String(energyCost),
      value: balance,
      attribute: rankText(),
    });

  static trackGetEnergyButtonClicked = (
    kingdom: string,
    isBought: boolean,
    coinCost: number,
    attribute: string,
    game: QuickPlayGameType,
  ) =>
    countEvent({
      kingdom,
      phylum: gameWords[game],
      class: Words.refillButton,
      family: isBought ? Words.purchaseSuccessful : Words.purchaseUnsuccessful,
      genus: String(coinCost),
      attribute,
    });

  static trackGetEnergyCloseButtonClicked = (
    kingdom: string,
    coinCost: number,
    attribute: string,
    game: QuickPlayGameType,
  ) => countEvent({ kingdom, phylum: gameWords[game], class: Taxonomy.close, genus: String(coinCost), attribute });

  /** The start of a game shows its rival. */
  static trackSOGMatched = (game: QuickPlayGameType, rivalId: number, gameId: number) =>
    countFlow({
      kingdom: gameWords[game],
      phylum: Words.gameLobby,
      class: Words.matchmaking,
      family: Taxonomy.completed,
      value: String(rivalId),
      attribute: String(gameId),
    });

  // The leaderboard

  static trackLeaderboardButtonClicked = (isBadged: boolean, isInRewardZone: boolean, rank: number, genus: string) =>
    countEvent({
      kingdom: Words.eventLeaderboard,
      phylum: Words.clickLeaderboard,
      class: isBadged ? Words.badged : Words.notBadged,
      family: isInRewardZone ? Words.inRewardZone : Words.notInRewardZone,
      genus,
      attribute: String(rank),
    });

  static trackLeaderboardResultsViewed = leaderboardResult(Taxonomy.view);
  static trackLeaderboardResultsButtonClicked = leaderboardResult(Taxonomy.click);

  static trackRewardFlowViewed = (value: string) =>
    countEvent({ kingdom: 'reward_flow', phylum: Taxonomy.view, value });
  static trackRewardFlowClicked = (value: string) =>
    countEvent({ kingdom: 'reward_flow', phylum: Taxonomy.click, value });
  static trackLeaderboardProfileClicked = () => countEvent({ kingdom: Words.eventLeaderboard, phylum: 'profile' });
  static trackLeaderboardMysteryBoxClicked = () =>
    countEvent({ kingdom: Words.eventLeaderboard, phylum: Taxonomy.mysteryBox });
  static trackShareClick = () => countEvent({ kingdom: Words.eventLeaderboard, phylum: 'share' });
}

/** The player's group in the leaderboard. */
const tierText = () => String(leaderboard()?.tier ?? Taxonomy.none);
/** Where the player has come from a game, the refill knows which. */
const gameOf = ({ taxonomyAttribute }: EnergyRefillRecord): QuickPlayGameType =>
  Object.values(QuickPlayGameType).find(type => type === taxonomyAttribute) ?? QuickPlayGameType.LightningDuel;

export const quickPlayRefills: RefillCounter = {
  refill(record, isBought) {
    const { coinCost, taxonomyFrom } = record;
    QuickPlayEventsTaxonomy.trackGetEnergyButtonClicked(taxonomyFrom, isBought, coinCost, tierText(), gameOf(record));
  },
  close(record) {
    const { coinCost, taxonomyFrom } = record;
    QuickPlayEventsTaxonomy.trackGetEnergyCloseButtonClicked(taxonomyFrom, coinCost, tierText(), gameOf(record));
  },
};
