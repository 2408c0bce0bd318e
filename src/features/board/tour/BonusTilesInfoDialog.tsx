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
import { BoardTourColors, FontNames, Fonts, NeutralColors, PrimaryColors, ShadowStyles } from '@/ui/theme/tokens';
import { BonusTilesLearnMoreDialog } from './BonusTilesLearnMoreDialog';
import { GameboardHighlightBonusTiles } from './GameboardHighlightBonusTiles';
import { openTourStep } from './openTourStep';
import './texts/tourTexts';
import { useBoardArea } from './useBoardArea';

const kWidth = 282;

/** The step for the bonus squares: they light up, and the player may ask for more. */
export const BonusTilesInfoDialog = observer(() => {
  const { layout, size, onLayout } = useBoardArea();
  // Beside a tablet's board the power-ups stand in a column: the box goes over the rack there.
  const isColumn = (layout?.powerupBar.width ?? 1) * (size?.width ?? Infinity) < kWidth;
  const place = isColumn ? layout?.rack : layout?.powerupBar;
  const learnMore = usePressThenDismiss(() => openTourStep(BonusTilesLearnMoreDialog, BlockerType.Gameboard));
  return (
    <GameboardHighlightBonusTiles>
      <DialogGameboardContainer onLayout={onLayout}>
        {size && (
          <GameboardPositionableContent
            {...place}
            pointerEvents="box-none"
            style={[styles.bar, isColumn && styles.rack]}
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

const styles = StyleSheet.create({
  bar: { alignItems: 'center' },
  rack: { justifyContent: 'flex-end' },
  box: {
    ...ShadowStyles.tooltip,
    alignItems: 'center',
    justifyContent: 'space-evenly',
    width: kWidth,
    minHeight: 117,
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
