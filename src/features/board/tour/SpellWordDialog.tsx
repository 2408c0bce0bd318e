import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { loc } from '@/core/text/loc';
import { GameboardPositionableContent } from '@/ui/dialog/blockers/GameboardPositionableContent';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { StandardDialogAnimation } from '@/ui/dialog/standard/StandardDialogAnimation';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { useAnnouncement } from '@/ui/platform/announce';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, NeutralColors, ShadowStyles } from '@/ui/theme/tokens';
import { FirstMoveOnCenterDialog } from './FirstMoveOnCenterDialog';
import { openTourStep } from './openTourStep';
import { TourStep } from './TourStep';
import './texts/tourTexts';
import { useBoardArea } from './useBoardArea';
import { useDismissAfterTurn } from './useDismissAfterTurn';

/** Milliseconds before the tour goes on by itself. */
const kReadingTime = 3000;

/** The first step: what the game is about. */
export const SpellWordDialog = observer(() => {
  const { layout, size, onLayout } = useBoardArea();
  const goOn = useNextStep();
  useAnnouncement(loc('spell_a_word'));
  useDismissAfterTurn();
  const raised = -0.15 * (layout?.board.height ?? 0) * (size?.height ?? 0);
  return (
    <TourStep onPress={goOn} onLayout={onLayout}>
      {layout && size && (
        <GameboardPositionableContent {...layout.board} style={styles.board}>
          <StandardDialogAnimation style={[styles.box, { marginTop: 2 * raised }]}>
            <FittingText numberOfLines={1} style={styles.text}>
              {loc('spell_a_word')}
            </FittingText>
          </StandardDialogAnimation>
        </GameboardPositionableContent>
      )}
    </TourStep>
  );
});

/** The next step comes once, by a tap or with time, and not after this one has been closed in another way. */
function useNextStep(): () => void {
  const dialogController = useDialogController();
  const hasGoneOn = useRef(false);
  const goOn = () => {
    if (hasGoneOn.current || dialogController?.isAnimatingOut) return;
    hasGoneOn.current = true;
    // It comes before this one goes: with a gap between them the tour would count as over.
    openTourStep(FirstMoveOnCenterDialog);
  };
  useMountEffect(() => {
    const timer = setTimeout(() => {
      goOn();
      void dialogController?.dismiss();
    }, kReadingTime);
    return () => clearTimeout(timer);
  });
  return goOn;
}

const styles = StyleSheet.create({
  board: { alignItems: 'center', justifyContent: 'center' },
  box: {
    ...ShadowStyles.tooltip,
    justifyContent: 'center',
    width: 282,
    height: 51,
    paddingHorizontal: 13,
    borderRadius: 10,
    backgroundColor: NeutralColors.white,
  },
  text: { ...Fonts.body, color: NeutralColors.quillInk, textAlign: 'center' },
});
