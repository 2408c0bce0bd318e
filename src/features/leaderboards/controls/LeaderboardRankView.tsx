import { Image, StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { FittingText } from '@/ui/platform/FittingText';
import { CountingText } from '@/ui/progress/CountingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { LeaderboardRowColors } from '../featureColours';
import { LeaderboardUtils } from '../LeaderboardUtils';
import '../texts/leaderboardTexts';

interface LeaderboardRankViewProps {
  currentRank: number;
  /** 0 for none: there is nothing to compare with. */
  lastSeenRank?: number | undefined;
  shouldShowRankChange?: boolean | undefined;
  /** The row is pinned. */
  isLarge?: boolean | undefined;
  isOnVelvet?: boolean | undefined;
}

/** In milliseconds. */
const kCounting = 600;

export const spokenRank = (rank: number): string => sprintf(loc('rewarded_leaderboards_banner_rank'), rank);

/** A rank: the first three as a medal. A change is counted from the rank that the player saw last. */
export const LeaderboardRankView = ({
  currentRank,
  lastSeenRank = 0,
  shouldShowRankChange = false,
  isLarge = false,
  isOnVelvet = false,
}: LeaderboardRankViewProps) => {
  const change = shouldShowRankChange && lastSeenRank > 0 ? lastSeenRank - currentRank : 0;
  const medal = LeaderboardUtils.getMedalUriForRank(currentRank);
  const number = [styles.number, isLarge && styles.largeNumber, isOnVelvet && styles.onVelvet];
  return (
    <View style={[styles.rank, isLarge && styles.large]}>
      {medal ? (
        <Image
          accessible
          role="img"
          source={medal}
          accessibilityLabel={spokenRank(currentRank)}
          resizeMode="contain"
          style={change ? styles.smallMedal : styles.medal}
        />
      ) : change && !isMotionReduced() ? (
        <CountingText
          key={currentRank}
          from={lastSeenRank}
          to={currentRank}
          duration={kCounting}
          maxFontSizeMultiplier={1}
          textStyle={number}
        />
      ) : (
        <FittingText numberOfLines={1} maxFontSizeMultiplier={1} style={number}>
          {numberText(currentRank)}
        </FittingText>
      )}
      {change !== 0 && <Change change={change} isOnVelvet={isOnVelvet} />}
    </View>
  );
};

const Change = ({ change, isOnVelvet }: { change: number; isOnVelvet: boolean }) => {
  const isRise = change > 0;
  const { fall, fallOnVelvet, rise, riseOnVelvet } = LeaderboardRowColors;
  const color = isOnVelvet ? (isRise ? riseOnVelvet : fallOnVelvet) : isRise ? rise : fall;
  const label = sprintf(loc(isRise ? 'leaderboards_risen' : 'leaderboards_fallen'), Math.abs(change));
  return (
    <View accessible role="img" accessibilityLabel={label} style={styles.change}>
      <View style={isRise ? [styles.up, { borderBottomColor: color }] : [styles.down, { borderTopColor: color }]} />
      <FittingText numberOfLines={1} maxFontSizeMultiplier={1} style={[styles.count, { color }]}>
        {numberText(Math.abs(change))}
      </FittingText>
    </View>
  );
};

const arrow = { width: 0, height: 0, borderLeftWidth: 5, borderRightWidth: 5, borderColor: 'transparent' } as const;

const styles = StyleSheet.create({
  rank: { alignItems: 'center', justifyContent: 'center', width: 40 },
  large: { width: 46 },
  medal: { width: 34, height: 35 },
  smallMedal: { width: 28, height: 29 },
  number: {
    fontFamily: FontNames.museo700,
    fontSize: 18,
    lineHeight: 22,
    color: NeutralColors.slate,
    textAlign: 'center',
  },
  largeNumber: { fontFamily: FontNames.museo900, fontSize: 23, lineHeight: 26, color: NeutralColors.quillInk },
  onVelvet: { color: NeutralColors.white },
  change: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  count: { fontFamily: FontNames.museo700, fontSize: 14, lineHeight: 17 },
  up: { ...arrow, borderBottomWidth: 7 },
  down: { ...arrow, borderTopWidth: 7 },
});
