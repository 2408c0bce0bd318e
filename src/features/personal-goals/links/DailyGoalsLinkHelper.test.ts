import { beforeEach, expect, it, vi } from 'vitest';
import { GameType } from '@/core/bridge/GameType';
import { ChallengeGoalType as Goal } from '@/core/catalogue/ChallengeGoalType';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { DailyGoalsLinkHelper } from './DailyGoalsLinkHelper';

const links = new DailyGoalsLinkHelper();
const warn = vi.fn();

const mate = { vantrel_account_id: 9102 };
const bot = { isBot: true };
const partner = { isBot: true, isPracticePartnerBot: true };

/** In the order of their ids the last moves are ever older. */
const game = (id: number, opponent: object = {}, gameType: GameType = GameType.Classic, isLocalPlayersTurn = true) => ({
  id,
  opponent,
  gameType,
  isLocalPlayersTurn,
  lastGameActionDate: new Date(10_000 - id),
});
type Game = ReturnType<typeof game>;

const playWith = (sections: Record<string, Game[]>, attachedGame?: Game, hasCurrentGuild = true) =>
  DependencyContainer.override(ScreenStoreTypes.GameList, {
    getGamesInSection: (section: string) => sections[section] ?? [],
    getNumberOfGamesInSection: (section: string) => sections[section]?.length ?? 0,
  } as never)
    .override(ScreenStoreTypes.Gameboard, { attachedGame, attachedGameType: attachedGame?.gameType } as never)
    .override(DomainStoreTypes.Guilds, { hasCurrentGuild, isPlayerInGuild: (id: number) => id === 9102 } as never);

beforeEach(() => void DependencyContainer.override(ServiceTypes.Logging, { warn } as never));

const toGame = (qv_game_id: number) => ({ qv_action: 'game', qv_game_id });
const toScreen = (qv_screen: string) => ({ qv_action: 'navigate', qv_screen });

it('leads to a game that counts', () => {
  const list = { YourTurn: [game(1, bot), game(2, {}, GameType.SoloSeries), game(3, partner), game(4)] };
  playWith(list, game(7));
  expect(links.getLinkParameters(Goal.WordsPlayed)).toEqual({ ...toGame(7), qv_dismiss_gameboard: false });
  playWith(list, game(7, {}, GameType.Classic, false));
  expect(links.getLinkParameters(Goal.WordsPlayed)).toEqual(toGame(3));
  playWith(list, { ...game(-1), isPracticeMode: true } as Game);
  expect(links.getLinkParameters(Goal.WordsPlayed)).toEqual(toGame(3));
  playWith({ YourTurn: [game(1, bot)] });
  expect(links.getLinkParameters(Goal.WordsPlayed)).toEqual(toScreen('social'));
});

it('leads to games that can be played again', () => {
  const toSection = (qv_section: string) => ({ ...toScreen('games_list'), qv_section });
  playWith({ Results: [game(1)], CompletedGames: [game(2)] });
  expect(links.getLinkParameters(Goal.RematchGamesCreated)).toEqual(toSection('results'));
  playWith({ CompletedGames: [game(2), game(3)] });
  expect(links.getLinkParameters(Goal.RematchGamesCreated)).toEqual(toSection('completed_games'));
  playWith({ YourTurn: [game(4, {}, GameType.SoloSeries)] });
  expect(links.getLinkParameters(Goal.RematchGamesCreated)).toEqual(toGame(4));
});

it('leads to the club mate who has waited longest, else into the club', () => {
  const list = { YourTurn: [game(1, mate), game(2, mate), game(3)] };
  playWith(list);
  expect(links.getLinkParameters(Goal.ClubMatesMove)).toEqual(toGame(2));
  expect(links.getLinkParameters(Goal.ClubCollectXTrophiesGoal)).toEqual(toGame(3));
  playWith(list, game(7, mate));
  expect(links.getLinkParameters(Goal.ClubMatesMove)).toEqual({ ...toGame(7), qv_dismiss_gameboard: false });
  playWith({ YourTurn: [game(3)] }, game(7));
  expect(links.getLinkParameters(Goal.ClubMatesMove)).toEqual({ ...toScreen('guilds'), qv_tab: 'chat' });
  playWith(list, undefined, false);
  expect(links.getLinkParameters(Goal.ClubMatesMove)).toStrictEqual(toScreen('guilds'));
});

it('knows a place for every goal but three', () => {
  playWith({});
  const lost = Object.values(Goal).filter(goal => links.getLinkParameters(goal).qv_action === 'undefined');
  expect(lost).toEqual([Goal.ClaimDailyGoals, Goal.LightningDuelPointsGoal, Goal.New]);
  expect(warn).toHaveBeenLastCalledWith('DailyGoalsLinkHelper', 'No action has been defined for goal type: new');
});
