/*
 * Lays the lost bonus as a tilted "+n" over the picture of a broken streak.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';

/** How many points more each tile has brought: the player is about to lose them. */
export const SoloChallengeStreakBrokenComponent = ({ tileBonus }: { tileBonus: number }) => (
  <View>
    <Image source={Images.icon_win_streak_benefit_loss} style={styles.picture} />
    <Text allowFontScaling={false} style={styles.points}>{`+${tileBonus}`}</Text>
  </View>
);

/**
 * The number is out of the flow and placed by shares of the wrapping View's size. With font
 * scaling off, a large system font does not make it outgrow its width of 34.
 */
const styles = StyleSheet.create({
  picture: { width: 110, height: 100, resizeMode: 'contain' },
  points: {
    position: 'absolute',
    top: '8%',
    right: '5%',
    width: 34,
    fontFamily: FontNames.museo700,
    fontSize: 22,
    textAlign: 'center',
    color: NeutralColors.white,
    transform: [{ rotate: '16deg' }],
  },
});
