import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Animated, Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { spokenLabel } from '@/core/text/spokenLabel';
import { sprintf } from '@/core/text/sprintf';
import { Gradient } from '@/ui/layout/Gradient';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { useAnnouncement } from '@/ui/platform/announce';
import { FittingText } from '@/ui/platform/FittingText';
import { ImageBackground } from '@/ui/pictures/ImageBackground';
import { Doobers } from '@/ui/rewards/Doobers';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { GuildsDailyPuzzleColors as colours, PuzzleSurfaceColors } from '../featureColours';
import { GuildsDailyPuzzleUtils } from '../models/GuildsDailyPuzzleUtils';
import { RowBonusLabel } from '../tile/RowBonusLabel';
import { Moment, usePlayedOnce } from './Moment';
import { kBarWidth, kBonusFlight, WinMoment, type WinMomentProps } from './WinMoment';

/** The word has been found. It goes by itself. */
export const GuildsDailyPuzzleWinMomentBanner = observer(function GuildsDailyPuzzleWinMomentBanner(
  props: WinMomentProps,
) {
  const [moment] = useState(() => new WinMoment(props));
  useMountEffect(moment.begin);
  usePlayedOnce(() => moment.play());
  const { bonusScore, earnedStars } = props;
  const congrats = sprintf(loc('guilds_daily_puzzle_win_moment_congrats_message', { count: earnedStars }), earnedStars);
  const score = `${bonusScore ?? props.score} ${loc('guilds_daily_puzzle_win_moment_your_score')}`;
  useAnnouncement(spokenLabel(loc('guilds_daily_puzzle_win_moment_message'), score, congrats));
  return (
    <Moment>
      <Animated.View style={{ height: moment.height, transform: [{ scaleX: moment.widthScale }] }}>
        <Gradient colors={colours.winMomentBannerGradient} style={styles.ground} />
        <Animated.View style={[styles.message, { opacity: moment.messageOpacity }]}>
          <Image source={Images.image_sparkle_left_aligned} />
          <FittingText numberOfLines={1} style={styles.messageText}>
            {loc('guilds_daily_puzzle_win_moment_message')}
          </FittingText>
          <Image source={Images.image_sparkle_left_aligned} style={styles.mirrored} />
        </Animated.View>
        <Animated.View style={[styles.section, { opacity: moment.scoreOpacity }]}>
          <View style={styles.row}>
            <ScoreBox moment={moment} />
            <StarBar moment={moment} {...props} />
          </View>
          <View style={styles.bottom}>
            {moment.hasBonus && <Bonus moment={moment} tile={props.bonusTile} />}
            <Animated.View style={[styles.congrats, { opacity: moment.congratsOpacity }]}>
              <FittingText numberOfLines={2} style={styles.congratsText}>
                {congrats}
              </FittingText>
            </Animated.View>
          </View>
        </Animated.View>
      </Animated.View>
    </Moment>
  );
});

/** It counts by itself. */
const ScoreBox = observer(function ScoreBox({ moment }: { readonly moment: WinMoment }) {
  return (
    <View
      ref={view => {
        moment.scoreBox.current = view;
      }}
      collapsable={false}
    >
      <Gradient colors={colours.winMomentScoreGradient} style={styles.score}>
        <FittingText numberOfLines={1} style={styles.number}>
          {moment.currentScore}
        </FittingText>
        <FittingText numberOfLines={1} minimumFontScale={0.6} style={styles.caption}>
          {loc('guilds_daily_puzzle_win_moment_your_score')}
        </FittingText>
      </Gradient>
    </View>
  );
});

interface StarBarProps extends WinMomentProps {
  readonly moment: WinMoment;
}

const StarBar = ({ maxStars, maxStarScoreTheshold, moment }: StarBarProps) => (
  <View style={styles.stars}>
    <View style={styles.threshold}>
      <FittingText numberOfLines={1} minimumFontScale={0.6} style={styles.thresholdText}>
        {sprintf(loc('guilds_daily_puzzle_win_moment_score_to_earn'), maxStarScoreTheshold)}
      </FittingText>
      <View style={styles.line} />
    </View>
    <View style={styles.bar}>
      <Animated.View style={{ transform: [{ translateX: moment.barOffset }] }}>
        <Gradient
          colors={colours.winMomentProgressGradient}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={styles.fill}
        />
      </Animated.View>
    </View>
    {Array.from({ length: maxStars }, (_, place) => (
      <View key={place} style={[styles.star, { left: (kBarWidth * (place + 1)) / maxStars - kStar * 0.75 }]}>
        <Image source={Images.icon_blank_star_clubsdailypuzzle_large} style={styles.starImage} />
        {moment.pops[place] && (
          <Animated.Image
            source={Images.icon_star_clubsdailypuzzle_large}
            style={[styles.starImage, styles.over, { transform: [{ scale: popOf(moment.pops[place]) }] }]}
          />
        )}
      </View>
    ))}
  </View>
);

