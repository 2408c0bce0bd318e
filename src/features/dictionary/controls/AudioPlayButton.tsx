/*
 * Draws the round-cornered sound button and plays a word's recording through the native sound
 * module. A press first tells the owner through onPress and then hands the address to play, which
 * decides whether it may be heard.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { nativeModule } from '@/core/native/nativeModule';
import type { RNSoundBridge } from '@/core/sound/SoundService';
import { loc } from '@/core/text/loc';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Piece } from '@/ui/controls/Piece';
import { NeutralColors, StandardGradientButtonColors } from '@/ui/theme/tokens';
import '../texts/dictionaryTexts';

interface AudioPlayButtonProps {
  /** The recording's address. */
  audioFile: string;
  /**
   * Called at each press that gets through the debounce, even if play then turns the address down.
   */
  onPress?: (() => void) | undefined;
  imageStyle?: StyleProp<ImageStyle>;
  style?: StyleProp<ViewStyle>;
}

/** Addresses come from the server: nothing but the web, and nothing that others can listen in on. */
const play = (address: string) => {
  // The test is anchored at the start and ignores case, so HTTPS in capitals passes while plain
  // http or an empty address stays silent. Where the native module or its method is absent,
  // nothing happens.
  if (/^https:\/\//i.test(address)) nativeModule<RNSoundBridge>('RNSoundBridge')?.playSoundWithURL?.(address);
};

/** Says a word aloud. */
export const AudioPlayButton = observer(({ audioFile, onPress, imageStyle, style }: AudioPlayButtonProps) => (
  <BetterTouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={loc('dictionary_listen')}
    activeOpacity={1}
    debounceDuration={500}
    onPress={() => {
      // Runs before the sound: if it throws, nothing is played.
      onPress?.();
      play(audioFile);
    }}
    style={style}
  >
    <Piece face={[gradientTopColor, gradientBottomColor]} back={shadowColor} radius={15} style={styles.plate}>
      <Image source={Images.icon_dictionary_sound} style={[styles.icon, imageStyle]} />
    </Piece>
  </BetterTouchableOpacity>
));

/**
 * Stands below the component, which is fine as it is read at rendering, after the module has
 * loaded.
 */
const { gradientTopColor, gradientBottomColor, shadowColor } = StandardGradientButtonColors.Secondary.denim;

const styles = StyleSheet.create({
  plate: { width: 46, height: 42 },
  icon: { width: 24, height: 24, tintColor: NeutralColors.blue },
});
