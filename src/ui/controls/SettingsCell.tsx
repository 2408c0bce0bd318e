import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { FittingText } from '../platform/FittingText';
import { FontNames, NeutralColors, PrimaryColors, semantic, SettingsColors } from '../theme/tokens';
import { BetterTouchableHighlight } from './BetterTouchableHighlight';
import { SettingsRow, type SettingsRowTexts } from './SettingsRow';

interface SettingsCellProps extends SettingsRowTexts {
  readonly onPress: () => void;
  /** What is set now, before the caret. */
  readonly value?: string | undefined;
  /** Off for what happens right here. */
  readonly hasCaret?: boolean | undefined;
}

/** In milliseconds: enough for a double tap. What a dialog has asked is answered sooner than after the usual second. */
const kDebounce = 500;

/** A row of settings that leads somewhere. */
export function SettingsCell({ onPress, value, hasCaret = true, ...texts }: SettingsCellProps) {
  const [pressed, setPressed] = useState(false);
  return (
    <BetterTouchableHighlight
      accessibilityLabel={[texts.title, texts.details, value].filter(Boolean).join(', ')}
      debounceDuration={kDebounce}
      underlayColor={PrimaryColors.denim}
      onShowUnderlay={() => setPressed(true)}
      onHideUnderlay={() => setPressed(false)}
      onPress={onPress}
    >
      <SettingsRow {...texts} isPressed={pressed}>
        {value !== undefined && (
          <FittingText numberOfLines={1} style={[styles.value, pressed && styles.pressed]}>
            {value}
          </FittingText>
        )}
        {hasCaret && <Image source={Images.icon_caret_cell} style={[styles.caret, pressed && styles.hidden]} />}
      </SettingsRow>
    </BetterTouchableHighlight>
  );
}

const styles = StyleSheet.create({
  value: { flexShrink: 1, fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 19, color: semantic.quietText },
  pressed: { color: NeutralColors.white },
  caret: { tintColor: SettingsColors.caret },
  hidden: { opacity: 0 },
});
