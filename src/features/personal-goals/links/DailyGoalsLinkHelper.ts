import { GameType } from '@/core/bridge/GameType';
import type { ChallengeGoalType } from '@/core/catalogue/ChallengeGoalType';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import type { GameModel } from '@/features/games';
import { DeepLinkAction } from '@/shell/links/vocabulary/deepLinkNames';
import { defaultDeepLinkParameters, type DeepLinkParameters } from '@/shell/links/vocabulary/DeepLinkParameters';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import { DeepLinkGamesListSection } from '@/shell/links/vocabulary/deepLinkSections';
import { DeepLinkGuildsTab } from '@/shell/links/vocabulary/deepLinkTabs';
import { GoalPlace, placeOfGoal } from './placeOfGoal';

type Link = DeepLinkParameters;
type GoalLink = () => Link;
type GuildsTab = (typeof DeepLinkGuildsTab)[keyof typeof DeepLinkGuildsTab];

const linkTo = (qv_screen: DeepLinkScreen, more?: Link): Link => ({
  qv_action: DeepLinkAction.Navigate,
  qv_screen,
  ...more,
});
const linkToSection = (qv_section: DeepLinkGamesListSection): Link => linkTo(DeepLinkScreen.GameList, { qv_section });
const linkToGame = ({ id }: GameModel): Link => ({ qv_action: DeepLinkAction.Game, qv_game_id: id });

const gameList = () => DependencyContainer.get(ScreenStoreTypes.GameList);
const clubs = () => DependencyContainer.find(DomainStoreTypes.Guilds);

/** Bots do not count, but for those that play like everybody. */
const isAgainstPlayer = ({ opponent }: GameModel): boolean => !opponent?.isBot || opponent.isPracticePartnerBot;
const isAgainstClubMate = ({ opponent }: GameModel): boolean =>
  opponent !== undefined && clubs()?.isPlayerInGuild(opponent.vantrel_account_id) === true;

const isOfType = (game: GameModel, gameType?: GameType): boolean => !gameType || game.gameType === gameType;

/** Those who have waited longest come first. */
const longestWaiting = (): readonly GameModel[] =>
  gameList()
    .getGamesInSection('YourTurn')
    .toSorted((one, other) => Number(one.lastGameActionDate) - Number(other.lastGameActionDate));

/** The game on the board, if the player can go on there. The board then stays open. Practice counts for no goal. */
function linkToBoard(gameType?: GameType, fits: (game: GameModel) => boolean = () => true): Link | undefined {
  const { attachedGame: game, attachedGameType } = DependencyContainer.get(ScreenStoreTypes.Gameboard);
  if (!game?.isLocalPlayersTurn || game.isPracticeMode || attachedGameType !== gameType || !fits(game))
    return undefined;
  return { ...linkToGame(game), qv_dismiss_gameboard: false };
}

/** Where players can work on a goal, as the parameters of a link. */
export class DailyGoalsLinkHelper {
  getLinkParametersToNewGame: GoalLink = () => linkTo(DeepLinkScreen.Social);
  getLinkParametersToDailyWordPlay: GoalLink = () => linkTo(DeepLinkScreen.GameboardDailyChallenge);
  getLinkParametersToSoloChallenge: GoalLink = () => linkTo(DeepLinkScreen.SoloChallengeLadder);
  getLinkParametersToDiscover: GoalLink = () => linkToSection(DeepLinkGamesListSection.Discover);
  getLinkParametersToSmartMatch: GoalLink = () => ({ qv_action: DeepLinkAction.Create, qv_smart_match: true });
  getLinkParametersToWeeklyChallenge: GoalLink = () => linkToSection(DeepLinkGamesListSection.WeeklyChallenge);
  getLinkParametersToTvT: GoalLink = () => linkTo(DeepLinkScreen.TvT);
  getLinkParametersToQuickPlayEvents: GoalLink = () => linkTo(DeepLinkScreen.QuickPlayEvents);
  getLinkParametersToPersonalDailyGoals: GoalLink = () => linkTo(DeepLinkScreen.PersonalGoalsScreen);
  getLinkParametersToCasualGames: GoalLink = () => linkTo(DeepLinkScreen.CasualGame);
  getLinkParametersToGuilds = (tab?: GuildsTab): Link => linkTo(DeepLinkScreen.Guilds, tab && { qv_tab: tab });

