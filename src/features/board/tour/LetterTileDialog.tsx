/*
 * Darkens the area above the rack and the footer, which leaves the rack between them bright, and
 * puts a tooltip over the darkened board. The store's layout gives the places, and nothing but the
 * empty step is drawn until it is there. The step closes when the store reports a valid move.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { DialogFadingAnimation } from '@/ui/dialog/animations/dialogAnimations';
import { GameboardPositionableContent } from '@/ui/dialog/blockers/GameboardPositionableContent';
import { useDismissWhen } from '@/ui/dialog/gameboard/useDismissWhen';
import { StandardDialogAnimation } from '@/ui/dialog/standard/StandardDialogAnimation';
import { ColorPalette } from '@/ui/theme/tokens';
import { NuxGuidedTourArrowTooltip } from '@/ui/tooltip/NuxGuidedTourArrowTooltip';
import './texts/tourTexts';
import { TourStep } from './TourStep';

/** The step after a turn: all but the player's new letters is dimmed. */
export const LetterTileDialog = observer(() => {
  const board = DependencyContainer.get(ScreenStoreTypes.Gameboard);
  const layout = board.gameboardLayoutInfo;
  // Who lays the next word without touching the board never presses the step away.
  useDismissWhen(() => board.hasValidMove);
  // The same two areas go to the step and to the dim layers below, so keep them in agreement. The
  // tooltip comes after the dim layers because later siblings are drawn on top; before them it
  // would be darkened too.
  return (
    <TourStep dimmed={layout && [layout.aboveRackBlockerProps, layout.footer]}>
      {layout && (
        <>
          <DialogFadingAnimation style={StyleSheet.absoluteFill}>
            <GameboardPositionableContent {...layout.aboveRackBlockerProps} style={styles.dim} />
            <GameboardPositionableContent {...layout.footer} style={styles.dim} />
          </DialogFadingAnimation>
          <GameboardPositionableContent {...layout.aboveRackBlockerProps}>
            <StandardDialogAnimation style={StyleSheet.absoluteFill}>
              <NuxGuidedTourArrowTooltip description="letter_tile_guide_dialog_description" />
            </StandardDialogAnimation>
          </GameboardPositionableContent>
        </>
      )}
    </TourStep>
  );
});

/**
 * One style for both areas, so they look like a single shade.
 */
const styles = StyleSheet.create({ dim: { backgroundColor: ColorPalette.BlockerGameboard } });
