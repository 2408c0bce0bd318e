/** Figures of the player's own profile, each drawn from what it is given. */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ScreenSize } from '@/core/device/ScreenSize';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { LineGraph } from '@/ui/controls/LineGraph';
import { TileWord } from '@/ui/controls/TileWord';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, MainColors, NeutralColors } from '@/ui/theme/tokens';
import { profileStyles } from '../controls/profileStyles';
import { kMostMonths } from './figures';
import '../texts/profileTexts';

interface AverageMoveScoreSectionProps {
  /** The oldest first. */
  averageMoveScores: readonly number[];
  averageMoveScore: string | number;
}

export const AverageMoveScoreSection = observer(function AverageMoveScoreSection({
  averageMoveScores,
  averageMoveScore,
}: AverageMoveScoreSectionProps) {
  const length = Math.min(averageMoveScores.length, kMostMonths);
  return (
    <View>
      <Text style={profileStyles.heading}>{loc('lrm2_profile_view_competative_stats_view_average')}</Text>
      <View style={styles.average}>
        {length > 1 && (
          <LineGraph
            hasDots
            data1={averageMoveScores}
            maxLength={length}
            barColor={MainColors.cellDivider}
            backgroundColor={MainColors.cardBackground}
          />
        )}
        <FittingText numberOfLines={1} style={styles.averageText}>
          {averageMoveScore}
        </FittingText>
      </View>
    </View>
  );
});

interface WordHighlightSectionProps {
  title: string;
  word: string;
  score: number;
}

/** On both sides together. */
const kWordPadding = 22;

/** A word that the player is proud of, in tiles. */
export function WordHighlightSection({ title, word, score }: WordHighlightSectionProps) {
  const [maxWidth, setMaxWidth] = useState(() => ScreenSize.screenWidth());
  const measure = (width: number) => {
    if (width > kWordPadding) setMaxWidth(width - kWordPadding);
  };
  return (
    <View onLayout={({ nativeEvent }) => measure(nativeEvent.layout.width)} style={styles.word}>
      <FittingText numberOfLines={1} style={profileStyles.heading}>
        {title}
      </FittingText>
      <TileWord word={word} tileSize={25} score={score} scoreFontSize={10} maxWidth={maxWidth} style={styles.tiles} />
    </View>
  );
}

interface PointMovesSectionProps {
  thirtyPlusPointMoves: number;
  fiftyPlusPointMoves: number;
  hundredPlusPointMoves: number;
}

/** How many great moves the player has made. */
export const PointMovesSection = observer(function PointMovesSection(props: PointMovesSectionProps) {
  const { thirtyPlusPointMoves, fiftyPlusPointMoves, hundredPlusPointMoves } = props;
  return (
    <View style={styles.columns}>
      <Column title={loc('lrm2_profile_view_competative_stats_view_30')} count={thirtyPlusPointMoves} />
      <View style={profileStyles.divider} />
      <Column title={loc('lrm2_profile_view_competative_stats_view_50')} count={fiftyPlusPointMoves} />
      <View style={profileStyles.divider} />
      <Column title={loc('lrm2_profile_view_competative_stats_view_100')} count={hundredPlusPointMoves} />
    </View>
  );
});

const Column = ({ title, count }: { title: string; count: number }) => (
  <View accessible style={styles.column}>
    <FittingText numberOfLines={1} style={styles.columnTitle}>
      {title}
    </FittingText>
    <FittingText numberOfLines={1} style={profileStyles.figure}>
      {numberText(count)}
    </FittingText>
  </View>
);

const styles = StyleSheet.create({
  average: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 10 },
  averageText: {
    flex: 1,
    fontFamily: FontNames.museo900,
    fontSize: 32,
    lineHeight: 38,
    color: NeutralColors.quillInk,
    textAlign: 'center',
  },
  word: { justifyContent: 'center', gap: 12, height: 88 },
  tiles: { alignSelf: 'flex-start' },
  columns: { flexDirection: 'row', justifyContent: 'center' },
  column: { flexShrink: 1, alignItems: 'center', gap: 2, width: 100, paddingHorizontal: 4 },
  columnTitle: { ...profileStyles.note, textAlign: 'center' },
});
