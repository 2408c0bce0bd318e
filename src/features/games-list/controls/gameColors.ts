import { GameType } from '@/core/bridge/GameType';
import type { GameModel } from '@/features/games';
import { AccentColors, ClubPrimaryColors, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';

/** By what a game is, or by where it came from. */
export const GameTypeColors = {
  casualGame: '#60C1C3',
  celebribot: AccentColors.leaf,
  classic: PrimaryColors.sunflower,
  clubs: ClubPrimaryColors.purple,
  dailyChallenge: '#049A8E',
  fastplay: '#f76432',
  motd: AccentColors.azure,
  openPracticePartner: AccentColors.leaf,
  practiceMode: AccentColors.leaf,
  practicePartner: AccentColors.leaf,
  quickPlayEvents: '#03a8d6',
  soloseries: AccentColors.aubergine,
} as const;

export const GameListColors = {
  /** Less than a day is left. */
  lowTimeRemaining: '#ee3e2a',
  playerName: NeutralColors.quillInk,
  text: NeutralColors.slate,
} as const;

export function colorOfGame(game: GameModel | undefined): string {
  if (!game) return GameTypeColors.classic;
  if (game.isMotd && game.isCreatedByLocalPlayer) return GameTypeColors.motd;
  if (game.isPracticeMode) return GameTypeColors.practiceMode;
  if (game.isAgainstOpenPracticePartner) return GameTypeColors.openPracticePartner;
  if (game.isAgainstCelebribot) return GameTypeColors.celebribot;
  if (game.gameType === GameType.FastPlay) return GameTypeColors.fastplay;
  return game.gameType === GameType.SoloSeries ? GameTypeColors.soloseries : GameTypeColors.classic;
}
