/*
 * Shows a short text about the bonus squares in a box above the rack, while the squares themselves
 * are lit behind it. The highlight wraps the whole dialog and measures its own container; this
 * component measures a second one to place the box. Pressing the button leads on to the drawer
 * with the details, which is opened as a tour step of its own over the board.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { loc } from '@/core/text/loc';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { HighlightText } from '@/ui/controls/HighlightText';
import { DialogGameboardContainer } from '@/ui/dialog/blockers/DialogGameboardContainer';
import { GameboardPositionableContent } from '@/ui/dialog/blockers/GameboardPositionableContent';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import { StandardDialogAnimation } from '@/ui/dialog/standard/StandardDialogAnimation';
import { usePressThenDismiss } from '@/ui/dialog/standard/usePressThenDismiss';
import { useAnnouncement } from '@/ui/platform/announce';
import { BoardTourColors, FontNames, Fonts, NeutralColors, PrimaryColors, ShadowStyles } from '@/ui/theme/tokens';
import { BonusTilesLearnMoreDialog } from './BonusTilesLearnMoreDialog';
import { GameboardHighlightBonusTiles } from './GameboardHighlightBonusTiles';
import { openTourStep } from './openTourStep';
import './texts/tourTexts';
import { useBoardArea } from './useBoardArea';

/** The step for the bonus squares: they light up, and the player may ask for more. */
export const BonusTilesInfoDialog = observer(() => {
  // The box waits for size, so it is not drawn before the container has been measured. Drawn
  // earlier, it would start its entry animation without a known place.
  const { layout, size, onLayout } = useBoardArea();
  // The same text as in the box, so what is announced and what is seen cannot drift apart.
  useAnnouncement(loc('bonus_tiles_info_dialog_text'));
  // The drawer brings its own highlight, so the squares can stay lit there without this dialog.
  const learnMore = usePressThenDismiss(() => openTourStep(BonusTilesLearnMoreDialog, BlockerType.Gameboard));
  return (
    <GameboardHighlightBonusTiles>
      <DialogGameboardContainer onLayout={onLayout}>
        {size && (
          <GameboardPositionableContent
            {...layout?.aboveRackBlockerProps}
            pointerEvents="box-none"
            style={styles.above}
          >
            <StandardDialogAnimation style={styles.box}>
              <HighlightText baseTextStyle={styles.text} highlightTextStyle={styles.highlight}>
                {loc('bonus_tiles_info_dialog_text')}
              </HighlightText>
              <CapsuleButton
                title={loc('bonus_tiles_learn_more')}
                onPress={learnMore}
                style={styles.button}
                titleStyle={styles.buttonTitle}
              />
            </StandardDialogAnimation>
          </GameboardPositionableContent>
        )}
      </DialogGameboardContainer>
    </GameboardHighlightBonusTiles>
  );
});

/**
 * The outer area fills the space above the rack but is box-none: a tap beside the box passes
 * through it to what lies below. Only the box and its button take touches.
 */
const styles = StyleSheet.create({
  /** The player's letters stay in sight. */
  above: { alignItems: 'center', justifyContent: 'flex-end', paddingBottom: 4 },
  box: {
    ...ShadowStyles.tooltip,
    alignItems: 'center',
    justifyContent: 'space-evenly',
    width: 282,
    gap: 8,
    paddingVertical: 10,
    paddingHorizontal: 13,
    borderRadius: 10,
    backgroundColor: NeutralColors.white,
  },
  text: { ...Fonts.body, color: NeutralColors.quillInk, textAlign: 'center' },
  highlight: { fontFamily: FontNames.museo700, color: BoardTourColors.highlight },
  button: { position: 'relative', width: 112, height: 28, backgroundColor: PrimaryColors.denim },
  buttonTitle: { color: NeutralColors.white },
});
