import { observer } from 'mobx-react-lite';
import { Animated, Image, type ImageSourcePropType, StyleSheet, useWindowDimensions } from 'react-native';
import { Images } from '@/assets/images';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { layout } from '@/ui/theme/tokens';
import { useFabMotion, useGrowAnimation, useReplayAnimation, useShrinkAnimation } from './fabAnimations';
import { kFabMargin, kFABMainButtonImageSize, type ShrinkIconSize, useFabSizes } from './fabConstants';
import { FabPill } from './FabPill';

interface FabButtonProps {
  onPress?: (() => unknown) | undefined;
  buttonText?: string | undefined;
  /** It begins wide, with its label. Otherwise it stays round. */
  isOpen?: boolean | undefined;
  /** Shown while it is round, and beside the label of a button that uses its logo. */
  imageSource?: ImageSourcePropType | undefined;
  /** From left to right. */
  colorGrandient?: readonly string[] | undefined;
  /** Events of the app's bus that start its movements. */
  growEvent?: string | undefined;
  shrinkEvent?: string | undefined;
  replayEvent?: string | undefined;
  faded?: boolean | undefined;
  /** In place of the whole width. */
  overrideFabWidth?: number | undefined;
  shrinkedIconSize?: ShrinkIconSize | undefined;
  useLogo?: boolean | undefined;
  /** Its height, and its width while it is round. */
  buttonSize?: number | undefined;
  imageSize?: number | undefined;
  fontSize?: number | undefined;
}

/** As wide as the window allows, beside a tablet's column. */
export function useFullFabWidth(): number {
  const { width } = useWindowDimensions();
  const { isPortrait } = DependencyContainer.get(ScreenStoreTypes.Tablet);
  const isBesideColumn = DeviceInfoService.usesTabletUI() && !isPortrait;
  return width - kFabMargin - (isBesideColumn ? layout.kTabletSecondaryScreenWidth : 0);
}

/** A pill with a label that shrinks to a round button and grows again when it is told to. */
export const FabButton = observer(function FabButton({
  onPress,
  buttonText,
  isOpen = false,
  imageSource = Images.button_fab_plus_off,
  colorGrandient = SkuUtils.getColours().MainColors.fabStartGameButtonGradientColors,
  growEvent,
  shrinkEvent,
  replayEvent,
  faded,
  overrideFabWidth,
  shrinkedIconSize = kFABMainButtonImageSize,
  useLogo = false,
  buttonSize,
  imageSize = kFABMainButtonImageSize,
  fontSize = 25,
}: FabButtonProps) {
  const { kFABMainButtonSize } = useFabSizes();
  const fullWidth = useFullFabWidth();
  const motion = useFabMotion(isOpen);
  useEventListener(growEvent, useGrowAnimation(motion));
  useEventListener(shrinkEvent, useShrinkAnimation(motion));
  useEventListener(replayEvent, useReplayAnimation(motion));
  const size = buttonSize ?? kFABMainButtonSize;
  return (
    <FabPill
      motion={motion}
      collapsedWidth={size}
      expandedWidth={isOpen ? (overrideFabWidth ?? fullWidth) : size}
      onPress={onPress}
      text={buttonText}
      fontSize={fontSize}
      colours={colorGrandient}
      logo={useLogo ? imageSource : undefined}
      logoSize={imageSize}
      faded={faded}
    >
      <Animated.View style={[styles.icon, { width: size, height: size, opacity: motion.iconOpacity }]}>
        <Image
          source={imageSource}
          resizeMode="contain"
          style={{ width: shrinkedIconSize, height: shrinkedIconSize }}
        />
      </Animated.View>
    </FabPill>
  );
});

const styles = StyleSheet.create({
  icon: { position: 'absolute', right: 0, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
});
