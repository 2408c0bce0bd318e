/*
 * Draws the head of a league: its badge, its name and a short note on how the club stands to it.
 * The caller decides whether the league is the club's own; otherwise the screen store tells
 * whether it is unlocked, and a locked league names the tier that comes just before it in the
 * config. The own league gets a larger badge and name.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { GuildsLeaderboardUtils } from '@/features/clubs';
import { FittingText } from '@/ui/platform/FittingText';
import { AccentColors, FontNames, NeutralColors } from '@/ui/theme/tokens';
import { leagueBadgeSource, leagueName, tierName } from '../leagueLooks';

interface HeadingProps {
  readonly league: string;
  readonly isOwn: boolean;
}

/** A league's name, and whether the club has reached it. */
export const LeagueHeading = observer(function LeagueHeading({ league, isOwn }: HeadingProps) {
  // A league without a badge is drawn with its name and note alone.
  const badge = leagueBadgeSource(league);
  const name = leagueName(league);
  return (
    <View style={[styles.heading, isOwn && styles.own]}>
      {badge && <Image source={badge} resizeMode="contain" style={isOwn ? styles.ownBadge : styles.badge} />}
      <FittingText
        role="heading"
        accessibilityLabel={sprintf(loc('guilds_league_rewards_title'), name)}
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
        style={[styles.name, isOwn && styles.ownName]}
      >
        {name}
      </FittingText>
      <Reach league={league} isOwn={isOwn} />
    </View>
  );
});

/** The last tier before this league. */
function tierBelow(league: string): string | undefined {
  const tiers = DependencyContainer.get(DomainStoreTypes.GuildsLeaderboard).guildLeaderboardConfigModel?.tiers ?? [];
  // `findIndex` gives the first tier of the league, and the step back lands in the league below.
  // With tiers A1, A2, B1 and league B, index 2 leads to A2. The first league ends at -1 and an
  // unknown one at -2, which both read as undefined. The config must list tiers from the lowest up
  // for this to hold.
  return tiers[tiers.findIndex(tier => GuildsLeaderboardUtils.getLeagueFromTier(tier) === league) - 1];
}

const Reach = observer(({ league, isOwn }: HeadingProps) => {
  // Asked first, so that the club's own league says so even if it also counts as unlocked.
  if (isOwn) return <Note text={loc('guilds_league_rewards_own')} />;
  if (DependencyContainer.get(ScreenStoreTypes.GuildsLeaderboard).hasUnlockedLeague(league))
    return (
      <>
        <Image source={Images.icon_checkmark_without_container} style={[styles.sign, styles.check]} />
        <Note text={loc('guilds_league_rewards_reached')} />
      </>
    );
  return (
    <>
      <Image source={Images.icon_white_lock} style={styles.sign} />
      <Note text={sprintf(loc('guilds_league_rewards_locked'), tierName(tierBelow(league)))} />
    </>
  );
});

const Note = ({ text }: { readonly text: string }) => (
  <FittingText numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.note}>
    {text}
  </FittingText>
);

/**
 * The name keeps its width (`flexShrink: 0`), and the note gives way when the row gets tight. The
 * minimum heights have room for the badges: 32 in 34, and 40 in 40 for the own league.
 */
const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: 5, minHeight: 34, paddingLeft: 2, paddingRight: 4 },
  own: { minHeight: 40 },
  badge: { width: 36, height: 32 },
  ownBadge: { width: 44, height: 40 },
  name: {
    flexGrow: 1,
    flexShrink: 0,
    marginLeft: 4,
    fontFamily: FontNames.museo700,
    fontSize: 18,
    lineHeight: 23,
    color: NeutralColors.quillInk,
  },
  ownName: { fontSize: 20, lineHeight: 25 },
  sign: { width: 14, height: 14, resizeMode: 'contain', tintColor: NeutralColors.slate },
  check: { tintColor: AccentColors.leaf },
  note: { flexShrink: 1, fontFamily: FontNames.museo500, fontSize: 14, lineHeight: 18, color: NeutralColors.slate },
});
