import { GameType } from '@/core/bridge/GameType';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { durationText } from '@/core/text/durationText';
import { loc } from '@/core/text/loc';
import { LocaleCode } from '@/core/text/LocaleCode';
import { spokenLabel } from '@/core/text/spokenLabel';
import { sprintf } from '@/core/text/sprintf';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { GameUtils, type GameModel } from '@/features/games';
import { spokenStreak } from '@/features/players';
import { unreadChatCount } from '../slots';
import { listedOpponent } from './listedOpponent';
import '@/ui/texts/uiTexts';
import '../texts/gamesListTexts';

/** What the opponent did last. */
export const theirMoveText = (game: GameModel): string =>
  game.lastWord
    ? loc('spoken_word', { word: game.lastWord, points: game.lastMoveScore })
    : GameUtils.getLastMoveText(game);

/** Players who read English see no flag on games in English. */
export function hasFlag({ isSoloSeries, language, localPlayer, opponent }: GameModel): boolean {
  const isUsual = localPlayer?.locale === LocaleCode.EN && language === LocaleCode.EN;
  return !isUsual && !(isSoloSeries && opponent?.isSoloChallengeBot);
}

/** What the sign of its kind says; usual games have none. */
export function signOf(game: GameModel): 'practice' | 'partner' | 'fast' | 'ladder' | undefined {
  if (game.isPracticeMode) return 'practice';
  const hasPartnerSign = () => DependencyContainer.find(DomainStoreTypes.OpenPracticePartners)?.showGamelistIcon;
  if (game.isAgainstOpenPracticePartner && hasPartnerSign()) return 'partner';
  if (game.gameType === GameType.FastPlay) return 'fast';
  return game.gameType === GameType.SoloSeries ? 'ladder' : undefined;
}

/** Otto's games bear their kind as a name. */
function spokenKind(game: GameModel): string | undefined {
  const sign = signOf(game);
  return sign && sign !== 'practice' ? loc(`gamelist_spoken_${sign}`) : undefined;
}

function spokenDaysInARow({ opponent }: GameModel): string | undefined {
  const rivalry = DependencyContainer.get(DomainStoreTypes.Stats).getRivalryStatForOpponent(opponent?.id ?? 0);
  const state = DependencyContainer.find(ScreenStoreTypes.Streaks)?.getStateForStreak(rivalry) ?? 'Hidden';
  return rivalry && state !== 'Hidden' ? spokenStreak(rivalry.streak, state === 'Expiring') : undefined;
}

/** Nothing while the opponent has to move: the list shows no clock there. */
function spokenTimeLeft({ isLocalPlayersTurn, moveExpirationTime }: GameModel): string | undefined {
  const left = isLocalPlayersTurn ? moveExpirationTime - TimeUtils.serverNow(kMinuteInMillis) : 0;
  return left > 0 ? sprintf(loc('gamelist_spoken_time'), durationText(left, { units: 1, long: true })) : undefined;
}

/** A row of the list for those who hear it: against whom, what happened last, the score, and what its signs say. */
export function spokenGame(game: GameModel, news?: string): string {
  const unread = unreadChatCount.get()(game.opponent?.vantrel_account_id ?? 0);
  return spokenLabel(
    listedOpponent(game)?.displayName,
    news,
    loc('gamelist_spoken_score', { own: game.playersScore, other: game.opponentsScore }),
    spokenTimeLeft(game),
    // Only games that wait for the player show these two.
    game.isLocalPlayersTurn && spokenKind(game),
    game.isLocalPlayersTurn && spokenDaysInARow(game),
    unread > 0 && loc('gamelist_spoken_unread', { count: unread }),
    hasFlag(game) && loc(`language_${game.language}`),
  );
}

/** Many rows have the same buttons: those who hear them learn whom each is about. */
export const actionOn = (title: string, game: GameModel): string =>
  spokenLabel(title, listedOpponent(game)?.displayName);
