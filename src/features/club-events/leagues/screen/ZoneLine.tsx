import { observer } from 'mobx-react-lite';
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { LeagueColors } from '../../featureColours';
import { tierName } from '../leagueLooks';
import { GuildsLeaderboardConstants } from './LeagueRows';

/** Where those end that go up, or those begin that go down. */
export const ZoneLine = observer(function ZoneLine({ kind }: { kind: 'up' | 'down' }) {
  const { currentGuildTier = '', guildLeaderboardConfigModel } = DependencyContainer.get(
    DomainStoreTypes.GuildsLeaderboard,
  );
  const tiers = guildLeaderboardConfigModel?.tiers ?? [];
  const next = tiers[tiers.indexOf(currentGuildTier) + (kind === 'up' ? 1 : -1)];
  const sign = <Image source={Images.icon_league_zone} style={[styles.sign, kind === 'down' && styles.turned]} />;
  return (
    <Gradient colors={LeagueColors[kind]} style={styles.line}>
      {sign}
      <FittingText numberOfLines={1} maxFontSizeMultiplier={1} style={styles.text}>
        {sprintf(loc(kind === 'up' ? 'guilds_league_zone_up' : 'guilds_league_zone_down'), tierName(next))}
      </FittingText>
      {sign}
    </Gradient>
  );
});

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 9,
    height: GuildsLeaderboardConstants.promotionDemotionZoneHeight,
    paddingHorizontal: 12,
  },
  sign: { width: 16, height: 16, tintColor: NeutralColors.white },
  turned: { transform: [{ rotate: '180deg' }] },
  text: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 15, lineHeight: 19, color: NeutralColors.white },
});
