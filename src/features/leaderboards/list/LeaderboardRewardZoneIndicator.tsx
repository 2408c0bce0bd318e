/*
 * Draws the strip with a text between two chevrons that ends the card of rewarded places;
 * `RankedList` can take such a strip as its `ZoneEnd`.
 */
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, radii, spacing } from '@/ui/theme/tokens';
import { LeaderboardRowColors } from '../featureColours';

/** In points, with the air below it: `kZoneEndHeight` altogether. */
export const kRewardZoneHeight = 30;

/** Closes the card of the places that bring something. */
export const LeaderboardRewardZoneIndicator = ({ text }: { text: string }) => (
  <Gradient colors={LeaderboardRowColors.zoneFoot} style={styles.foot}>
    <Chevron />
    <FittingText numberOfLines={1} maxFontSizeMultiplier={1} style={styles.text}>
      {text}
    </FittingText>
    <Chevron />
  </Gradient>
);

const Chevron = () => <Image source={Images.icon_chevron_up_white} style={styles.chevron} />;

/**
 * The strip takes 30 points and the margin below it 17, so 47 in all. `RankedList` works out row
 * offsets from heights known beforehand and does not measure, so a change here has to reach
 * `kZoneEndHeight` too. The shadow takes no room of its own and falls into the margin.
 */
const styles = StyleSheet.create({
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    height: kRewardZoneHeight,
    marginHorizontal: spacing.listSide,
    marginBottom: 17,
    paddingHorizontal: 12,
    borderBottomLeftRadius: radii.card,
    borderBottomRightRadius: radii.card,
    boxShadow: `0 4px 0 ${LeaderboardRowColors.zoneBack}`,
  },
  text: {
    flexShrink: 1,
    fontFamily: FontNames.museo700,
    fontSize: 15,
    lineHeight: 19,
    color: LeaderboardRowColors.zoneText,
  },
  chevron: { width: 12, height: 8, tintColor: LeaderboardRowColors.zoneText, opacity: 0.75 },
});
