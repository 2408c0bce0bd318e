/*
 * Draws a streak as stacked layers: a glow at the back, the progress ring, optional notches, a
 * white disc with icon and count, and a warning sign in front. The streak and its state come from
 * the store that multiType selects, while the props settle only size and looks. DialogStreak is
 * the same ring with the measures fixed for dialogs.
 */
import { observer } from 'mobx-react-lite';
import { Image, type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { Circle, Defs, RadialGradient, Stop, Svg } from 'react-native-svg';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { ProgressRing } from '@/ui/progress/ProgressRing';
import { FontNames, NeutralColors, ShadowStyles } from '@/ui/theme/tokens';
import { SoloChallengeStreakColors } from '../featureColours';
import type { SoloChallengeMultiType } from '../models/SoloChallengeMultiType';
import { kDialogProgressBarWidth, kDialogProgressSize } from '../models/soloConstants';
import { SoloChallengeStreakState } from '../models/winStreak';

interface SoloChallengeStreakProgressProps {
  multiType: SoloChallengeMultiType;
  /**
   * Outer width and height. Icon, disc, glow and warning sign are derived from it, so they grow
   * along.
   */
  size: number;
  /** How thick the ring is. */
  progressBarWidth: number;
  /** The width of the notches, one a win; without it there are none. */
  segmentWidth?: number;
  progressBackgroundColor?: string;
  /**
   * Adds the count below the icon, whose height then drops from 0.6 to 0.38 of the size to make
   * room: at size 100, from 60 to 38.
   */
  showStreakValue?: boolean;
  /**
   * Comes after the base style of the count, so its keys win.
   */
  textStyle?: StyleProp<TextStyle>;
  /**
   * The sign is half as wide as the ring and stands out beyond the lower right corner: at size 100
   * it measures 50 and sticks out by 12.
   */
  showWarning?: boolean;
  /**
   * Without it the touchable is disabled and does not fade when touched.
   */
  onPress?: () => unknown;
  /**
   * Last in the list, so it can override even the width and height taken from size.
   */
  style?: StyleProp<ViewStyle>;
}

/** How much wider than the ring its glow is. */
const kGlow = 1.15;

const fill = [SoloChallengeStreakColors.progressFill, SoloChallengeStreakColors.progressFill] as const;

/** The player's wins in a row on the ladders of one kind: a ring that closes, and glows once they bring something. */
export const SoloChallengeStreakProgress = observer((props: SoloChallengeStreakProgressProps) => {
  const { multiType, onPress, progressBarWidth, segmentWidth, size } = props;
  // Read while rendering under observer, so a change of these values, where they are observable,
  // draws the ring anew.
  const { currentStreak, maxStreak, streakState } = DependencyContainer.get(
    DomainStoreTypes.SoloChallengeCommon,
  ).getStoreByMultiType(multiType);
  const isActive = streakState === SoloChallengeStreakState.Active;
  // What the ring leaves free once its thickness is taken off on both sides: size 100 with a bar
  // of 10 gives 80. The disc has this diameter and so does not cover the bar.
  const inside = size - 2 * progressBarWidth;
  // Later children lie over earlier ones, so their order matters. A maxStreak of 0 gives a share
  // of 0 instead of dividing by zero. Past the maximum the count stands alone: 3 of 5 reads "3/5",
  // but 7 of 5 reads "7", and the share handed to ProgressRing is then 1.4. With a maxStreak of 5
  // the notches are turned by 0, 72, 144, 216 and 288 degrees.
  return (
    <BetterTouchableOpacity
      disabled={!onPress}
      activeOpacity={onPress ? 0.2 : 1}
      onPress={onPress}
      style={[{ width: size, height: size }, styles.ring, props.style]}
    >
      {isActive && (
        <View style={styles.layer}>
          <Glow size={size * kGlow} />
        </View>
      )}
      <ProgressRing
        size={size}
        width={progressBarWidth}
        share={maxStreak > 0 ? currentStreak / maxStreak : 0}
        colors={fill}
        trackColor={props.progressBackgroundColor ?? SoloChallengeStreakColors.progressBackground}
        style={styles.layer}
      />
      {segmentWidth !== undefined &&
        Array.from({ length: maxStreak }, (_, place) => (
          <View key={place} style={[styles.notches, { transform: [{ rotate: `${(place / maxStreak) * 360}deg` }] }]}>
            <View style={[styles.notch, { width: segmentWidth, height: progressBarWidth }]} />
          </View>
        ))}
      <View style={[styles.disc, { width: inside, height: inside, borderRadius: inside / 2 }]}>
        <Image
          source={isActive ? Images.icon_win_streak_active : Images.icon_win_streak_inactive}
          style={{ width: size * 0.6, height: size * (props.showStreakValue ? 0.38 : 0.6), resizeMode: 'contain' }}
        />
        {props.showStreakValue && (
          <Text allowFontScaling={false} style={[styles.value, props.textStyle]}>
            {currentStreak > maxStreak ? currentStreak : `${currentStreak}/${maxStreak}`}
          </Text>
        )}
      </View>
      {props.showWarning && (
        <Image
          source={Images.icon_exclamation_orange}
          style={[styles.warning, { width: size / 2, height: size / 2, right: -size * 0.12, bottom: -size * 0.12 }]}
        />
      )}
    </BetterTouchableOpacity>
  );
});

/** As it stands over a dialog's edge. */
export const DialogStreak = (props: Pick<SoloChallengeStreakProgressProps, 'multiType' | 'showWarning'>) => (
  <SoloChallengeStreakProgress
    {...props}
    showStreakValue
    size={kDialogProgressSize}
    progressBarWidth={kDialogProgressBarWidth}
    textStyle={styles.dialogValue}
    style={styles.inDialog}
  />
);

/** Opacity by the distance from the middle. */
const glow = [
  [0, 1],
  [0.6, 0.8],
  [0.8, 0.6],
  [1, 0],
] as const;

/**
 * The circle finds its fill by the gradient's id, so the two strings have to change together. The
 * last stop has opacity 0 at the rim, so the glow fades out without a hard edge.
 */
const Glow = ({ size }: { size: number }) => (
  <Svg width={size} height={size}>
    <Defs>
      <RadialGradient id="streak-glow">
        {glow.map(([place, opacity]) => (
          <Stop
            key={place}
            offset={place}
            stopColor={SoloChallengeStreakColors.streakIconActiveGlow}
            stopOpacity={opacity}
          />
        ))}
      </RadialGradient>
    </Defs>
    <Circle cx={size / 2} cy={size / 2} r={size / 2} fill="url(#streak-glow)" />
  </Svg>
);

/**
 * A notch sits at the top middle of a layer as large as the ring, and turning that layer carries
 * it round to its place. Centring `notches` vertically as well would gather them all in the
 * middle.
 */
const styles = StyleSheet.create({
  ring: { alignItems: 'center', justifyContent: 'center' },
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  notches: { ...StyleSheet.absoluteFill, alignItems: 'center' },
  notch: { backgroundColor: NeutralColors.slate },
  disc: { alignItems: 'center', justifyContent: 'center', backgroundColor: NeutralColors.white },
  value: { fontFamily: FontNames.museo700, color: NeutralColors.quillInk },
  dialogValue: { fontSize: 20, lineHeight: 22 },
  inDialog: { borderRadius: kDialogProgressSize / 2, backgroundColor: NeutralColors.white, ...ShadowStyles.card },
  warning: { position: 'absolute' },
});
