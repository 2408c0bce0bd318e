import { recordsOf } from '@/core/utils/isObject';
import type { GameModel } from './GameModel';

/** The first special rule that knows decides. */
export function isWaitingForDesperateBuyDecision(game: GameModel): boolean {
  const { extra_rules, rejected_desperate_buy, used_desperate_buy } = game.game_data;
  if (!game.isSoloSeries || used_desperate_buy || rejected_desperate_buy || game.hasGameEndingMove) return false;
  for (const { MoveCountGameOverRule: rule } of recordsOf(extra_rules)) {
    if (rule?.move_count && rule.move_count !== game.moves.length) return false;
    if ((rule?.game_over_delay ?? 0) > 0) return true;
  }
  return false;
}
