import { observer } from 'mobx-react-lite';
import { Image, type ImageSourcePropType, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import type { ViewStyle } from 'react-native';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { GuildListBadge } from '@/features/games-list';
import type { UserModel } from '@/features/players';
import { FittingText } from '@/ui/platform/FittingText';
import { Avatar } from '@/ui/players/Avatar';
import { ProfilePic } from '@/ui/players/ProfilePic';
import { AvatarSize, FontNames, NeutralColors } from '@/ui/theme/tokens';
import { LeaderboardRowColors } from '../featureColours';
import '../texts/leaderboardTexts';
import { ShareRankButton } from './ShareRankButton';

interface Standing {
  readonly score: number;
  /** The row still waits for a player. */
  readonly isPlaceholder?: boolean;
}

interface LeaderboardUserInfoViewProps {
  leaderboardUser: Standing;
  /** Nothing where the app does not know the player. */
  user: UserModel | undefined;
  shouldShowScore: boolean;
  scoreIcon?: ImageSourcePropType | undefined;
  /** Gets the native view that the share sheet points at. Without it there is no button. */
  onSharePressed?: ((view: unknown) => unknown) | undefined;
  avatarSize?: number | undefined;
  /** A line below the name. */
  detail?: string | undefined;
  style?: StyleProp<ViewStyle>;
  /** The style of name and score. */
  nameTextStyle?: StyleProp<TextStyle>;
}

function nameOf({ isPlaceholder }: Standing, user: UserModel | undefined): string {
  if (isPlaceholder) return loc('rewarded_leaderboards_list_cell_waiting_for_player');
  if (!user) return loc('rewarded_leaderboards_list_cell_unknown_user');
  return user.isBlockedUser ? loc('rewarded_leaderboards_list_cell_blocked_user') : user.displayName;
}

/** Who stands on a row of a leaderboard, and with how many points. */
export const LeaderboardUserInfoView = observer(function LeaderboardUserInfoView({
  leaderboardUser,
  user,
  detail,
  shouldShowScore,
  scoreIcon,
  onSharePressed,
  avatarSize = AvatarSize.XSmall,
  style,
  nameTextStyle,
}: LeaderboardUserInfoViewProps) {
  const shown = user?.isBlockedUser ? undefined : user;
  return (
    <View style={[styles.row, style]}>
      {shown ? (
        <Avatar user={shown} size={avatarSize} includePresence={false} />
      ) : (
        <ProfilePic nameInitial="?" size={avatarSize} />
      )}
      <View style={styles.who}>
        <View style={styles.name}>
          <FittingText
            numberOfLines={1}
            ellipsizeMode="tail"
            style={[styles.text, styles.nameText, !shown && styles.nobody, nameTextStyle]}
          >
            {nameOf(leaderboardUser, user)}
          </FittingText>
          {shown && <GuildListBadge user={shown} />}
        </View>
        {detail !== undefined && (
          <FittingText numberOfLines={2} maxFontSizeMultiplier={1} style={styles.detail}>
            {detail}
          </FittingText>
        )}
      </View>
      {shouldShowScore && !leaderboardUser.isPlaceholder && (
        <View style={styles.score}>
          {scoreIcon && <Image source={scoreIcon} resizeMode="contain" style={styles.icon} />}
          <FittingText numberOfLines={1} style={[styles.text, nameTextStyle]}>
            {numberText(leaderboardUser.score)}
          </FittingText>
        </View>
      )}
      {onSharePressed && <ShareRankButton onPress={onSharePressed} />}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  who: { flex: 1 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  detail: { fontFamily: FontNames.museo500, fontSize: 14, lineHeight: 17, color: LeaderboardRowColors.pinnedText },
  nameText: { flexShrink: 1 },
  nobody: { fontFamily: FontNames.museo300, color: NeutralColors.slate },
  text: { fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 22, color: NeutralColors.quillInk },
  score: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  icon: { width: 19, height: 20 },
});
