/*
 * Draws the box row of a tier in three looks, chosen by status: still closed, opening, and opened.
 * While it opens, the row is taller, gets a gold ground with rays, and swaps its still picture for
 * `OpeningBox`, which rocks the closed box and then hands over to a moving picture of it.
 * `kBoxRocking` times both the rocking and the delay of that picture, so the two meet. The wording
 * comes from `describe` and already speaks of a won box while the box opens.
 */
import { observer } from 'mobx-react-lite';
import { Animated, Image, StyleSheet, View } from 'react-native';
import { isSecureAddress } from '@/core/build/isSecureAddress';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { BoxPicture, getBoxTitle, getTierBoxImage, showBoxPreview } from '@/features/rewards';
import { easings } from '@/ui/animation/easings';
import { FadeInView } from '@/ui/animation/fadeViews';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { useTransition } from '@/ui/animation/useTransition';
import { InfoButton } from '@/ui/headers/InfoButton';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { Gradient } from '@/ui/layout/Gradient';
import { Rays } from '@/ui/layout/Rays';
import { RemoteImage } from '@/ui/pictures/RemoteImage';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, PrimaryColors, radii } from '@/ui/theme/tokens';
import { SoloLadderColors } from '../featureColours';
import { boxOfTier } from '../models/boxOfTier';
import type { ISoloChallengeSection } from '../models/SoloChallenge';
import { SoloLadderCellStatus } from '../models/SoloLadderCellStatus';
import { kBoxRocking } from './movements';

export const kIntervalCellHeight = 92;
/** It grows while it opens: its row moves up by as much, into the gap above. */
const kOpeningHeight = 106;
/**
 * 106 - 92 = 14 points. Derived, so that the shift of the row can't fall out of step with the two
 * heights.
 */
export const kOpeningGrowth = kOpeningHeight - kIntervalCellHeight;

interface SoloChallengeIntervalCellProps {
  section: ISoloChallengeSection;
  status: SoloLadderCellStatus;
}

/** Says which bot to beat for the box, or what badge comes with it. */
function describe({ badges, localizedConfigData }: ISoloChallengeSection, box: string, isWon: boolean): string {
  // Any badge decides the wording: the bot's name is then not used, and only the box's title is
  // filled in.
  if (badges.length > 0)
    return sprintf(loc(isWon ? 'lrm3_solo_series_tier_event_completed' : 'lrm3_solo_series_tier_locked_badge'), box);
  const format = loc(isWon ? 'lrm3_solo_series_tier_bot_completed' : 'lrm3_solo_series_tier_locked');
  // The name goes in first and the box second, so the format has to expect them in that order. A
  // missing name becomes an empty string.
  return sprintf(format, localizedConfigData.bot_name ?? '', box);
}

/** The box at the top of a tier, and how to get it. */
export const SoloChallengeIntervalCell = observer(function SoloChallengeIntervalCell({
  section,
  status,
}: SoloChallengeIntervalCellProps) {
  // The preview opens for the first claimable alone; an empty list leaves an empty id.
  const [packageId = ''] = section.claimables;
  const assetName = boxOfTier(section);
  const isOpening = status === SoloLadderCellStatus.AboutToComplete;
  const isDone = status === SoloLadderCellStatus.Completed;
  // The opening row counts as light because gold covers its dark ground. Its dark text and won
  // wording therefore stay the same when the status moves on to `Completed`.
  const isLight = isDone || isOpening;
  const badgeUrl = section.badges[0]?.imageUrl;
  const isNarrow = useIsNarrow();
  // One localized string holds both lines: "A\nB" gives the title A and the detail B. Without a
  // line break `detail` is undefined and its line stays empty; whatever follows a second break is
  // dropped.
  const [title, detail] = describe(section, getBoxTitle(assetName), isLight).split('\n');
  // Order makes the layers: the tier's picture covers the gradient, the gold covers both, and the
  // box and texts come on top. The info button is away while the box opens, so no preview can be
  // called up from it in the middle of the animation.
  return (
    <Gradient
      colors={isDone ? SoloLadderColors.openedGround : SoloLadderColors.boxGround}
      style={[styles.cell, isNarrow && styles.narrowCell, isOpening && styles.opening]}
    >
      {isSecureAddress(section.tierBackgroundImage) && (
        <Image source={{ uri: section.tierBackgroundImage }} resizeMode="cover" style={styles.fill} />
      )}
      {isOpening && <Gold />}
      {isOpening ? (
        <OpeningBox assetName={assetName} />
      ) : (
        <Image
          source={getTierBoxImage(assetName, isDone)}
          resizeMode="contain"
          style={[styles.box, isNarrow && styles.narrowBox]}
        />
      )}
      <View style={styles.texts}>
        <FittingText numberOfLines={2} style={[styles.title, isLight && styles.dark]}>
          {title}
        </FittingText>
        <FittingText numberOfLines={1} style={[styles.detail, isLight && styles.quiet]}>
          {detail}
        </FittingText>
      </View>
      {badgeUrl ? (
        <RemoteImage uri={badgeUrl} resizeMode="contain" style={[styles.badge, isNarrow && styles.narrowBadge]} />
      ) : null}
      {!isOpening && (
        <InfoButton
          color={isDone ? PrimaryColors.denim : NeutralColors.white}
          accessibilityLabel={getBoxTitle(assetName)}
          onPress={() => showBoxPreview(packageId)}
        />
      )}
    </Gradient>
  );
});