  /** To the games that have just ended, else to older ones. */
  getLinkParametersToRematch: GoalLink = () => {
    if (gameList().getNumberOfGamesInSection('Results')) return linkToSection(DeepLinkGamesListSection.Results);
    if (gameList().getNumberOfGamesInSection('CompletedGames'))
      return linkToSection(DeepLinkGamesListSection.CompletedGames);
    return this.linkToNextYourTurnGame();
  };

  /** Without a game type any game will do. */
  linkToNextYourTurnGame = (gameType?: GameType): Link => {
    const onBoard = linkToBoard(gameType);
    if (onBoard) return onBoard;
    const next = gameList()
      .getGamesInSection('YourTurn')
      .find(game => isAgainstPlayer(game) && isOfType(game, gameType));
    return next ? linkToGame(next) : this.getLinkParametersToNewGame();
  };

  getLinkParametersToYourTurnClubmateGame = (gameType?: GameType): Link => {
    if (!clubs()?.hasCurrentGuild) return this.getLinkParametersToGuilds();
    const onBoard = linkToBoard(gameType, isAgainstClubMate);
    if (onBoard) return onBoard;
    const next = longestWaiting().find(game => isAgainstClubMate(game) && isOfType(game, gameType));
    return next ? linkToGame(next) : this.getLinkParametersToGuilds(DeepLinkGuildsTab.Chat);
  };

  /** Any opponent brings trophies. */
  getLinkParametersToYourTurnTrophyGame = (gameType?: GameType): Link => {
    const next = longestWaiting().find(game => isOfType(game, gameType));
    return next ? linkToGame(next) : this.getLinkParametersToGuilds(DeepLinkGuildsTab.Chat);
  };

  private readonly links: Readonly<Record<GoalPlace, GoalLink>> = {
    [GoalPlace.Board]: () => this.linkToNextYourTurnGame(GameType.Classic),
    [GoalPlace.ClubMates]: () => this.getLinkParametersToYourTurnClubmateGame(GameType.Classic),
    [GoalPlace.ClubTrophies]: () => this.getLinkParametersToYourTurnTrophyGame(GameType.Classic),
    [GoalPlace.DailyBoard]: this.getLinkParametersToDailyWordPlay,
    [GoalPlace.Discover]: this.getLinkParametersToDiscover,
    [GoalPlace.Goals]: this.getLinkParametersToPersonalDailyGoals,
    [GoalPlace.NewGame]: this.getLinkParametersToNewGame,
    [GoalPlace.QuickPlay]: this.getLinkParametersToQuickPlayEvents,
    [GoalPlace.Rematch]: this.getLinkParametersToRematch,
    [GoalPlace.SmartMatch]: this.getLinkParametersToSmartMatch,
    [GoalPlace.SoloSeries]: this.getLinkParametersToSoloChallenge,
    [GoalPlace.Teams]: this.getLinkParametersToTvT,
    [GoalPlace.WeeklyChallenge]: this.getLinkParametersToWeeklyChallenge,
    [GoalPlace.WordWheel]: this.getLinkParametersToCasualGames,
  };

  /** Goals that a newer server knows lead nowhere. */
  getLinkParameters = (goalType: ChallengeGoalType | undefined): Link => {
    const place = placeOfGoal(goalType);
    if (!place) {
      const message = `No action has been defined for goal type: ${goalType}`;
      DependencyContainer.get(ServiceTypes.Logging).warn('DailyGoalsLinkHelper', message);
    }
    return { ...defaultDeepLinkParameters(), ...(place && this.links[place]()) };
  };
}
