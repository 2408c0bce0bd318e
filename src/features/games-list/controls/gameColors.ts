/*
 * Picks a game's colour by the first rule that fits, so the order of the checks matters.
 */
import { GameType } from '@/core/bridge/GameType';
import type { GameModel } from '@/features/games';
import { GameTypeColors } from '@/ui/theme/tokens';

/**
 * A practice game of type `FastPlay` gets `practiceMode`, as that check comes before the one of
 * the type.
 */
export function colorOfGame(game: GameModel | undefined): string {
  if (!game) return GameTypeColors.classic;
  if (game.isMotd && game.isCreatedByLocalPlayer) return GameTypeColors.motd;
  if (game.isPracticeMode) return GameTypeColors.practiceMode;
  if (game.isAgainstOpenPracticePartner) return GameTypeColors.openPracticePartner;
  if (game.isAgainstCelebribot) return GameTypeColors.celebribot;
  if (game.gameType === GameType.FastPlay) return GameTypeColors.fastplay;
  return game.gameType === GameType.SoloSeries ? GameTypeColors.soloseries : GameTypeColors.classic;
}
