import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Sound } from '@/core/sound/Sound';
import { loc } from '@/core/text/loc';
import { spokenLabel } from '@/core/text/spokenLabel';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { Gradient } from '@/ui/layout/Gradient';
import { useAnnouncement } from '@/ui/platform/announce';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { GuildsDailyPuzzleColors } from '../featureColours';
import { GuildsDailyPuzzleMoveLetterState } from '../models/puzzleNames';
import { GuildsDailyPuzzleTile } from '../tile/GuildsDailyPuzzleTile';
import { Moment, usePlayedOnce } from './Moment';
import { play, run, step } from './steps';

interface LoseMomentProps {
  readonly word: string;
  /** The time was up before the rows were. */
  readonly hasExpired: boolean;
}

const kTileSize = 35;

class LoseMoment {
  readonly widthScale = new Animated.Value(isMotionReduced() ? 1 : 0);
  readonly reasonOpacity = new Animated.Value(0);
  readonly answerOpacity = new Animated.Value(0);
  readonly opacity = new Animated.Value(1);

  async play(): Promise<void> {
    play(Sound.LoseGame);
    await run(step(this.widthScale, 1, 300));
    await run(step(this.reasonOpacity, 1, 200, { delay: 50 }));
    await run(step(this.reasonOpacity, 0, 200, { delay: 1300 }));
    await run(step(this.answerOpacity, 1, 200, { delay: 100 }));
    await run(step(this.opacity, 0, 250, { delay: 2000 }));
  }
}

/** Why the word was not found, and what it was. It goes by itself. */
export const GuildsDailyPuzzleLoseMomentBanner = observer(function GuildsDailyPuzzleLoseMomentBanner({
  hasExpired,
  word,
}: LoseMomentProps) {
  const [moment] = useState(() => new LoseMoment());
  usePlayedOnce(() => moment.play());
  const reason = loc(
    hasExpired ? 'guilds_daily_puzzle_lose_moment_times_up' : 'guilds_daily_puzzle_lose_moment_out_of_moves',
  );
  useAnnouncement(spokenLabel(reason, `${word.toLowerCase()} ${loc('guilds_daily_puzzle_lose_moment_word_was')}`));
  return (
    <Moment>
      <Animated.View style={[styles.banner, { opacity: moment.opacity, transform: [{ scaleX: moment.widthScale }] }]}>
        <Gradient colors={GuildsDailyPuzzleColors.loseMomentBannerGradient} style={styles.ground} />
        <Animated.View style={[styles.layer, { opacity: moment.reasonOpacity }]}>
          <FittingText numberOfLines={2} style={styles.reason}>
            {reason}
          </FittingText>
        </Animated.View>
        <Animated.View style={[styles.layer, { opacity: moment.answerOpacity }]}>
          <View style={styles.word}>
            {Array.from(word).map((letter, place) => (
              <GuildsDailyPuzzleTile
                key={place}
                letter={letter}
                letterState={GuildsDailyPuzzleMoveLetterState.Correct}
                size={kTileSize}
                hideLetterScore
              />
            ))}
          </View>
          <FittingText numberOfLines={1} style={styles.was}>
            {loc('guilds_daily_puzzle_lose_moment_word_was')}
          </FittingText>
        </Animated.View>
      </Animated.View>
    </Moment>
  );
});

const styles = StyleSheet.create({
  banner: { height: 116 },
  ground: { ...StyleSheet.absoluteFill, borderRadius: 20 },
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', gap: 10, paddingHorizontal: 20 },
  reason: {
    fontFamily: FontNames.museo700,
    fontSize: 26,
    lineHeight: 32,
    textAlign: 'center',
    color: NeutralColors.white,
  },
  word: { flexDirection: 'row', gap: 5 },
  was: { fontFamily: FontNames.museo500, fontSize: 17, lineHeight: 22, color: NeutralColors.white },
});
