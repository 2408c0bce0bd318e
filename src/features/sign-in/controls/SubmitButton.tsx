import { StyleSheet } from 'react-native';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { Piece } from '@/ui/controls/Piece';
import { backs, buttons, FontNames, NeutralColors, StandardGradientButtonColors } from '@/ui/theme/tokens';
import { LogInColor } from '../featureColours';

const { denim } = StandardGradientButtonColors.Primary;

interface SubmitButtonProps {
  title: string;
  disabled: boolean;
  onPress: () => unknown;
}

/** What takes the player on, once there is something to take. */
export const SubmitButton = ({ title, disabled, onPress }: SubmitButtonProps) => (
  <CapsuleButton
    title={title}
    disabled={disabled}
    onPress={onPress}
    debounceDuration={0}
    borderRadius={kHeight / 2}
    underlayColor="transparent"
    innerContentWrapper={label => (
      <Piece
        face={disabled ? LogInColor.disabledButton : [denim.gradientTopColor, denim.gradientBottomColor]}
        back={disabled ? 'transparent' : denim.shadowColor}
        depth={disabled ? 0 : backs.large}
        light={disabled ? 0 : undefined}
        radius={kHeight / 2}
        style={styles.piece}
        faceStyle={styles.face}
      >
        {label}
      </Piece>
    )}
    style={styles.button}
    titleStyle={[styles.title, disabled && styles.disabledTitle]}
    onHighlightTitleStyle={null}
  />
);

const kHeight = buttons.text.large.height;

const styles = StyleSheet.create({
  button: {
    position: 'relative',
    width: '100%',
    height: kHeight,
    marginBottom: backs.large,
    paddingHorizontal: 0,
    paddingVertical: 0,
    borderWidth: 0,
  },
  piece: { width: '100%', height: kHeight },
  face: { paddingHorizontal: 20 },
  title: {
    fontFamily: FontNames.museo700,
    fontSize: buttons.text.large.fontSize,
    lineHeight: 26,
    color: NeutralColors.white,
  },
  disabledTitle: { color: NeutralColors.darkGray },
});
