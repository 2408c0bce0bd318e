/*
 * Ties each trophy source to the texts of its card and to the place where its button leads. The
 * cards ask trophySources, which looks the source up in one table and fills in what an entry
 * leaves out. Nothing is kept here: the stores are fetched from the container with each call, so
 * texts and disabled states follow what the stores hold at that moment. The two play functions are
 * exported as well; they lead into a waiting game, or to where a new one can be found.
 */
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { GameType } from '@/core/bridge/GameType';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { TrophySourcesType } from '@/features/clubs';
import type { GameModel } from '@/features/games';
import { PersonalGoalsSection } from '@/features/personal-goals';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { GuildsLeaderboardTaxonomy } from '../../leagues/taxonomy/GuildsLeaderboardTaxonomy';
import '../texts/trophyTexts';

/** An entry of a source's list: a threshold, or a bot. */
interface SourceEntry {
  /**
   * Read by the goals that name a number to reach. Without it their text shows 0.
   */
  readonly threshold?: number;
  /** Among the bots of all ladders, or its place in the list. */
  readonly index?: number;
}

/**
 * Description and action are required. For the rest trophySources has a default: no tooltip, an
 * enabled button, an empty goal.
 */
interface Source {
  readonly description: () => string;
  readonly tooltip?: () => string;
  readonly isDisabled?: () => boolean;
  readonly act: () => unknown;
  readonly goal?: (entry: SourceEntry) => string;
}

const leagueScreens = () => DependencyContainer.get(ScreenStoreTypes.GuildsLeaderboard);
const trophyStore = () => DependencyContainer.get(DomainStoreTypes.GuildsTrophy);
const yourTurnGames = (): readonly GameModel[] =>
  DependencyContainer.get(ScreenStoreTypes.GameList).getGamesInSection('YourTurn');
const open = ({ id }: GameModel) => DependencyContainer.get(DomainStoreTypes.Game).openGame(id);
/**
 * The lookup may give nothing, and then a press does nothing.
 */
const showLadder = () => DependencyContainer.find(ScreenStoreTypes.SoloChallenge)?.navigateToLadder();
/**
 * Takes the key first, so that the table can hold the finished function, while the text is looked
 * up only when a card asks for it.
 */
const thresholdText = (key: string) => (entry: SourceEntry) => sprintf(loc(key), numberText(entry.threshold ?? 0));

/** Leads into the game that is furthest, among those in which it is the player's turn. */
export function playClassicGame(): unknown {
  const games = yourTurnGames().filter(game => game.gameType === GameType.Classic && !game.isPracticeMode);
  // toSorted makes a copy, so the store's own list keeps its order. With games of 4, 12 and 7
  // moves the one with 12 opens; among equals the first in the section wins.
  const [game] = games.toSorted((one, other) => other.moves_count - one.moves_count);
  // With no such game the player goes on to the screen where one is created.
  if (game) return open(game);
  return DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName: NavigationRouteName.CreateGame });
}

export function playBot(): unknown {
  // Takes the first in the section's order and does not compare moves, as playClassicGame does.
  const game = yourTurnGames().find(({ gameType }) => gameType === GameType.SoloSeries);
  return game ? open(game) : showLadder();
}

/**
 * With thresholds 6 and 8, 7 stars are not enough and 8 are. For an empty list every() is true, so
 * the button is disabled then, too.
 */
function hasAllStars(): boolean {
  const { aggregatedMasteryProgress: stars, soloChallengeMasteryThresholds: all } = trophyStore();
  return all.every(({ threshold }) => threshold <= stars);
}

/**
 * The Record type asks for an entry for each member of the enum: a new source without one does not
 * compile.
 */
const sources: Readonly<Record<TrophySourcesType, Source>> = {
  [TrophySourcesType.TrophySourceWatchToEarn]: {
    description() {
      // The cap goes in twice below: as the count for loc, and as the number that sprintf puts
      // into the text. Without the store it is 0.
      const cap = DependencyContainer.find(ScreenStoreTypes.WatchToEarn)?.viewCaps.GuildLeaderboard ?? 0;
      return sprintf(loc('guilds_trophy_card_description_watch_to_earn', { count: cap }), cap);
    },
    tooltip: () => loc('guilds_watch_to_earn_tooltip'),
    isDisabled: () => !leagueScreens().shouldShowWatchToEarn,
    act: () => leagueScreens().showWatchToEarn(),
  },
  [TrophySourcesType.TrophySourceClassicGameCumulativeScore]: {
    description: () => loc('guilds_trophy_card_description_classic_score'),
    act: playClassicGame,
    goal: thresholdText('guilds_trophy_card_source_description_threshold'),
  },
  [TrophySourcesType.TrophySourceClassicEndOfGame]: {
    description: () => loc('guilds_trophy_card_description_classic_end_game'),
    act: playClassicGame,
  },
  [TrophySourcesType.TrophySourceSoloChallengeGameDefeatBot]: {
    description: () => loc('guilds_trophy_card_description_solo_challenge_bot'),
    tooltip: () => loc('guilds_trophy_card_tooltip_solo_challenge'),
    act: playBot,
    goal({ index = 0 }) {
      // The index counts from 0 and the text from 1: index 0 reads as bot 1, and so does an entry
      // without an index.
      const place = index + 1;
      return sprintf(loc('guilds_trophy_card_source_description_defeat_bot', { count: place }), place);
    },
  },
  [TrophySourcesType.TrophySourceSoloChallengeGameCumulativeMasteryStars]: {
    description: () => loc('guilds_trophy_card_description_solo_challenge_mastery_stars'),
    tooltip: () => loc('guilds_trophy_card_tooltip_solo_challenge'),
    isDisabled: hasAllStars,
    act: showLadder,
    goal: thresholdText('guilds_trophy_card_source_description_mastery_stars'),
  },
  [TrophySourcesType.TrophySourceSharedGoals]: {
    description: () => loc('guilds_trophy_card_description_shared_goals'),
    act: () =>
      DependencyContainer.find(ScreenStoreTypes.PersonalGoals)?.showPersonalGoals(
        Taxonomy.gameboard,
        undefined,
        PersonalGoalsSection.GuildsSharedGoals,
      ),
    goal: ({ index = 0 }) => sprintf(loc('guilds_trophy_card_source_description_shared_goal_milestone'), index + 1),
  },
  // The puzzle has a button in the chat, and no card.
  [TrophySourcesType.TrophySourceDailyPuzzle]: { description: () => '', act: () => {} },
};

const { TrophySourceWatchToEarn } = TrophySourcesType;

/** What the cards say of each source, and where they lead. */
export const trophySources = {
  ctaTitle: (source: TrophySourcesType): string =>
    loc(source === TrophySourceWatchToEarn ? 'guilds_trophy_card_watch' : 'guilds_trophy_card_go'),
  sourceDescription: (source: TrophySourcesType): string => sources[source].description(),
  tooltipText: (source: TrophySourcesType): string | undefined => sources[source].tooltip?.(),
  isCtaDisabled: (source: TrophySourcesType): boolean => sources[source].isDisabled?.() ?? false,
  getSourceGoalDescription: (source: TrophySourcesType, entry: SourceEntry): string =>
    sources[source].goal?.(entry) ?? '',
  // Tracked before the action, so a press is recorded even where the action finds nothing to open.
  onCtaPress: (source: TrophySourcesType): unknown => {
    GuildsLeaderboardTaxonomy.trackTrophyScreenGoClicked(source);
    return sources[source].act();
  },
};
