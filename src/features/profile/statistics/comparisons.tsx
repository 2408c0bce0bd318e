/** Two players side by side. */
import { StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native';
import type { UserModel } from '@/features/players';
import { LineGraph } from '@/ui/controls/LineGraph';
import { FittingText } from '@/ui/platform/FittingText';
import { Avatar } from '@/ui/players/Avatar';
import { AvatarSize, FontNames, MainColors, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';
import { profileStyles } from '../controls/profileStyles';

/**
 * `player` stands on the left and `opponent` on the right, so the caller must put the player's
 * number first in the result.
 */
interface HeadToHeadWinsSectionProps {
  player: UserModel;
  opponent: UserModel;
  /** Above the caption: "14 : 14". */
  result: string;
  /**
   * Tells what the numbers count, such as points or games won; it may run to two lines, while the
   * result is kept on one.
   */
  caption: string;
}

/** Both players, and between them how it stands. */
export const HeadToHeadWinsSection = ({ player, opponent, result, caption }: HeadToHeadWinsSectionProps) => (
  <View style={styles.wins}>
    <Avatar user={player} size={AvatarSize.MedLarge} />
    <View style={styles.result}>
      <FittingText numberOfLines={1} style={styles.score}>
        {result}
      </FittingText>
      <FittingText numberOfLines={2} style={[profileStyles.note, styles.centred]}>
        {caption}
      </FittingText>
    </View>
    <Avatar user={opponent} size={AvatarSize.MedLarge} includePresence={false} />
  </View>
);

/**
 * The values are shown as given, so the caller formats them. Null and undefined both stand for an
 * unknown figure and hide the whole row.
 */
interface ComparativeScoreSectionProps {
  currentUserValue: string | number | null | undefined;
  opponentValue: string | number | null | undefined;
  topTitle: string;
  /**
   * A second line below the first; `topTitleStyle` does not apply to it.
   */
  bottomTitle?: string | undefined;
  topTitleStyle?: StyleProp<TextStyle>;
}

/** One figure of both. Where one of them is unknown there is nothing to compare. */
export function ComparativeScoreSection(props: ComparativeScoreSectionProps) {
  const { currentUserValue, opponentValue, topTitle, bottomTitle, topTitleStyle } = props;
  // The loose comparison catches null and undefined but lets 0 through, so a player with 0 points
  // is still compared.
  if (currentUserValue == null || opponentValue == null) return null;
  return (
    <View style={styles.comparison}>
      <FittingText numberOfLines={1} style={styles.value}>
        {currentUserValue}
      </FittingText>
      <View style={styles.titles}>
        <FittingText numberOfLines={1} minimumFontScale={0.5} style={[styles.title, topTitleStyle]}>
          {topTitle}
        </FittingText>
        {bottomTitle && (
          <FittingText numberOfLines={1} minimumFontScale={0.5} style={styles.title}>
            {bottomTitle}
          </FittingText>
        )}
      </View>
      <FittingText numberOfLines={1} style={styles.value}>
        {opponentValue}
      </FittingText>
    </View>
  );
}

/**
 * Both lists run from the oldest value to the newest and may differ in length.
 */
interface ComparativeGraphSectionProps {
  title: string;
  own: readonly number[];
  theirs: readonly number[];
}

/** How both have been doing. It takes two values of each for a line. */
export function ComparativeGraphSection({ title, own, theirs }: ComparativeGraphSectionProps) {
  // Both lines cover the same number of values, so the longer list loses its oldest: with five of
  // the player's and three of the opponent's, the last three of each are drawn.
  const length = Math.min(own.length, theirs.length);
  // A single value makes no line. The return also keeps `slice(-length)` from running with 0,
  // which would give back the whole list.
  if (length < 2) return null;
  return (
    <View>
      <Text style={profileStyles.heading}>{title}</Text>
      <View style={styles.graph}>
        <LineGraph
          hasDots
          data1={theirs.slice(-length)}
          data2={own.slice(-length)}
          maxLength={length}
          line1Color={NeutralColors.gray}
          line2Color={PrimaryColors.denim}
          barColor={MainColors.cellDivider}
          backgroundColor={MainColors.cardBackground}
        />
      </View>
    </View>
  );
}

/**
 * The two values have the same `flex`, so the titles between them stay in the middle whatever the
 * length of the numbers, and rows below each other line up.
 */
const styles = StyleSheet.create({
  wins: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  result: { flex: 1, alignItems: 'center' },
  score: { fontFamily: FontNames.museo900, fontSize: 42, lineHeight: 48, color: NeutralColors.quillInk },
  centred: { textAlign: 'center' },
  comparison: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: MainColors.cellDivider,
  },
  value: {
    flex: 1,
    fontFamily: FontNames.museo700,
    fontSize: 22,
    lineHeight: 27,
    color: NeutralColors.quillInk,
    textAlign: 'center',
  },
  titles: { flex: 1.2, alignItems: 'center', marginHorizontal: 6 },
  title: { ...profileStyles.note, fontSize: 15, lineHeight: 19, textAlign: 'center' },
  graph: { alignItems: 'center', marginTop: 12 },
});
