import { StyleSheet } from 'react-native';
import { loc } from '@/core/text/loc';
import { Piece } from '@/ui/controls/Piece';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, PrimaryColors, semantic } from '@/ui/theme/tokens';
import './texts/seasonHomeTexts';

/** Says what a press on the card leads to. */
export const UpdateSign = () => (
  <Piece
    face={NeutralColors.white}
    back={semantic.quietTextOnVelvet}
    radius={17}
    style={styles.sign}
    faceStyle={styles.face}
  >
    <FittingText numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.text}>
      {loc('season_pass_unsupported_version_update_available_dialog_update_cta')}
    </FittingText>
  </Piece>
);

const styles = StyleSheet.create({
  sign: { height: 34, maxWidth: 120 },
  face: { justifyContent: 'center', paddingHorizontal: 16 },
  text: { fontFamily: FontNames.museo700, fontSize: 16, lineHeight: 20, color: PrimaryColors.denim },
});
