import type { GameCreateType } from '@/core/bridge/GameCreateType';
import type { GameType } from '@/core/bridge/GameType';
import type { LocaleCode } from '@/core/text/LocaleCode';

export interface CreateGameFlowOptions {
  readonly opponentId: number;
  readonly createType?: GameCreateType | undefined;
  readonly gameType?: GameType | undefined;
  /** The player's default language when absent. */
  readonly language?: LocaleCode | undefined;
  /** Begins the game without a word: the player sees neither a dialog nor the board. */
  readonly suppressGameNavigation?: boolean | undefined;
  /**
   * Called with the reason when a silent creation fails. Callers that begin several games pass the last reason to
   * `showCreateGameError`.
   */
  readonly onFailure?: ((failure: unknown) => void) | undefined;
  /** Home's floating button has led here. */
  readonly isFromFab?: boolean | undefined;
  readonly dialogTitle?: string | undefined;
  readonly dialogSubtitle?: string | undefined;
}
