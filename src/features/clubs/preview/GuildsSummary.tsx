import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import type { LeaderboardModel } from '@/features/leaderboards';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { GuildsIcon } from '../controls/GuildsIcon';
import { membersText, nameOf } from '../controls/guildTexts';
import { GuildsTrophyCount } from '../controls/GuildsTrophyCount';
import { ClubSurfaceColors } from '../featureColours';
import type { GuildModel } from '../models/GuildModel';
import { GuildsIconSize } from '../models/GuildsUtils';
import { GuildsLeaderboardUtils } from '../models/GuildsLeaderboardUtils';
import { findLeagues } from '../neighbours';

interface SummaryProps {
  readonly guild: GuildModel;
  readonly leaderboardModel?: LeaderboardModel | undefined;
  readonly showTier?: boolean;
  readonly showMemberCount?: boolean;
}

/** A club's shield and name, and how it stands. */
export const GuildsSummary = observer(function GuildsSummary({
  guild,
  leaderboardModel,
  showTier = true,
  showMemberCount = true,
}: SummaryProps) {
  const row = leaderboardModel?.findUser(guild.guildIdNumber);
  const names = findLeagues()?.guildLeaderboardConfigModel?.locStrings;
  const tier = showTier ? GuildsLeaderboardUtils.getTierString(leaderboardModel?.tier, names) : '';
  return (
    <View style={styles.summary}>
      <GuildsIcon name={guild.guildIcon} size={GuildsIconSize.Medium} tier={guild.tier} iconSideLength={88} />
      <View style={styles.texts}>
        <FittingText role="heading" numberOfLines={2} minimumFontScale={0.6} style={styles.name}>
          {nameOf(guild)}
        </FittingText>
        {tier !== '' && (
          <FittingText numberOfLines={1} style={styles.tier}>
            {tier}
          </FittingText>
        )}
        <View style={styles.capsules}>
          {showMemberCount && (
            <View style={styles.capsule}>
              <FittingText numberOfLines={1} style={styles.count}>
                {membersText(guild)}
              </FittingText>
            </View>
          )}
          {row && <GuildsTrophyCount leaderboardUserModel={row} />}
        </View>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  summary: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 16, minHeight: 96 },
  texts: { flex: 1, minWidth: 0 },
  name: { fontFamily: FontNames.museo700, fontSize: 25, lineHeight: 29, color: NeutralColors.white },
  tier: { fontFamily: FontNames.museo500, fontSize: 16, lineHeight: 21, color: ClubSurfaceColors.headText },
  capsules: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6, marginTop: 6 },
  capsule: {
    minHeight: 24,
    maxWidth: '100%',
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderRadius: 12,
    backgroundColor: ClubSurfaceColors.capsule,
  },
  count: { fontFamily: FontNames.museo700, fontSize: 14, lineHeight: 18, color: NeutralColors.white },
});
