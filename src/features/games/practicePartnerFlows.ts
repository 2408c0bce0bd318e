import type { GameCreateType } from '@/core/bridge/GameCreateType';
import type { GameType } from '@/core/bridge/GameType';
import { slot } from '@/core/slots/slot';
import type { LocaleCode } from '@/core/text/LocaleCode';
import type { UserModel } from '@/features/players';
import type { GameModel } from './models/GameModel';

export interface BotGameOptions {
  readonly opponentId: number;
  readonly createType: GameCreateType;
  readonly gameType?: GameType | undefined;
  readonly language?: LocaleCode | undefined;
  readonly suppressGameNavigation?: boolean | undefined;
  /** Why a silent creation has failed. */
  readonly onFailure?: ((failure: unknown) => void) | undefined;
}

/** How games against practice partners begin. All answer the new game, or nothing, and show their own dialogs. */
export interface PracticePartnerFlows {
  startCreateGameWithConfigDialogFlow(bot: UserModel): Promise<GameModel | undefined>;
  startCreateGameFlow(options: BotGameOptions): Promise<GameModel | undefined>;
  startRematchFlow(
    game: GameModel,
    createType: GameCreateType,
    gameType: GameType,
    language?: LocaleCode,
  ): Promise<GameModel | undefined>;
}

/** The practice partners' feature registers its screen store. */
export const practicePartnerFlows = slot<PracticePartnerFlows | undefined>('practicePartnerFlows', undefined);
