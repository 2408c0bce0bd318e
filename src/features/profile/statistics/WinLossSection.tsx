/*
 * Draws won, tied and lost games as segments of one bar, whose widths follow the counts by
 * `flexGrow`, with a row of labels above. Without ties their label and segment are both left out,
 * and a player with no games gets two even halves that read 0.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { FittingText } from '@/ui/platform/FittingText';
import { AccentColors, FontNames, Fonts, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';
import { StatisticsColors } from '../featureColours';
import '../texts/profileTexts';

interface WinLossSectionProps {
  gamesWon: number;
  gamesLost: number;
  gamesTied: number;
}

/** How a player's games have ended, as one bar. */
export const WinLossSection = observer(function WinLossSection({
  gamesWon,
  gamesLost,
  gamesTied,
}: WinLossSectionProps) {
  // Without games both counts are 0, and so would be both `flexGrow` values: the segments would
  // stay at their least width and leave the bar mostly empty. Each gets 1 instead.
  const hasGames = gamesWon + gamesLost + gamesTied > 0;
  // Decides on label and segment together, so that the two rows keep the same order. A tied
  // segment of 0 would still take up its `minWidth`.
  const hasTies = gamesTied > 0;
  return (
    <View>
      <View style={styles.labels}>
        <Label text={loc('lrm2_profile_view_head_to_head_stats_1_wins')} />
        {hasTies && <Label text={loc('win_loss_count_tied')} />}
        <Label text={loc('win_loss_count_lost')} />
      </View>
      <View style={styles.bar}>
        <View style={[styles.segment, styles.won, { flexGrow: hasGames ? gamesWon : 1 }]}>
          <Count value={gamesWon} color={AccentColors.scarlet} />
        </View>
        {hasTies && (
          <View style={[styles.segment, styles.tied, { flexGrow: gamesTied }]}>
            <Count value={gamesTied} color={AccentColors.navy} />
          </View>
        )}
        <View style={[styles.segment, styles.lost, { flexGrow: hasGames ? gamesLost : 1 }]}>
          <Count value={gamesLost} color={NeutralColors.slate} />
        </View>
      </View>
    </View>
  );
});

const Label = ({ text }: { text: string }) => (
  <FittingText numberOfLines={1} style={styles.label}>
    {text}
  </FittingText>
);

/**
 * A 0 is written too: with 5 won and none lost, the lost segment stays at its least width and
 * reads 0.
 */
const Count = ({ value, color }: { value: number; color: string }) => (
  <FittingText numberOfLines={1} style={[styles.count, { color }]}>
    {value}
  </FittingText>
);

const kRadius = 14;

/**
 * With 6 won, 1 tied and 3 lost the segments grow as 6 : 1 : 3; `flexBasis: 0` keeps the length of
 * the numbers out of it.
 */
const styles = StyleSheet.create({
  labels: { flexDirection: 'row', justifyContent: 'space-between', gap: 8, marginBottom: 7 },
  label: { ...Fonts.label3, flexShrink: 1, fontFamily: FontNames.museo500, color: NeutralColors.slate },
  bar: { flexDirection: 'row', height: 50 },
  /** Widths follow the counts, once each segment has its least. */
  segment: { flexBasis: 0, minWidth: 30, justifyContent: 'center', paddingHorizontal: 3 },
  won: {
    alignItems: 'flex-start',
    borderTopLeftRadius: kRadius,
    borderBottomLeftRadius: kRadius,
    backgroundColor: PrimaryColors.sunflower,
  },
  tied: { alignItems: 'center', backgroundColor: StatisticsColors.tied },
  lost: {
    alignItems: 'flex-end',
    borderTopRightRadius: kRadius,
    borderBottomRightRadius: kRadius,
    backgroundColor: NeutralColors.titanium,
  },
  count: { marginHorizontal: 5, fontFamily: FontNames.museo700, fontSize: 20 },
});
