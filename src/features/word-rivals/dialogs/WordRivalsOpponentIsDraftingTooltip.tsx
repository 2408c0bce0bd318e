/*
 * Shows a tooltip at the rival's seat that names the rival who is drafting. The name comes from
 * the game attached to the board, and the seat from the props or, without them, from
 * `kUpperRight`.
 */
import { observer } from 'mobx-react-lite';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { BoardPositionProps } from '@/ui/dialog/blockers/GameboardPositionableContent';
import { GameboardRectangularTooltip } from '@/ui/dialog/gameboard/GameboardRectangularTooltip';
import '../texts/rivalsTexts';

export interface OpponentIsDraftingProps {
  /** The rival's seat. */
  positionableProps?: BoardPositionProps;
}

/** Where the seat is if the board does not say. */
const kUpperRight = { top: 0, left: 0.6, width: 0.35, height: 0.15 };

/** Why nothing goes on for a moment. */
export default observer(function WordRivalsOpponentIsDraftingTooltip({
  positionableProps = kUpperRight,
}: OpponentIsDraftingProps) {
  // Read while rendering, so that `observer` can draw the tooltip anew when observable data behind
  // it changes.
  const { attachedGame } = DependencyContainer.get(ScreenStoreTypes.Gameboard);
  // With no game, rival or name, `sprintf` still gets a string and not undefined.
  const name = attachedGame?.opponent?.displayName ?? '';
  return (
    <GameboardRectangularTooltip
      positionableProps={positionableProps}
      content={sprintf(loc('word_rivals_rival_drafts'), name)}
      tooltipBodyWidth={230}
    />
  );
});
