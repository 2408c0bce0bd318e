import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useRef } from 'react';
import { type ColorValue, Dimensions, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { DialogFadeAndScalingAnimation } from '@/ui/dialog/animations/dialogAnimations';
import { DialogGameboardContainer } from '@/ui/dialog/blockers/DialogGameboardContainer';
import {
  type BoardPositionProps,
  GameboardPositionableContent,
} from '@/ui/dialog/blockers/GameboardPositionableContent';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { DialogBackButtonHandler } from '@/ui/dialog/standard/DialogBackButtonHandler';
import { DialogTapToClose } from '@/ui/dialog/standard/DialogTapToClose';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { NeutralColors, radii, ShadowStyles } from '@/ui/theme/tokens';

interface GameboardPillTooltipProps {
  positionableProps: BoardPositionProps;
  content: ReactNode;
  backgroundColor?: ColorValue;
  backgroundStyle?: StyleProp<ViewStyle>;
  /** The player has chosen something that is still being done: a tap beside it does not close it. */
  isBusy?: boolean;
}

/**
 * Stands beside a power-up of the board until the player has chosen. What it offers is for one move: the next one, played on
 * another device, closes it, as do another game and another size of the board.
 */
export const GameboardPillTooltip = observer(function GameboardPillTooltip({
  positionableProps,
  content,
  backgroundColor = NeutralColors.white,
  backgroundStyle,
  isBusy = false,
}: GameboardPillTooltipProps) {
  const dialogController = useDialogController();
  const { attachedGame, attachedGameId } = DependencyContainer.get(ScreenStoreTypes.Gameboard);
  const move = `${attachedGameId} ${attachedGame?.currentMoveIndex}`;
  const firstMove = useRef(move);
  useEffect(() => {
    if (move !== firstMove.current) void dialogController?.dismiss();
  }, [move, dialogController]);
  useMountEffect(() => {
    const subscription = Dimensions.addEventListener('change', () => void dialogController?.dismiss());
    return () => subscription.remove();
  });
  return (
    <DialogGameboardContainer>
      <DialogBackButtonHandler forceFlow={isBusy} />
      {/* The second press of a double tap, which has opened it, comes before it stands. */}
      <DialogTapToClose
        style={StyleSheet.absoluteFill}
        interactionsEnabled={!isBusy && (dialogController?.isActive ?? true)}
      />
      <GameboardPositionableContent {...positionableProps} pointerEvents="box-none" style={styles.place}>
        <DialogFadeAndScalingAnimation style={[styles.pill, { backgroundColor }, backgroundStyle]}>
          {content}
        </DialogFadeAndScalingAnimation>
      </GameboardPositionableContent>
    </DialogGameboardContainer>
  );
});

const styles = StyleSheet.create({
  place: { maxWidth: 380 },
  pill: { ...ShadowStyles.tooltip, paddingHorizontal: 14, paddingVertical: 12, borderRadius: radii.panel },
});
