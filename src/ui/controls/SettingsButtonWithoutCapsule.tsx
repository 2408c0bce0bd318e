/*
 * Draws a settings icon whose colour follows the finger through local state, and hands taps
 * straight to the caller with no debounce between.
 */
import '../texts/uiTexts';
import { useState } from 'react';
import { Image, Pressable, type ImageStyle, type StyleProp } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { HitSlop } from '../platform/HitSlop';
import { NeutralColors } from '../theme/tokens';

/**
 * Given both to the Pressable and to the `HitSlop` inside it; the two have to agree.
 */
const kHitSlop = 30;

interface SettingsButtonWithoutCapsuleProps {
  onPress?: () => void;
  style?: StyleProp<ImageStyle>;
}

/** A bare white gear that turns black under the finger and acts on every tap. */
export function SettingsButtonWithoutCapsule({ onPress, style }: SettingsButtonWithoutCapsuleProps) {
  const [isDown, setDown] = useState(false);
  // Applied after the caller's `style`, so a tint given there has no effect.
  const tintColor = isDown ? NeutralColors.black : NeutralColors.white;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={loc('header_settings')}
      hitSlop={kHitSlop}
      onPress={onPress}
      onPressIn={() => setDown(true)}
      onPressOut={() => setDown(false)}
    >
      <HitSlop slop={kHitSlop} />
      <Image source={Images.icon_settings_profile} style={[style, { tintColor }]} />
    </Pressable>
  );
}