/**
 * The rays reach far beyond the row, so `gold` clips them, with the same rounded upper corners as
 * `opening`.
 */
const Gold = () => (
  <FadeInView style={[styles.fill, styles.gold]}>
    <Gradient colors={SoloLadderColors.openingGround} style={styles.fill} />
    <View style={styles.rays}>
      <Rays radius={kRays} count={20} opacity={0.7} />
    </View>
  </FadeInView>
);

/** It rocks twice, then its lid flies off. */
function OpeningBox({ assetName }: { assetName: string | undefined }) {
  // The one clock of this component: the rocking and both opacities are read off it, so they can't
  // drift apart.
  const progress = useTransition({}, { duration: kBoxRocking, easing: easings.linear });
  // The speed is even: 5 degrees in each of the outer eighths, 10 degrees in each quarter between
  // them. It ends at 0deg, so the box stands upright when the pictures change.
  const rotate = progress.interpolate({
    inputRange: [0, 1 / 8, 3 / 8, 5 / 8, 7 / 8, 1],
    outputRange: ['0deg', '-5deg', '5deg', '-5deg', '5deg', '0deg'],
  });
  // The moving picture appears between 0.98 and 0.99, and the still one goes between 0.99 and 1.
  // They overlap, so the box doesn't blink out in between. With reduced motion the rocking is
  // dropped, but the change of pictures stays.
  return (
    <Animated.View style={[styles.box, !isMotionReduced() && { transform: [{ rotate }] }]}>
      <Animated.Image
        source={getTierBoxImage(assetName, false)}
        resizeMode="contain"
        style={[styles.box, { opacity: progress.interpolate({ inputRange: [0, 0.99, 1], outputRange: [1, 1, 0] }) }]}
      />
      <Animated.View
        style={[
          styles.moving,
          { opacity: progress.interpolate({ inputRange: [0, 0.98, 0.99], outputRange: [0, 0, 1] }) },
        ]}
      >
        <BoxPicture assetName={assetName} phase="open" delay={kBoxRocking} style={styles.fill} />
      </Animated.View>
    </Animated.View>
  );
}

/**
 * Half the rays' width, in points. `rays` starts at 50 - 330 = -280 from the left and 53 - 330 =
 * -277 from the top, which puts the centre at 50 and 53: the middle of the box (9 of padding + 82
 * / 2) and of the 106-point row.
 */
const kRays = 330;
/** The moving box takes little more than half of its picture. */
const kMoving = 130;

/**
 * `moving` starts at (82 - 130) / 2 = -24, which centres it over the box. The 82 repeats the width
 * in `box`, so the two must change together.
 */
const styles = StyleSheet.create({
  cell: {
    flexDirection: 'row',
    alignItems: 'center',
    height: kIntervalCellHeight,
    paddingLeft: 9,
    paddingRight: 14,
    gap: 12,
  },
  narrowCell: { gap: 8 },
  opening: { height: kOpeningHeight, borderTopLeftRadius: radii.card, borderTopRightRadius: radii.card },
  fill: StyleSheet.absoluteFill,
  gold: { overflow: 'hidden', borderTopLeftRadius: radii.card, borderTopRightRadius: radii.card },
  rays: { position: 'absolute', left: 50 - kRays, top: kOpeningHeight / 2 - kRays },
  box: { width: 82, height: 72 },
  narrowBox: { width: 64, height: 56 },
  moving: { position: 'absolute', left: (82 - kMoving) / 2, bottom: -26, width: kMoving, height: kMoving },
  texts: { flex: 1 },
  badge: { width: 56, height: 56 },
  narrowBadge: { width: 44, height: 44 },
  title: { fontFamily: FontNames.museo700, fontSize: 19, lineHeight: 23, color: NeutralColors.white },
  detail: {
    marginTop: 2,
    fontFamily: FontNames.museo300,
    fontSize: 15,
    lineHeight: 19,
    color: SoloLadderColors.boxText,
  },
  dark: { color: NeutralColors.quillInk },
  quiet: { color: NeutralColors.slate },
});