const popOf = (pop: Animated.Value) => pop.interpolate({ inputRange: [0, 0.3, 1], outputRange: [0, 1.15, 1] });

interface BonusProps {
  readonly moment: WinMoment;
  readonly tile: WinMomentProps['bonusTile'];
}

const Bonus = observer(function Bonus({ moment, tile }: BonusProps) {
  const source = GuildsDailyPuzzleUtils.bonusWordTileImageSource(tile);
  if (!source) return null;
  const { bonusOffset } = moment;
  const label = <RowBonusLabel tile={tile} width={kBonusWidth} />;
  return (
    <Animated.View style={[styles.bonus, { opacity: moment.bonusOpacity }]}>
      <View
        ref={view => {
          moment.bonusIcon.current = view;
        }}
        collapsable={false}
        style={styles.bonusIcon}
      >
        <ImageBackground source={source} resizeMode="contain" style={[styles.bonusIcon, bonusOffset && styles.hidden]}>
          {label}
        </ImageBackground>
        <Doobers
          ref={doober => {
            moment.doober.current = doober;
          }}
          count={1}
          source={source}
          width={kBonusWidth}
          height={kBonusHeight}
          animationDuration={kBonusFlight}
          to={bonusOffset}
          pathX={kPath}
          pathY={kPath}
          scalePath={kShrinking}
        >
          {label}
        </Doobers>
      </View>
      <FittingText numberOfLines={1} style={styles.bonusText}>
        {loc('guilds_daily_puzzle_win_moment_guess_bonus')}
      </FittingText>
    </Animated.View>
  );
});

const kStar = 44;
/** It has arrived before it goes. */
const kPath = { time: [0, 0.75, 1], path: [0, 1, 1] };
const kShrinking = { time: [0, 0.75, 1], scale: [1, 1, 0] };
const kBonusWidth = 44;
const kBonusHeight = 39;

const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, borderRadius: 20 },
  message: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    paddingHorizontal: 16,
  },
  messageText: {
    flexShrink: 1,
    fontFamily: FontNames.museo700,
    fontSize: 30,
    lineHeight: 37,
    color: NeutralColors.white,
  },
  mirrored: { transform: [{ scaleX: -1 }] },
  section: { flex: 1, overflow: 'hidden', paddingTop: 22, paddingHorizontal: 14 },
  row: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'center', gap: 14 },
  score: {
    width: 92,
    height: 92,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderRadius: 18,
  },
  number: { fontFamily: FontNames.museo700, fontSize: 38, lineHeight: 46, color: NeutralColors.quillInk },
  caption: { fontFamily: FontNames.museo500, fontSize: 14, lineHeight: 18, color: NeutralColors.quillInk },
  stars: { width: kBarWidth, height: 92 },
  threshold: { alignSelf: 'flex-end', alignItems: 'center', maxWidth: kBarWidth },
  thresholdText: {
    overflow: 'hidden',
    paddingHorizontal: 10,
    borderRadius: 12,
    fontFamily: FontNames.museo500,
    fontSize: 14,
    lineHeight: 24,
    color: NeutralColors.white,
    backgroundColor: PuzzleSurfaceColors.frame,
  },
  line: { width: 2, height: 12, backgroundColor: PuzzleSurfaceColors.frame },
  bar: {
    position: 'absolute',
    right: 0,
    bottom: 14,
    left: 0,
    height: 18,
    overflow: 'hidden',
    borderRadius: 9,
    backgroundColor: PuzzleSurfaceColors.frame,
  },
  fill: { width: kBarWidth, height: 18, borderRadius: 9 },
  star: { position: 'absolute', bottom: 0, width: kStar, height: kStar * 1.04 },
  starImage: { width: kStar, height: kStar * 1.04 },
  over: { position: 'absolute' },
  bottom: { height: 78, alignItems: 'center', justifyContent: 'center' },
  bonus: { position: 'absolute', flexDirection: 'row', alignItems: 'center', gap: 10 },
  bonusIcon: { width: kBonusWidth, height: kBonusHeight },
  hidden: { opacity: 0 },
  bonusText: { fontFamily: FontNames.museo500, fontSize: 18, lineHeight: 23, color: NeutralColors.white },
  congrats: { paddingHorizontal: 10 },
  congratsText: {
    fontFamily: FontNames.museo700,
    fontSize: 20,
    lineHeight: 26,
    textAlign: 'center',
    color: NeutralColors.white,
  },
});
