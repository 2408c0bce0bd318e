import { observer } from 'mobx-react-lite';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { ScreenSize } from '@/core/device/ScreenSize';
import { loc } from '@/core/text/loc';
import type { BoardPositionProps } from '@/ui/dialog/blockers/GameboardPositionableContent';
import { GameboardRectangularTooltip } from '@/ui/dialog/gameboard/GameboardRectangularTooltip';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { NeutralColors } from '@/ui/theme/tokens';
import '../texts/safetyTexts';

/** In points. */
const kWidth = 365;
const kSideMargin = 5;

export interface ChatReenabledGameboardTooltipProps {
  /** The board's chat button. */
  readonly positionableProps: BoardPositionProps;
}

/** Tells at the board's chat button that the player may chat again. */
export default observer(function ChatReenabledGameboardTooltip({
  positionableProps,
}: ChatReenabledGameboardTooltipProps) {
  const store = DependencyContainer.get(ScreenStoreTypes.PlayerSafety);
  useMountEffect(() => store.markPlayerHasSeenChatReenabledTooltip());
  const { top = 0, height = 0 } = positionableProps;
  return (
    <GameboardRectangularTooltip
      positionableProps={positionableProps}
      content={loc('suspicious_player_chat_reenabled_tooltip_body')}
      textProps={{ numberOfLines: 2, style: { fontSize: 19, lineHeight: 23, textAlign: 'center' } }}
      // It stands where there is room for it.
      arrowPosition={top + height / 2 > 0.5 ? 'bottom' : 'top'}
      tooltipBodyWidth={Math.min(kWidth, ScreenSize.windowWidth() - 2 * kSideMargin)}
      minMarginLeft={kSideMargin}
      minMarginRight={kSideMargin}
      backgroundStyle={{ boxShadow: `0 4px 14px ${NeutralColors.quillInk}40` }}
    />
  );
});
