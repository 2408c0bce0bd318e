import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, MainColors, NeutralColors, radii } from '@/ui/theme/tokens';
import '../texts/leagueTexts';

const rules = () => [
  [Images.trophy_clubs_medium, loc('guilds_leaderboard_rule_1')] as const,
  [Images.icon_league_shield, loc('guilds_leaderboard_rule_2')] as const,
  [Images.icon_medal_gold, loc('guilds_leaderboard_rule_3')] as const,
  [Images.mystery_box_gold_06, loc('guilds_leaderboard_rule_4')] as const,
];

/** How clubs play against each other, in four lines. */
export const LeagueRules = () => (
  <View style={styles.panel}>
    {rules().map(([icon, text]) => (
      <View key={text} style={styles.rule}>
        <Image source={icon} resizeMode="contain" style={styles.icon} />
        <FittingText adjustsFontSizeToFit={false} style={styles.text}>
          {text}
        </FittingText>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  panel: {
    gap: 16,
    width: 327,
    maxWidth: '100%',
    alignSelf: 'center',
    padding: 18,
    borderRadius: radii.panel,
    backgroundColor: MainColors.cardBackground,
  },
  rule: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  icon: { width: 42, height: 42 },
  text: { flex: 1, fontFamily: FontNames.museo500, fontSize: 17, lineHeight: 22, color: NeutralColors.quillInk },
});
