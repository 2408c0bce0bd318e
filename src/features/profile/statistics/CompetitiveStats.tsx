/*
 * Stacks the figures of one `StatsModel` in a card, from wins and losses to the best words and the
 * high-scoring moves. A section is left out when its figures are missing, so a player with little
 * behind them gets a shorter card. The time frame touches the graph alone; the other figures stay
 * the same.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import type { PlayedWord, StatsModel } from '@/features/players';
import { Card } from '@/ui/controls/cards';
import { MainColors } from '@/ui/theme/tokens';
import { profileStyles } from '../controls/profileStyles';
import { InfoSection } from '../controls/UpdateInfoSection';
import { TimeFrame } from '../TimeFrame';
import '../texts/profileTexts';
import { kMostMonths } from './figures';
import { AverageMoveScoreSection, PointMovesSection, WordHighlightSection } from './ownFigures';
import { WinLossSection } from './WinLossSection';

interface CompetitiveStatsProps {
  stats: StatsModel;
  selectedTimeFrame?: TimeFrame;
}

/** How the player has fared over all their games. What the server does not tell has no place here. */
export const CompetitiveStats = observer(function CompetitiveStats({
  stats,
  selectedTimeFrame = TimeFrame.AllTime,
}: CompetitiveStatsProps) {
  // Each of these may be undefined. The count of 30 and more decides whether the moves are shown
  // at all; the two higher ones then fall back to 0.
  const { winLossCount, thirtyPlusPointMoves, fiftyPlusPointMoves, hundredPlusPointMoves } = stats;
  const months = stats.moveScoreGraphValues;
  const weeks = stats.moveScoreGraphLastMonthValues;
  // A time frame other than `AllTime` takes the last month's values. Either way the graph gets
  // just the last `kMostMonths` of them: of eight months, the last five.
  const scores = selectedTimeFrame === TimeFrame.AllTime ? months : weeks;
  return (
    <Card style={[profileStyles.card, styles.card]}>
      {winLossCount && (
        <WinLossSection
          gamesWon={winLossCount.winCount}
          gamesLost={winLossCount.lossCount}
          gamesTied={winLossCount.tieCount}
        />
      )}
      {(stats.averageMoveScore || months.length > 0) && (
        <AverageMoveScoreSection
          averageMoveScores={scores.slice(-kMostMonths)}
          averageMoveScore={stats.averageMoveScoreFixed}
        />
      )}
      <Highlight title={loc('profile_best_word')} played={stats.highestScoringWord} />
      <Highlight title={loc('profile_longest_word')} played={stats.longestWord} />
      {thirtyPlusPointMoves !== undefined && (
        <PointMovesSection
          thirtyPlusPointMoves={thirtyPlusPointMoves}
          fiftyPlusPointMoves={fiftyPlusPointMoves ?? 0}
          hundredPlusPointMoves={hundredPlusPointMoves ?? 0}
        />
      )}
      {(stats.highestScoringWord || stats.longestWord) && (
        <View style={styles.info}>
          <InfoSection />
        </View>
      )}
    </Card>
  );
});

/**
 * Draws nothing without a word, be `played` undefined or its word empty. The check comes first,
 * which is why `played!` holds after it.
 */
const Highlight = ({ title, played }: { title: string; played: PlayedWord | undefined }) =>
  Boolean(played?.word) && <WordHighlightSection title={title} word={played!.word} score={played!.score} />;

const styles = StyleSheet.create({
  card: { gap: 14 },
  info: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: MainColors.cellDivider },
});
