import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import type { Picture } from '@/assets/Picture';
import { isAndroid } from '@/core/build/isAndroid';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { Gradient } from '@/ui/layout/Gradient';
import { ImageBackground } from '@/ui/pictures/ImageBackground';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, PrimaryColors, radii, velvetShadows } from '@/ui/theme/tokens';

interface CreateGameFabListCellProps {
  readonly leftIconSrc: Picture;
  readonly title: string;
  readonly subtitle?: string;
  readonly ctaText: string;
  /** A picture, or the two colours of a gradient from left to right. */
  readonly background: Picture | readonly [string, string];
  readonly onPress: () => void;
  readonly style?: StyleProp<ViewStyle>;
}

/** A way to play on a card of its own, which is pressed as a whole. */
export const CreateGameFabListCell = (props: CreateGameFabListCellProps) => {
  const boxShadow = velvetShadows.card(SkuUtils.getColours().velvetBack);
  const isWide = isAndroid() && DeviceInfoService.isHardwareTablet();
  return (
    <BetterTouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.5}
      debounceDuration={kSecondInMillis}
      onPress={props.onPress}
      style={[styles.card, { boxShadow }, isWide ? styles.wide : styles.full, props.style]}
    >
      <Ground background={props.background}>
        <Image source={props.leftIconSrc} resizeMode="contain" style={styles.icon} />
        <View style={styles.texts}>
          <FittingText numberOfLines={1} minimumFontScale={0.5} ellipsizeMode="tail" style={styles.title}>
            {props.title}
          </FittingText>
          {props.subtitle && (
            <FittingText adjustsFontSizeToFit={false} style={styles.subtitle}>
              {props.subtitle}
            </FittingText>
          )}
          <View style={styles.pill}>
            <Text numberOfLines={1} style={styles.pillText}>
              {props.ctaText}
            </Text>
          </View>
        </View>
      </Ground>
    </BetterTouchableOpacity>
  );
};

type GroundProps = Pick<CreateGameFabListCellProps, 'background'> & { readonly children: ReactNode };

const Ground = ({ background, children }: GroundProps) =>
  'uri' in background ? (
    <ImageBackground source={background} resizeMode="cover" style={styles.ground} imageStyle={styles.picture}>
      {children}
    </ImageBackground>
  ) : (
    <Gradient colors={background} start={{ x: 0, y: 0.5 }} end={{ x: 1, y: 0.5 }} style={styles.ground}>
      {children}
    </Gradient>
  );

const styles = StyleSheet.create({
  card: { minHeight: 130, marginVertical: 10, borderRadius: radii.card },
  full: { marginHorizontal: 11 },
  wide: { width: 500, alignSelf: 'center' },
  ground: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: radii.card,
    overflow: 'hidden',
  },
  /** Else it would keep its own size. */
  picture: { width: '100%', height: '100%' },
  icon: { width: 84, height: 84 },
  texts: { flex: 1, alignItems: 'flex-start', gap: 6 },
  title: { fontFamily: FontNames.museo700, fontSize: 22, color: NeutralColors.white },
  subtitle: { fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 18, color: NeutralColors.white },
  /** In the corner that the texts leave free. */
  pill: {
    alignSelf: 'flex-end',
    justifyContent: 'center',
    minHeight: 38,
    paddingHorizontal: 22,
    borderRadius: 19,
    backgroundColor: 'white',
  },
  pillText: { fontFamily: FontNames.museo700, fontSize: 17, color: PrimaryColors.denim },
});
