import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View, type ImageStyle, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { numberText } from '@/core/text/numberText';
import type { LeaderboardUserModel } from '@/features/leaderboards';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { ClubSurfaceColors } from '../featureColours';

interface TrophyCountProps {
  readonly count?: number | undefined;
  /** In place of the count: it follows the score of a row. */
  readonly leaderboardUserModel?: LeaderboardUserModel | undefined;
  readonly hideBackground?: boolean;
  readonly backgroundStyle?: StyleProp<ViewStyle>;
  readonly textStyle?: StyleProp<TextStyle>;
  readonly iconStyle?: StyleProp<ImageStyle>;
}

/** How many trophies a club or a member has. */
export const GuildsTrophyCount = observer(function GuildsTrophyCount({
  count,
  leaderboardUserModel,
  hideBackground = false,
  backgroundStyle,
  textStyle,
  iconStyle,
}: TrophyCountProps) {
  return (
    <View style={styles.place}>
      <View style={[styles.pill, !hideBackground && styles.ground, backgroundStyle]}>
        <FittingText numberOfLines={1} minimumFontScale={0.6} style={[styles.count, textStyle]}>
          {numberText(count ?? leaderboardUserModel?.score ?? 0)}
        </FittingText>
      </View>
      <Image source={Images.trophy_icon_clubs} style={[styles.icon, iconStyle]} />
    </View>
  );
});

const styles = StyleSheet.create({
  place: { justifyContent: 'center' },
  pill: { minHeight: 21, marginLeft: 8, paddingLeft: 18, paddingRight: 10, borderRadius: 20 },
  ground: { backgroundColor: ClubSurfaceColors.capsule },
  count: { fontFamily: FontNames.museo500, fontSize: 16, lineHeight: 21, color: NeutralColors.white },
  icon: { position: 'absolute', left: 0, width: 20, height: 20 },
});
