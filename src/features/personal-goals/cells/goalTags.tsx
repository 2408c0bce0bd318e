/*
 * Draws the small labels that mark a goal as premium, as a club's or as new. `Tag` only lays out
 * the text and colours it is given; the three named tags choose them and are observers, because
 * they look up their own text.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { SeasonPassColor } from '@/features/season-pass';
import { ClubNeutralColors, ClubPrimaryColors, FontNames, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';
import './texts/goalCellTexts';

interface TagProps {
  text: string;
  ground: string;
  color: string;
}

/**
 * Keeps to one line and ignores the system's font size, since its height is fixed.
 */
export const Tag = ({ text, ground, color }: TagProps) => (
  <View style={[styles.tag, { backgroundColor: ground }]}>
    <Text numberOfLines={1} allowFontScaling={false} style={[styles.text, { color }]}>
      {text}
    </Text>
  </View>
);

/** Comes with the season's pass. */
export const PremiumGoalTag = observer(() => (
  <Tag
    text={loc('season_pass_premium_goal_tag')}
    ground={SeasonPassColor.premiumGoalTag}
    color={SeasonPassColor.premiumGoalTagText}
  />
));

/** Is one of the player's club. */
export const ClubGoalTag = observer(() => (
  <Tag text={loc('guild_goal_tag')} ground={ClubPrimaryColors.purple} color={ClubNeutralColors.bg} />
));

/** The player has not seen the goal before. */
export const NewGoalTag = observer(() => (
  <Tag
    text={loc('create_game_dialog_badge_new')}
    ground={PrimaryColors.sunflower}
    color={NeutralColors.chocolateChip}
  />
));

/**
 * A radius of half the height rounds the ends fully, and a line of 16 leaves one point above and
 * below.
 */
const styles = StyleSheet.create({
  tag: { height: 18, paddingHorizontal: 7, borderRadius: 9, justifyContent: 'center' },
  text: { fontFamily: FontNames.museo700, fontSize: 13, lineHeight: 16 },
});
