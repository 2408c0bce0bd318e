import { observer } from 'mobx-react-lite';
import { Animated, Easing, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { useAnimatedToggle } from '@/ui/animation/useAnimatedToggle';
import { StandardIconCircleButton } from '@/ui/buttons/StandardIconCircleButton';
import { BetterTouchableHighlight } from '@/ui/controls/BetterTouchableHighlight';
import { HexOpacity } from '@/ui/theme/colourHelpers';
import { layout, MainColors, ShadowStyles } from '@/ui/theme/tokens';
import { kFABMainButtonImageSize } from './fabConstants';
import './texts/fabTexts';

export interface MainButtonProps {
  /** Opens the menu, or closes it. */
  onPress: () => unknown;
  isOpen: boolean;
  uxcEnabled: boolean;
}

const turning = { duration: 250, easing: Easing.in(Easing.back(1.4)) };

/** The plus over the games list. It becomes a cross while the menu is open. */
export const MainActionButton = observer(function MainActionButton({ onPress, isOpen, uxcEnabled }: MainButtonProps) {
  const turn = useAnimatedToggle(isOpen, turning);
  const turned = { transform: [{ rotate: turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '45deg'] }) }] };
  const common = { accessibilityLabel: loc(isOpen ? 'fab_close' : 'fab_menu_title'), debounceDuration: 300, onPress };
  return uxcEnabled ? (
    <StandardIconCircleButton
      {...common}
      buttonSize="fab"
      buttonType="Primary"
      buttonTheme="denim"
      source={Images.button_fab_plus_off}
      iconWidth={kFABMainButtonImageSize}
      iconStyle={turned}
      style={ShadowStyles.fab}
    />
  ) : (
    <BetterTouchableHighlight
      {...common}
      accessibilityRole="button"
      underlayColor={MainColors.fabButton + HexOpacity(0.75)}
      style={styles.circle}
    >
      <Animated.Image source={Images.button_fab_plus_off} style={[styles.plus, turned]} />
    </BetterTouchableHighlight>
  );
});

const { size } = layout.fab;

const styles = StyleSheet.create({
  circle: {
    width: size,
    height: size,
    borderRadius: size / 2,
    ...ShadowStyles.fab,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: MainColors.fabButton,
  },
  plus: { width: kFABMainButtonImageSize, height: kFABMainButtonImageSize },
});
