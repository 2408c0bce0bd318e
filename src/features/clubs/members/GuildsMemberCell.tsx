import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { kGuildsTrophy } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { spokenLabel } from '@/core/text/spokenLabel';
import { sprintf } from '@/core/text/sprintf';
import { spokenGoods } from '@/features/economy';
import type { LeaderboardUserModel } from '@/features/leaderboards';
import { LeaderboardRankView, spokenRank } from '@/features/leaderboards/later';
import type { UserModel } from '@/features/players';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { Avatar } from '@/ui/players/Avatar';
import { ProfilePic } from '@/ui/players/ProfilePic';
import { Fonts, FontNames, MainColors, NeutralColors } from '@/ui/theme/tokens';
import { GuildsTrophyCount } from '../controls/GuildsTrophyCount';
import { ClubAccentColors, ClubSurfaceColors } from '../featureColours';
import type { GuildModel } from '../models/GuildModel';
import { GuildRole } from '../models/guildNames';
import { GuildsSharedGoalsProgress } from '../slots';

const kMemberCellHeight = 67;
const kPicture = 42;

interface MemberCellProps {
  /** From 1. */
  readonly displayIndex: number;
  readonly member: UserModel;
  readonly guild: GuildModel;
  /** The member's place among the others, where clubs play against each other. */
  readonly leaderboardUserModel?: LeaderboardUserModel | undefined;
  readonly isCurrentGuild: boolean;
  /** Runs before the menu opens. */
  readonly onPress?: () => void;
}

/** A member of a club. Those of the player's own have a menu. */
export const GuildsMemberCell = observer(function GuildsMemberCell(props: MemberCellProps) {
  const { displayIndex, guild, isCurrentGuild, leaderboardUserModel, member, onPress } = props;
  const isSelf = member.isCurrentUser;
  const openMenu = () => {
    onPress?.();
    void DependencyContainer.get(ScreenStoreTypes.Guilds).showGuildUserContextMenu(member);
  };
  const { startColor, endColor } = ClubAccentColors.playerGradient;
  const label = spokenLabel(
    spokenRank(displayIndex),
    member.displayName,
    roleText(member, guild),
    leaderboardUserModel ? spokenGoods(kGuildsTrophy, leaderboardUserModel.score) : levelText(member),
    member.isBlockedUser && loc('guilds_member_blocked'),
  );
  return (
    <View style={styles.cell}>
      {isSelf && <Gradient colors={[startColor, endColor]} end={{ x: 1, y: 0 }} style={StyleSheet.absoluteFill} />}
      {isCurrentGuild && !isSelf ? (
        <BetterTouchableOpacity aria-label={label} onPress={openMenu} style={styles.member}>
          <Member {...props} />
        </BetterTouchableOpacity>
      ) : (
        <View accessible role="img" aria-label={label} style={styles.member}>
          <Member {...props} />
        </View>
      )}
      {isCurrentGuild && <GuildsSharedGoalsProgress accountId={member.vantrel_account_id} />}
    </View>
  );
});

const Member = observer(function Member({ displayIndex, guild, leaderboardUserModel, member }: MemberCellProps) {
  const { currentUser } = DependencyContainer.get(DomainStoreTypes.User);
  const isBlocked = member.isBlockedUser || currentUser.blocked_by_users?.includes(member.id) === true;
  const level = levelText(member);
  return (
    <>
      <View aria-hidden>
        <LeaderboardRankView currentRank={displayIndex} />
      </View>
      {isBlocked ? (
        <ProfilePic profileImageUrl={undefined} nameInitial="?" size={kPicture} />
      ) : (
        <Avatar user={member} size={kPicture} includeEmblem={false} />
      )}
      <View style={styles.texts}>
        <FittingText
          numberOfLines={1}
          minimumFontScale={0.8}
          style={[styles.name, member.isCurrentUser && styles.ownName]}
        >
          {member.displayName}
        </FittingText>
        {leaderboardUserModel ? (
          <GuildsTrophyCount leaderboardUserModel={leaderboardUserModel} hideBackground textStyle={styles.figure} />
        ) : (
          level && (
            <FittingText numberOfLines={1} style={styles.figure}>
              {level}
            </FittingText>
          )
        )}
      </View>
      <Role member={member} guild={guild} />
    </>
  );
});

const levelText = ({ level }: UserModel) => level !== undefined && sprintf(loc('guilds_member_level'), level);

type RoleProps = Pick<MemberCellProps, 'guild' | 'member'>;

const roleOf = ({ vantrel_account_id: accountId }: UserModel, guild: GuildModel) =>
  DependencyContainer.get(DomainStoreTypes.Guilds).getPlayerRole(String(accountId), guild);

function roleText(member: UserModel, guild: GuildModel): string {
  const role = roleOf(member, guild);
  if (role === GuildRole.Leader) return loc('guilds_role_leader');
  return role === GuildRole.Officer ? loc('guilds_role_officer') : '';
}

const Role = observer(function Role({ guild, member }: RoleProps) {
  const isNarrow = useIsNarrow();
  const text = roleText(member, guild);
  if (!text) return null;
  const isLeader = roleOf(member, guild) === GuildRole.Leader;
  return (
    <View style={styles.role}>
      <Image source={isLeader ? Images.icon_club_leader : Images.icon_club_officer} style={styles.sign} />
      {!isNarrow && (
        <FittingText numberOfLines={1} maxFontSizeMultiplier={1.1} style={styles.roleText}>
          {text}
        </FittingText>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  cell: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingRight: 14,
    backgroundColor: MainColors.cardBackground,
  },
  member: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minWidth: 0,
    minHeight: kMemberCellHeight,
    paddingLeft: 6,
  },
  texts: { flex: 1, minWidth: 0 },
  name: { fontFamily: FontNames.museo700, fontSize: 18, lineHeight: 23, color: NeutralColors.quillInk },
  ownName: { color: ClubSurfaceColors.ownName },
  figure: { ...Fonts.body, fontSize: 15, lineHeight: 20, color: NeutralColors.slate },
  role: { flexDirection: 'row', alignItems: 'center', gap: 4, maxWidth: 110 },
  sign: { width: 20, height: 20 },
  roleText: {
    flexShrink: 1,
    fontFamily: FontNames.museo700,
    fontSize: 14,
    lineHeight: 18,
    color: ClubSurfaceColors.link,
  },
});
