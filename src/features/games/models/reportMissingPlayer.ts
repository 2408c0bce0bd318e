import { DependencyContainer, ServiceTypes } from '@/core/container';
import type { GameModel } from './GameModel';
import { MoveType } from './moveTypes';

const reported = new WeakSet<GameModel>();

/** Lists read a game again and again: one report is enough. */
export function reportMissingPlayer(game: GameModel): void {
  const loggingService = DependencyContainer.find(ServiceTypes.Logging);
  if (!loggingService || reported.has(game)) return;
  reported.add(game);
  loggingService.leaveBreadcrumb('Local Player Breadcrumbs', {
    create_type: game.create_type,
    created_at: game.created_at,
    created_by_user_id: game.created_by_user_id,
    gameType: game.gameType,
    hasValidPvpUsers: game.hasValidPvpUsers,
    hasValidUsers: game.hasValidUsers,
    isActive: game.isActive,
    isAgainstBot: game.isAgainstBot,
    isAgainstOpenPracticePartner: game.isAgainstOpenPracticePartner,
    isAgainstPracticePartner: game.isAgainstPracticePartner,
    isPracticeMode: game.isPracticeMode,
    isPvp: game.isPvp,
    isSoloSeries: game.isSoloSeries,
    lastMoveType: MoveType[game.lastMoveType],
    users: JSON.stringify(game.users.map(summaryOf)),
    usersLength: game.users.length,
  });
  loggingService.error('GameModel localPlayer', "Local player shouldn't be null");
}

const summaryOf = (user: GameModel['users'][number] | undefined) =>
  user
    ? {
        id: user.id,
        isBot: user.isBot,
        isOpenPracticePartnerBot: user.isOpenPracticePartnerBot,
        isPracticeModeBot: user.isPracticeModeBot,
        isPracticePartnerBot: user.isPracticePartnerBot,
        isSoloChallengeBot: user.isSoloChallengeBot,
        vantrel_accound_id: user.vantrel_account_id,
      }
    : { user: 'null or undefined' };
