import { type Ref, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { easings } from '@/ui/animation/easings';
import { ZoomInView } from '@/ui/animation/ZoomInView';
import { LetterTile } from '@/ui/controls/LetterTile';
import { FontNames, motion, NeutralColors } from '@/ui/theme/tokens';
import { LogInColor } from '../../featureColours';
import type { FieldHandle } from '../../controls/AuthField';

interface AuthCodeDigitInputProps {
  digit: string;
  /** Its place in the code, from 1 on, and how many there are. */
  place: number;
  places: number;
  autoFocus?: boolean;
  tabIndex?: 0 | -1;
  /** Takes all digits that came into the field: one that was typed, or more that were pasted or filled in. */
  moveForward: (text: string) => void;
  /** The Backspace key. Answers whether another field has the focus now. */
  moveBackward: () => boolean;
  /** Any other key. */
  checkIfShouldMoveForward: () => void;
  onFocus: () => void;
  ref?: Ref<FieldHandle>;
}

/** A square for one digit, which lies on it as a tile. */
export function AuthCodeDigitInput({
  digit,
  place,
  places,
  moveForward,
  moveBackward,
  checkIfShouldMoveForward,
  onFocus,
  ...props
}: AuthCodeDigitInputProps) {
  const [isFocused, setFocused] = useState(false);
  return (
    <View style={[styles.square, digit !== '' && styles.taken, isFocused && styles.focused]}>
      {digit !== '' && (
        <View aria-hidden>
          <ZoomInView animationConfig={drop}>
            <LetterTile letter={digit} side={kDigitWidth} />
          </ZoomInView>
        </View>
      )}
      <TextInput
        {...props}
        accessibilityLabel={sprintf(loc('sign_in_digit'), place, places)}
        allowFontScaling={false}
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="one-time-code"
        inputMode="numeric"
        returnKeyType="next"
        submitBehavior="submit"
        selectionColor={NeutralColors.white}
        value={digit}
        onChangeText={moveForward}
        onKeyPress={event => {
          // A browser would delete in the field that has the focus now.
          if (event.nativeEvent.key === 'Backspace' && moveBackward()) event.preventDefault();
          else if (event.nativeEvent.key.length === 1) checkIfShouldMoveForward();
        }}
        onFocus={() => {
          setFocused(true);
          onFocus();
        }}
        onBlur={() => setFocused(false)}
        style={[styles.input, digit !== '' && styles.covered]}
      />
    </View>
  );
}

export const kDigitWidth = 42;
const drop = { duration: motion.tileDrop.duration, easing: easings.easeOutBack };

const styles = StyleSheet.create({
  square: {
    justifyContent: 'center',
    width: kDigitWidth,
    height: 50,
    borderRadius: 4,
    backgroundColor: LogInColor.halfTransparentWhite,
  },
  taken: { borderRadius: 11, backgroundColor: 'transparent' },
  focused: { boxShadow: `0 0 0 2px ${NeutralColors.white}` },
  input: {
    ...StyleSheet.absoluteFill,
    padding: 0,
    fontFamily: FontNames.museo700,
    fontSize: 22,
    color: NeutralColors.white,
    textAlign: 'center',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  /** The tile shows the digit. */
  covered: { color: 'transparent' },
});
