import { useEffect, useState } from 'react';
import { Animated, Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { easings } from '@/ui/animation/easings';
import { FadeInView } from '@/ui/animation/fadeViews';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { ZoomInView } from '@/ui/animation/ZoomInView';
import { kOverlayWidth } from '@/ui/dialog/dialogConstants';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { FilmPlayer } from '@/ui/video/FilmPlayer';
import { LeagueColors } from '../../featureColours';
import { tierBadgeEntryVideoSource, tierBadgeMedium, tierName } from '../leagueLooks';

type Direction = 'up' | 'down';

interface BadgeStageProps {
  tier: string | undefined;
  /** Nothing where the club stays. */
  direction: Direction | undefined;
  videoSource: { readonly uri: string } | undefined;
}

/** In points. */
const kBadgeWidth = 262;
const kBadgeHeight = 251;

/** In milliseconds. */
const kFall = 500;
const kStep = 200;
const kSteps = 6;

/** The club's new badge between arrows that say where it has gone. */
export const BadgeStage = ({ direction, tier, videoSource }: BadgeStageProps) => (
  <View style={styles.stage}>
    {direction && <Arrows direction={direction} />}
    <View style={styles.middle}>
      <ZoomInView
        animationConfig={{ duration: kFall, easing: easings.easeOutBack }}
        scaleAnimationConfig={{ startingScale: 1.3 }}
      >
        <Badge tier={tier} videoSource={videoSource} />
      </ZoomInView>
      {direction && (
        <FadeInView animationConfig={{ delay: kFall }} style={styles.ribbon}>
          <Image source={direction === 'up' ? Images.league_ribbon_gold : Images.league_ribbon_down} />
          <FittingText numberOfLines={1} style={[styles.word, direction === 'down' && styles.wordDown]}>
            {direction === 'up' ? loc('guilds_eow_promoted_banner_title') : tierName(tier)}
          </FittingText>
        </FadeInView>
      )}
    </View>
    {direction && <Arrows direction={direction} />}
  </View>
);

/** When each arrow lights up and goes out, in steps: the one that the others follow comes last. */
const lights = [
  { inputRange: [0, 2, 3, 5, 6], outputRange: [0.25, 0.25, 1, 1, 0.25] },
  { inputRange: [0, 1, 2, 4, 5, 6], outputRange: [0.25, 0.25, 1, 1, 0.25, 0.25] },
  { inputRange: [0, 1, 3, 4, 6], outputRange: [0.25, 1, 1, 0.25, 0.25] },
];

function Arrows({ direction }: { direction: Direction }) {
  const [progress] = useState(() => new Animated.Value(isMotionReduced() ? kSteps / 2 : 0));
  useEffect(() => {
    if (isMotionReduced()) return undefined;
    const duration = kSteps * kStep;
    const round = { toValue: kSteps, duration, easing: easings.linear, useNativeDriver: true, isInteraction: false };
    const loop = Animated.loop(Animated.timing(progress, round));
    const timer = setTimeout(() => loop.start(), kFall);
    return () => {
      clearTimeout(timer);
      loop.stop();
    };
  }, [progress]);
  const isUp = direction === 'up';
  return (
    <View style={[styles.arrows, !isUp && styles.arrowsDown]}>
      {lights.map((light, index) => (
        <Animated.Image
          key={index}
          source={isUp ? Images.icon_clubs_eow_arrow : Images.icon_clubs_eow_arrow_down}
          style={[styles.arrow, !isUp && styles.turned, { opacity: progress.interpolate(light) }]}
        />
      ))}
    </View>
  );
}

/** Some badges come in with a film. The picture stands there before it, after it, and where it cannot be played. */
function Badge({ tier, videoSource }: Pick<BadgeStageProps, 'tier' | 'videoSource'>) {
  const remote = tierBadgeEntryVideoSource(tier);
  const [films, setFilms] = useState(() =>
    isMotionReduced() ? [] : [videoSource, remote].flatMap(film => film?.uri ?? []),
  );
  const [isPlaying, setPlaying] = useState(false);
  const [aspectRatio, setAspectRatio] = useState(kBadgeWidth / kBadgeHeight);
  const picture = tierBadgeMedium(tier);
  const [film] = films;
  const goOn = (left: readonly string[]) => {
    setPlaying(false);
    setFilms([...left]);
  };
  return (
    <View accessible accessibilityRole="image" accessibilityLabel={tierName(tier)} style={styles.badge}>
      {picture && !isPlaying && <Image source={picture} resizeMode="contain" style={styles.picture} />}
      {film !== undefined && (
        <View style={styles.screen}>
          <FilmPlayer
            key={film}
            uri={film}
            muted
            paused={false}
            repeat={false}
            controls={false}
            onLoad={({ height, width }) => width && height && setAspectRatio(width / height)}
            onReady={() => setPlaying(true)}
            onProgress={() => {}}
            onRateChange={() => {}}
            onEnd={() => goOn([])}
            onError={() => goOn(films.slice(1))}
            style={[styles.film, { aspectRatio }, !isPlaying && styles.hidden]}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { flexDirection: 'row', justifyContent: 'center', width: kOverlayWidth },
  middle: { alignItems: 'center' },
  badge: { width: kBadgeWidth, height: kBadgeHeight },
  picture: { width: '100%', height: '100%' },
  screen: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  film: { width: '100%', maxHeight: '100%', borderRadius: 24, overflow: 'hidden' },
  hidden: { opacity: 0 },
  ribbon: { alignItems: 'center', width: 200, height: 44, marginTop: 10 },
  word: {
    position: 'absolute',
    top: 6,
    maxWidth: 168,
    fontFamily: FontNames.museo900,
    fontSize: 21,
    lineHeight: 27,
    color: LeagueColors.ribbonInk,
  },
  wordDown: { color: NeutralColors.white },
  arrows: { gap: 4, marginTop: 48, marginHorizontal: 4 },
  arrowsDown: { flexDirection: 'column-reverse', justifyContent: 'flex-end' },
  arrow: { width: 42, height: 34 },
  turned: { transform: [{ rotate: '180deg' }] },
});
